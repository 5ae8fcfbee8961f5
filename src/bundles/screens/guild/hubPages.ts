/** The five pages of the guild's hub. */
import { adSign } from '#bundles/kit/adSign';
import { type Art, frameAt } from '#bundles/kit/art';
import { redPoint } from '#bundles/kit/itemCell';
import { priceButton } from '#bundles/kit/offerCell';
import type { FieldFor, LayoutText, TapMethod } from '#bundles/kit/options';
import { HIDDEN, square } from '#bundles/kit/places';
import { ribbon } from '#bundles/kit/popup';
import { withChildren } from '#bundles/kit/slots';
import { part, type Ui } from '#bundles/kit/Ui';
import { board, copyButton, inBox, lineAt, onTop, ROW } from '#bundles/screens/guild/pieces';
import { rankRow } from '#bundles/screens/guild/rankRow';
import {
  buildingSite,
  corridor,
  errands,
  gallery,
  greatHall,
  HEIGHTS,
  haggling,
  storeroom,
} from '#bundles/screens/guild/scenes';
import type { Piece } from '#engine/layout';
import type { Node } from '#engine/Node';
import { Mask } from '#engine/widgets/Mask';
import { BARGAIN_LEVEL } from '#game/social/guild/guildRules';
import type { GuildmainCmpt } from '#game/social/guild/hub/GuildmainCmpt';
import { OWN_GUILD } from '#game/social/guild/hub/GuildRankItemCmpt';
import { lang } from '#main/lang/Language';

type Hub = Ui<GuildmainCmpt>;

/**
 * Room kept free under every page, so a page is 2160 - 200 = 1960 high. `HEIGHTS.corridor` holds
 * that same 1960 as a plain number and has to follow when this changes.
 */
export const BAR_HEIGHT = 200;

/**
 * Spread into the member, ranking and shop lists, each of which adds its own `list` field. The
 * spread is shallow, so the three share one `flow` object; give a list that needs other gaps a new
 * object instead of changing this one.
 */
const LIST = { name: 'ScrollView', flow: { gapY: 14, paddingTop: 6, paddingBottom: 12 } };

/**
 * `node` serves as both the node's name and the field of `GuildmainCmpt` that holds it. Just
 * 'panel1' starts active, so the hall is what shows until the component switches panels.
 */
const page = (ui: Hub, node: FieldFor<GuildmainCmpt, Node>, ...children: Piece[]): Piece =>
  ui.node(
    {
      name: node,
      node,
      w: 1080,
      h: 2160 - BAR_HEIGHT,
      edges: { top: 0, bottom: BAR_HEIGHT },
      active: node === 'panel1',
    },
    ...children,
  );

const heading = (ui: Hub, text: LayoutText): Piece => ribbon(ui, text, { w: 560, edges: { top: 40 } });

/**
 * `marks` are badges such as a red point or a padlock, placed relative to the button's centre.
 */
function sideButton(
  ui: Hub,
  tap: TapMethod<GuildmainCmpt>,
  icon: string,
  text: LayoutText,
  x: number,
  y: number,
  ...marks: Piece[]
) {
  // Children are listed from back to front: disc, icon, text, then the marks, which must stay last
  // to lie over the icon. The label is 178 wide on a 150 wide button, so it sticks out 14 on
  // either side; at x = -440 it reaches -529, still inside the page's edge at -540.
  return ui.tappable(
    { tap, x, y, w: 150, h: 160 },
    ui.sprite('ui/Guild/round', { ...square(120), y: 16 }),
    ui.sprite(`ui/Guild/${icon}`, { ...square(88), y: 18 }),
    ui.label(text, { look: 'light', ...inBox(178, 30), wrap: false, y: -56 }),
    ...marks,
  );
}

/**
 * Starts hidden and is bound to a field, so the component decides when the lock shows. The button
 * under it keeps its tap method either way.
 */
const padlock = (ui: Hub, node: FieldFor<GuildmainCmpt, Node>): Piece =>
  ui.sprite('kit/icon/lock', { node, ...square(60), x: 44, y: -14, ...HIDDEN });

