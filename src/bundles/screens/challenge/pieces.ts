/*
 * Supplies the frames, ribbons and shared layout of the challenge page, one panel for each mode. A
 * key of RIMS picks both the colours and the names of the pictures, and challengePanel asks for
 * them by those names. The stat plates, attempts counter and sweep button are separate pieces
 * placed in the panel's coordinates, so a panel's caller can pass them as extra children.
 */
import { looping } from '#bundles/battle/wall/motion';
import type { Art } from '#bundles/kit/art';
import { redPoint } from '#bundles/kit/itemCell';
import type { ButtonOptions, LayoutText } from '#bundles/kit/options';
import { square } from '#bundles/kit/places';
import { ringPath } from '#bundles/kit/ringPath';
import { turningRays } from '#bundles/kit/turningRays';
import { type BareUi, part, type Ui } from '#bundles/kit/Ui';
import type { Pictures } from '#bundles/screens/index';
import type { Component } from '#engine/Component';
import type { Piece, Place } from '#engine/layout';
import { type Colors, OUTLINE, type Picture } from '#engine/Picture';
import { Mask } from '#engine/widgets/Mask';

export const PANEL = { w: 1020, h: 800 } as const;
/**
 * The reward row, the entry button and the sweep button share this height and so line up.
 */
export const BUTTONS_Y = -296;

const RIM = 20;
/**
 * Shared left edge of the panel's text and rewards, 44 in from the panel's own edge at -510.
 */
const LEFT = -466;

/**
 * Adding a mode here also creates its rim and ribbon pictures and allows it as the `mode` of a
 * panel. The ribbon uses the first colour for its highlight and the rest for its body, so a mode
 * needs at least two.
 */
const RIMS = {
  abyss: ['#e9a8ff', '#a04ce0', '#5e2ca8'],
  phantom: ['#b0fff0', '#34c0b4', '#1c7488'],
  raid: ['#fff0a8', '#ffb43c', '#d8702a'],
} satisfies Record<string, Colors>;

export const challengeArt = (name: string): Art => `MorvBundle/Challenge/${name}`;

/** A frame with a stud in each corner. */
function rim(fill: Colors): Picture {
  const { w, h } = PANEL;
  // The studs are diamonds centred 22 from the edges and reaching 30, so they stick out by 8; the
  // bleed leaves room for that and their outline.
  const corners = [22, w - 22].flatMap((x) =>
    [22, h - 22].map((y) => `M${x} ${y - 30}l30 30l-30 30l-30 -30Z`),
  );
  return {
    width: w,
    height: h,
    bleed: 20,
    layers: [
      { path: ringPath(PANEL, 0, RIM, 40, 24), fill, outline: 5 },
      { path: corners.join(''), fill: ['#fff6b8', '#ffc53c'], outline: 5 },
    ],
  };
}

/**
 * The right end is cut into a swallowtail by the notch at x 522, halfway down.
 */
const ribbon = (fill: Colors): Picture => ({
  width: 560,
  height: 104,
  bleed: 16,
  layers: [
    { path: 'M0 0H560L522 52L560 104H0Z', fill: fill.slice(1), outline: 6, drop: 8 },
    { path: 'M8 10H536L531 17H8Z', fill: [fill[0]], alpha: 0.7 },
  ],
});

/**
 * Each alpha is two hex digits appended to OUTLINE, which must therefore be a six-digit colour.
 * The panel's veil starts fully clear with 00 and ends at e0, 224 of 255 or about 88%.
 */
const veil = (height: number, ...alphas: string[]): Picture => ({
  width: 16,
  height,
  layers: [{ fill: alphas.map((alpha) => OUTLINE + alpha), radius: 0 }],
});

const hall: Picture = {
  width: 270,
  height: 540,
  layers: [{ fill: ['#2e2458', '#211a44', '#17122e'], radius: 0 }],
};

export const pictures: Pictures = {
  ...Object.fromEntries(
    Object.entries(RIMS).flatMap(([mode, fill]) => [
      [`Challenge/rim_${mode}`, () => rim(fill)],
      [`Challenge/ribbon_${mode}`, () => ribbon(fill)],
    ]),
  ),
  'Challenge/veil': () => veil(260, '00', 'b0', 'd8', 'e0'),
  'Challenge/hall': () => hall,
};

export interface PanelOptions extends Place {
  mode: keyof typeof RIMS;
  title: LayoutText;
  /** Left out if code writes it. */
  pitch?: LayoutText;
  scene: Piece[];
  entry?: ButtonOptions<Component>;
}

