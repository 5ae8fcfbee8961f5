/*
 * Lays out one wall skin: a scene with the wall on the left, the name, stars and star button on
 * the right, and a strip for the skin's skill below. Several pieces overlap on purpose, because
 * they stand for different states of the same skin. The skill cell's inner pieces have plain names
 * rather than bindings, while the cell itself is bound as a node.
 */
import { starBurst } from '#bundles/battle/cards/pieces';
import { WALL } from '#bundles/icons/wallSkins';
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { starRow } from '#bundles/kit/starRow';
import { part, Ui } from '#bundles/kit/Ui';
import { bookArt } from '#bundles/screens/castle/pieces';
import { wallArt } from '#bundles/screens/wall/pieces';
import { FadeInTurn } from '#game/castle/FadeInTurn';
import { WallSkinRowCmpt } from '#game/castle/wall/skins/WallSkinRowCmpt';

/**
 * Scales both sides of the wall picture alike, which keeps its proportions.
 */
const SHRINK = 0.5;
const WALL_X = -138;
const SIDE_X = 280;
const BUTTON = { x: SIDE_X, w: 240, h: 88 };
/**
 * Middle of the strip under the scene. The sky ends at 83 - 173 = -90 and the row at -270, and
 * halfway between them is -180.
 */
const SKILL_Y = -180;

/**
 * The equip buttons take y 0 inside the skill cell, and the cell is at `SKILL_Y`, so they cover
 * the same place as the unlock button beside it in the tree. Likewise the lock plate and the star
 * button share 280, 31. The burst is built with a `Ui` of its own and then embedded in this row.
 */
export default panel(WallSkinRowCmpt, (ui) =>
  ui.sprite(
    'kit/panel/row',
    { w: 870, h: 540, with: [part(FadeInTurn)] },
    ui.sprite(wallArt('sky'), { w: 842, h: 346, y: 83 }),
    ui.sprite(wallArt('lawn'), { w: 842, h: 44, y: -68 }),
    ui.node(
      { x: WALL_X, y: 89 },
      ui.sprite('', { as: 'picture', w: WALL.w * SHRINK, h: WALL.h * SHRINK }),
      ui.sprite(
        'kit/mark',
        { node: 'worn', y: 128, w: 170, h: 52 },
        ui.label('item_inUse', { look: 'light', fontSize: 30, w: 150, h: 46, y: 1 }),
      ),
      ui.use(starBurst(new Ui()), { node: 'burst' }),
    ),
    ui.text('', { as: 'nameLabel', look: 'title', fontSize: 44, x: SIDE_X, y: 203, w: 260, h: 64 }),
    starRow(ui, { node: 'stars', size: 46, x: SIDE_X, y: 139 }),
    ui.sprite(
      bookArt('glass'),
      { node: 'lock', x: SIDE_X, y: 31, w: 240, h: 130 },
      ui.sprite('kit/icon/lock', { ...square(60), y: 24 }),
      ui.text('', { as: 'lockLabel', look: 'light', fontSize: 30, y: -34, w: 220, h: 44 }),
    ),
    ui.button('wall_raiseStar', { node: 'btnStar', tone: 'green', ...BUTTON, y: 31, tap: 'onStar' }),
    ui.node(
      { name: 'skillCell', node: 'skillCell', y: SKILL_Y },
      ui.node({ name: 'SkillIcon', x: -366 }, ui.sprite('', { name: 'Skill', ...square(96) })),
      ui.text('', {
        name: 'SkillLabel',
        fontSize: 29,
        x: -304,
        w: 456,
        h: 150,
        anchor: [0, 0.5],
        wrap: true,
      }),
      ui.button('', { name: 'BtnEquip', tone: 'blue', ...BUTTON, caption: { name: 'TitleLabel' } }),
      ui.button('', { name: 'unEquipBtn', tone: 'red', ...BUTTON, caption: {} }),
    ),
    ui.button(
      'unlock',
      { node: 'btnUnlock', ...BUTTON, y: SKILL_Y, tap: 'onUnlock' },
      redPoint(ui, { node: 'unlockBadge', x: 110, y: 36 }),
    ),
  ),
);