/**
 * The board starts at 740 - 6 = 734, so its upper edge covers the last 6 units of the scene and no
 * gap can show between them. That leaves it 1960 - 734 = 1226 high. The fixed rows take 96 + 170 +
 * 64, the paddings 66 and the three gaps 48, which leaves 782 for the member list. Texts created
 * empty here are filled through the field named in `as`.
 */
export function hallPage(ui: Hub): Piece {
  return page(
    ui,
    'panel1',
    onTop(
      ui,
      greatHall(),
      ui.sprite('', { as: 'guildFlagSprite', ...square(320), y: 56 }),
      ui.node(
        { name: 'nameplate', picture: 'kit/panel/title-red', w: 700, h: 112, y: 286 },
        ui.text('', { as: 'guildNameLabel', look: 'title', ...inBox(640, 56), wrap: false, y: 5 }),
      ),
      sideButton(ui, 'onTapDT', 'news', 'guilddt', -440, 100),
      sideButton(
        ui,
        'onTapReq',
        'requests',
        'guildsq',
        -440,
        -80,
        redPoint(ui, { node: 'requestRed', x: 46, y: 60 }),
        padlock(ui, 'reqLock'),
      ),
      sideButton(ui, 'onTapMgr', 'settings', 'guildgl', 440, 100, padlock(ui, 'mgrLock')),
      sideButton(ui, 'onTapQuit', 'leave', 'guildtc', 440, -80),
    ),
    board(
      ui,
      HEIGHTS.hall - 6,
      {},
      ui.node(
        { name: 'standing', w: ROW, h: 96 },
        ui.bar(
          { as: 'progress', tone: 'gold', x: -150, w: 470, h: 48 },
          ui.text('', { as: 'progressLabel', look: 'light', ...inBox(380, 30) }),
        ),
        ui.sprite(
          'ui/Guild/round',
          { ...square(100), x: -424 },
          ui.text('', { as: 'guildLevelLabel', look: 'gold', ...inBox(76, 50), y: 2 }),
        ),
        ui.tappable({ picture: 'kit/icon/help', tap: 'onTapLevelInfo', ...square(68), x: 130 }),
        ui.text('', { as: 'guildIdLabel', ...lineAt(176, 0, 226, 32), align: 'right' }),
        copyButton(ui, 'onTapCopy', { x: 444 }),
      ),
      ui.node(
        { name: 'notice', picture: 'kit/panel/inset', w: ROW, h: 170 },
        ui.label('guildNotice', { look: 'bad', ...lineAt(-452, 54, 600, 30) }),
        ui.text('', { as: 'guildNoticeLabel', ...inBox(904, 32, 106), align: 'left', y: -22 }),
      ),
      ui.node(
        { name: 'heads', w: ROW, h: 64 },
        ui.text('', { as: 'guildMumberCountLabel', ...lineAt(-460, 0, 460, 34) }),
        ui.label('zt', { look: 'faint', ...inBox(200, 30), x: 130 }),
        ui.label('gxz', { look: 'faint', ...inBox(210, 30), x: 362, y: 16 }),
        ui.label('guildTodayTotal', { look: 'faint', ...inBox(210, 28), x: 362, y: -18 }),
      ),
      ui.scroll({ ...LIST, list: 'membersList' }),
    ),
  );
}

