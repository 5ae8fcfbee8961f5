/** The parts of the upgrade panel. The sheets draw themselves; their buttons call the panel. */
import { wave } from '#bundles/art/pen';
import { PALE, RISEN } from '#bundles/kit/colors';
import { upArrow } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import type { FieldFor, ListFor } from '#bundles/kit/options';
import { square } from '#bundles/kit/places';
import { fitted } from '#bundles/kit/texts';
import { part, type Ui } from '#bundles/kit/Ui';
import item from '#bundles/MorvBundle/Base/item';
import { moving } from '#bundles/scenes/Life';
import { changeRow, nextArrow } from '#bundles/screens/equip/pieces';
import { FORGE_HEIGHT, furnace } from '#bundles/screens/equip/rooms';
import type { Piece } from '#engine/layout';
import { type ParticleSpec, Particles } from '#engine/motion/Particles';
import type { Node } from '#engine/Node';
import { Mask } from '#engine/widgets/Mask';
import type { RichText } from '#engine/widgets/RichText';
import { Anvil } from '#game/equip/upgrade/Anvil';
import type { EquipUpgradeCmpt } from '#game/equip/upgrade/EquipUpgradeCmpt';
import { LevelSheet } from '#game/equip/upgrade/LevelSheet';
import { QualitySheet } from '#game/equip/upgrade/QualitySheet';
import { WashSheet } from '#game/equip/upgrade/WashSheet';

/**
 * The sheets work with two builders. Their own `ui` ties fields such as 'cost' to the sheet, while
 * `forge` ties buttons and the checkbox to the surrounding EquipUpgradeCmpt. A handler such as
 * 'onTapUpgrade' must therefore exist on the panel, not on the sheet.
 */
type Forge = Ui<EquipUpgradeCmpt>;

/** A sheet's positions are from the middle of its upper edge. */
export const SHEET_SIZE = { w: 880, h: 780, anchor: [0.5, 1] } as const;

/**
 * Marks the fourth, special attribute on both the washing and the quality sheet.
 */
const SPECIAL = '#ffcf3f';
/**
 * Shared by the three sheets, so the main button keeps its place from one to the next. It ends at
 * -778, 2 above the sheet's lower edge.
 */
const ACTION = { y: -716, w: 400, h: 124 };

/**
 * A single burst over the upper half circle, which gravity then pulls back down. The widget has
 * playOnEnable off, so it has to be started.
 */
const sparks: ParticleSpec = {
  burst: 34,
  life: [0.3, 0.7],
  speed: [400, 1000],
  angle: [0, 180],
  gravity: 1400,
  drag: 2,
  size: [34, 12],
  colors: ['#ffffff', '#ffd84a', '#ff7a24'],
  shape: 'spark',
  glow: true,
};

/**
 * Supplies a y of its own, so anvil puts it on an inner node and keeps the resting height of 56 on
 * the parent.
 */
const hovering = moving((time) => ({ y: 5 * wave(time / 2.2) }));

/**
 * The mask crops the furnace, the aura and the anvil to 868 wide, 6 inside the plate at either
 * side. Icon, hammer and sparks stand outside the mask and may reach past its edge. The hammer
 * picture is set off from the 'hammer' node, so turning that node swings the picture round a point
 * near the handle instead of spinning it in place.
 */
