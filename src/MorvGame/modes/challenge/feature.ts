/*
 * Registers the challenge page with the city, with its prefab, view and music.
 */
import { cityPages } from '#game/city/cityPages';
import { ChallengeView } from '#game/modes/challenge/ChallengeView';
import { EUIName } from '#main/ui/UIConst';

cityPages[EUIName.Challenge] = { prefab: 'Challenge/ChallengeUI', view: ChallengeView, music: 'BGM11' };
