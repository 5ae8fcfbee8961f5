/*
 * Lays out the treasure event as a fair with four tabs: the draw board, the sign-in list, the gift
 * list and the task list. Tabs, banners and pages are passed in the same order, and that shared
 * order ties a tab to its banner and its page, so a change to one means a change to the others.
 * The draw page combines a track of threshold boxes, a ring of twelve reward cells around a hoard,
 * and two draw buttons. LabourDayMainCmpt fills the empty texts and lists and handles the taps.
 */
import { looping } from '#bundles/battle/wall/motion';
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { FROM_BOTTOM, FROM_LEFT, FROM_TOP, square, WHOLE } from '#bundles/kit/places';
import { fitted, oneLine } from '#bundles/kit/texts';
import { turningRays } from '#bundles/kit/turningRays';
import type { Ui } from '#bundles/kit/Ui';
import guaranteedRewardItem from '#bundles/MorvBundle/Activity/labourDay/LabourDayGuaranteedRewardItem';
import giftItem from '#bundles/MorvBundle/Activity/labourDay/labourDayGiftItem';
import rewardItem from '#bundles/MorvBundle/Activity/labourDay/labourDayRewardItem';
import signItem from '#bundles/MorvBundle/Activity/labourDay/labourDaySignItem';
import taskItem from '#bundles/MorvBundle/Activity/labourDay/labourDayTaskItem';
import { times } from '#bundles/scenes/backdrop';
import { emitter } from '#bundles/scenes/staging';
import { leprechaunBody, leprechaunHead } from '#bundles/screens/fairs/hosts';
import {
  evenly,
  type FairTab,
  fairArt,
  fairPage,
  headline,
  holding,
  host,
  listPage,
} from '#bundles/screens/fairs/page';
import { BOARD } from '#bundles/screens/fairs/pictures';
import { taskIcon } from '#bundles/screens/tasks/page';
import { SIGN_LANES } from '#bundles/screens/tasks/rows';
import type { Piece } from '#engine/layout';
import type { ParticleSpec } from '#engine/motion/Particles';
import { LabourDayMainCmpt } from '#game/events/treasure/LabourDayMainCmpt';
import { Item } from '#main/player/items/Item';

/**
 * Ties the helpers below to this screen's component, whose fields and handlers they name.
 */
type Own = Ui<LabourDayMainCmpt>;

const art = (name: string) => fairArt('treasure', name);

/**
 * Distance between cell centres. A labourDayRewardItem is 186 wide, which leaves a gap of 16.
 */
const CELL_STEP = 202;

/** Clockwise from the upper left corner, three cells to a side. */
const cellPlaces = times(3, (i) => (i - 1.5) * CELL_STEP);
/**
 * Distance from the board's centre to the centre line of each side, 303 at the present step.
 */
const EDGE = 1.5 * CELL_STEP;
/**
 * Each side begins at its own corner and stops one cell before the next, so no corner is used
 * twice. The places along a side are -303, -101 and 101: the top row runs (-303, 303), (-101,
 * 303), (101, 303), and the right side takes over at (303, 303). That gives twelve cells, and
 * their order here is their order in `list`.
 */
const ring = [
  ...cellPlaces.map((along) => ({ x: along, y: EDGE })),
  ...cellPlaces.map((along) => ({ x: EDGE, y: -along })),
  ...cellPlaces.map((along) => ({ x: -along, y: -EDGE })),
  ...cellPlaces.map((along) => ({ x: -EDGE, y: along })),
];

/**
 * Used in two places, over the hoard on the board and beside the host, so a change shows in both.
 */
const glitter: ParticleSpec = {
  rate: 5,
  life: [0.8, 1.4],
  speed: [20, 60],
  angle: [60, 120],
  spread: 110,
  size: [30, 8],
  colors: ['#ffffff', '#ffe65e'],
  shape: 'star',
  glow: true,
  follow: true,
};

/**
 * Badge names run red1 to red4 in tab order; the store button on the banner uses red5.
 */
