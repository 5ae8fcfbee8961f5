/*
 * Fills one list pop-up with fixed sample data: tabs and a column head above, rows in the middle
 * and two buttons below. Each name gives three rows, one of each kind, and the kinds stay together
 * because the three maps are spread one after another.
 */
import { bare } from '#bundles/kit/Layout';
import { listPopup } from '#bundles/kit/listPopup';
import { listHead, listRow } from '#bundles/kit/listRow';
import { playerRow } from '#bundles/kit/playerRow';
import { tabBar } from '#bundles/kit/tabBar';
import { ready } from '#main/lang/TextKey';
import { cells } from '../cells';

/**
 * The place of a name also makes its rank, its power and its head picture. The third has i = 2,
 * hence rank 3, 128 - 2 * 9 = 110 shown as 110.4K, and head_1002.
 */
const names = ['守望者', '小火球', 'Frostkeeper of the northern wall'];
/**
 * One entry for each of the three cells. The head and the first kind of row both take this array,
 * so a new column needs a change in all three places.
 */
const shares = [1, 3, 2];

/** The list pop-up with all its slots, and three kinds of rows. */
export default bare((ui) =>
  listPopup(ui, {
    title: ready('好友'),
    close: true,
    h: 1700,
    header: [
      tabBar(ui, {
        tabs: [
          { text: ready('排行') },
          { text: ready('好友'), badge: { active: true } },
          { text: ready('申请') },
        ],
      }),
      listHead(ui, { shares }, ready('排名'), ready('玩家'), ready('战力')),
    ],
    rows: [
      ...names.map((name, i) =>
        listRow(ui, { shares, h: 110 }, ui.text(`${i + 1}`), ui.text(name), ui.text(`${128 - i * 9}.4K`)),
      ),
      ...names.map((name) =>
        listRow(
          ui,
          {},
          ...cells(ui, 1),
          ui.column({ align: 'start' }, ui.text(name), ui.text('1 小时前', { look: 'faint', fontSize: 28 })),
          ui.button(ready('领取'), { w: 190, h: 90, tone: 'green' }),
        ),
      ),
      ...names.map((string, i) =>
        playerRow(
          ui,
          {
            icon: { picture: `PropIcon/headIcon/head_100${i}` },
            playerName: { string },
            level: { string: '30' },
            note: { string: '1 小时前' },
          },
          ui.button(ready('赠送'), { x: 320, w: 190, h: 90, tone: 'green' }),
        ),
      ),
    ],
    footer: [ui.button(ready('添加'), { tone: 'blue' }), ui.button(ready('一键赠送'), { tone: 'green' })],
  }),
);
