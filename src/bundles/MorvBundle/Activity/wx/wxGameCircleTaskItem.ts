/*
 * Lays out one game circle task using the shared community row, with its own button caption.
 */
import { panel } from '#bundles/kit/Layout';
import { communityTaskRow } from '#bundles/screens/post/pieces';
import { WxGameCircleTaskItemCmpt } from '#game/social/community/WxGameCircleTaskItemCmpt';

export default panel(WxGameCircleTaskItemCmpt, (ui) => communityTaskRow(ui, { go: 'circle_club_go' }));
