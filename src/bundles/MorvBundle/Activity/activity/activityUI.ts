/*
 * Lays out the welfare screen, where one board holds the packs, gifts, sign-in, tasks, recharge
 * and cards pages under a shared banner. The tabs pass a number as a string to onTap, and the
 * pages carry the same number in their node and list names, such as btn9, Node9 and list9. The
 * pages are stacked in one body, so ActivityUICmpt has to show the one that is chosen and hide the
 * others. Lists start empty and are filled from the prefabs returned at the end.
 */
import { frameAt, prefabAt } from '#bundles/kit/art';
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { scrollList } from '#bundles/kit/listPopup';
import { FROM_LEFT, HIDDEN, square } from '#bundles/kit/places';
import { tabBar } from '#bundles/kit/tabBar';
import { fitted, oneLine } from '#bundles/kit/texts';
import type { Ui } from '#bundles/kit/Ui';
import activityBmGiftItem from '#bundles/MorvBundle/Activity/activity/activityBmGiftItem';
import activityItem from '#bundles/MorvBundle/Activity/activity/activityItem';
import sevenDays2SignItem from '#bundles/MorvBundle/Activity/sevenDays/sevenDays2SignItem';
import sevenDaysTaskRewardItem from '#bundles/MorvBundle/Activity/sevenDays/sevenDaysTaskRewardItem';
import { cardHead, cardLooks } from '#bundles/screens/recharge/monthCard';
import { artOf } from '#bundles/screens/recharge/pieces';
import {
  banner,
  bannerArt,
  boardPage,
  currencyPill,
  pageOf,
  taskIcon,
  taskPages,
} from '#bundles/screens/tasks/page';
import { SIGN_LANES } from '#bundles/screens/tasks/rows';
import type { Piece } from '#engine/layout';
import { ActivityUICmpt } from '#game/activity/welfare/ActivityUICmpt';
import { Tab } from '#game/activity/welfare/welfareTabs';

type Own = Ui<ActivityUICmpt>;

/**
 * The sign-in pass and the buy-all offer share this strip, its button place and its text edge, so
 * a change here moves both.
 */
const OFFER = { w: 880, h: 170, picture: 'MorvBundle/Tasks/offer' } as const;
const OFFER_BUTTON = { x: 296, y: 2, w: 240, h: 104 } as const;
const SHOP_BUTTON = { w: 400, h: 96 } as const;
const SHOP_BADGE = { x: 190, y: 40 } as const;
const OFFER_TEXT = { x: -284, anchor: FROM_LEFT, align: 'left' } as const;

/**
 * The tilted discount tag of an offer strip. The type of as admits just the two text fields that
 * the strips use, so a misspelt name fails to compile.
 */
const mark = (ui: Own, as: 'siginRebate' | 'mr_zj_zk'): Piece =>
  ui.node(
    { name: 'mark', x: -376, y: -52, w: 112, h: 50, angle: 8, picture: 'kit/button/gold' },
    ui.text('', { as, y: 3, ...oneLine(96, 30) }),
  );

/**
 * The buy button and the owned label share one x, and neither starts hidden, so the component must
 * pick between them. The lane headings take their x from SIGN_LANES, which belongs to the task
 * rows, to stay above the columns of the list below.
 */
const signInPage = (ui: Own): Piece =>
  pageOf(
    ui,
    { node: 'Node4', gapY: 8 },
    ui.node(
      { name: 'pass', ...OFFER },
      ui.sprite(taskIcon('weekly'), { x: -366, y: 12, ...square(124) }),
      mark(ui, 'siginRebate'),
      ui.label('welfare_pass_pitch', { ...OFFER_TEXT, y: 36, ...fitted(452, 80, 34), look: 'gold' }),
      ui.rich('', { as: 'siginDays', ...OFFER_TEXT, y: -26, look: 'light', fontSize: 32 }),
      ui.button('', {
        node: 'siginBuyBtn',
        tap: 'onSiginBuy',
        ...OFFER_BUTTON,
        caption: { as: 'siginPrice' },
      }),
      ui.label('welfare_pass_owned', { node: 'unlock_txt', x: OFFER_BUTTON.x, ...oneLine(230, 42) }),
    ),
    ui.node(
      { name: 'lanes', w: 880, h: 40 },
      ui.label('welfare_free', { x: SIGN_LANES.free, w: 200, h: 40, fontSize: 30, wrap: false }),
      ui.label('welfare_pass', { x: SIGN_LANES.paid, w: 240, h: 40, fontSize: 30, wrap: false }),
    ),
    scrollList(ui, { list: 'list4', gap: 10 }),
  );

