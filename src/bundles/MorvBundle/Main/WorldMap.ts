/*
 * Builds the world map, a scrolling picture of nine chapter islands above a home town. HOME and
 * CHAPTERS hold the places in units of the unzoomed overview. The sky paints its path and glow
 * from them, and placeOf turns the same places into node positions, so the islands and the painted
 * path stay together. The ribbon, the close button and bossShow lie outside the scroll view and
 * don't move with the map.
 */
import { lit, oval, type Point, star } from '#bundles/art/pen';
import { bare } from '#bundles/kit/Layout';
import { ribbon } from '#bundles/kit/popup';
import { type BareUi, part } from '#bundles/kit/Ui';
import {
  backdrop,
  band,
  dice,
  HEIGHT,
  type Stand,
  stamps,
  times,
  WIDTH,
  wash,
} from '#bundles/scenes/backdrop';
import { cloud } from '#bundles/scenes/props';
import { drifting, prop, shown } from '#bundles/scenes/staging';
import { bossShow } from '#bundles/screens/city/bossShow';
import { ISLAND } from '#bundles/screens/city/islands';
import type { Piece } from '#engine/layout';
import { Mask } from '#engine/widgets/Mask';
import { ScrollView } from '#engine/widgets/ScrollView';

/** The map is this many times as large as the screen. Places below are those of the overview. */
const ZOOM = 2;
/** The sky reaches this far beyond the map, for tall screens. */
const MARGIN = 300;
const POINTS = 5;

const HOME: Stand = [790, 1990, 1.05];
/**
 * Runs from the lowest island to the highest, as y grows downwards here. An entry's position sets
 * its chapter number, its picture and its turn on the path, and the glow in the sky reads entry 8.
 */
const CHAPTERS: readonly Stand[] = [
  [300, 1770, 1.25],
  [810, 1530],
  [290, 1340],
  [790, 1160],
  [260, 980],
  [810, 800],
  [280, 630],
  [820, 450],
  [380, 280, 1.15],
];

/** The dots between two islands. */
function route([x0, y0]: Stand, [x1, y1]: Stand): Point[] {
  return times(15, (i): Point => {
    // Runs from 1/16 to 15/16, so no dot falls on an island's own place. From HOME to the first
    // chapter, i = 7 gives t = 0.5, where the sine is zero and the dot lands at x 545, y 1910.
    const t = (i + 1) / 16;
    return [x0 + (x1 - x0) * t, y0 + 30 + (y1 - y0) * t + 34 * Math.sin(t * 2 * Math.PI)];
  });
}

/** Day over the town, and night over the throne. */
const sky = backdrop(-MARGIN, HEIGHT + MARGIN, () => {
  const roll = dice(11);
  // Without the last entry, each start at i pairs with the island after it, CHAPTERS[i]. Nine
  // stretches of 15 make 135 dots.
  const dots = [HOME, ...CHAPTERS].slice(0, -1).flatMap((from, i) => route(from, CHAPTERS[i]));
  // Each cloud keeps to its own slice of the width, so they can't bunch up. With a count of 5, the
  // first falls between 0.04 and 0.16 of WIDTH.
  const clouds = (count: number, top: number, bottom: number, size: number) =>
    times(
      count,
      (i): Stand => [((i + roll(0.2, 0.8)) * WIDTH) / count, roll(top, bottom), size * roll(0.8, 1.2)],
    );
  // Later entries paint over earlier ones. The power of 1.4 crowds the small stars towards the
  // top: a roll of 0.5 gives y 117 instead of 250. The path's dark dots of radius 9 come before
  // the yellow ones of radius 6, which leaves a rim of 3.
  return [
    wash(
      ['#140f34', '#241a5c', '#58308c', '#a8549c', '#f09088', '#88a8f0', '#58b0ff', '#9cdcff', '#e8faff'],
      band(-MARGIN, HEIGHT + MARGIN),
    ),
    wash(
      '#ffffffb0',
      ...times(90, () => oval(roll(0, WIDTH), roll(0, 1) ** 1.4 * 1100 - MARGIN, roll(1, 2.6))),
    ),
    stamps(
      lit('#fff6d0', star(0, 0, 13, 4, 0.26)),
      {},
      times(7, () => [roll(0, WIDTH), roll(0, 560)]),
    ),
    [250, 190, 140].map((radius) => wash('#ff50b020', oval(CHAPTERS[8][0], CHAPTERS[8][1] - 40, radius))),
    stamps(cloud, { cloud: '#8450ac', belly: '#a05cac' }, clouds(3, 560, 760, 0.8)),
    stamps(cloud, { cloud: '#ffc4b8', belly: '#f0a0b0' }, clouds(3, 980, 1220, 0.8)),
    stamps(cloud, { cloud: '#d8ecff', belly: '#b4d4ff' }, clouds(5, 2010, 2090, 1.3)),
    stamps(cloud, { cloud: '#ffffff', belly: '#e0f0ff' }, clouds(5, 2150, 2220, 1.4)),
    wash('#1b1730', ...dots.map(([x, y]) => oval(x, y, 9))),
    wash('#fff3b0', ...dots.map(([x, y]) => oval(x, y, 6))),
  ];
});

