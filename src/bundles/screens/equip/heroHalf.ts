/*
 * Lays out the upper part of the equipment screen, with the hero between the slots, and the glyph
 * wall that takes its place. heroHalf sets the armoury first, then the figure, the slots and the
 * upgrade buttons, so later pieces lie in front. The figure is a panel of its own, bound to
 * Flourish, inside the page. planRow is built once in each of the two halves with the same node
 * names, so a change of plan has to reach both copies.
 */
import { PALE, RISEN } from '#bundles/kit/colors';
import { guideAnchor } from '#bundles/kit/guideAnchor';
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import type { Common } from '#bundles/kit/options';
import { fitted } from '#bundles/kit/texts';
import type { BareUi } from '#bundles/kit/Ui';
import { equipSlot } from '#bundles/screens/equip/equipSlot';
import { armoury } from '#bundles/screens/equip/rooms';
import { standing } from '#bundles/screens/fashion/pieces';
import { glyphWall } from '#bundles/screens/glyphs/glyphTab';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';
import { type ParticleSpec, Particles } from '#engine/motion/Particles';
import { Flourish } from '#game/equip/page/Flourish';
import { EQUIP_SLOTS, PLANS } from '#main/player/equipment/EquipConst';

/** Where the bag begins, from the top of the screen. */
export const HALF_HEIGHT = 1130;

/** Three slots on each side of the hero. */
function slot(ui: BareUi, n: number): Piece {
  // Slots 1 to 3 go down the left side and the rest down the right. Slot 5 gets x 424 and y -330 -
  // 1 * 238 = -568, level with slot 2.
  const place = { x: n <= 3 ? -424 : 424, y: -330 - ((n - 1) % 3) * 238 };
  // Taller than the slot and set 16 lower, so it reaches down to -127, behind the sockets that end
  // at -117.
  const mount = ui.sprite('MorvBundle/Equip/mount', { w: 194, h: 222, y: -16 });
  return equipSlot(
    ui,
    { name: `Equip_${n}`, ...place, with: n === 1 ? [guideAnchor('1004', 1)] : [] },
    mount,
  );
}

function planRow(ui: BareUi, options: Common<Component, Component>): Piece {
  const size = { w: 92, h: 72 };
  // Plan 1 stands at -38 and each further one 102 to the right, with 10 between them. Plan 3 ends
  // at 212 inside the pill's 240; a fourth would stick out.
  const button = (plan: number) =>
    ui.node(
      { name: `Button_${plan}`, picture: 'kit/button/dark', x: plan * 102 - 140, ...size },
      ui.sprite('MorvBundle/Equip/chosenPlan', { name: 'choose', ...size, active: false }),
      ui.text(String(plan), { name: 'lab', fontSize: 42, y: 4, color: '#ffffff' }),
      ui.sprite('kit/icon/lock', { name: 'lock', x: 30, y: -18, w: 38, h: 38, active: false }),
    );
  return ui.node(
    { name: 'InlayScheme', picture: 'kit/pill', w: 480, h: 96, ...options },
    ui.label('equipPlans', { ...fitted(116, 60, 36), x: -158, color: '#ffe9b0' }),
    ...PLANS.map(button),
  );
}

/**
 * An inactive knob is still built, so it can be switched on later. Three knobs in the row end at
 * -64, before BtnUpgrade begins at -19; a fourth would reach 92 and run into it.
 */
function knob(ui: BareUi, name: string, icon: string, active = true): Piece {
  return ui.node(
    { name, w: 150, h: 150, active },
    ui.sprite('MorvBundle/Equip/knob', { w: 112, h: 112, y: 16 }),
    ui.sprite(`MorvBundle/Equip/${icon}`, { w: 88, h: 88, y: 18 }),
    ui.text('', { name: 'Label', ...fitted(150, 40, 28), y: -52 }),
    redPoint(ui, { name: 'redPoint', x: 44, y: 56 }),
  );
}

/**
 * A narrow column, 15 to either side of 90, against the half circle of the forge's sparks.
 */
