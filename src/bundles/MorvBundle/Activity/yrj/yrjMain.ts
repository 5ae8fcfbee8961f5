/*
 * Builds the main screen of the darkmoon fair: a juggling host on top, four tabbed pages, and two
 * item counters above them. The first page stacks the grand prizes, a progress bonus and a table
 * of cards over two draw buttons, while the other three are plain lists. Small builders each
 * return a piece, and the panel at the end puts them together. Values and visibility come from the
 * component, through the members that the pieces are bound to.
 */
import { looping } from '#bundles/battle/wall/motion';
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { FROM_BOTTOM, FROM_LEFT, FROM_TOP, HIDDEN, square, WHOLE } from '#bundles/kit/places';
import { fitted, oneLine } from '#bundles/kit/texts';
import type { Ui } from '#bundles/kit/Ui';
import giftItem from '#bundles/MorvBundle/Activity/yrj/yrjGiftItem';
import card from '#bundles/MorvBundle/Activity/yrj/yrjRewardItem';
import shopItem from '#bundles/MorvBundle/Activity/yrj/yrjShopItem';
import taskItem from '#bundles/MorvBundle/Activity/yrj/yrjTaskItem';
import item from '#bundles/MorvBundle/Base/item';
import { times } from '#bundles/scenes/backdrop';
import { moved } from '#bundles/scenes/staging';
import { ball, jesterBody, jesterHead } from '#bundles/screens/fairs/hosts';
import {
  evenly,
  type FairTab,
  fairArt,
  fairPage,
  HOLDING,
  headline,
  holding,
  host,
  hostProp,
  listPage,
} from '#bundles/screens/fairs/page';
import { CARD } from '#bundles/screens/fairs/pictures';
import { taskIcon } from '#bundles/screens/tasks/page';
import type { Piece } from '#engine/layout';
import { YrjMainCmpt } from '#game/events/darkmoon/YrjMainCmpt';
import { Item } from '#main/player/items/Item';

/**
 * Binds the builders to this component, so the member names they use are checked against it.
 */
type Own = Ui<YrjMainCmpt>;

/**
 * Shared by the grand prizes and the bonus, so that both plates keep one size.
 */
const TRAY = { w: 920, h: 170, picture: fairArt('darkmoon', 'tray') } as const;
/**
 * Five columns by four rows make 20 cards.
 */
const TABLE = { columns: 5, rows: 4, gapX: 18 } as const;
/** Below the awning. */
const PURSE_Y = 528;
/**
 * Spread into all three list pages, so they start at the same height.
 */
const LIST = { top: 598 };
/**
 * Each prize takes 158 of the tray's width: the four stand at x -116, 42, 200 and 358, and a fifth
 * would fall outside the 920 wide tray.
 */
const GRAND_PRIZES = 4;
/**
 * The length also sets the spacing of the juggling, so a ball added here is spread evenly with the
 * rest.
 */
const BALLS = ['orange', 'sky', 'green'];

/**
 * The order matches that of the pages in the panel below. The badge numbers follow the component's
 * members and not the tab order, so the first tab has `red3`.
 */
const tabs: readonly FairTab[] = [
  { text: 'khyrj2', icon: fairArt('darkmoon', 'icon'), badge: 'red3' },
  { text: 'khtz2', icon: taskIcon('tasks'), badge: 'red2' },
  { text: 'dhsd2', icon: taskIcon('packs'), badge: 'red1' },
  { text: 'darkmoon_gifts', icon: taskIcon('gifts'), badge: 'red4' },
];

/** Each ball flies high from one hand to the other, and is passed back low. */
const juggled = (slot: string, i: number): Piece =>
  moved(
    (time) => {
      // One full round takes 2.4 of the time's units. With three balls, each is a third of a
      // round, or 0.8, ahead of the one before.
      const turn = 2 * Math.PI * (time / 2.4 + i / BALLS.length);
      // Positive on the high half of the round and negative on the low half.
      const rise = Math.sin(turn);
      // The ball peaks at y -44 + 230 = 186 and dips to -44 - 60 = -104. Both factors give -44
      // where `rise` is 0, at x 132 and -132, so the path has no jump when the factor changes.
      return { x: 132 * Math.cos(turn), y: -44 + rise * (rise > 0 ? 230 : 60) };
    },
    hostProp(ball(slot)),
  );

/**
 * The balls come after the head and body, so they are drawn in front of the host.
 */
const jester = (ui: Own): Piece =>
  ui.node({ node: 'joker', x: 270, y: 830 }, ...host(ui, jesterHead, jesterBody), ...BALLS.map(juggled));

/**
 * The item id is the name, the tap data and the picture's source at once, so a tap reports the
 * same item that is shown.
 */
const purse = (ui: Own, itemId: string, as: 'item1Num' | 'item2Num', x: number): Piece =>
  ui.tappable(
    { name: itemId, tap: 'onTapHolding', data: itemId, x, y: PURSE_Y, ...HOLDING },
    holding(ui, itemId, { as }),
  );

/**
 * The title ends at x -212, clear of the first prize, whose centre is at -116.
 */