/** A framed scene with its title and what it offers. */
function card(
  ui: Hub,
  { tap, title, pitch }: { tap: TapMethod<GuildmainCmpt>; title: LayoutText; pitch: LayoutText },
  scene: Piece,
  time: Piece[],
  ...more: Piece[]
): Piece {
  // The whole card takes the tap; the green "enter" plate is a plain node. The window spans y from
  // -184 to 376 and the caption from -376 to -180, so they overlap by 4 and leave a 14 wide rim of
  // the 780 high frame. The mask cuts off the parts of the scene that reach past 992. `more` comes
  // after the caption but before the ribbon, so a lock laid over the picture can't cover the
  // title.
  return ui.tappable(
    { tap, picture: 'ui/Guild/frame', w: 1020, h: 780, transition: 'color' },
    ui.node({ name: 'window', w: 992, h: HEIGHTS.card, y: 96, with: [part(Mask)] }, scene),
    ui.node(
      { name: 'caption', picture: 'kit/panel', w: 992, h: 196, y: -278 },
      ui.label(pitch, { ...inBox(920, 34, 80), y: 46 }),
      ui.node({ picture: 'kit/pill', w: 660, h: 62, x: -130, y: -40 }, ui.row({ h: 50, gapX: 10 }, ...time)),
      ui.node(
        { picture: 'kit/button/green', w: 230, h: 80, x: 346, y: -40 },
        ui.label('guildEnter', { look: 'title', ...inBox(200, 36), y: 4 }),
      ),
    ),
    ...more,
    ribbon(ui, title, { w: 480, y: 384 }),
  );
}

/**
 * Covers the picture and leaves the caption readable: 556 high around y = 98 it spans -180 to 376,
 * and -180 is exactly where the caption begins. Change it together with the window and caption
 * sizes in `card`. The text with the required level is formatted while the page is being built.
 */
const bargainLock = (ui: Hub): Piece =>
  ui.node(
    {
      name: 'bargainLock',
      node: 'bargainLock',
      picture: 'kit/dim',
      w: 992,
      h: HEIGHTS.card - 4,
      y: 98,
      ...HIDDEN,
    },
    ui.sprite('kit/icon/lock', { ...square(150), y: 30 }),
    ui.text(lang.format('ghjs', BARGAIN_LEVEL), { look: 'title', ...inBox(800, 48), y: -100 }),
  );

/**
 * Two cards of 780 and a gap of 110 take 1670 of the page's 1960. The wide gap makes room for the
 * second card's ribbon, which sits on its upper edge. The corridor scene is as high as the page,
 * so it backs both cards.
 */
export function activityPage(ui: Hub): Piece {
  // With no fixed box, each text keeps its own width and the caption's row can set label and time
  // side by side. `as const` keeps 'none' a literal type, where a plain object would widen it to
  // string.
  const time = { fontSize: 30, overflow: 'none' } as const;
  return page(
    ui,
    'panel2',
    onTop(ui, corridor()),
    ui.column(
      { name: 'cards', gapY: 110, y: -30 },
      card(
        ui,
        { tap: 'onTapTask', title: 'taskDT', pitch: 'guildTaskPitch' },
        errands(),
        [ui.label('mrldcz', { look: 'light', ...time })],
        redPoint(ui, { node: 'taskRed2', ...square(56), x: 490, y: 374 }),
      ),
      card(
        ui,
        { tap: 'onTapHDD', title: 'guildpdd', pitch: 'guildBargainPitch' },
        haggling(),
        [
          ui.label('left', { look: 'light', ...time }),
          ui.text('', { as: 'activityTime', look: 'gold', ...time }),
        ],
        bargainLock(ui),
      ),
    ),
  );
}

/**
 * The own guild's row is a sibling of the scroll view, not an entry in it, so it stays in place
 * while the ranking scrolls. It reuses the ranking's row layout, with `OWN_GUILD` as the `type`
 * that tells the component which kind of row it is.
 */
export function rankPage(ui: Hub): Piece {
  return page(
    ui,
    'panel3',
    onTop(ui, gallery(), heading(ui, 'guildRanking')),
    board(
      ui,
      HEIGHTS.gallery - 6,
      {},
      ui.scroll({ ...LIST, list: 'ranksList' }),
      ui.use(rankRow('ui/Guild/ownRow', OWN_GUILD), { node: 'guildRankItem' }),
    ),
  );
}

