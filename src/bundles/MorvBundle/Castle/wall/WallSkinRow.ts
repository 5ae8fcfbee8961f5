import { starBurst } from '#bundles/battle/cards/pieces';
import { WALL } from '#bundles/icons/wallSkins';
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { starRow } from '#bundles/kit/starRow';
import { Ui } from '#bundles/kit/Ui';
import { square, wallArt } from '#bundles/screens/wall/pieces';
import { WallSkinRowCmpt } from '#game/castle/wall/skins/WallSkinRowCmpt';

const SHRINK = 0.4;
const BUTTON = { x: 300, w: 220, h: 88 };
const SKILL_Y = -140;

export default panel(WallSkinRowCmpt, (ui) =>
  ui.sprite(
    'kit/panel/row',
    { w: 870, h: 420 },
    ui.sprite(
      wallArt('sky'),
      { x: -186, y: 56, w: 460, h: 274 },
      ui.sprite('', { as: 'picture', w: WALL.w * SHRINK, h: WALL.h * SHRINK, y: -6 }),
      ui.sprite('kit/icon/lock', { node: 'lock', ...square(76), y: 90 }),
      ui.sprite(
        'kit/mark',
        { node: 'worn', y: 104, w: 170, h: 52 },
        ui.label('item_inUse', { look: 'light', fontSize: 30, w: 150, h: 46, y: 1 }),
      ),
      ui.use(starBurst(new Ui()), { node: 'burst' }),
    ),
    ui.text('', { as: 'nameLabel', fontSize: 46, x: 240, y: 146, w: 350, h: 64 }),
    starRow(ui, { node: 'stars', size: 56, x: 240, y: 72 }),
    ui.button('wall_raiseStar', { node: 'btnStar', tone: 'green', ...BUTTON, y: -32, tap: 'onStar' }),
    ui.node(
      { name: 'skillCell', node: 'skillCell', y: SKILL_Y },
      ui.node({ name: 'SkillIcon', x: -366 }, ui.sprite('', { name: 'Skill', ...square(96) })),
      ui.text('', {
        name: 'SkillLabel',
        fontSize: 30,
        x: -304,
        w: 476,
        h: 104,
        anchor: [0, 0.5],
        wrap: true,
      }),
      ui.button('', { name: 'BtnEquip', tone: 'blue', ...BUTTON, caption: { name: 'TitleLabel' } }),
      ui.button('', { name: 'unEquipBtn', tone: 'red', ...BUTTON, caption: {} }),
    ),
    ui.button(
      'unlock',
      { node: 'btnUnlock', ...BUTTON, y: SKILL_Y, tap: 'onUnlock' },
      redPoint(ui, { node: 'unlockBadge', x: 100, y: 36 }),
    ),
  ),
);