export const anvil = panel(Anvil, (ui) =>
  ui.node(
    { name: 'anvil', picture: 'MorvBundle/Equip/slate', w: 880, h: FORGE_HEIGHT + 12 },
    ui.node(
      { w: 868, h: FORGE_HEIGHT, with: [part(Mask)] },
      furnace(ui),
      ui.sprite('kit/glow', { as: 'aura', y: 30, w: 340, h: 340, glow: true, opacity: 170 }),
      ui.sprite('MorvBundle/Equip/anvil', { x: -18, y: -112, w: 290, h: 152 }),
    ),
    ui.node({ y: 56 }, ui.node({ with: [hovering] }, ui.sprite('', { as: 'icon', w: 190, h: 190 }))),
    ui.node(
      { node: 'hammer', x: 236, y: -84 },
      ui.sprite('MorvBundle/Equip/hammer', { x: -30, y: 70, w: 170, h: 170, scale: [-1, 1] }),
    ),
    ui.widget(Particles, { as: 'sparks', y: 30, spec: sparks, playOnEnable: false }),
    ui.node(
      { picture: 'kit/pill', x: -266, y: 128, w: 324, h: 56 },
      ui.text('', { as: 'pieceName', ...fitted(296, 48, 34) }),
    ),
    ui.node(
      { picture: 'kit/pill', x: 326, y: 128, w: 200, h: 56 },
      ui.sprite('', { as: 'purseIcon', x: -74, w: 60, h: 60 }),
      ui.text('', { as: 'purse', ...fitted(130, 48, 32), x: 24 }),
    ),
  ),
);

/**
 * Hangs from the sheet's upper edge, so h is also how far down the plate reaches.
 */
const slate = <C>(ui: Ui<C>, h: number) =>
  ui.node({ picture: 'MorvBundle/Equip/slate', w: 880, h, anchor: [0.5, 1] });

const costLabel = { look: 'light', fontSize: 38, outlineWidth: 0 } as const;

/**
 * `as` names a rich text field of whichever sheet calls this, and FieldFor lets the compiler check
 * it. The washing and quality sheets each have such a 'cost' field.
 */
function shardCost<C>(ui: Ui<C>, as: FieldFor<C, RichText>): Piece {
  return ui.row(
    { picture: 'kit/pill', y: -604, h: 68, gapX: 12, paddingLeft: 24, paddingRight: 32 },
    ui.sprite('PropIcon/item/item_EqptShard', { w: 72, h: 72 }),
    ui.rich('', { as, ...costLabel }),
  );
}

/**
 * The row with the present bonus and the slate stay outside `belowLimit`, so they remain when that
 * list is hidden. The 'maxNode' text starts inactive and lies over the place of the checkbox, so
 * it should not be shown together with the list.
 */
export const levelSheet = (forge: Forge): Piece =>
  panel(LevelSheet, (ui) => {
    // Spreading this into a piece adds its node to the sheet's `belowLimit` list, so the sheet can
    // switch these rows as a group. A new row that makes no sense at the limit needs it too.
    const rising = { nodeIn: 'belowLimit' } as const;
    // Runs from -110 to 410, which leaves 30 between it and the row's title, ending at -140.
    const bonus = { ...costLabel, fontSize: 34, x: 150, w: 520, align: 'center' } as const;
    // The literal types tie each price to fields of LevelSheet, one for the item cell and one for
    // the amount. At -220 and 230 the two pills leave 50 between them and stay inside the sheet's
    // 880.
    const price = (x: number, cell: 'coinCell' | 'materialCell', text: 'coinCost' | 'materialCost') =>
      ui.node(
        { picture: 'kit/pill', x, y: -464, w: 400, h: 84 },
        ui.use(item, { as: cell, x: -156, scale: 0.72 }),
        ui.rich('', { as: text, ...costLabel, x: 50 }),
      );
    return ui.node(
      { name: 'levelSheet', ...SHEET_SIZE },
      slate(ui, 372),
      changeRow(ui, 'equipLevel', { y: -58, before: 'level', after: 'nextLevel', ...rising }),
      changeRow(ui, '攻击力', { y: -140, before: 'attack', after: 'nextAttack', ...rising }),
      ui.node(
        { y: -232 },
        ui.label('forgeBonus', { ...fitted(260, 56, 32), x: -270, align: 'left', color: PALE }),
        ui.rich('', { as: 'bonus', ...bonus }),
      ),
      ui.node(
        { y: -308, ...rising },
        ui.text('', { as: 'nextBreakLevel', ...fitted(260, 56, 32), x: -270, align: 'left', color: PALE }),
        ui.rich('', { as: 'nextBonus', ...bonus }),
      ),
      ui.node(
        { name: 'upgradeNode', ...rising },
        price(-220, 'coinCell', 'coinCost'),
        price(230, 'materialCell', 'materialCost'),
        forge.checkbox('forgeAllLevels', { as: 'toggle', tap: 'redraw', y: -584 }),
        forge.button('forgeEnhance', {
          name: 'onTapUpgrade',
          node: 'enhanceButton',
          tap: 'onTapUpgrade',
          tone: 'green',
          ...ACTION,
        }),
      ),
      ui.label('forgeLimit', {
        node: 'maxNode',
        y: -570,
        w: 820,
        h: 160,
        fontSize: 38,
        wrap: true,
        active: false,
      }),
    );
  });

