/*
 * Builds the popup about another player. From top to bottom it holds the identity, the avatar in a
 * hall between two figures, a box with three tabs, and the social actions. The pieces bind their
 * nodes and labels to `PlayerOtherInfoCmpt`, which receives the taps; the glyph slots are panels
 * with components of their own. Several parts start with `HIDDEN`, so they stay out of sight until
 * code shows them.
 */
import { panel } from '#bundles/kit/Layout';
import type { LayoutText } from '#bundles/kit/options';
import { HIDDEN, square } from '#bundles/kit/places';
import { popup } from '#bundles/kit/popup';
import { fromLeft, oneLine } from '#bundles/kit/texts';
import type { Ui } from '#bundles/kit/Ui';
import playerHead from '#bundles/MorvBundle/acom/playerHead';
import { circleLook } from '#bundles/screens/circle/pieces';
import { equipSlot } from '#bundles/screens/equip/equipSlot';
import { standing } from '#bundles/screens/fashion/pieces';
import { footing, terrace } from '#bundles/screens/profile/terrace';
import type { Piece } from '#engine/layout';
import { LineupSkillItem2Cmpt } from '#game/hero/glyphs/LineupSkillItem2Cmpt';
import { PlayerOtherInfoCmpt } from '#game/social/players/PlayerOtherInfoCmpt';
import { EQUIP_SLOTS } from '#main/player/equipment/EquipConst';

type InfoUi = Ui<PlayerOtherInfoCmpt>;

/**
 * Sizes the terrace and also feeds `footing`, so the avatar's feet stay on the ground when the
 * hall's size changes.
 */
const HALL = { w: 904, h: 560 };

/**
 * The texts share a left edge at -250, clear of the head. The name may run 540 wide, to 290, just
 * before the level's box begins at 300.
 */
const identity = (ui: InfoUi): Piece =>
  ui.node(
    { name: 'identity', w: 920, h: 180 },
    ui.use(playerHead, { node: 'playerHead', x: -366, scale: 1.27, ...HIDDEN }),
    ui.text('', { name: 'name', as: 'namelabel', ...fromLeft(-250, 540, 52), y: 58 }),
    ui.text('', {
      name: 'level',
      as: 'lvlabel',
      ...fromLeft(300, 150, 42),
      align: 'right',
      look: 'good',
      y: 58,
    }),
    ui.text('', { name: 'id', as: 'id', ...fromLeft(-250, 520, 34), look: 'faint', y: -6 }),
    ui.button('profileCopy', {
      name: 'onCopyId',
      node: 'copyBtn',
      tap: 'onCopyId',
      tone: 'tan',
      x: 382,
      y: -8,
      w: 140,
      h: 58,
      size: 28,
    }),
    ui.text('', { name: 'guild', as: 'guildId', ...fromLeft(-250, 700, 34), y: -62 }),
  );

/**
 * One captioned figure on a board. `as` serves as both the node's name and the bound field, hence
 * its type admits just the two label fields.
 */
const feat = (ui: InfoUi, x: number, caption: LayoutText, as: 'lb_zhanli' | 'lb_fightLev'): Piece =>
  ui.node(
    { picture: 'MorvBundle/chat/board', x, y: 196, w: 236, h: 120 },
    ui.label(caption, { ...oneLine(210, 28), y: 30 }),
    ui.text('', { name: as, as, ...oneLine(210, 44), look: 'gold', y: -20 }),
  );

/**
 * A panel of its own, so `icon` and `nameLabel` bind to this slot's `LineupSkillItem2Cmpt` and not
 * to the popup. The component gets `type` as a property to tell the slots apart; '-1' also has a
 * different socket picture.
 */
