/*
 * Maps picture names that start with `Guild/` to functions that build the pictures, so `iconOf`
 * and `plate` run when a picture is asked for, not on loading. Drawings made here and imported
 * ones meet in one table under short names. The exported map wraps each of them as an icon and
 * adds the gradient plates.
 */
import { both, box, type Drawing, flat, form, line, oval, put, stroke, trim, whole } from '#bundles/art/pen';
import { hammer } from '#bundles/icons/arms';
import { cog, friends, letter, stall, trophy } from '#bundles/icons/city';
import { scroll } from '#bundles/icons/goods';
import { iconOf } from '#bundles/icons/icon';
import { arrowUp } from '#bundles/icons/signs';
import { plate } from '#bundles/kit/pictures';
import { cleaver, notice, tankard } from '#bundles/screens/guild/drawings';
import type { Pictures } from '#bundles/screens/index';

const door: Drawing = [
  form('stone', whole('M0 -50 Q40 -50 40 -8 L40 48 L0 48')),
  form('wood', whole('M0 -38 Q28 -38 28 -6 L28 48 L0 48')),
  line('M0 -34 L0 44', 2.4, 'wood-'),
  put([24, 14, 90, 0.55], arrowUp('red')),
];

/**
 * The white sheet comes second to overlap the blue one, and the three text lines fall inside it.
 */
const copy: Drawing = [
  form('sky', box(-12, -10, 62, 76, 9)),
  form('white', box(12, 10, 62, 76, 9)),
  [-8, 8, 24].map((y) => flat('blue', stroke(`M-4 ${y} L28 ${y}`, 6))),
];

/**
 * 'steel' colours the disc and 'steel-' the inner ring, so a metal needs both colour names.
 */
const medal = (metal: string): Drawing => [form(metal, oval(0, 0, 46)), trim(`${metal}-`, oval(0, 0, 34))];

const ribbon = (cloth: string): Drawing => both(form(cloth, 'M0 -30 L26 -40 L50 40 L28 32 L16 52Z'));

/**
 * Keys are the tail of the name that layouts use: `leave` is drawn for 'ui/Guild/leave'. Rename
 * both together.
 */
const icons: Readonly<Record<string, Drawing>> = {
  hall: tankard,
  activity: notice('red', put([0, 60, 0, 0.8], cleaver)),
  rank: trophy(),
  build: hammer,
  shop: stall,
  news: scroll('red'),
  settings: cog,
  requests: letter,
  leave: door,
  copy,
  members: friends,
  'Rank/1': medal('gold'),
  'Rank/2': medal('steel'),
  'Rank/3': medal('bronze'),
  'Rank/第一': ribbon('red'),
  'Rank/第二': ribbon('blue'),
  'Rank/第三': ribbon('green'),
};

/**
 * Later keys win, so a plate named like an icon would replace it. In 'Guild/round' the radii are
 * half of each layer's width: 128 / 2 = 64 and (128 - 16) / 2 = 56, which gives two circles.
 */
export const uiPictures: Pictures = {
  ...Object.fromEntries(
    Object.entries(icons).map(([name, drawing]) => [`Guild/${name}`, () => iconOf(drawing)]),
  ),
  'Guild/floor': () => ({ width: 8, height: 256, layers: [{ fill: ['#5e3524', '#2a1726'], radius: 0 }] }),
  'Guild/round': () => ({
    width: 128,
    height: 128,
    bleed: 10,
    layers: [
      { fill: ['#ffe277', '#c9862a'], radius: 64, outline: 5, drop: 5 },
      { fill: ['#5a3a52', '#2a1726'], radius: 56, inset: [8, 8, 8, 8] },
    ],
  }),
  'Guild/frame': () => plate(36, { fill: ['#ffe277', '#c9862a'], radius: 22, outline: 5, drop: 8 }),
  /** A bar's track that stands out on a dark panel. */
  'Guild/track': () =>
    plate(16, { fill: ['#120e22', '#1b1730'], radius: 14, outline: 4, outlineColor: '#8b7cba' }),
  'Guild/ownRow': () =>
    plate(30, { fill: ['#fff3b0', '#ffd46a'], radius: 20, outline: 4, outlineColor: '#b9791e', drop: 4 }),
};