/** The three random attributes and the special one, in a column of the washing sheet. */
function washRows(ui: Ui<WashSheet>, list: ListFor<WashSheet, Node>, x: number): Piece[] {
  // The rows stand at -118, -208, -298 and -400. The special row is 104 high instead of 80, and
  // its extra 12 keeps the gap of 10 above it. Its text is narrower, 272 against 322, but starts
  // at the same left edge of -148. On the left column this leaves room at the right end for the
  // lock button.
  return [0, 1, 2, 3].map((i) =>
    ui.node(
      {
        nodeIn: list,
        picture: 'MorvBundle/Equip/stripe',
        x,
        y: -118 - i * 90 - (i === 3 ? 12 : 0),
        w: 410,
        h: i === 3 ? 104 : 80,
      },
      ui.sprite('', { name: 'sign', x: -176, w: 50, h: 50 }),
      ui.text('', {
        name: 'desc',
        ...fitted(i === 3 ? 272 : 322, i === 3 ? 98 : 60, 30),
        x: i === 3 ? -12 : 13,
        align: 'left',
        wrap: i === 3,
        color: i === 3 ? SPECIAL : '#ffffff',
      }),
      upArrow(ui, { name: 'add', x: 190, ...square(36) }),
    ),
  );
}

/**
 * Present and rolled attributes use the same row heights, so line i on the left compares with line
 * i on the right. The hint lies over the right column, where the rolled rows also stand. The
 * button row already sits at ACTION.y, so the pieces in it reset y to 0; otherwise they would drop
 * another 716. Both buttons fit side by side: 400 + 40 + 400 = 840 of 880. 'cannotWashTip' comes
 * last with a slate of full height, so it covers the whole sheet.
 */
