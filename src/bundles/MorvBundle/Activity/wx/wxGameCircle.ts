/*
 * Builds the game circle popup, with a tab for tasks and one for the official account's code.
 */
import { panel } from '#bundles/kit/Layout';
import { HIDDEN, square } from '#bundles/kit/places';
import taskRow from '#bundles/MorvBundle/Activity/wx/wxGameCircleTaskItem';
import { communityPopup } from '#bundles/screens/post/pieces';
import { WxGameCircleCmpt } from '#game/social/community/WxGameCircleCmpt';

/**
 * The none node starts hidden and groups the paper, code and tip, so one switch shows all three.
 * The code sprite begins as a blank picture. The tip's top edge at -240 clears the paper's bottom
 * at -210.
 */
export default panel(
  WxGameCircleCmpt,
  (ui) =>
    communityPopup(
      ui,
      {
        title: '游戏圈',
        pitch: 'circle_club_pitch',
        tabs: { change: 'onTapChange', tabs: [{ text: '游戏圈' }, { text: '公众号' }] },
      },
      ui.node(
        { name: 'none', node: 'none', y: 140, ...HIDDEN },
        ui.sprite('MorvBundle/Mail/paper', square(420)),
        ui.sprite('MorvBundle/Community/blankCode', { as: 'qrCode', ...square(300) }),
        ui.label('circle_club_scan', {
          as: 'qrTip',
          y: -300,
          w: 800,
          h: 120,
          fontSize: 38,
          overflow: 'shrink',
        }),
      ),
    ),
  () => ({ taskPrefab: taskRow }),
);
