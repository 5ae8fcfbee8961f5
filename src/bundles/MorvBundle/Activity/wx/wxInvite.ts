/*
 * Builds the friend invitation popup with a friends tab and a tasks tab, a row prefab for each,
 * and a foot with the player's code and an invite button.
 */
import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { fromLeft } from '#bundles/kit/texts';
import inviteeRow from '#bundles/MorvBundle/Activity/wx/wxInviteItem';
import taskRow from '#bundles/MorvBundle/Activity/wx/wxInviteTaskItem';
import { communityPopup } from '#bundles/screens/post/pieces';
import { emptyNote } from '#bundles/screens/social/pieces';
import { WxInviteCmpt } from '#game/social/community/WxInviteCmpt';

/**
 * Keeps the code plate and the invite button on one line.
 */
const FOOT = -452;

/**
 * The plate spans -440 to 120 and the button 140 to 440, leaving a gap of 20. On the plate, the
 * code ends at 166, short of the copy button's edge at 182.
 */
export default panel(
  WxInviteCmpt,
  (ui) =>
    communityPopup(
      ui,
      {
        title: '好友邀请',
        pitch: 'invite_pitch',
        tabs: {
          change: 'onTapChange',
          tabs: [{ text: '好友' }, { text: '任务', badge: { node: 'taskBadge' } }],
        },
      },
      emptyNote(ui, 7, '暂无绑定', { name: 'none', node: 'none', y: 60 }),
      ui.node(
        {
          name: 'codePlate',
          node: 'codePlate',
          x: -160,
          y: FOOT,
          w: 560,
          h: 112,
          picture: 'MorvBundle/chat/board',
        },
        ui.text('', { as: 'codeLabel', ...fromLeft(-254, 420, 42), look: 'gold' }),
        ui.tappable({ tap: 'onTapCopy', picture: 'ui/Guild/copy', x: 222, ...square(80) }),
      ),
      ui.button('邀请好友', { node: 'btn_create', tap: 'onTapTJP', x: 290, y: FOOT, w: 300, h: 116 }),
    ),
  () => ({ inviteePrefab: inviteeRow, taskPrefab: taskRow }),
);
