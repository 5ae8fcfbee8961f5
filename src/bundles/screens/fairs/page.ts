// The frame that the screens of the two fairs share. Places count from the middle of a screen 2160 high.

import { type Drawing, put } from '#bundles/art/pen';
import { looping } from '#bundles/battle/wall/motion';
import type { Art } from '#bundles/kit/art';
import { redPoint } from '#bundles/kit/itemCell';
import type { FieldFor, LayoutText, TapMethod, TextOptions } from '#bundles/kit/options';
import { FROM_BOTTOM, FROM_LEFT, FROM_TOP, square, WHOLE } from '#bundles/kit/places';
import { closeButton } from '#bundles/kit/popup';
import { fitted, oneLine } from '#bundles/kit/texts';
import { part, Ui } from '#bundles/kit/Ui';
import { HEIGHT } from '#bundles/scenes/backdrop';
import { prop } from '#bundles/scenes/staging';
import { HOSTS } from '#bundles/screens/fairs/hosts';
import { SCENE } from '#bundles/screens/fairs/pictures';
import { currencyPill } from '#bundles/screens/tasks/page';
import type { Piece, Place } from '#engine/layout';
import type { Node } from '#engine/Node';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';
import type { FairScreen } from '#game/events/shared/FairScreen';
import type { EventRecord } from '#main/net/contracts/calendar';

/**
 * The view of a screen that the shared helpers work with, whatever its event's record. They bring
 * a `Ui` of a subclass C to it through `Ui.sharing`.
 */
type Screen = FairScreen<EventRecord>;

/**
 * These names are also path segments of the pictures, so a further fair needs at least a `scene`
 * and a `surround`, which `fairPage` asks for.
 */
export type Fair = 'treasure' | 'darkmoon';

/**
 * `fairArt('treasure', 'scene')` gives `MorvBundle/Fairs/treasure/scene`.
 */
export const fairArt = (fair: Fair, name: string): Art => `MorvBundle/Fairs/${fair}/${name}`;

/**
 * Anchored on the left, so x is the edge where the text begins, 50 in from the side of a page 1080
 * wide. The clock's pill lines up with it: -290 - 400 / 2 = -490.
 */
const TEXT = { x: -490, anchor: FROM_LEFT, align: 'left' } as const;
/**
 * Four tabs with gaps of 10 take 4 * 214 + 3 * 10 = 886, the width of the group in `fairPage`.
 * Another tab would need a narrower width here.
 */
const TAB = { w: 214, h: 140 } as const;
export const HOLDING = { w: 230, h: 68 } as const;
/**
 * Applied about the drawing's origin, which is the centre of the head. As head and body get the
 * same factor, they still fit together.
 */
const HOST_SCALE = 1.3;

/**
 * The pills are 212 apart. The numbers in their names do not follow their order on the screen, so
 * a pill's place tells nothing about its name.
 */
const currencyBar = (ui: Ui<Screen>): Piece =>
  ui.node(
    { name: 'miniCurrency', y: 1016 },
    currencyPill(ui, 'coin', { name: 'PropertyCell02', x: -390 }),
    currencyPill(ui, 'diamond', { name: 'PropertyCell01', x: -178 }),
    currencyPill(ui, 'stamina', { name: 'PropertyCell03', x: 34 }),
    currencyPill(ui, 'credit', { name: 'PropertyCell05', x: 246 }),
  );

/** A drawing in the hosts' colours and size. */
export const hostProp = (drawing: Drawing): Piece => prop(put([0, 0, 0, HOST_SCALE], drawing), HOSTS);

/** A host whose head sways. */
export const host = <C>(ui: Ui<C>, head: Drawing, body: Drawing): Piece[] => [
  hostProp(body),
  ui.node({ with: [looping(3.6, { angle: [0, 3, 5, 3, 0, -3, -5, -3, 0] })] }, hostProp(head)),
];

/** A page's title, its pitch and the time left. */
export function headline<C extends Screen>(
  own: Ui<C>,
  title: LayoutText,
  pitch: LayoutText,
  help?: TapMethod<C>,
): Piece[] {
  // The shared view reaches the fields of the base screen; the help button below is built with
  // `own`, because `help` names a method of C.
  const ui = Ui.sharing<Screen, C>(own);
  // Returned as a list to be spread among a page's pieces. Without `help` an empty list is spread,
  // so no button is made.
  return [
    ui.label(title, { ...TEXT, y: 916, ...oneLine(600, 80), look: 'gold', outlineWidth: 8 }),
    ui.label(pitch, { ...TEXT, y: 808, ...fitted(540, 104, 32), lineHeight: 40, wrap: true }),
    ui.node(
      { name: 'clock', x: -290, y: 714, w: 400, h: 64, picture: 'kit/pill' },
      ui.sprite('ui/Workshop/clock', { x: -166, ...square(56) }),
      ui.text('', { in: 'timeLabels', x: 24, ...oneLine(310, 32) }),
    ),
    ...(help
      ? [own.tappable({ name: 'help', picture: 'kit/icon/help', x: 476, y: 1016, ...square(76), tap: help })]
      : []),
  ];
}