export const washSheet = (forge: Forge): Piece =>
  panel(WashSheet, (ui) =>
    ui.node(
      { name: 'washSheet', ...SHEET_SIZE },
      slate(ui, 472),
      ui.label('forgeNow', { ...fitted(380, 50, 34), x: -216, y: -42, color: PALE }),
      ui.label('forgeRolled', { ...fitted(380, 50, 34), x: 216, y: -42, color: RISEN }),
      ...washRows(ui, 'rows', -216),
      ...washRows(ui, 'previewRows', 216),
      ui.label('forgeRollHint', {
        node: 'previewHint',
        ...fitted(380, 260, 32),
        x: 216,
        y: -250,
        wrap: true,
        color: '#a99fd2',
      }),
      ui.node(
        { node: 'lockButton', x: -44, y: -400 },
        forge.tappable(
          { tap: 'onTapLock', w: 88, h: 96 },
          ui.sprite('ui/Equip/Locked', { node: 'lockedMark', w: 58, h: 58 }),
          ui.sprite('ui/Equip/Unlock', { node: 'unlockedMark', w: 58, h: 58 }),
        ),
      ),
      ui.node(
        { node: 'washNode' },
        ui.row(
          { y: -520, gapX: 12 },
          ui.label('forgeSpecialChance', { fontSize: 32 }),
          ui.text('', { as: 'chance', look: 'good', fontSize: 36 }),
          forge.tappable({ tap: 'openHelper', picture: 'kit/icon/help', w: 60, h: 60 }),
        ),
        shardCost(ui, 'cost'),
        ui.row(
          { y: ACTION.y, gapX: 40 },
          forge.button('forgeWash', { node: 'washButton', tap: 'onTapClean', ...ACTION, y: 0 }),
          ui.node(
            { node: 'keepButton', ...ACTION, y: 0 },
            forge.button('forgeKeep', { tap: 'onTapSure', tone: 'green', ...ACTION, y: 0 }),
          ),
        ),
      ),
      ui.node(
        { node: 'cannotWashTip' },
        slate(ui, SHEET_SIZE.h),
        ui.sprite('kit/glow', { y: -250, w: 700, h: 420, color: '#9655ee' }),
        ...['2', '23', '3', '4'].map((type, i) =>
          ui.sprite(`PropIcon/attribute/${type}`, {
            x: (i - 1.5) * 190,
            y: i % 3 ? -150 : -270,
            w: 140,
            h: 140,
            opacity: 170,
          }),
        ),
        ui.sprite('kit/icon/lock', { y: -330, w: 150, h: 150 }),
        ui.label('该装备无法洗练', { ...fitted(800, 80, 54), y: -500 }),
        ui.label('forgeWashLater', { ...fitted(820, 130, 38), y: -620, wrap: true, color: PALE }),
      ),
    ),
  );

/**
 * Works like levelSheet with two lists: `belowTop` gathers what applies while a higher quality
 * exists, and `rows` gathers the attribute lines. 'topTip' stands at -620, across the cost pill at
 * -604, so the two should not be shown together.
 */
export const qualitySheet = (forge: Forge): Piece =>
  panel(QualitySheet, (ui) => {
    const rising = { nodeIn: 'belowTop' } as const;
    // The four lines stand at -218, -286, -354 and -422, each with a text before and after the
    // arrow.
    const line = (i: number) => {
      // One set of options for both texts, so they shrink and wrap alike. The special line gets 80
      // of height instead of 68.
      const text = {
        ...fitted(390, i === 3 ? 80 : 68, 32),
        wrap: true,
        color: i === 3 ? SPECIAL : '#ffffff',
      };
      return ui.node(
        { nodeIn: 'rows', y: -218 - i * 68 },
        ui.text('', { name: 'desc', ...text }),
        nextArrow(ui, { w: 32, h: 32 }),
        ui.text('', { name: 'desc2', ...text, x: 226 }),
      );
    };
    // The hint about a new attribute fits between the end of the slate at -472 and the top of the
    // cost pill at -570.
    return ui.node(
      { name: 'qualitySheet', ...SHEET_SIZE },
      slate(ui, 472),
      changeRow(ui, 'equipQuality', { y: -58, before: 'quality', after: 'nextQuality', ...rising }),
      changeRow(ui, '攻击力', { y: -140, before: 'attack', after: 'nextAttack', ...rising }),
      ...[0, 1, 2, 3].map(line),
      ui.label('暂无附加属性', {
        node: 'noAttributesTip',
        ...fitted(700, 60, 34),
        y: -320,
        color: '#a99fd2',
      }),
      ui.label('本次升品后新增一条附加属性', {
        node: 'newAttributeHint',
        look: 'good',
        y: -520,
        w: 820,
        fontSize: 34,
      }),
      ui.node(
        rising,
        shardCost(ui, 'cost'),
        forge.button('forgeQuality', {
          node: 'qualityButton',
          tap: 'onTapShengpin',
          tone: 'violet',
          ...ACTION,
        }),
      ),
      ui.label('该装备已是最高品质', { node: 'topTip', y: -620, w: 820, fontSize: 40 }),
    );
  });
