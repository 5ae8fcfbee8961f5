/*
 * Lays out the city page in three layers: the level list, the system buttons along the edges, and
 * the chat entry on top. The level list and the chat entry are panels with their own components,
 * while the system layer is plain nodes known by name. The three share sideButton, which hides a
 * button unless its options say otherwise, so most entries appear only once code turns them on.
 */
import { guideAnchor } from '#bundles/kit/guideAnchor';
import { entryBadge, newTag, redPoint } from '#bundles/kit/itemCell';
import { bare, panel } from '#bundles/kit/Layout';
import type { EdgeDistances, FieldFor, LayoutText, TappableOptions } from '#bundles/kit/options';
import { WHOLE } from '#bundles/kit/places';
import { part, type Ui } from '#bundles/kit/Ui';
import showLevelView from '#bundles/MorvBundle/MainCity/ShowLevelView';
import taskInfo from '#bundles/MorvBundle/task/taskInfo';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';
import { type ParticleSpec, Particles } from '#engine/motion/Particles';
import type { Node } from '#engine/Node';
import { PatrolLoad } from '#game/castle/workshop/patrol/PatrolLoad';
import { LevelListPage } from '#game/city/levels/LevelListPage';
import { chatInfoCmpt } from '#game/social/chat/chatInfoCmpt';

/**
 * A single burst thrown in all directions, as the angles cover the full circle. It has no rate, so
 * nothing follows the burst.
 */
const TURN_STARS: ParticleSpec = {
  burst: 14,
  life: [0.3, 0.6],
  speed: [500, 1000],
  angle: [0, 360],
  drag: 4,
  size: [40, 6],
  colors: ['#ffffff', '#ffd54a'],
  shape: 'star',
};

/**
 * A steady trickle of three, not a burst, within 20 degrees either side of 90.
 */
const MOTES: ParticleSpec = {
  rate: 3,
  life: [1.2, 2],
  speed: [20, 50],
  angle: [70, 110],
  spread: 190,
  size: [18, 2],
  colors: ['#ffffff', '#ffe98f'],
  shape: 'star',
  glow: true,
};

/** An icon with a caption and a badge. It is hidden until code shows it. */
const sideButton = <C>(
  ui: Ui<C>,
  icon: string,
  text: LayoutText,
  options: TappableOptions<C>,
  badge?: FieldFor<C, Node>,
  ...marks: Piece[]
): Piece =>
  ui.tappable(
    { w: 150, h: 150, active: false, ...options },
    ui.sprite('MorvBundle/City/medallion', { y: 12, w: 124, h: 124 }),
    ui.sprite(`MorvBundle/${icon}`, { y: 16, w: 104, h: 104 }),
    ui.label(text, { name: 'Label', y: -54, w: 150, h: 64, look: 'light', fontSize: 30, lineHeight: 30 }),
    ...marks,
    // The tag keeps off the caption of the button above, and off the edge of the screen.
    entryBadge(ui, { node: badge, x: 42, y: 44 }),
  );

/**
 * The side is -1 or 1 and mirrors everything: place, picture and red point. It also reaches
 * btnEvent as text, so the left arrow sits at x -474 and sends '-1'.
 */
const arrow = (ui: Ui<LevelListPage>, name: string, side: number, ...marks: Piece[]): Piece =>
  ui.tappable(
    { name, tap: 'btnEvent', data: String(side), x: side * 474, y: 130, w: 124, h: 190, active: false },
    ui.sprite('MorvBundle/City/next', { w: 104, h: 104, scale: [side, 1] }),
    redPoint(ui, { x: side * 32, y: 44 }),
    ...marks,
  );

/**
 * The tap area is larger than the visible Face by 15 at each side and by 5 above and below.
 */
const startButton = (ui: Ui<LevelListPage>): Piece =>
  ui.tappable(
    {
      name: 'BtnStartGame',
      y: -404,
      w: 460,
      h: 156,
      active: false,
      with: [guideAnchor('1001'), guideAnchor('2001')],
    },
    ui.node(
      { name: 'Face', w: 430, h: 146, picture: 'kit/button/gold' },
      ui.text('', { name: 'Label', y: 28, w: 390, h: 74, look: 'title', fontSize: 60, wrap: false }),
      ui.sprite('MorvBundle/Sprite/Goods/stamina', { name: 'CostIcon', x: -30, y: -32, w: 50, h: 50 }),
      ui.text('', { name: 'CountLabel', x: 34, y: -32, w: 80, h: 48, look: 'light', fontSize: 38 }),
    ),
  );

