/*
 * Draws the research screens' pictures: a wheel with its pointer and lit sector, backgrounds,
 * icons and tiles. The wheel's geometry comes from SECTOR and SLOTS in the rules, so the art
 * follows the number of prizes. One sector shape, pointing upwards, is repeated by around to fill
 * a dial. The exported table maps names to functions that finish a picture when called, although
 * the wheel's drawings are built as the module loads.
 */
import { centred, hoop } from '#bundles/art/bursts';
import { type Drawing, flat, form, gloss, line, lit, oval, put, star, trim, whole } from '#bundles/art/pen';
import { present } from '#bundles/icons/chests';
import { scroll } from '#bundles/icons/goods';
import { iconOf } from '#bundles/icons/icon';
import { arrowUp } from '#bundles/icons/signs';
import { tones } from '#bundles/kit/colors';
import { plate } from '#bundles/kit/pictures';
import { dice, times } from '#bundles/scenes/backdrop';
import type { Pictures } from '#bundles/screens/index';
import { laboratory } from '#bundles/screens/research/laboratory';
import type { Colors, Picture } from '#engine/Picture';
import { SECTOR, SLOTS } from '#game/events/research/researchRules';

/**
 * Half the size of the dial's and the beam's pictures. The dial's points reach 444, so a longer
 * point needs a larger reach here.
 */
export const WHEEL_REACH = 450;
/**
 * The needle's tip is at 190, which leaves 10 points for its outline.
 */
export const POINTER_REACH = 200;

/**
 * The radius of the coloured face, inside the brass ring of 420.
 */
const FACE = 386;

/** A sector that points upwards. */
function sector(radius: number): string {
  // Half the sector's angle in radians, since Math.sin and Math.cos expect them and SECTOR is in
  // degrees.
  const half = (SECTOR / 2) * (Math.PI / 180);
  const [x, y] = [radius * Math.sin(half), -radius * Math.cos(half)];
  // The control point is set so that the curve's middle touches the radius exactly. For a sector
  // of 60 degrees and a radius of 100, the corners are at y -86.6 and the control point at -113.4,
  // and the curve peaks halfway, at -100.
  return `M0 0 L${-x} ${y} Q0 ${-radius * (2 - Math.cos(half))} ${x} ${y}Z`;
}

/**
 * Repeats a drawing at equal angles, starting from the top and adding turn in degrees. The dial's
 * dividers are turned by half a sector so that they fall between the colours. Colours chosen by i
 * % 2 alternate all the way round just when the count is even.
 */
const around = (count: number, each: (i: number) => Drawing, turn = 0): Drawing =>
  times(count, (i) => put([0, 0, turn + (i * 360) / count], each(i)));

/** A brass star dial. */
const dial: Drawing = [
  around(SLOTS, () => form('gold', 'M-34 -404 L0 -444 L34 -404Z')),
  form('gold', oval(0, 0, 420)),
  around(64, (i) => line(`M0 -394 L0 ${i % 2 ? -403 : -410}`, 3, 'gold--')),
  trim('#2a1f6e', oval(0, 0, FACE)),
  around(SLOTS, (i) => flat(i % 2 ? '#5a3cc0' : '#1f8fa0', sector(FACE - 3))),
  flat('white', hoop(FACE - 14, 22), 0.12),
  flat('ink', oval(0, 0, 176), 0.3),
  flat('gold', hoop(176, 4), 0.8),
  around(SLOTS, () => [flat('#fff6c8', star(0, -146, 11, 4, 0.35)), flat('#fff6c8', oval(18, -120, 3))]),
  around(
    SLOTS,
    () => [
      line(`M0 0 L0 ${-FACE}`, 11),
      line(`M0 0 L0 ${-FACE}`, 5, 'gold'),
      form('#5cf2d0', oval(0, -404, 19)),
    ],
    SECTOR / 2,
  ),
];

/**
 * The hub is drawn after the tail and the needle to cover the place where they meet.
 */
const pointer: Drawing = [
  form('gold', whole('M0 40 L22 40 L34 104 L0 86')),
  form('#f0454f', whole('M0 -190 L42 -104 L18 -112 L26 0 L0 0')),
  form('gold', oval(0, 0, 66)),
  form('#5cf2d0', oval(0, 0, 44)),
  lit('white', star(0, 0, 28, 4, 0.34)),
  gloss('M-30 -12 Q-24 -28 -10 -32'),
];

