/*
 * Builds the end screen of a battle out of layout pieces. endScreen lays the backdrops, the reward
 * panel, its grid and the statistics button, then adds whatever pieces the caller hands over, such
 * as the form for a win or for a loss. Both backgrounds and both forms are built inactive, so
 * nothing of the outcome shows until other code switches on the matching pair by name. Heights
 * count upwards from the middle of the screen, and most of the upper half hangs on TITLE_Y, so
 * moving that one number moves ribbon, wings, monsters and title together.
 */
import { resultArt, rewardGrid, statisticsButton } from '#bundles/battle/hud/pieces';
import { looping, once } from '#bundles/battle/wall/motion';
import type { LayoutText } from '#bundles/kit/options';
import { square } from '#bundles/kit/places';
import { withChildren } from '#bundles/kit/slots';
import { type BareUi, part } from '#bundles/kit/Ui';
import type { Piece, Place } from '#engine/layout';
import { type ParticleSpec, Particles } from '#engine/motion/Particles';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';

export const TITLE_Y = 470;
export const BUTTONS_Y = -740;
/** Below the title, for one line of text. */
export const LINE_Y = 322;

/** Covers the screen all the while the end screen rises. */
const BACKDROP = { w: 1080, h: 5200 };
const CONFETTI = ['#ffd54a', '#ff5f7a', '#55ccff', '#7fe86a', '#c78bff'];

/**
 * One emitter carries one colour: giving the same colour twice leaves nothing to blend or choose
 * between. The mix of colours comes from celebration, which makes one such burst for each entry of
 * CONFETTI.
 */
const confetti = (color: string): ParticleSpec => ({
  burst: 22,
  life: [1.6, 2.6],
  speed: [900, 2600],
  angle: [15, 165],
  gravity: 900,
  drag: 2.4,
  spread: 120,
  size: [44, 34],
  colors: [color, color],
  shape: 'shard',
  follow: true,
});

const twinkles: ParticleSpec = {
  rate: 12,
  life: [0.7, 1.4],
  speed: [20, 90],
  angle: [0, 360],
  spread: 420,
  size: [56, 10],
  colors: ['#ffffff', '#ffe27a'],
  shape: 'star',
  glow: true,
};

const embers: ParticleSpec = {
  rate: 10,
  life: [1.6, 3],
  speed: [50, 130],
  angle: [65, 115],
  spread: 360,
  size: [16, 6],
  colors: ['#ffd27a', '#ff6a2e'],
  glow: true,
  follow: true,
};

const emitter = (ui: BareUi, spec: ParticleSpec) => ui.node({ with: [part(Particles, { spec })] });

/** What the end screens share: the backdrops and the panel of rewards. */
export function endScreen(ui: BareUi, onPanel: Piece[], ...pieces: Piece[]): Piece {
  // The grid is built before the tree because onPanel pieces are hung on it, not on the panel
  // sprite. Their positions therefore count from the grid's place at y -66.
  const grid = rewardGrid(ui, { h: 364, y: -66 }, 'end_noRewards');
  // Shared by both backgrounds so that they centre on the same point, y 580. The rays spread
  // square(1700) after it, which overrides the 1300 used for the plain glow.
  const glow = { y: TITLE_Y + 110, ...square(1300) };
  return ui.node(
    { w: 1080, h: 2160 },
    ui.sprite('kit/shade', { ...BACKDROP, color: '#0d0820d8', with: [part(TouchBlocker)] }),
    ui.node(
      { name: 'victorybg', active: false },
      ui.sprite('kit/rays', { ...glow, ...square(1700), with: [looping(3, { angle: [0, -45] })] }),
    ),
    ui.node(
      { name: 'failbg', active: false },
      ui.sprite('kit/glow', { ...glow, color: '#6a3cc8', opacity: 190 }),
      ui.node({ y: glow.y }, emitter(ui, embers)),
    ),
    ui.sprite(
      'kit/panel',
      { name: 'RewardPanel', w: 960, h: 560, y: -16 },
      ui.label('end_rewards', {
        name: 'Heading',
        fontSize: 48,
        w: 520,
        x: -432,
        edges: { top: 36 },
        h: 68,
        anchor: [0, 0.5],
      }),
    ),
    statisticsButton(ui, { x: 314, y: 190 }),
    withChildren(grid, ...onPanel),
    ...pieces,
  );
}