const levelList = panel(LevelListPage, (ui) => {
  // Goes to the patrol button as an extra mark, which puts it before the badge among the children.
  // At y 84 the pill straddles the button's top edge at 75.
  const patrolLoad = ui.row(
    { name: 'load', picture: 'kit/pill', y: 84, h: 48, gapX: 4, paddingLeft: 8, paddingRight: 16 },
    ui.sprite('PropIcon/item/item_10002', { w: 38, h: 38 }),
    ui.label('', { name: 'coins', look: 'light', fontSize: 30, h: 40, wrap: false }),
  );
  // Each page is a showLevelView of 1080 by 900, the same size as the list, so one level fills the
  // view. The two methods are named by text and have to exist on LevelListPage.
  const list = ui.list({
    name: 'List',
    as: 'list',
    w: 1080,
    h: 900,
    horizontal: true,
    vertical: false,
    paged: true,
    item: showLevelView,
    onRender: { method: 'onListRender' },
    onTurn: { method: 'onListPageChange' },
  });
  // Playing on enable is off, so the burst waits until code starts it.
  const stars = part(Particles, { spec: TURN_STARS, playOnEnable: false });
  // Children stand relative to the centre of this box, and some reach beyond it: the start button,
  // centred at -404 and 156 high, ends 32 below the lower edge. The undefined given to the patrol
  // button fills the badge's place, so that patrolLoad counts as a mark.
  return ui.node(
    { name: 'LevelList', w: 1080, h: 900, edges: { centerX: 0, bottom: 300 } },
    list,
    ui.node({ name: 'fx_guanqiaqiehuan_001', y: 384, with: [stars] }),
    ui.node({ name: 'Motes', nodeIn: 'effects', y: 90, with: [part(Particles, { spec: MOTES })] }),
    arrow(ui, 'LeftBtn', -1),
    arrow(ui, 'RightBtn', 1, newTag(ui, { name: 'newImg', y: -62 })),
    startButton(ui),
    ui.use(taskInfo, { y: 512 }),
    sideButton(
      ui,
      'Sprite/Button/patrol',
      '',
      {
        name: 'BtnSweep',
        x: -340,
        y: -404,
        with: [guideAnchor('2009'), guideAnchor('2003'), part(PatrolLoad)],
      },
      undefined,
      patrolLoad,
    ),
    sideButton(ui, 'Sprite/Button/activity', 'level_add_desktop', { name: 'BtnAddZm', x: -470, y: -410 }),
    sideButton(ui, 'Sprite/Button/activity', 'level_side_bar', { name: 'BtnAddCbl', x: 470, y: -410 }),
  );
});

/**
 * The root stays active and only the button inside starts hidden. The button and its badge go to
 * the component's button and red fields.
 */
const chatEntry = panel(chatInfoCmpt, (ui) =>
  ui.node(
    { name: 'chatInfo', w: 150, h: 150, edges: { centerX: 340, bottom: 271 } },
    sideButton(ui, 'chat/entry', 'chatTitle', { name: 'chatBtn', node: 'button', tap: 'onTap' }, 'red'),
  ),
);

/**
 * Uses moreButton, a const declared further down. That works because the layout is built from the
 * default export at the end, and a call placed above the const would throw.
 */
function system(ui: Ui<Component>): Piece {
  // MailBtn is visible from the start because sideButton spreads the options after its own active:
  // false. In LeftBtns, the scroll of 720 and the 56 kept free for OpenBtn make up the height of
  // 776. TopBtns begins at 160, just past the left column, which ends at 154.
  return ui.node(
    { name: 'System', ...WHOLE },
    ui.column(
      { name: 'RightBtns', w: 160, gapY: 10, edges: { right: 8, top: 182 } },
      sideButton(ui, 'Sprite/Button/settings', '', { name: 'SettingBtn' }),
      sideButton(ui, 'Sprite/Button/mail', '', { name: 'MailBtn', active: true }),
      sideButton(ui, 'Sprite/Button/notice', '', { name: 'NoticeBtn' }),
      sideButton(ui, 'Sprite/Button/rank', 'city_rank', { name: 'rankBtn' }),
      sideButton(ui, 'Sprite/Button/guild', 'city_guild', { name: 'guildBtn' }),
      sideButton(ui, 'Morv/entry', 'city_morv', { name: 'morvBtn' }),
      sideButton(ui, 'Sprite/Button/task', 'city_tasks', { name: 'activityBtn' }),
    ),
    ui.node(
      { name: 'LeftBtns', w: 150, h: 776, anchor: [0.5, 1], edges: { left: 4, top: 184 }, active: false },
      ui.scroll({ name: 'Entries', w: 150, h: 720, edges: { top: 0, bottom: 56 }, flow: { gapY: 0 } }),
      ui.tappable(
        { name: 'OpenBtn', w: 100, h: 52, picture: 'kit/pill', edges: { bottom: 0 } },
        ui.sprite('kit/icon/arrow', { name: 'icon', w: 34, h: 34, scale: [1, -1] }),
      ),
      moreButton(ui, 'MoreBtn', { left: 142, bottom: 90 }),
    ),
    ui.scroll({
      name: 'TopBtns',
      w: 750,
      h: 144,
      horizontal: true,
      edges: { left: 160, top: 184 },
      flow: { gapX: 0 },
    }),
    moreButton(ui, 'TopMoreBtn', { left: 772, top: 330 }),
  );
}

/** Counts the entries that are scrolled out of view, and leads to them. */
const moreButton = (ui: Ui<Component>, name: string, edges: EdgeDistances): Piece =>
  ui.tappable(
    { name, w: 136, h: 60, picture: 'kit/button/gold', edges, active: false },
    ui.text('', { name: 'count', y: 3, w: 120, h: 46, look: 'light', fontSize: 32, wrap: false }),
  );

/** The city page. The castle behind it belongs to the background. */
export default bare((ui) => ui.node(WHOLE, levelList, system(ui), chatEntry));
