// The frame that the task, welfare and newcomer screens share.

import { looping } from '#bundles/battle/wall/motion';
import type { Outfit } from '#bundles/creature/heroes/Outfit';
import type { Art } from '#bundles/kit/art';
import { timePill } from '#bundles/kit/eventPage';
import { redPoint } from '#bundles/kit/itemCell';
import { scrollList } from '#bundles/kit/listPopup';
import type {
  Common,
  Fields,
  LabelOptions,
  LayoutText,
  SpriteOptions,
  TapMethod,
  TextOptions,
  ToggleOptions,
} from '#bundles/kit/options';
import { FROM_LEFT, HIDDEN, square, WHOLE } from '#bundles/kit/places';
import { closeButton } from '#bundles/kit/popup';
import { oneLine } from '#bundles/kit/texts';
import { part, Ui } from '#bundles/kit/Ui';
import { actor, resized } from '#bundles/scenes/staging';
import { BANNER, type BannerName } from '#bundles/screens/tasks/banners';
import { FRAME, type TaskIcon } from '#bundles/screens/tasks/pageArt';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';
import { Flow } from '#engine/widgets/Flow';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';
import { LAST_BOX_X, type TaskPages } from '#game/activity/tasks/TaskPages';
import { MiniCurrency } from '#game/city/MiniCurrency';
import { Item } from '#main/player/items/Item';

const TEXT_X = -448;
const TAB_HEIGHT = 132;
const WIDEST_TAB = 435;

export const BANNER_CLOCK = { x: TEXT_X + 236, y: -148, w: 490, h: 68 } as const;

export const bannerArt = (name: BannerName): Art => `MorvBundle/Tasks/banner_${name}`;
export const taskIcon = (name: TaskIcon): Art => `MorvBundle/Tasks/icon_${name}`;

export interface BannerOptions<C> extends Common<C, Component> {
  scene: BannerName;
  sceneSprite?: SpriteOptions<C>;
  title: LayoutText;
  titleLabel?: LabelOptions<C>;
  pitch?: LayoutText;
  pitchLabel?: LabelOptions<C>;
  time: TextOptions<C>;
  help?: TapMethod<C>;
}

/** A framed picture with the page's title, a sentence and a countdown. `more` stands in the picture. */
export function banner<C>(ui: Ui<C>, options: BannerOptions<C>, ...more: Piece[]): Piece {
  const { scene, sceneSprite, title, titleLabel, pitch, pitchLabel, time, help, ...rest } = options;
  const left = { x: TEXT_X, anchor: FROM_LEFT, align: 'left' } as const;
  return ui.node(
    { name: 'banner', ...FRAME, ...rest },
    ui.sprite(bannerArt(scene), { ...BANNER, ...sceneSprite }),
    ui.sprite('MorvBundle/Tasks/frame', FRAME),
    ...more,
    ui.label(title, { ...left, y: 136, ...oneLine(520, 72), look: 'gold', outlineWidth: 7, ...titleLabel }),
    ...(pitch === undefined
      ? []
      : [
          ui.label(pitch, {
            ...left,
            y: 12,
            w: 490,
            h: 140,
            look: 'light',
            fontSize: 32,
            lineHeight: 40,
            wrap: true,
            overflow: 'shrink',
            verticalAlign: 'top',
            ...pitchLabel,
          }),
        ]),
    timePill(ui, BANNER_CLOCK, time),
    ...(help
      ? [ui.tappable({ name: 'help', picture: 'kit/icon/help', x: 436, y: 156, ...square(72), tap: help })]
      : []),
  );
}

const currencies = {
  coin: Item.coins,
  diamond: Item.diamonds,
  stamina: Item.stamina,
  credit: Item.vouchers,
};

/** How much the player has of a currency. It keeps itself up to date. */
export const currencyPill = <C>(
  ui: Ui<C>,
  currency: keyof typeof currencies,
  place: Common<C, Component>,
): Piece =>
  ui.node(
    {
      w: 200,
      h: 64,
      picture: 'kit/pill',
      with: [part(MiniCurrency, { itemId: currencies[currency] })],
      ...place,
    },
    ui.node({ name: 'SpriteSplash', w: 200, h: 64 }),
    ui.sprite(`MorvBundle/Sprite/Goods/${currency}`, { x: -68, ...square(56) }),
    ui.text('', { name: 'Digit', x: 24, ...oneLine(120, 32) }),
  );

/** The outfit that an event awards, standing in its banner. */
export const prizeOutfit = <C>(ui: Ui<C>, { front }: Outfit, x: number): Piece =>
  ui.node({ name: 'prize', x, y: -180 }, actor(resized(front, 1.5), { strikesEvery: 6 }));

export interface IconTab<C> extends ToggleOptions<C> {
  icon: TaskIcon;
  text: LayoutText;
  badge?: SpriteOptions<C>;
}

