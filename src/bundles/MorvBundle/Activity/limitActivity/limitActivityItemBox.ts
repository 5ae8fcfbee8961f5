/*
 * Lays out one banner of the local activity list: the shared hub banner in a standard frame.
 */
import { panel } from '#bundles/kit/Layout';
import { hubBanner } from '#bundles/screens/races/pieces';
import { FRAME } from '#bundles/screens/tasks/pageArt';
import { limitActivityItemBoxCmpt } from '#game/events/races/limitActivityItemBoxCmpt';

export default panel(limitActivityItemBoxCmpt, (ui) => ui.node(FRAME, hubBanner(ui)));