/**
 * Nodes count from the centre with y upwards, so y is subtracted the other way round. A place 100
 * below the middle of the overview gets y = -200.
 */
const placeOf = ([x, y, scale = 1]: Stand) => ({
  x: (x - WIDTH / 2) * ZOOM,
  y: (HEIGHT / 2 - y) * ZOOM,
  scale,
});

function chapter(ui: BareUi, index: number): Piece {
  // The points hang in a shallow arc: y is -56 at the ends, -77 beside them and -84 in the middle.
  // The 2 is the middle index of five and has to change with POINTS.
  const point = (i: number) =>
    ui.toggle('', {
      name: `LevelPoint${i + 1}`,
      picture: 'MorvBundle/City/point',
      mark: 'MorvBundle/City/point_on',
      interactable: false,
      x: (i - 2) * 92,
      y: -84 + 7 * (i - 2) ** 2,
      w: 72,
      h: 72,
    });
  return ui.node(
    { name: `Chapter0${index + 1}`, ...placeOf(CHAPTERS[index]) },
    ui.sprite(`MorvBundle/Sprite/Levelbg/bg0${index + 1}`, { name: 'Bkg', ...ISLAND }),
    ...times(POINTS, point),
    ui.node(
      { name: 'Title', y: -204, w: 560, h: 116, picture: 'kit/panel/title-red' },
      ui.text('', { name: 'Label', y: 5, w: 510, h: 96, look: 'title', fontSize: 66, wrap: false }),
    ),
    ui.sprite('kit/icon/lock', { name: 'Lock', y: -180, w: 140, h: 140 }),
  );
}

function background(ui: BareUi): Piece {
  const white = prop(cloud, { cloud: '#ffffff', belly: '#cfe2ff' });
  const { x, y } = placeOf(CHAPTERS[0]);
  // The sky is scaled as a whole, so the drifting clouds take overview places, while the islands
  // beside it go through placeOf. Chapters are added from last to first, so that a lower island
  // covers a higher one where they overlap.
  return ui.node(
    { name: 'Background' },
    ui.node(
      { scale: ZOOM },
      shown(sky),
      drifting([800, 1760, 0.6], 9, white),
      drifting([150, 1540, -0.5], 6, white),
    ),
    ...times(CHAPTERS.length, (i) => chapter(ui, CHAPTERS.length - 1 - i)),
    ui.sprite(
      'MorvBundle/Sprite/Levelbg/home',
      { ...placeOf(HOME), ...ISLAND },
      ui.node(
        { y: -190, w: 440, h: 108, picture: 'kit/panel/title' },
        ui.label('map_home', { y: 5, w: 400, h: 90, look: 'title', fontSize: 62, wrap: false }),
      ),
    ),
    ui.sprite('MorvBundle/City/pointer', { name: 'Arrow', x, y: y + 470, w: 240, h: 240, active: false }),
  );
}

/** The nine chapters, from the town at the bottom to the throne at the top. */
export default bare((ui) =>
  ui.node(
    { w: WIDTH, h: HEIGHT, edges: 'all' },
    ui.blocker(),
    ui.widget(
      ScrollView,
      { name: 'MapContainer', edges: 'all', horizontal: true, vertical: true, elastic: false },
      [
        ui.node(
          { name: 'view', edges: 'all', with: [part(Mask)] },
          ui.node({ name: 'content', w: WIDTH * ZOOM, h: HEIGHT * ZOOM }, background(ui)),
        ),
      ],
      [],
      (scroll, node) => {
        // The path repeats the names of the two nodes above, so renaming either one leaves the
        // scroll view without its content.
        scroll.content = node.getChildByPath('view/content');
      },
    ),
    ribbon(ui, 'map_title', { w: 420, edges: { right: 40, top: 60 } }),
    ui.tappable({ name: 'BtnClose', picture: 'kit/close', w: 110, h: 110, edges: { left: 40, top: 58 } }),
    bossShow,
  ),
);