const rising: ParticleSpec = {
  burst: 30,
  life: [0.6, 1.1],
  speed: [300, 900],
  angle: [75, 105],
  spread: 150,
  drag: 1.5,
  size: [52, 14],
  colors: ['#ffffff', '#ffe27a', RISEN],
  shape: 'star',
};

/**
 * Needs two builders: `ui` ties the beam, hero, sparks and gain to Flourish, while `page` builds
 * the plan row and knobs, which are not Flourish's. Shadow and beam come before the hero so that
 * he stands in front of them; sparks and gain come after him.
 */
const figure = (page: BareUi) =>
  panel(Flourish, (ui) =>
    ui.node(
      { name: 'PlayerFigure' },
      ui.sprite('kit/shadow', { w: 250, h: 50, y: -830 }),
      ui.sprite('MorvBundle/Circle/beam', {
        node: 'beam',
        y: -570,
        w: 560,
        h: 600,
        color: '#ffe27a',
        glow: true,
      }),
      ui.node({ name: 'Shadow', node: 'hero', y: -846 }, standing(ui, 500)),
      ui.widget(Particles, { as: 'sparks', y: -790, spec: rising, playOnEnable: false }),
      ui.node(
        { x: 190, y: -890 },
        ui.text('', { as: 'gain', ...fitted(240, 100, 80), color: RISEN, outlineWidth: 8 }),
      ),
      ui.node(
        { name: 'Attack', picture: 'kit/pill', y: -906, w: 340, h: 76 },
        ui.sprite('MorvBundle/Equip/sword', { x: -140, y: 4, w: 96, h: 96 }),
        ui.label('攻击力', { ...fitted(90, 50, 28), x: -52, color: PALE }),
        ui.text('', { name: 'lab', ...fitted(150, 64, 52), look: 'gold', x: 76 }),
      ),
      planRow(page, { y: -250 }),
      ui.row(
        { name: 'Buttons', x: -526, y: -1042, anchor: [0, 0.5], gapX: 6 },
        knob(page, 'BtnAttribute', 'totals'),
        knob(page, 'BtnSkin', 'skin'),
        knob(page, 'BtnCircle', 'circle'),
        knob(page, 'BtnPet', 'skin', false),
        knob(page, 'BtnWeapon', 'sword', false),
      ),
    ),
  );

/** The hero in the armoury. Positions are from the middle of the screen's upper edge. */
export function heroHalf(ui: BareUi): Piece {
  // Gives both upgrade buttons one height and text size. Their widths leave 16 between them: the
  // first ends at 211 and the second begins at 227.
  const action = { y: -1040, h: 108, size: 40, caption: {} };
  // Anchored at the middle of its upper edge, which is why heights inside are negative. The
  // upgrade buttons end at -1094, 36 above the point where the bag begins.
  return ui.node(
    { name: 'bg', w: 1080, h: HALF_HEIGHT, anchor: [0.5, 1], edges: { top: 0 } },
    armoury(ui),
    ui.node(
      { name: 'UIPlayer' },
      ui.use(figure(ui)),
      ui.node({ name: 'EquipShow' }, ...EQUIP_SLOTS.map((n) => slot(ui, n))),
      ui.button('', { name: 'BtnUpgrade', x: 96, w: 230, ...action }, redPoint(ui, { x: 102, y: 44 })),
      ui.button('', { name: 'BtnUpgradeAll', tone: 'green', x: 372, w: 290, ...action }),
    ),
  );
}

/** Covers the hero on the lineup tab. */
export const glyphHalf = (ui: BareUi): Piece =>
  ui.node(
    { name: 'bgLineup', w: 1080, h: 900, edges: { top: HALF_HEIGHT - 900 }, active: false },
    ui.blocker(),
    glyphWall(ui),
    ui.tappable({ name: 'BtnHelp', picture: 'kit/icon/help', x: 476, y: 390, w: 72, h: 72 }),
    planRow(ui, { x: -280, y: -384 }),
  );
