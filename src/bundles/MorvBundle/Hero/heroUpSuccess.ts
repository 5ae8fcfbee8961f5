/*
 * Builds HeroUpSuccessCmpt's notice with the shared layout, under 'heroLevelUp'.
 */
import { heroNotice } from '#bundles/screens/heroes/heroNotice';
import { HeroUpSuccessCmpt } from '#game/hero/heroes/HeroUpSuccessCmpt';

export default heroNotice(HeroUpSuccessCmpt, 'heroLevelUp');