/**
 * With grow: 1 the posters take the height that the rest of the page leaves, in equal parts when
 * there are two. The whole picture is the tap target.
 */
const poster = (ui: Own, look: (typeof cardLooks)[keyof typeof cardLooks]): Piece =>
  ui.tappable(
    { name: 'poster', w: 880, grow: 1, picture: artOf(look.velvet), tap: 'showCards' },
    ui.node({ y: -188, scale: 0.94 }, ...cardHead(ui, look)),
  );

/**
 * list8 is a plain column, not a scrolling list. Cards added to it push down and shrink the
 * posters below.
 */
const cardsPage = (ui: Own): Piece =>
  pageOf(
    ui,
    { node: 'Node8', gapY: 20 },
    ui.column({ name: 'cards', node: 'list8', w: 880, gapY: 16 }),
    poster(ui, cardLooks.privilege),
    poster(ui, cardLooks.value),
    ui.label('welfare_cards_note', { ...fitted(860, 84, 30), look: 'ink', wrap: true }),
  );

/**
 * The gold and the grey button lie on one spot and call the same handler, so the grey one doesn't
 * block the tap by itself. Their captions are empty because mr_zj_x, listed after them, is drawn
 * over whichever is shown. The strike shares the centre of mr_zj_y, so move the two together.
 */
const packsPage = (ui: Own): Piece =>
  pageOf(
    ui,
    { node: 'Node9', name: 'nodeList9' },
    scrollList(ui, { list: 'list9' }),
    ui.node(
      { name: 'oneKey', ...OFFER },
      ui.sprite(taskIcon('gifts'), { x: -366, y: 12, ...square(124) }),
      mark(ui, 'mr_zj_zk'),
      ui.label('welfare_buy_all', { ...OFFER_TEXT, y: 34, ...oneLine(440, 42), look: 'gold' }),
      ui.label('welfare_apart', { ...OFFER_TEXT, y: -28, ...oneLine(200, 32) }),
      ui.text('', { as: 'mr_zj_y', x: -6, y: -28, ...oneLine(140, 40) }),
      ui.sprite('kit/shade', { name: 'strike', x: -6, y: -28, w: 116, h: 5, angle: 8, color: '#ff4f5e' }),
      ui.button('', { node: 'buyBtn', tap: 'onTapOneKeyBuy', ...OFFER_BUTTON }),
      ui.button('', { node: 'buyBtn1', tap: 'onTapOneKeyBuy', tone: 'grey', ...OFFER_BUTTON, ...HIDDEN }),
      ui.text('', { as: 'mr_zj_x', x: OFFER_BUTTON.x, y: 6, ...oneLine(210, 44), look: 'title' }),
    ),
    ui.row(
      { name: 'shops', h: 96, gapX: 24 },
      ui.button('dailySpecialValue', { name: 'Specials', tap: 'showDailySpecials', ...SHOP_BUTTON }),
      ui.button(
        'welfare_exchange',
        { name: 'Shop', tap: 'showExchangeShop', tone: 'blue', ...SHOP_BUTTON },
        redPoint(ui, { name: 'Red', node: 'exchangeRed', ...SHOP_BADGE }),
      ),
    ),
  );

/**
 * Starts hidden, so the component must show it when the entry is available.
 */
const mallEntry = (ui: Own): Piece =>
  ui.button(
    'mallTitle',
    { name: 'Mall', node: 'mallEntry', tap: 'showMall', tone: 'blue', ...SHOP_BUTTON, ...HIDDEN },
    redPoint(ui, { node: 'mallRed', ...SHOP_BADGE }),
  );

/**
 * The upper tabs for the gift pages (1 to 3) and the task pages (5 and 6). Both bars start hidden,
 * as only some bottom tabs have a second level. The first tab of each bar repeats the data of its
 * bottom tab: btn1_1 and btn1 both send '1', btn5_1 and btn5 both send '5'.
 */