const glyph = (type: '-1' | '-2' | '-3'): Piece =>
  panel(
    LineupSkillItem2Cmpt,
    (ui) =>
      ui.node(
        { name: `glyph${type}`, w: 260, h: 240 },
        ui.sprite(`MorvBundle/lineup/socket${type === '-1' ? 'First' : ''}`, { ...square(170), y: 28 }),
        ui.sprite('', { name: 'icon', as: 'icon', ...square(140), y: 28 }),
        ui.text('', { name: 'name', as: 'nameLabel', ...oneLine(250, 32), y: -90 }),
      ),
    () => ({ type }),
  );

/**
 * Tab n belongs to `panelNode` n. The second pair starts selected, so its gold picture and its
 * visible panel must change together if another tab is to open first.
 */
function gear(ui: InfoUi): Piece {
  // The tabs sit at x -312, 0 and 312. At 296 wide they leave gaps of 16 and fill the box's 920
  // exactly. `data` tells the shared `onTapChange` which one was tapped.
  const tab = (number: 1 | 2 | 3, text: LayoutText) =>
    ui.tappable(
      {
        name: `tab${number}`,
        node: `btn${number}`,
        tap: 'onTapChange',
        data: `${number}`,
        picture: 'kit/button/tan',
        x: (number - 2) * 312,
        y: 156,
        w: 296,
        h: 88,
      },
      ui.sprite('kit/button/gold', { name: 'choose', w: 296, h: 88, active: number === 2 }),
      ui.label(text, { ...oneLine(260, 38), look: 'title', y: 4 }),
    );
  // The slots enter `equips` in the order of `EQUIP_SLOTS`. The offset of 2.5 centres a row of
  // six: index 0 lies at -372.5 and index 5 at 372.5.
  return ui.node(
    { name: 'gear', node: 'equipsBox', w: 920, h: 400 },
    tab(1, 'otherGlyphs'),
    tab(2, 'otherGear'),
    tab(3, 'otherCircle'),
    ui.node(
      { picture: 'MorvBundle/chat/board', y: -54, w: 920, h: 290 },
      ui.row({ node: 'panelNode1', gapX: 20, ...HIDDEN }, glyph('-1'), glyph('-2'), glyph('-3')),
      ui.node(
        { node: 'panelNode2' },
        ...EQUIP_SLOTS.map((slot, i) =>
          equipSlot(ui, { name: `Equip_${slot}`, nodeIn: 'equips', x: (i - 2.5) * 149, y: 16, scale: 0.88 }),
        ),
      ),
      ui.node({ node: 'panelNode3', ...HIDDEN }, circleLook(ui, { as: 'circleAnim', w: 440, tilt: 0.6 })),
    ),
  );
}

/**
 * Three buttons of this width with two gaps of 24 take 900 of the popup's 1000.
 */
const ACTION = { w: 284, h: 104, size: 40 };

export default panel(PlayerOtherInfoCmpt, (ui) =>
  popup(ui, {
    title: 'otherTitle',
    close: 'doClose',
    w: 1000,
    body: [
      identity(ui),
      terrace(
        ui,
        { name: 'hall', node: 'otherBox', ...HALL },
        ui.node({ y: footing(HALL) }, standing(ui, 470, { node: 'avatarNode' })),
        feat(ui, -316, 'otherPower', 'lb_zhanli'),
        feat(ui, 316, '关卡进度', 'lb_fightLev'),
      ),
      gear(ui),
      ui.row(
        { name: 'actions', gapX: 24, ...HIDDEN },
        ui.button('otherBlock', {
          tap: 'onTapBlock',
          tone: 'grey',
          ...ACTION,
          caption: { as: 'blockLabel' },
        }),
        ui.button('otherRemove', { name: 'onTapNO', node: 'noBtn', tap: 'onTapNO', tone: 'red', ...ACTION }),
        ui.button('otherAdd', { name: 'onTapOK', node: 'okBtn', tap: 'onTapOK', tone: 'green', ...ACTION }),
        ui.button('otherMessage', {
          name: 'onTapSendChat',
          node: 'sendChatBtn',
          tap: 'onTapSendChat',
          tone: 'blue',
          ...ACTION,
        }),
      ),
    ],
  }),
);
