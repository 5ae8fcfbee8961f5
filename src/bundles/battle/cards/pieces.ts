/*
 * Provides the building blocks for screens with battle cards: card faces, rows of cards, a tray of
 * skill slots, a dimmed backdrop, a title ribbon and a burst of stars. `cardList` repeats
 * `cardFace`, which adds a recommendation mark to the parts from `cardBody`; `cardMark` makes the
 * hidden labels for both. The functions only describe nodes. Empty texts and sprites and inactive
 * nodes wait for code that finds them by name, so names and nesting are part of the contract.
 */
import { CARD, WINDOW } from '#bundles/battle/cards/cardPictures';
import type { Art } from '#bundles/kit/art';
import { ink } from '#bundles/kit/colors';
import type { LayoutText } from '#bundles/kit/options';
import { WHOLE } from '#bundles/kit/places';
import { type BareUi, part } from '#bundles/kit/Ui';
import type { Piece, Place } from '#engine/layout';
import { type ParticleSpec, Particles } from '#engine/motion/Particles';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';
import { IdleMotion } from '#main/core/view/IdleMotion';
import { ready } from '#main/lang/TextKey';

/** The distance between the cards of a hand. */
export const CARD_PITCH = 354;

/**
 * Puts the window's centre 149 below the card's top edge, so it spans 18 to 280 and ends above the
 * cream panel, which begins at 300.
 */
const WINDOW_Y = 191;

/**
 * The name has to be a key of one of the picture tables, without its path; being a plain string,
 * it is not checked against them here.
 */
export const cardArt = (name: string): Art => `MorvBundle/Battle/cards/${name}`;

/**
 * Has a rate instead of a burst. Its emitter is a child of `FrameS` and therefore shows only along
 * with the ornate frame.
 */
const twinkle: ParticleSpec = {
  rate: 9,
  life: [0.6, 1.1],
  speed: [20, 70],
  angle: [60, 120],
  size: [44, 8],
  colors: ['#ffffff', '#ffe277'],
  spread: 160,
  shape: 'star',
  glow: true,
  follow: true,
};

const stars: ParticleSpec = {
  burst: 36,
  life: [0.35, 0.7],
  speed: [600, 1500],
  angle: [0, 360],
  drag: 3.5,
  size: [70, 16],
  colors: ['#ffffff', '#ffe277', '#ff9a2e'],
  spread: 60,
  shape: 'star',
  glow: true,
};

/**
 * Both ends of the life, speed and angle ranges are equal, so nothing varies: a single ring stays
 * in place while its size goes from 200 to 900.
 */
const shockwave: ParticleSpec = {
  burst: 1,
  life: [0.4, 0.4],
  speed: [0, 0],
  angle: [0, 0],
  size: [200, 900],
  colors: ['#fff6c8', '#ffb938'],
  shape: 'ring',
  glow: true,
};

/** The parts that all card faces share, from back to front. */
export function cardBody(ui: BareUi): Piece[] {
  const icon = { w: 176, h: 176 };
  return [
    ui.sprite(cardArt('aura'), {
      name: 'Aura',
      ...CARD,
      glow: true,
      active: false,
      with: [part(IdleMotion, { flicker: 0.45 })],
    }),
    ui.sprite(cardArt('frame_basic'), { name: 'Frame', ...CARD }),
    ui.sprite(
      cardArt('ornate_harmony'),
      { name: 'FrameS', ...CARD, active: false },
      ui.node({ y: 290, with: [part(Particles, { spec: twinkle })] }),
    ),
    ui.sprite(cardArt('school_1'), { name: 'School', ...WINDOW, y: WINDOW_Y }),
    ui.node(
      { name: 'SkillIcon', y: WINDOW_Y - 4 },
      ui.sprite('kit/glow', { w: 250, h: 250, glow: true, opacity: 150 }),
      ui.node({ name: 'Icon', ...icon }, ui.sprite('', { name: 'Sprite', ...icon })),
      ui.label(ready('?'), { name: 'unknown', look: 'title', fontSize: 150, active: false }),
    ),
    ui.sprite(
      cardArt('banner'),
      { name: 'Title', w: 336, h: 84, y: 36 },
      ui.text('', { name: 'Label', look: 'light', fontSize: 40, w: 296, h: 80, wrap: false }),
      ui.label(ready('???'), { name: 'unknown', look: 'light', fontSize: 40, active: false }),
    ),
    ui.node(
      { name: 'Desc', w: 272, h: 284, y: -162 },
      ui.rich('', { name: 'Label', color: ink, fontSize: 41, maxWidth: 254, align: 'center' }),
    ),
    ui.sprite(
      '',
      { name: 'tag', w: 212, h: 58, y: 336 },
      ui.text('', { name: 'tagName', look: 'light', fontSize: 34, w: 192, h: 54, y: 3, wrap: false }),
    ),
    ui.sprite('kit/icon/lock', { name: 'Lock', w: 96, h: 96, y: WINDOW_Y, active: false }),
    cardMark(ui, 'New', 'cardNew', 'kit/mark', { x: 100, y: 280, w: 118 }),
  ];
}