const subTabs = (ui: Own): Piece[] => [
  ui.use(
    tabBar(ui, {
      change: 'onTap',
      tabs: [
        { text: 'task_tab_daily', name: 'btn1_1', as: 'btn1_1', data: '1', badge: { node: 'red2_1' } },
        { text: 'task_tab_weekly', name: 'btn2', as: 'btn2', data: '2' },
        { text: 'task_tab_monthly', name: 'btn3', as: 'btn3', data: '3' },
      ],
    }),
    { name: 'btnList1', node: 'btnList1', ...HIDDEN },
  ),
  ui.use(
    tabBar(ui, {
      change: 'onTap',
      tabs: [
        { text: 'task_tab_daily', name: 'btn5_1', as: 'btn5_1', data: '5', badge: { node: 'red5_1' } },
        { text: 'task_tab_weekly', name: 'btn6', as: 'btn6', data: '6', badge: { node: 'red6' } },
      ],
    }),
    { name: 'btnList3', node: 'btnList3', ...HIDDEN },
  ),
];

/**
 * Tabs 1, 2, 3 and 7 need nothing but a list, so one loop builds them, while the others have
 * builders of their own. The packs tab starts checked and the banner starts with the packs scene,
 * so change them together. The two currency pills share one place and start hidden, so at most one
 * should be shown.
 */
export default panel(
  ActivityUICmpt,
  (ui) =>
    boardPage(ui, {
      close: 'doClose',
      banners: [
        banner(
          ui,
          {
            scene: Tab.packs,
            sceneSprite: { as: 'guanggao' },
            title: '',
            titleLabel: { as: 'activityTitle' },
            pitch: '',
            pitchLabel: { as: 'activityDes' },
            time: { as: 'activityTime' },
          },
          currencyPill(ui, 'diamond', { name: 'diamonds', node: 'diamonds', x: 368, y: 160, ...HIDDEN }),
          currencyPill(ui, 'credit', { name: 'giftCards', node: 'giftCards', x: 368, y: 160, ...HIDDEN }),
        ),
      ],
      body: [
        ...subTabs(ui),
        ...([1, 2, 3, 7] as const).map((tab) =>
          pageOf(ui, { node: `Node${tab}` }, scrollList(ui, { list: `list${tab}` })),
        ),
        mallEntry(ui),
        signInPage(ui),
        cardsPage(ui),
        ...taskPages(
          ui,
          ui.button('task_claim_all', { node: 'claimAll', tap: 'onTapOneKey', tone: 'green', w: 400, h: 96 }),
        ),
        packsPage(ui),
      ],
      tabs: [
        {
          icon: 'packs',
          text: 'welfare_tab_packs',
          as: 'btn9',
          tap: 'onTap',
          data: '9',
          checked: true,
          badge: { node: 'red1' },
        },
        {
          icon: 'gifts',
          text: 'welfare_tab_gifts',
          as: 'btn1',
          tap: 'onTap',
          data: '1',
          badge: { node: 'red2' },
        },
        {
          icon: 'sign',
          text: 'welfare_tab_sign',
          as: 'btn4',
          tap: 'onTap',
          data: '4',
          badge: { node: 'red3' },
        },
        {
          icon: 'tasks',
          text: 'welfare_tab_tasks',
          as: 'btn5',
          tap: 'onTap',
          data: '5',
          badge: { node: 'red5' },
        },
        {
          icon: 'recharge',
          text: 'welfare_tab_recharge',
          as: 'btn7',
          tap: 'onTap',
          data: '7',
          badge: { node: 'red4' },
        },
        { icon: 'cards', text: 'welfare_tab_cards', as: 'btn8', tap: 'onTap', data: '8' },
      ],
    }),
  () => {
    // The pictures hold no words, so both languages share them.
    const banners = [undefined, ...Object.values(Tab).map((tab) => frameAt(bannerArt(tab)))];
    // The leading undefined shifts the frames by one: the first value of Tab has its banner at
    // index 1. Both language fields point to the same array, so a change made through one shows in
    // the other.
    return {
      guanggaoArr_cn: banners,
      guanggaoArr_en: banners,
      rowPrefab: activityItem,
      boxPrefab: sevenDaysTaskRewardItem,
      giftPrefab: prefabAt('MorvBundle/shop/shopGiftItem'),
      panel4Item: sevenDays2SignItem,
      panel9Item: activityBmGiftItem,
    };
  },
);
