/*
 * Lays out one invitation task as a community row, adding an invite icon with the limitNum text
 * just beneath it, both centred on x -96.
 */
import { panel } from '#bundles/kit/Layout';
import { oneLine } from '#bundles/kit/texts';
import { communityTaskRow } from '#bundles/screens/post/pieces';
import { WxInviteTaskItemCmpt } from '#game/social/community/WxInviteTaskItemCmpt';

export default panel(WxInviteTaskItemCmpt, (ui) =>
  communityTaskRow(
    ui,
    { go: '去邀请', goX: 84 },
    ui.sprite('PropIcon/activityIcon/invite', { x: -96, y: -28, w: 70, h: 70 }),
    ui.text('', { as: 'limitNum', x: -96, y: -76, ...oneLine(110, 30) }),
  ),
);
