/*
 * Gathers single-tone effects, layered battle and box sounds, and music scores into one table by
 * name, each with its duration; a layered sound lasts as long as its longest layer, and on a
 * duplicate name the later group wins.
 */
import { battleSounds } from '#bundles/sound/battle';
import { boxSounds } from '#bundles/sound/boxes';
import { effects, lengthOfTone } from '#bundles/sound/effects';
import { music } from '#bundles/sound/music';
import type { BundleContent } from '#engine/assets';
import { lengthOf } from '#engine/audio/Score';

/** Every sound of the game, as synthesiser parameters. */
const content: BundleContent = {
  sounds: Object.fromEntries([
    ...Object.entries(effects).map(([name, tone]) => [name, { sound: tone, duration: lengthOfTone(tone) }]),
    ...Object.entries({ ...battleSounds, ...boxSounds }).map(([name, layers]) => [
      name,
      { sound: layers, duration: Math.max(...layers.map(lengthOfTone)) },
    ]),
    ...Object.entries(music).map(([name, score]) => [name, { sound: score, duration: lengthOf(score) }]),
  ]),
};

export default content;