const tabs: readonly FairTab[] = [
  { text: '幸运宝藏', icon: art('icon'), badge: 'red1' },
  { text: '幸运签到', icon: taskIcon('sign'), badge: 'red2' },
  { text: '幸运礼包', icon: taskIcon('gifts'), badge: 'red3' },
  { text: '幸运日常', icon: taskIcon('tasks'), badge: 'red4' },
];

/**
 * Each banner is named by its position, panelbg1 to panelbg4, and collected in `banners`. The gift
 * and task headlines pass no help handler, unlike the first two.
 */
const banners = (ui: Own): Piece[] =>
  [
    headline(ui, '幸运宝藏', 'treasure_pitch', 'onTapHelp1'),
    headline(ui, '幸运签到', 'treasure_sign_pitch', 'onTapHelp2'),
    headline(ui, '幸运礼包', 'treasure_gift_pitch'),
    headline(ui, '幸运日常', 'treasure_task_pitch'),
  ].map((pieces, i) => ui.node({ name: `panelbg${i + 1}`, nodeIn: 'banners' }, ...pieces));

/**
 * The scroll adds no gap, because each box is already laid out by BOX_SPACING and its progress bar
 * has to meet the neighbouring box without a break.
 */
const boxTrack = (ui: Own): Piece =>
  ui.node(
    { name: 'track', w: 940, h: 270, picture: art('tray') },
    ui.text('', { as: 'titleLabel', x: -436, y: 94, anchor: FROM_LEFT, align: 'left', ...oneLine(640, 32) }),
    ui.bar({ as: 'progress', x: 330, y: 94, w: 210, h: 28 }),
    ui.scroll({
      as: 'boxListScrollView',
      list: 'arList',
      y: -30,
      w: 810,
      h: 190,
      horizontal: true,
      flow: { gapX: 0 },
    }),
  );

/**
 * Later pieces are drawn over earlier ones, so the rays stay behind the hoard and the cells come
 * last. The two bulb sprites blink in turn: while one is at 255 the other is at 70, and both loops
 * must keep the same 1.2 length to stay opposed. The luck label ends and progressLabel starts near
 * the centre, so together they read as one line on the bar.
 */
const board = (ui: Own): Piece =>
  ui.node(
    { name: 'board', ...BOARD, picture: art('board') },
    ui.sprite(art('bulbs0'), { ...BOARD, with: [looping(1.2, { opacity: [255, 255, 70, 70, 255] })] }),
    ui.sprite(art('bulbs1'), { ...BOARD, with: [looping(1.2, { opacity: [70, 70, 255, 255, 70] })] }),
    turningRays(ui, 300, { y: 74, opacity: 150, glow: true }),
    ui.sprite(art('hoard'), { y: 80, ...square(200), with: [looping(2.4, { scale: [1, 1.05, 1] })] }),
    ui.node({ y: 80 }, emitter(glitter)),
    ui.bar({ as: 'ProgressBar', y: -50, w: 340, h: 46, tone: 'red' }),
    ui.label('treasure_luck', { x: -66, y: -50, ...oneLine(130, 28), align: 'right' }),
    ui.text('', { as: 'progressLabel', x: 66, y: -50, ...oneLine(110, 32), align: 'left' }),
    ui.text('', {
      as: 'bdLabel',
      y: -130,
      ...fitted(360, 104, 30),
      lineHeight: 36,
      wrap: true,
      look: 'gold',
    }),
    ...ring.map((place, i) => ui.use(rewardItem, { name: `cell${i + 1}`, in: 'list', ...place })),
  );

/**
 * The number of draws picks everything that differs: 5 gives the node draw5, the data '5', the
 * fields icon5 and buyPrice5, and the gold tone. Both buttons call drawLabourDay, which can tell
 * them apart by `data`.
 */
const drawButton = (ui: Own, draws: 1 | 5, x: number): Piece =>
  ui.button(
    '',
    {
      name: `draw${draws}`,
      tap: 'drawLabourDay',
      data: `${draws}`,
      x,
      y: -828,
      w: 400,
      h: 136,
      tone: draws === 1 ? 'green' : 'gold',
    },
    ui.sprite('', { as: `icon${draws}`, x: -84, y: -24, ...square(60) }),
    ui.text('', { as: `buyPrice${draws}`, y: 1, ...fitted(380, 120, 40), lineHeight: 50, look: 'title' }),
  );

