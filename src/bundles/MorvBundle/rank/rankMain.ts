/*
 * Lays out the ranking pop-up: a hall of fame, tabs and column headings above a scrolling list,
 * with the player's own row on a board below. RankMainCmpt answers the tabs, which share onTap and
 * differ in their data string. The own row uses the same rankItem prefab as the list, but stands
 * outside the scroll and so stays in place.
 */
import { panel } from '#bundles/kit/Layout';
import { HIDDEN } from '#bundles/kit/places';
import { popup } from '#bundles/kit/popup';
import { fromLeft } from '#bundles/kit/texts';
import rankItem from '#bundles/MorvBundle/rank/rankItem';
import { emptyNote } from '#bundles/screens/social/pieces';
import { hallOfFame } from '#bundles/screens/social/scenes';
import { RankMainCmpt } from '#game/social/ranks/RankMainCmpt';

/**
 * btn3 in the main tabs and btn3_1 in the subtabs both send '3'. Tabs 3 and 4, the subtabs and the
 * own row start hidden. The headings repeat the row's x positions, -150 for the name and a right
 * edge near 420 for the score, so move them together with rankItem.
 */
export default panel(
  RankMainCmpt,
  (ui) =>
    popup(
      ui,
      {
        title: 'rankTitle',
        titleLabel: { as: 'title' },
        close: 'doClose',
        w: 1010,
        h: 1790,
        header: [
          hallOfFame(ui),
          ui.toggleGroup(
            { name: 'tabs', node: 'btnList', w: 900, h: 92 },
            ui.toggle('rankStages', { as: 'btn1', tap: 'onTap', data: '1', w: 440 }),
            ui.toggle('rankAbyss', { as: 'btn2', tap: 'onTap', data: '2', w: 440 }),
            ui.toggle('rankTitle', { as: 'btn3', tap: 'onTap', data: '3', ...HIDDEN }),
            ui.toggle('rankTitle', { as: 'btn4', tap: 'onTap', data: '4', ...HIDDEN }),
          ),
          ui.toggleGroup(
            { name: 'subtabs', node: 'btnList1', w: 900, h: 92, ...HIDDEN },
            ui.toggle('rankTitle', { as: 'btn3_1', tap: 'onTap', data: '3' }),
          ),
          ui.node(
            { name: 'heads', picture: 'kit/panel/inset', w: 900, h: 60 },
            ui.label('rankPlace', { x: -368, w: 140, h: 44, fontSize: 30 }),
            ui.label('rankPlayer', fromLeft(-150, 300, 30)),
            ui.text('', { name: 'heading', as: 'typeStr', ...fromLeft(190, 230, 30), align: 'right' }),
          ),
        ],
        body: [
          ui.scroll({
            name: 'ranks',
            as: 'scroll',
            list: 'list',
            onScroll: { method: 's' },
            flow: { gapY: 12, paddingTop: 6, paddingBottom: 10 },
          }),
          ui.node(
            { name: 'own', picture: 'MorvBundle/chat/board', w: 930, h: 170 },
            ui.use(rankItem, { name: 'ownRow', node: 'playerRankItem', y: 2, ...HIDDEN }),
          ),
        ],
      },
      emptyNote(ui, 13, 'rankEmpty', { node: 'emptyNode', y: -160 }),
    ),
  () => ({ rankItem }),
);