/** A narrow tab has its icon above the text, a wide one beside it. */
export function iconTab<C>(ui: Ui<C>, { icon, text, badge, ...toggle }: IconTab<C>, w: number): Piece {
  const isWide = w > 200;
  return ui.toggle(
    '',
    { w, h: TAB_HEIGHT, picture: 'kit/button/dark', ...toggle },
    ui.sprite(taskIcon(icon), { ...square(92), ...(isWide ? { x: 72 - w / 2, y: 4 } : { y: 28 }) }),
    ui.label(
      text,
      isWide ? { x: 52, y: 4, ...oneLine(w - 150, 42), look: 'title' } : { y: -34, ...oneLine(w - 14, 30) },
    ),
    ...(badge ? [redPoint(ui, { x: w / 2 - 14, y: TAB_HEIGHT / 2 - 8, ...badge })] : []),
  );
}

/** The parchment that takes a screen's free height. */
export const BOARD = {
  picture: 'kit/panel',
  w: FRAME.w,
  grow: 1,
  paddingLeft: 60,
  paddingRight: 60,
  paddingTop: 32,
  paddingBottom: 36,
} as const;

/** The foot of a screen: the close button, and its tabs or buttons beside it. */
export const closeBar = <C>(ui: Ui<C>, close: TapMethod<C>, beside: Piece): Piece =>
  ui.row({ name: 'bar', w: FRAME.w, h: TAB_HEIGHT, gapX: 20, grows: false }, closeButton(ui, close), beside);

export interface BoardPageOptions<C> {
  banners: readonly Piece[];
  body: readonly Piece[];
  close: TapMethod<C>;
  tabs?: readonly IconTab<C>[];
  /** Stands beside the close button of a page without tabs. */
  footer?: Piece;
}

/** A whole screen: a banner, a board that takes the free height, and the tabs. */
export function boardPage<C>(
  ui: Ui<C>,
  { banners, body, close, tabs = [], footer }: BoardPageOptions<C>,
): Piece {
  const gap = 10;
  const width = Math.min(WIDEST_TAB, (880 + gap) / tabs.length - gap);
  const group = ui.toggleGroup(
    { name: 'tabs', w: 880, h: TAB_HEIGHT, gap },
    ...tabs.map((tab) => iconTab(ui, tab, width)),
  );
  return ui.widget(
    Flow,
    {
      ...WHOLE,
      picture: 'MorvBundle/Tasks/planks',
      paddingTop: 60,
      paddingBottom: 36,
      gapY: 22,
      with: [part(TouchBlocker)],
    },
    [
      ui.node({ name: 'top', ...FRAME }, ...banners),
      ui.column({ name: 'pannel', ...BOARD, gapY: 16 }, ...body),
      closeBar(ui, close, footer ?? group),
    ],
  );
}

/** A page of the board, hidden until code shows it. */
export const pageOf = <C>(ui: Ui<C>, options: Common<C, Flow> & Fields<Flow>, ...pieces: Piece[]): Piece =>
  ui.column({ name: options.node, grow: 1, gapY: 14, ...HIDDEN, ...options }, ...pieces);

export const TRACK = { w: 880, h: 200, picture: 'MorvBundle/Tasks/track' } as const;

/** The points at the start of a track. */
export const pointsMedal = <C>(ui: Ui<C>, item: string, points: TextOptions<C>): Piece =>
  ui.node(
    { name: 'points', x: -364, y: 20 },
    ui.sprite(`PropIcon/item/item_${item}`, { ...square(128), with: [looping(3, { angle: [-4, 4, -4] })] }),
    ui.text('', { ...oneLine(96, 50), look: 'title', ...points }),
    ui.label('task_points', { y: -78, ...oneLine(130, 28), look: 'gold' }),
  );

/** The boxes of a track run from right to left, since its list holds the highest first. */
export const BOX_ROW = { direction: 'row', reversed: true, gapX: 0 } as const;

/** The page of the daily tasks and that of the weekly ones. `more` goes below the daily list. */
export function taskPages<C extends TaskPages>(own: Ui<C>, ...more: Piece[]): Piece[] {
  const ui = Ui.sharing<TaskPages, C>(own);
  const track = (n: 1 | 2, item: string, lastX: number) =>
    ui.node(
      { name: 'track', ...TRACK },
      ui.row({ name: 'boxes', node: `arList${n}`, x: -280, h: 170, anchor: FROM_LEFT, ...BOX_ROW }),
      pointsMedal(ui, item, { as: `activityNum${n}` }),
      ui.node({ node: `activityReward${n}`, x: 360 - lastX }),
    );
  return [
    pageOf(
      ui,
      { node: 'Node5' },
      track(1, 'DailyActivity', LAST_BOX_X.daily),
      scrollList(ui, { list: 'list5' }),
      ...more,
    ),
    pageOf(
      ui,
      { node: 'Node6' },
      track(2, 'WeeklyActivity', LAST_BOX_X.weekly),
      scrollList(ui, { list: 'list6' }),
    ),
  ];
}