/**
 * The outer sector has the same radius as the dial's coloured ones, and both pictures have the
 * same reach. Laid over the dial at the same size, the beam therefore covers one sector exactly.
 */
const beam: Drawing = [
  flat('#ffb81e', sector(FACE - 3)),
  flat('#ffe66a', sector(FACE - 70)),
  flat('#fffbd8', sector(176)),
  line(sector(FACE - 3), 8, 'white'),
];

const smallDial: Drawing = [
  form('gold', oval(0, 0, 50)),
  around(SLOTS, (i) => trim(i % 2 ? 'violet' : 'teal', sector(40))),
  trim('red', 'M0 -34 L10 0 L-10 0Z'),
  trim('gold', oval(0, 0, 12)),
];

const pieChart: Drawing = [
  form('teal', oval(0, 0, 46)),
  trim('violet', 'M0 0 L0 46 Q-46 44 -46 0Z'),
  form('gold', 'M5 -5 L5 -53 Q52 -52 53 -5Z'),
];

function nightSky(): Picture {
  const roll = dice(5);
  // Stars stay below y 300, which leaves the top of the sky plain. They are joined into one path,
  // so all 70 share a single layer, fill and alpha.
  const stars = times(70, () => {
    const [x, y, r] = [roll(4, 536), roll(300, 1076), roll(2, 6)];
    // Four curves join the tips and use the star's centre as their control point, which pulls the
    // sides inwards into thin arms.
    return `M${x} ${y - r}Q${x} ${y} ${x + r} ${y}Q${x} ${y} ${x} ${y + r}Q${x} ${y} ${x - r} ${y}Q${x} ${y} ${x} ${y - r}Z`;
  });
  return {
    width: 540,
    height: 1080,
    layers: [
      { fill: ['#0f2f4a', '#14254e', '#2a1f6e', '#171240'], radius: 0 },
      { path: stars.join(''), fill: ['#b8ffe4'], alpha: 0.45 },
    ],
  };
}

/**
 * The plate's first number stays 6 above the corner radius, 34 for the usual 28, so it grows along
 * with rounder corners.
 */
const tile = (fill: Colors, radius = 28): Picture =>
  plate(radius + 6, { fill, radius, outline: 5, drop: 5, shine: 0.5 });

/** By the skill's type in the lineup. */
const typeTones = [tones.blue, tones.violet, tones.gold];
/**
 * In the same order as typeTones: a frame and a card with the same number belong together, so a
 * new type needs an entry in both.
 */
const paleTones: Colors[] = [
  ['#e4f0ff', '#b4ccf6'],
  ['#f2e6ff', '#cfb4f4'],
  ['#fff6d4', '#f6d890'],
];

/**
 * Names count from 1 while the list counts from 0, so the first fill of 'frame' becomes
 * 'Research/frame1'.
 */
const numbered = (name: string, fills: readonly Colors[]) =>
  Object.fromEntries(fills.map((fill, i) => [`Research/${name}${i + 1}`, () => tile(fill)]));

/**
 * The dial, beam and pointer go through centred because they turn about their origin, while the
 * small signs go through iconOf.
 */
export const pictures: Pictures = {
  'Research/laboratory': laboratory,
  'Research/sky': nightSky,
  'Research/dial': () => centred(WHEEL_REACH, 1, dial),
  'Research/beam': () => centred(WHEEL_REACH, 1, beam),
  'Research/pointer': () => centred(POINTER_REACH, 1, pointer),
  'Research/wheel': () => iconOf(smallDial),
  'Research/levels': () => iconOf(scroll('red', put([0, 0, 0, 0.45], arrowUp('green')))),
  'Research/odds': () => iconOf(pieChart),
  'Research/packs': () => iconOf(present('teal')),
  'Research/deal': () => iconOf(form('red', star(0, 0, 56, 12, 0.84))),
  'Research/mark': () => iconOf(form('iron', star(0, 0, 52, 8, 0.82))),
  'Research/markReached': () => iconOf(form('gold', star(0, 0, 52, 8, 0.82))),
  'Research/glass': () => tile(['#1f6c80', '#17475f']),
  'Research/slate': () => tile(['#251c4c', '#181236']),
  'Research/freeLane': () => tile(['#f6e7c8', '#e8d0a3']),
  'Research/paidLane': () => tile(['#8a62e0', '#5a3cc0']),
  ...numbered('frame', typeTones),
  ...numbered('card', paleTones),
};