/** A red ribbon between wings; `crest` stands above it. */
export function victoryForm(ui: BareUi, crest: Piece, ...pieces: Piece[]): Piece {
  // The wing is drawn once, for the right side. A sign of -1 flips the outer node, so the offset
  // of 150 lands at -150 and the swing runs the other way; the two wings stay mirrored at each
  // moment.
  const side = (sign: number) =>
    ui.node(
      { y: TITLE_Y, scale: [sign, 1] },
      ui.node(
        { x: 150, y: 50, with: [looping(1.8, { angle: [0, 3, 6, 3, 0] })] },
        ui.sprite(resultArt('wing'), { sizeMode: 'frame', anchor: [0, 0.12] }),
      ),
    );
  return ui.node(
    { name: 'VictoryForm', active: false },
    side(-1),
    side(1),
    crest,
    ui.sprite(resultArt('ribbonWon'), { sizeMode: 'frame', y: TITLE_Y - 30 }),
    ...pieces,
  );
}

/** Monsters gloat over a broken shield, or over an hourglass when time has run out. */
export function failForm(ui: BareUi, text: LayoutText, line: LayoutText): Piece {
  // The tilt follows from the position: x -270 gives 9 degrees and x 270 gives -9, so the two lean
  // in opposite directions. Their hops last 0.5 and 0.62 seconds, which keeps them from moving in
  // step.
  const monster = (image: string, x: number, seconds: number) =>
    ui.node(
      { x, y: TITLE_Y + 160, angle: -x / 30 },
      ui.sprite(`creature/${image}`, { ...square(240), with: [looping(seconds, { y: [0, 14, 18, 14, 0] })] }),
    );
  // Shield and Hourglass stand in nearly the same spot, and only the shield starts active. Code
  // that shows the hourglass has to hide the shield as well, or both are seen at once.
  return ui.node(
    { name: 'FailForm', active: false },
    monster('m_goblin', -270, 0.5),
    monster('m_skeleton', 270, 0.62),
    ui.sprite(resultArt('brokenShield'), { name: 'Shield', sizeMode: 'frame', y: TITLE_Y + 230 }),
    ui.sprite(resultArt('hourglass'), {
      name: 'Hourglass',
      sizeMode: 'frame',
      y: TITLE_Y + 250,
      active: false,
      with: [looping(2.4, { angle: [0, 4, 0, -4, 0] })],
    }),
    ui.sprite(resultArt('rubble'), { sizeMode: 'frame', y: TITLE_Y + 72 }),
    ui.sprite(resultArt('ribbonLost'), { sizeMode: 'frame', y: TITLE_Y - 30 }),
    title(ui, text, '#e8ecff', { name: 'Verdict' }),
    ui.label(line, { name: 'Advice', look: 'light', fontSize: 40, w: 940, y: LINE_Y }),
  );
}

export function title(ui: BareUi, text: LayoutText, color: string, place: Place = {}): Piece {
  // The caller's place is spread after this box, so it can override size, height or wrapping, or
  // just add a name as failForm does.
  const box = { w: 720, h: 140, y: TITLE_Y + 2, wrap: false };
  return ui.label(text, { look: 'title', color, fontSize: 108, outlineWidth: 10, ...box, ...place });
}

export function celebration(ui: BareUi, place: Place): Piece {
  // Five confetti bursts and one steady star emitter make six emitters, all under one node, so
  // showing or moving that node affects them together.
  const specs = [...CONFETTI.map(confetti), twinkles];
  return ui.node({ y: TITLE_Y + 100, ...place }, ...specs.map((spec) => emitter(ui, spec)));
}

/** A star that drops into place `delay` seconds after it is shown. */
export function droppingStar(ui: BareUi, place: Place, delay: number): Piece {
  // Seconds between two keys of the animation. The delay is rounded to whole steps, so 0.1 becomes
  // one step of 0.08. It must not be negative, as an array cannot have a negative length.
  const step = 0.08;
  const wait = (value: number) => Array<number>(Math.round(delay / step)).fill(value);
  // Both lists need the same length, since they share one duration. A delay of 0.4 gives 5 waiting
  // keys and 5 for the drop, so 10 keys and 9 gaps, 0.72 seconds in all. The star stays invisible
  // while it waits, then shrinks below its size to 0.85 and springs back to 1.
  const scale = [...wait(2.6), 2.6, 1.7, 0.85, 1.12, 1];
  const opacity = [...wait(0), 0, 200, 255, 255, 255];
  return ui.sprite(resultArt('star'), {
    ...place,
    with: [once(step * (scale.length - 1), { scale, opacity })],
  });
}