/** One mode of the challenge page: its picture, title and rules above its rewards and its entry. */
export function challengePanel(ui: BareUi, options: PanelOptions, ...more: Piece[]): Piece {
  const { mode, title, pitch = '', scene, entry, ...place } = options;
  // The scene reaches 4 under the rim on each side, 988 by 768 in all, so the masked edge is
  // hidden and no gap shows beside the frame.
  const inside = { w: PANEL.w - 2 * RIM + 8, h: PANEL.h - 2 * RIM + 8 };
  const tip = { name: 'TipsLabel', look: 'light', fontSize: 34, w: 930, h: 48, wrap: false } as const;
  // The mask clips the scene and veil alone, while the rim comes after them to cover their edges.
  // `entry` is spread over the button's defaults and can replace them. Extra pieces come before
  // the lock, so a shown lock covers them too.
  return ui.node(
    { ...PANEL, ...place },
    ui.node(
      { ...inside, with: [part(Mask)] },
      ...scene,
      ui.sprite(challengeArt('veil'), { w: inside.w, h: 270, y: -inside.h / 2, anchor: [0.5, 0] }),
    ),
    ui.sprite(challengeArt(`rim_${mode}`), PANEL),
    ui.sprite(
      challengeArt(`ribbon_${mode}`),
      { w: 560, h: 104, x: -244, y: 296 },
      ui.label(title, {
        look: 'title',
        fontSize: 64,
        w: 460,
        h: 90,
        x: -226,
        y: 2,
        anchor: [0, 0.5],
        wrap: false,
      }),
    ),
    ui.sprite('kit/icon/help', { name: 'BtnWenhao', ...square(84), x: 434, y: 324 }),
    ui.node(
      { name: 'CardTips', w: 0, h: 0 },
      ui.label(pitch, { ...tip, x: LEFT, y: -196, anchor: [0, 0.5] }),
      ui.row({ name: 'Props', x: LEFT, y: BUTTONS_Y, anchor: [0, 0.5], scale: 0.76, gapX: 14 }),
    ),
    ui.button(
      'challenge_enter',
      { name: 'BtnEntry', w: 300, h: 124, x: 320, y: BUTTONS_Y, size: 52, ...entry },
      redPoint(ui, { x: 140, y: 54 }),
    ),
    ...more,
    ui.sprite(
      'kit/panel/dark',
      { name: 'Lock', w: 640, h: 120, y: -70, active: false },
      ui.sprite('kit/icon/lock', { ...square(84), x: -256, y: 4 }),
      ui.text('', { name: 'Label', look: 'gold', fontSize: 40, w: 500, h: 80, x: 44, y: 2, wrap: false }),
    ),
  );
}

/**
 * The plate runs from -466 to -66, so its left edge matches LEFT.
 */
const STAT = { w: 400, h: 72, x: -266 } as const;
const STAT_VALUE = { look: 'gold', fontSize: 42, w: 160, h: 60, anchor: [1, 0.5], wrap: false } as const;

/** A captioned plate under a panel's title. Rows count from 0. */
export function statPlate(
  ui: BareUi,
  row: number,
  caption: LayoutText,
  name?: string,
  value?: string,
): Piece {
  // `value` is the name of the text node for the number, not the number itself; without it the
  // plate has a caption only. Rows are 84 apart and 72 high, which leaves 12 between them.
  return ui.sprite(
    'MorvBundle/Battle/hud/glass',
    { name, ...STAT, y: 186 - 84 * row },
    ui.label(caption, { look: 'light', fontSize: 30, w: 220, h: 56, x: -176, anchor: [0, 0.5], wrap: false }),
    ...(value ? [ui.text('', { name: value, ...STAT_VALUE, x: 176 })] : []),
  );
}

/** The second plate. Its number is a child of the panel. */
export function attempts(ui: BareUi): Piece[] {
  // The number is placed by hand where a plate's own value would be: y 102 is 186 - 84 for row 1,
  // and x is the plate's centre plus 176. Changing the plate's spacing means changing the 102 as
  // well.
  return [
    statPlate(ui, 1, 'challenge_attempts'),
    ui.text('', { name: 'LevelDayTimeNum', ...STAT_VALUE, w: 110, x: STAT.x + 176, y: 102 }),
  ];
}

/** Lies over a reward of a boss's track that can be claimed. */
export function claimMarks<C extends Component>(ui: Ui<C>): Piece[] {
  // The bobbing frames begin and end at 62, the mark's own y, so it neither jumps at the start nor
  // between rounds.
  return [
    turningRays(ui, 230, { glow: true, opacity: 90, speed: 45 }),
    ui.sprite(
      'kit/mark',
      { w: 124, h: 48, y: 62, with: [looping(1, { y: [62, 68, 62] })] },
      ui.label('morv_claim', { look: 'light', fontSize: 30, w: 108, h: 44, y: 2, wrap: false }),
    ),
  ];
}

export function sweepButton(ui: BareUi, place: Place = {}): Piece {
  // From -64 to 152 across, the button ends 18 before the default entry button, which starts at
  // 170. The caller's `place` is applied last and can move it.
  const options = {
    name: 'BtnQuickSweep',
    tone: 'blue',
    w: 216,
    h: 124,
    x: 44,
    y: BUTTONS_Y,
    size: 46,
  } as const;
  return ui.button('challenge_sweep', { ...options, ...place });
}
