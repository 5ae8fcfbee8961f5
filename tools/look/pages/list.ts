import { bare } from '#bundles/kit/Layout';
import { listPopup } from '#bundles/kit/listPopup';
import { playerRow } from '#bundles/kit/playerRow';

/** The list pop-up. */
export default bare((ui) =>
  listPopup(
    ui,
    { title: '好友', close: true, h: 1500, below: 190 },
    ui.button('一键赠送', { y: -640, w: 420, tone: 'green' }),
    ui.column(
      { y: 200, gapY: 16 },
      ...['晨曦守望者', '小火球', 'Frostkeeper of the northern wall'].map((string, i) =>
        playerRow(
          ui,
          {
            icon: { picture: `PropIcon/headIcon/head_100${i}` },
            playerName: { string },
            level: { string: '30' },
            note: { string: '1 小时前' },
          },
          ui.button('赠送', { x: 320, w: 190, h: 90, tone: 'green' }),
        ),
      ),
    ),
  ),
);