/**
 * Goes into `panels` as the first page. The buttons are 400 wide at -215 and 215, which leaves 30
 * between them. The counters, the checkbox and the buttons share one bottom-anchored node, apart
 * from the track and board, which are spread over the space between the two margins.
 */
const drawPage = (ui: Own): Piece =>
  ui.node(
    { name: 'page', nodeIn: 'panels', ...WHOLE },
    evenly(ui, { top: 505, bottom: 398 }, boxTrack(ui), board(ui)),
    ui.node(
      FROM_BOTTOM,
      holding(ui, Item.treasureKeys, { as: 'item1Num' }, { x: -350, y: -720 }),
      holding(ui, Item.crystals, { as: 'item2Num' }, { x: -100, y: -720 }),
      ui.checkbox('treasure_skip', {
        as: 'skipBtn',
        tap: 'onTapSkipBtnShow',
        look: 'light',
        x: 260,
        y: -720,
      }),
      drawButton(ui, 1, -215),
      drawButton(ui, 5, 215),
    ),
  );

/**
 * Opens the exchange from the banner, so it isn't tied to one of the four pages.
 */
const storeButton = (ui: Own): Piece =>
  ui.tappable(
    { name: 'store', tap: 'onTapBuy', x: 50, y: 686, w: 170, h: 150 },
    ui.sprite(taskIcon('packs'), { y: 14, ...square(120) }),
    ui.label('dhsd', { y: -54, ...oneLine(200, 28) }),
    redPoint(ui, { node: 'red5', x: 58, y: 62 }),
  );

/**
 * Stands above the sign-in list. The lane heads take their x from SIGN_LANES, which comes from the
 * same module as the sign-in rows; use it instead of fixed numbers so heads and cells stay in
 * line.
 */
const signInHeader = (ui: Own): Piece[] => [
  ui.node(
    { name: 'pass', w: 880, h: 170, picture: art('tray') },
    ui.sprite('kit/icon/lock', { node: 'siginLock', x: 130, y: 44, ...square(56) }),
    ui.sprite('', { as: 'unlock_title', x: -130, y: 44, w: 372, h: 80 }),
    ui.label('treasure_pass_pitch', { x: -130, y: -28, ...fitted(570, 74, 30), lineHeight: 34 }),
    ui.text('', { as: 'unlock_txt', x: 296, y: 50, ...oneLine(240, 32), look: 'gold' }),
    ui.button('', {
      node: 'btnBuy',
      tap: 'onSiginBuy',
      x: 296,
      y: -22,
      w: 230,
      h: 88,
      caption: { as: 'siginPrice' },
    }),
  ),
  ui.node(
    { name: 'lanes', w: 880, h: 40 },
    ui.label('treasure_free_lane', { x: SIGN_LANES.free, ...oneLine(220, 30), look: 'ink' }),
    ui.label('treasure_paid_lane', { x: SIGN_LANES.paid, ...oneLine(220, 30), look: 'ink' }),
  ),
];

/**
 * The host is listed before the banners and so lies behind them. The prefab keys follow the list
 * names: panel2Item belongs to panel2List, and so on up to 4, while guaranteedRewardItem serves
 * the box track.
 */
export default panel(
  LabourDayMainCmpt,
  (ui) =>
    fairPage(
      ui,
      'treasure',
      tabs,
      ui.node(
        FROM_TOP,
        ui.node(
          { name: 'host', x: 320, y: 846 },
          ...host(ui, leprechaunHead, leprechaunBody),
          ui.node({ y: -110 }, emitter(glitter)),
        ),
        ...banners(ui),
        storeButton(ui),
      ),
      drawPage(ui),
      listPage(ui, 'panel2List', { header: signInHeader(ui) }),
      listPage(ui, 'panel3List'),
      listPage(ui, 'panel4List'),
    ),
  () => ({ guaranteedRewardItem, panel2Item: signItem, panel3Item: giftItem, panel4Item: taskItem }),
);