export function buildPage(ui: Hub): Piece {
  // Both rewards register their text under the one field `guildBuildLabels`, so the order of the
  // calls matters: item_GExp first, item_GCoin second. Two rows of 460 and the gap of 24 make 944,
  // which fits the 960 of `ROW`.
  const reward = (icon: Art) =>
    ui.node(
      { picture: 'kit/panel/row', w: 460, h: 130 },
      ui.sprite(icon, { ...square(96), x: -160 }),
      ui.text('', { in: 'guildBuildLabels', ...lineAt(-100, 0, 316, 36) }),
    );
  const size = { w: 420, h: 130 };
  // Shared by the ad button and the price button so that they match in size and in their grey
  // disabled look.
  const button = { ...size, transition: 'sprite', disabledFrame: frameAt('kit/button/grey') } as const;
  // The board takes what the scene leaves: it starts at 1280 - 20 = 1260, and 1960 - 1260 is its
  // height of 700. `adNode` starts visible and `costNode` hidden. `leftNode` is added as a child
  // of the price button, below its face, so it appears and disappears with that button.
  return page(
    ui,
    'panel4',
    onTop(ui, buildingSite(), ribbon(ui, 'guildBuildTitle', { w: 500, edges: { top: 40 } })),
    ui.column(
      {
        name: 'board',
        picture: 'kit/panel',
        w: ROW + 72,
        h: 700,
        edges: { top: HEIGHTS.site - 20, bottom: 0 },
        grows: false,
        paddingTop: 44,
        gapY: 24,
      },
      ui.label('guildBuildGives', inBox(ROW, 44)),
      ui.row({ gapX: 24 }, reward('PropIcon/item/item_GExp'), reward('PropIcon/item/item_GCoin')),
      ui.label('guildBuildPitch', { look: 'good', ...inBox(ROW, 32) }),
      ui.row(
        { name: 'buttons', h: 210, gapX: 50 },
        ui.node(
          { node: 'adNode', name: 'adNode', ...size },
          ui.button(
            'guildTabBuild',
            {
              as: 'freeBtn',
              tap: 'onTapBuildAd',
              tone: 'green',
              ...button,
              caption: { ...inBox(230, 54), x: 46, y: 5 },
            },
            ui.sprite('ui/Guild/build', { ...square(84), x: -116, y: 2 }),
            ui.sprite(
              'kit/mark',
              { w: 140, h: 60, x: -186, y: 76, angle: -8 },
              ui.text('', { as: 'btnFreeLabel', look: 'light', ...inBox(120, 36), wrap: false, y: 2 }),
            ),
            adSign(ui, { ...square(80), x: 186, y: 48, angle: 12 }),
          ),
        ),
        withChildren(
          priceButton(
            ui,
            { node: 'costNode', tap: 'onTapBuildCost', ...button, ...HIDDEN },
            { as: 'btnLabel' },
            { picture: 'PropIcon/item/item_10001' },
          ),
          ui.text('', { as: 'leftNode', ...inBox(400, 32), y: -96 }),
        ),
      ),
      ui.label('guildBuildHint', { look: 'faint', ...inBox(ROW, 30) }),
    ),
  );
}

/**
 * The hint in the purse row ends at x = 20 and the pill begins at 262 - 215 = 47, so a wider hint
 * would run into the balance. The goods scroll in three columns under the purse, which stays put.
 */
export function shopPage(ui: Hub): Piece {
  return page(
    ui,
    'panel5',
    onTop(ui, storeroom(), heading(ui, 'guildShop')),
    board(
      ui,
      HEIGHTS.store - 6,
      {},
      ui.node(
        { name: 'purse', w: ROW, h: 76 },
        ui.label('guildShopPitch', { look: 'faint', ...lineAt(-470, 0, 490, 28) }),
        ui.node(
          { picture: 'kit/pill', w: 430, h: 68, x: 262 },
          ui.sprite('PropIcon/item/item_GCoin', { ...square(72), x: -186 }),
          ui.text('', { as: 'itemCount', look: 'light', ...inBox(340, 34), wrap: false, x: 30 }),
        ),
      ),
      ui.scroll({ ...LIST, list: 'shopList', columns: 3 }),
    ),
  );
}