const grandPrizes = (ui: Own): Piece =>
  ui.node(
    { name: 'grandPrizes', ...TRAY },
    ui.label('darkmoon_grand_prizes', { x: -322, ...fitted(220, 130, 46), wrap: true, look: 'gold' }),
    ...times(GRAND_PRIZES, (i) => ui.use(item, { in: 'bigRewards', x: -116 + i * 158, scale: 0.84 })),
  );

/**
 * Cards are numbered and added to `list` row by row: the first row holds `card1` to `card5`, the
 * last `card16` to `card20`. Changing the nesting would change which index belongs to which place.
 */
const cardRows = (ui: Own): Piece[] =>
  times(TABLE.rows, (row) =>
    ui.row(
      { name: `row${row + 1}`, h: CARD.h, gapX: TABLE.gapX },
      ...times(TABLE.columns, (i) =>
        ui.use(card, { name: `card${row * TABLE.columns + i + 1}`, in: 'list' }),
      ),
    ),
  );

/** It stands above the table, where the toasts of a prank would cover the cards. */
const bonus = (ui: Own): Piece =>
  ui.node(
    { name: 'bonus', ...TRAY },
    ui.label('darkmoon_bonus', {
      x: -270,
      y: 38,
      anchor: FROM_LEFT,
      align: 'left',
      ...oneLine(480, 36),
      look: 'gold',
    }),
    ui.label('darkmoon_bonus_done', { x: -20, y: -26, ...oneLine(460, 28) }),
    ui.bar(
      { as: 'progress', x: -20, y: -26, w: 500, h: 52, tone: 'gold' },
      ui.text('', { as: 'progressLabel', ...oneLine(300, 32) }),
    ),
    ui.tappable(
      { name: 'preview', tap: 'onTapBoxReward', x: -364, w: 150, h: 150 },
      ui.sprite(taskIcon('gifts'), { y: 36, ...square(88) }),
      ui.label('jlyl', { y: -38, ...fitted(170, 68, 30), lineHeight: 32 }),
    ),
    ui.use(item, { as: 'item1', x: 350, scale: 0.84 }),
    ui.tappable(
      { node: 'klq', tap: 'onTapBox', x: 350, ...square(150), ...HIDDEN },
      ui.sprite('MorvBundle/Tasks/ring', {
        ...square(146),
        with: [looping(1, { opacity: [255, 120, 255] })],
      }),
      ui.sprite(
        'kit/button/green',
        { y: 62, w: 140, h: 50 },
        ui.label('Claim', { y: 3, ...oneLine(120, 28) }),
      ),
    ),
    redPoint(ui, { node: 'red5', x: 426, y: 78 }),
  );

/**
 * Both buttons call the same handler, and the count reaches it as the text "1" or "5".
 */
const prankButton = (ui: Own, pranks: 1 | 5, x: number): Piece => {
  // Kept as a constant so that the fixed caption and the bound one look alike.
  const caption = { y: 30, ...oneLine(360, 42), look: 'title' } as const;
  // Picks the tone, the caption and the cost members. Another count would fall into the branch for
  // five and bind the same members twice.
  const isOne = pranks === 1;
  // The button's own text stays empty, since the caption and the cost row are separate children at
  // different heights. One prank has a fixed caption, while the caption for five is filled through
  // `zgyc5`.
  return ui.button(
    '',
    {
      name: `draw${pranks}`,
      tap: 'drawYrj',
      data: `${pranks}`,
      x,
      y: -820,
      w: 400,
      h: 140,
      tone: isOne ? 'violet' : 'gold',
    },
    isOne ? ui.label('darkmoon_prank_once', caption) : ui.text('', { as: 'zgyc5', ...caption }),
    ui.row(
      { y: -24, h: 56, gapX: 8 },
      ui.sprite('', { as: isOne ? 'costIcon' : 'costIcon5', ...square(54) }),
      ui.text('', { as: isOne ? 'costNum' : 'costNum5', look: 'light', fontSize: 36 }),
    ),
  );
};

/**
 * `evenly` shares out the height between the two insets among six pieces: prizes, bonus and four
 * card rows. The counters come last and outside the pages, so they are drawn over them and do not
 * depend on which page is open. The last function pairs each list with its item layout by number,
 * as `panel2List` with `panel2Item`.
 */
export default panel(
  YrjMainCmpt,
  (ui) =>
    fairPage(
      ui,
      'darkmoon',
      tabs,
      ui.node(FROM_TOP, jester(ui), ...headline(ui, 'khyrj2', 'darkmoon_pitch', 'onTapHelp')),
      ui.node(
        { name: 'page', nodeIn: 'panels', ...WHOLE },
        evenly(ui, { top: 588, bottom: 336 }, grandPrizes(ui), bonus(ui), ...cardRows(ui)),
        ui.node(FROM_BOTTOM, prankButton(ui, 1, -215), prankButton(ui, 5, 215)),
      ),
      listPage(ui, 'panel2List', LIST),
      listPage(ui, 'panel3List', { ...LIST, columns: 3 }),
      listPage(ui, 'panel4List', LIST),
      ui.node(FROM_TOP, purse(ui, Item.masks, 'item1Num', -130), purse(ui, Item.wands, 'item2Num', 130)),
    ),
  () => ({ panel2Item: taskItem, panel3Item: shopItem, panel4Item: giftItem }),
);
