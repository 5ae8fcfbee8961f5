/*
 * Builds HeroNoticeCmpt's notice with the shared layout, under 'heroDetails'.
 */
import { heroNotice } from '#bundles/screens/heroes/heroNotice';
import { HeroNoticeCmpt } from '#game/hero/heroes/HeroNoticeCmpt';

export default heroNotice(HeroNoticeCmpt, 'heroDetails');
