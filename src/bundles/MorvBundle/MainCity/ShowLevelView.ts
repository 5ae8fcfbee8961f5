/*
 * Lays out one page of the level list, layered from back to front: board, sky, island, status
 * pills, banner, help button and boxes. LevelWidgetView fills it through the field names given
 * here, as the sky and island pictures and most texts start empty. The lock and the pill with the
 * result start hidden, so a page shows neither until code decides on the level's state. The
 * monsters hang under the island's node and therefore take on its scale of 0.96.
 */
import { guideAnchor } from '#bundles/kit/guideAnchor';
import { panel } from '#bundles/kit/Layout';
import { BANNER, BOARD } from '#bundles/screens/city/board';
import { ISLAND, SKY } from '#bundles/screens/city/islands';
import { levelBox } from '#bundles/screens/city/levelBox';
import { Sprite } from '#engine/widgets/Sprite';
import { LevelWidgetView } from '#game/city/levels/LevelWidgetView';
import { BOX_PITCH } from '#game/city/levels/RewardShowCtrl';

/**
 * The boxes stand at -BOX_PITCH, 0 and BOX_PITCH. The bar is two pitches wide, so its ends meet
 * the centres of the outer boxes, and it comes before them so that they cover it.
 */
const BOXES_Y = -166;
/**
 * Keeps a text on one line and shrinks it to its box. The const assertion keeps 'shrink' a literal
 * type instead of a plain string.
 */
const LINE = { overflow: 'shrink', wrap: false } as const;

/** A page of the level list: a card with the level's island in a window, and its three boxes below. */
export default panel(LevelWidgetView, (ui) =>
  ui.node(
    { w: 1080, h: 900 },
    ui.sprite('MorvBundle/City/board', { y: -4, ...BOARD }),
    ui.sprite('', { as: 'sky', y: 136, ...SKY }),
    ui.node(
      { y: 150, scale: 0.96 },
      ui.sprite(
        '',
        { name: 'LevelBkg', as: 'island', ...ISLAND },
        ui.node({ name: 'MonsterList', node: 'monsterList', y: -24 }),
      ),
    ),
    ui.node(
      { name: 'Lock', node: 'lock', y: -40, w: 620, h: 68, picture: 'kit/pill', active: false },
      ui.sprite('kit/icon/lock', { y: 110, w: 130, h: 130 }),
      ui.label('level_locked', { look: 'light', fontSize: 34, w: 570, h: 56, ...LINE }),
    ),
    ui.row(
      { y: -56, h: 62, picture: 'kit/pill', gapX: 8, paddingLeft: 26, paddingRight: 32, active: false },
      ui.sprite('kit/check/mark', { node: 'passedMark', w: 50, h: 50 }),
      ui.text('', { name: 'Level_time_show', as: 'result', look: 'gold', fontSize: 36, overflow: 'none' }),
    ),
    ui.widget(
      Sprite,
      { name: 'ArtTitle', as: 'artTitle', picture: 'MorvBundle/City/banner', y: 392, ...BANNER },
      [
        ui.text('', {
          name: 'LevelNum',
          as: 'levelNum',
          look: 'title',
          fontSize: 58,
          x: -190,
          y: 1,
          w: 260,
          h: 84,
          ...LINE,
        }),
        ui.sprite('kit/star', { x: -36, y: 0, w: 36, h: 36 }),
        ui.text('', {
          as: 'chapterName',
          look: 'title',
          color: '#fff3b0',
          fontSize: 46,
          x: 160,
          y: 1,
          w: 320,
          h: 76,
          ...LINE,
        }),
      ],
    ),
    ui.tappable(
      {
        name: 'wenhao',
        node: 'wenhaoGuide',
        tap: 'onTapDetails',
        x: 384,
        y: 268,
        w: 116,
        h: 116,
        with: [guideAnchor('5005')],
      },
      ui.sprite('kit/icon/help', { w: 76, h: 76 }),
    ),
    ui.bar({ name: 'BoxBar', as: 'boxBar', tone: 'gold', y: BOXES_Y - 14, w: 2 * BOX_PITCH, h: 28 }),
    ...[1, 2, 3].map((stars) =>
      ui.use(levelBox(stars), { nodeIn: 'boxes', x: (stars - 2) * BOX_PITCH, y: BOXES_Y }),
    ),
  ),
);