/** How many of an item the player holds. */
export const holding = <C>(ui: Ui<C>, itemId: string, count: TextOptions<C>, place: Place = {}): Piece =>
  ui.node(
    { ...HOLDING, picture: 'kit/pill', ...place },
    ui.sprite(`PropIcon/item/item_${itemId}`, { x: -82, ...square(76) }),
    ui.text('', { x: 30, ...oneLine(140, 36), ...count }),
  );

/** Shares out the free height, of which a tall phone has more, between its pieces. */
export const evenly = <C>(ui: Ui<C>, edges: { top: number; bottom: number }, ...pieces: Piece[]): Piece =>
  ui.column(
    { name: 'pieces', w: 1080, edges: { centerX: 0, ...edges }, grows: false },
    ui.node({ grow: 1 }),
    ...pieces.flatMap((piece) => [piece, ui.node({ grow: 1 })]),
  );

/** A page that shows a list on parchment, below its `header`. */
export function listPage<C extends Screen>(
  own: Ui<C>,
  list: FieldFor<C, Node>,
  { columns = 0, header = [] as Piece[], top = 524 } = {},
): Piece {
  // The sides take 2 * 50 from the width of 980 and leave 880, which is the width of a gift row.
  const padding = { paddingLeft: 50, paddingRight: 50, paddingTop: 36, paddingBottom: 40 };
  // The page's height comes from its distances to the top and bottom, not from its content:
  // `grows` is off and the list scrolls. A caller with more above the page passes a larger `top`.
  // The `header` pieces stay outside the scroll view and so do not move with the list.
  return Ui.sharing<Screen, C>(own).column(
    {
      name: 'page',
      nodeIn: 'panels',
      w: 980,
      edges: { centerX: 0, top, bottom: 196 },
      grows: false,
      picture: 'kit/panel',
      gapY: 12,
      ...padding,
    },
    ...header,
    own.scroll({ name: 'ScrollView', list, columns, flow: { gapY: 14, paddingTop: 8, paddingBottom: 16 } }),
  );
}

/**
 * A tab's position in the array decides its number, so reordering the entries also changes what
 * `changePanel` receives.
 */
export interface FairTab {
  text: LayoutText;
  icon: Art;
  /**
   * The field of the screen that gets the tab's red point, by which the screen can show or hide
   * it.
   */
  badge: FieldFor<Screen, Node>;
}

/** The whole screen: the fair's scenery, the player's currencies, the given pieces and the tabs. */
export function fairPage<C extends Screen>(
  own: Ui<C>,
  fair: Fair,
  tabs: readonly FairTab[],
  ...pieces: Piece[]
): Piece {
  const ui = Ui.sharing<Screen, C>(own);
  // Numbers start from 1 and are passed as text: the first entry becomes `tab1` with the data '1',
  // and is the one checked at the start.
  const tab = ({ text, icon, badge }: FairTab, i: number) =>
    ui.toggle(
      '',
      {
        name: `tab${i + 1}`,
        ...TAB,
        picture: 'kit/button/dark',
        click: 'changePanel',
        data: `${i + 1}`,
        checked: i === 0,
      },
      ui.sprite(icon, { y: 30, ...square(92) }),
      ui.label(text, { y: -36, ...oneLine(TAB.w - 16, 28) }),
      redPoint(ui, { node: badge, x: TAB.w / 2 - 14, y: TAB.h / 2 - 8 }),
    );
  // Listed from back to front: the pieces lie over the scenery, the currencies and tabs over the
  // pieces. The scene is 240 taller than the design, so its centre moves down by 120, which keeps
  // its upper edge in place and lets the excess hang below. Beyond that the `surround` picture of
  // the root fills in.
  return ui.node(
    { ...WHOLE, picture: fairArt(fair, 'surround'), with: [part(TouchBlocker)] },
    ui.node(FROM_TOP, ui.sprite(fairArt(fair, 'scene'), { ...SCENE, y: (HEIGHT - SCENE.h) / 2 })),
    ...pieces,
    ui.node(FROM_TOP, currencyBar(ui)),
    ui.node(
      FROM_BOTTOM,
      closeButton(ui, 'doClose', { x: -462, y: -980 }),
      ui.toggleGroup({ name: 'tabs', x: 56, y: -980, w: 886, h: TAB.h, gap: 10 }, ...tabs.map(tab)),
    ),
  );
}
