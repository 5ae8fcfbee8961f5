/*
 * Ties the shared signInRow builder to SevenDays2SignItemCmpt without adding pieces.
 */
import { panel } from '#bundles/kit/Layout';
import { signInRow } from '#bundles/screens/tasks/rows';
import { SevenDays2SignItemCmpt } from '#game/activity/signIn/SevenDays2SignItemCmpt';

export default panel(SevenDays2SignItemCmpt, signInRow);