/** A hidden label on a plate; on the card's lower edge by default. */
export function cardMark(ui: BareUi, name: string, text: LayoutText, plate: Art, place: Place = {}): Piece {
  // The width is taken out only to size the label, 24 narrower than its plate. `place` is spread
  // last and overrides the defaults: with a width of 118 the label gets 94.
  const { w = 220 } = place;
  return ui.sprite(
    plate,
    { name, w, h: 76, y: -340, active: false, ...place },
    ui.label(text, { look: 'light', fontSize: 36, w: w - 24, h: 60, y: 4, wrap: false }),
  );
}

/** A card node for `CCardView`. */
export function cardFace(ui: BareUi, place: Place): Piece {
  // `place` comes after the card's size and may override it. The recommendation mark is added last
  // and so lies above all other parts.
  return ui.node(
    { ...CARD, ...place },
    ...cardBody(ui),
    cardMark(ui, 'recommend', 'cardRecommended', 'kit/button/red'),
  );
}

/** Three cards side by side. */
export function cardList(ui: BareUi, y: number): Piece {
  // The cards stand at -354, 0 and 354. As each is 328 wide, 26 remains between them.
  const cards = [1, 2, 3].map((n) => cardFace(ui, { name: `CardItem0${n}`, x: (n - 2) * CARD_PITCH }));
  return ui.node({ name: 'CardList', y }, ...cards);
}

/** Slots for the skills taken so far, under a pick. */
export function skillTray(ui: BareUi, slots: number): Piece {
  const size = { w: 128, h: 128 };
  // Centres the row for any number of slots: four stand at -228, -76, 76 and 228. A pitch of 152
  // leaves 24 between slots.
  const slot = (_: unknown, i: number) =>
    ui.sprite(
      cardArt('socket'),
      { name: `Skill0${i + 1}`, ...size, x: (i - (slots - 1) / 2) * 152 },
      ui.sprite('', { name: 'Icon', ...size }),
      ui.text('', { name: 'Count', look: 'title', fontSize: 44, x: 44, y: -46, overflow: 'none' }),
    );
  // The extra 40 together with half a gap on each side leaves a margin of 32 beyond the outer
  // slots, whatever their number.
  const tray = { name: 'SkillList', w: slots * 152 + 40, h: 184, y: -740 };
  return ui.sprite('kit/panel/dark', tray, ...Array.from({ length: slots }, slot));
}

/** A screen over the dimmed battle. */
export function cardScreen(ui: BareUi, ...children: Piece[]): Piece {
  // The backdrop comes first, so the children passed in lie above it and its `TouchBlocker`. The
  // second sheet inside it deepens the dimming.
  return ui.node(
    WHOLE,
    ui.sprite(
      'kit/dim',
      { name: 'MaskBg', ...WHOLE, with: [part(TouchBlocker)] },
      ui.sprite('kit/dim', { ...WHOLE, opacity: 110 }),
    ),
    ...children,
  );
}

export function titleRibbon(ui: BareUi, title: LayoutText, y = 0): Piece {
  // The stars are centred on the ribbon's two ends, half of 680 from the middle, and lean in
  // opposite directions.
  return ui.sprite(
    'kit/panel/title-gold',
    { w: 680, h: 136, y },
    ui.label(title, { look: 'title', fontSize: 72, outlineWidth: 8, w: 560, h: 110, y: 6, wrap: false }),
    ...[-1, 1].map((side) =>
      ui.sprite('kit/star', { w: 112, h: 112, x: side * 340, y: 6, angle: side * -14 }),
    ),
  );
}

/** A burst of stars, which plays whenever the node is activated. */
export function starBurst(ui: BareUi, y = 0): Piece {
  const layers = [shockwave, stars].map((spec) => ui.node({ with: [part(Particles, { spec })] }));
  // Must start inactive, as activation is what sets it off. The shockwave is the first layer, so
  // the stars fly above it.
  return ui.node({ name: 'Burst', y, active: false }, ...layers);
}
