/*
 * Builds the parts that the wall's screens put together: art names, a framed skill, a line that
 * compares two values, a notice, and the price and contents of a step. Each function returns a
 * layout description and leaves the values to its caller or to the component that owns the
 * widgets. Parts given an `as` name fill fields of that component, which is why the generic
 * functions demand those fields in their type; parts with just a `name` put no such demand on the
 * owner.
 */
import { starBurst } from '#bundles/battle/cards/pieces';
import type { Art } from '#bundles/kit/art';
import { RISEN } from '#bundles/kit/colors';
import type { LayoutText, TextOptions } from '#bundles/kit/options';
import { square } from '#bundles/kit/places';
import { closeHint, popup } from '#bundles/kit/popup';
import { withChildren } from '#bundles/kit/slots';
import { turningRays } from '#bundles/kit/turningRays';
import { Ui } from '#bundles/kit/Ui';
import { bookArt } from '#bundles/screens/castle/pieces';
import type { Component } from '#engine/Component';
import type { Piece, Place } from '#engine/layout';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';

/**
 * For pieces that bind no field and no handler, so they fit into the layout of any component.
 */
const plain = new Ui<Component>();

/**
 * `wallArt('rack')` gives "MorvBundle/Castle/wall/rack". The last part must match a key in the
 * wall's pictures.
 */
export const wallArt = (name: string): Art => `MorvBundle/Castle/wall/${name}`;

/** Green that reads on a dark panel. */
export const BRIGHT = { look: 'light', color: RISEN } as const;

/**
 * `place` is spread last, so a caller can override the square size too.
 */
export const nextArrow = (side: number, place: Place = {}): Piece =>
  plain.sprite(bookArt('next'), { ...square(side), ...place });

/**
 * The names must equal the `as` values in `skillPicture`.
 */
interface SkillPicture {
  kuang: Sprite;
  icon: Sprite;
}

/** A skill's card in the frame of its quality. */
export function skillPicture<C extends SkillPicture>(owner: Ui<C>, side: number, place: Place = {}): Piece {
  // Narrows the owner's `Ui` to the two fields used here, so that components with more fields can
  // share this piece.
  const ui = Ui.sharing<SkillPicture, C>(owner);
  return ui.sprite(
    'kit/frame/3',
    { as: 'kuang', ...square(side), ...place },
    ui.sprite('', { as: 'icon', ...square(side * 0.84), y: 2 }),
  );
}

/** A line "name, now → next", 800 wide. The last text's `nodeIn` gets the arrow too. */
export function comparison<C>(
  ui: Ui<C>,
  picture: Art,
  name: TextOptions<C>,
  now: TextOptions<C>,
  { nodeIn, ...next }: TextOptions<C>,
): Piece {
  // Spread before the caller's options, which therefore win. The columns fit side by side: the
  // name takes -370 to -30, the current value -20 to 140, the arrow 149 to 195 and the next value
  // 209 to 379.
  const text = { h: 60, fontSize: 38, wrap: false };
  return ui.node(
    { w: 800, h: 78, picture },
    ui.text('', { ...text, x: -370, w: 340, anchor: [0, 0.5], ...name }),
    ui.text('', { ...text, x: 60, w: 160, ...now }),
    ui.node({ nodeIn }, nextArrow(46, { x: 172 }), ui.text('', { ...text, x: 294, w: 170, ...next })),
  );
}

/**
 * `doClose` is called by name from the tap area, so renaming it means changing that string too.
 */
interface Notice extends SkillPicture {
  skillNameLabel: Label;
  doClose(): void;
}

/** A skill in turning rays over `lines`. A tap anywhere closes it. */
export function skillNotice<C extends Notice>(owner: Ui<C>, title: LayoutText, ...lines: Piece[]): Piece {
  const ui = Ui.sharing<Notice, C>(owner);
  // The order is the depth: rays at the back, then the skill, then the burst over it.
  const glory = ui.node(
    { h: 330 },
    turningRays(ui, 640),
    skillPicture(ui, 230),
    ui.use(starBurst(plain), { active: true }),
  );
  // The extra lines follow the skill's name inside the popup. The tap area is added after the
  // popup and the hint and stretches to all edges, so it lies over both and takes the taps.
  const body = [glory, ui.text('', { as: 'skillNameLabel', look: 'gold', fontSize: 56 }), ...lines];
  return withChildren(
    popup(ui, { title, picture: 'kit/panel/dark', w: 900, body }),
    closeHint(ui, { y: -700 }),
    ui.tappable({ name: 'closeArea', transition: 'none', edges: 'all', tap: 'doClose' }),
  );
}

/** "bg/moneyNode" and "bg/BtnStarUp" of the screens that sell a step. */
export const stepPrice = (ui: Ui<Component>, itemId: string, button: LayoutText): Piece[] => [
  ui.row(
    { name: 'moneyNode', h: 80, gapX: 14 },
    ui.text('', { name: 'title', fontSize: 36, overflow: 'none' }),
    ui.sprite(`PropIcon/item/item_${itemId}`, square(76)),
    ui.rich('', { name: 'money', color: '#ffffff', fontSize: 42, maxWidth: 0 }),
  ),
  ui.button(button, { name: 'BtnStarUp', tone: 'green', w: 380, h: 120 }),
];

/** "bg/contentNode": what a step gives, beside what the next one gives. */
export function stepContents(ui: Ui<Component>): Piece {
  // Shared by both columns, so old and new text wrap alike. It leaves 18 units at the sides and 12
  // above and below within a panel of 420 by 260.
  const text = { w: 384, h: 236, fontSize: 34, wrap: true };
  return ui.node(
    { name: 'contentNode', w: 880, h: 260 },
    ui.sprite('kit/panel/inset', { x: -228, w: 420, h: 260 }),
    ui.sprite(bookArt('gain'), { x: 228, w: 420, h: 260 }),
    ui.text('', { name: 'oldContent', x: -228, ...text }),
    ui.text('', { name: 'curContent', x: 228, ...text, look: 'good' }),
  );
}
