// Infers the sizes that a layout omits. A piece without `w` takes its parent's width, if the parent has one:
// - Texts wrap in a column; elsewhere, and anywhere inside a row, they shrink. `wrap` overrides this,
//   and with `h` they shrink to fit their box. Directly in a row they keep their width unless they `grow`.
// - So do columns, grids, lists and rows with a growing child. In a row they share the free width.
// A list without `h` takes the free height of its column.
import type { Fields } from '#bundles/kit/options';
import { part } from '#bundles/kit/Ui';
import type { ClassOf, Component } from '#engine/Component';
import type { Piece } from '#engine/layout';
import { Edges } from '#engine/widgets/Edges';
import { Flow } from '#engine/widgets/Flow';
import { FlowItem } from '#engine/widgets/FlowItem';
import { Label } from '#engine/widgets/Label';
import { RichText } from '#engine/widgets/RichText';
import { ScrollView } from '#engine/widgets/ScrollView';

/** The space a parent offers its children. */
interface Room {
  parent?: Piece;
  flow?: Fields<Flow>;
  hasWidth: boolean;
  hasHeight: boolean;
  /** Anywhere inside a row, where there is no space for a second line of text. */
  inRow: boolean;
}

const MARGIN = 12;

/** Returns a copy of a layout with the missing sizes filled in. */
export function sized(root: Piece): Piece {
  return sizeTree(root, { hasWidth: false, hasHeight: false, inRow: false });
}

/** Whether a piece takes the free height of its parent column. */
export function fillsHeight(piece: Piece): boolean {
  if (floats(piece)) return false;
  if (piece.place.grow) return true;
  if (piece.place.h !== undefined) return false;
  const flow = fieldsOf(piece, Flow);
  return flow
    ? directionOf(flow) === 'column' && piece.children.some(fillsHeight)
    : !!fieldsOf(piece, ScrollView);
}

/** The piece keeps its own x and y inside a row or column. */
export function floating(piece: Piece): Piece {
  return { ...plain(piece), place: { ...piece.place, floats: true } };
}

function sizeTree(source: Piece, outer: Room): Piece {
  const room = floats(source) ? { ...outer, flow: undefined } : outer;
  let piece = takeHeight(takeWidth(source, room), room);
  const direction = room.flow && directionOf(room.flow);
  const { grow, fullWidth } = fieldsOf(piece, FlowItem) ?? {};
  const edges = fieldsOf(piece, Edges) ?? {};
  const stretched = (from?: number | null, to?: number | null) =>
    (from ?? null) !== null && (to ?? null) !== null;
  const inner: Room = {
    parent: piece,
    flow: fieldsOf(piece, Flow),
    hasWidth:
      piece.place.w !== undefined ||
      !!fullWidth ||
      (!!grow && direction === 'row') ||
      stretched(edges.left, edges.right),
    hasHeight:
      piece.place.h !== undefined || (!!grow && direction === 'column') || stretched(edges.top, edges.bottom),
    inRow: !fieldsOf(piece, ScrollView) && (room.inRow || direction === 'row'),
  };
  if (inner.hasWidth) piece = fitText(piece, room);
  const children = piece.children.map((child) => sizeTree(child, inner));
  return { ...withFloating(fitFlow(piece, children, inner)), children };
}

function takeWidth(piece: Piece, room: Room): Piece {
  const { w, grow } = piece.place;
  if (room.flow && directionOf(room.flow) === 'row') {
    const share = grow ?? (room.hasWidth && fillsRow(piece) ? 1 : 0);
    if (share && !room.hasWidth) throw noRoom(piece, 'row', 'width');
    return share ? adding(piece, { grow: share }) : piece;
  }
  if (w !== undefined || !room.hasWidth || !(isText(piece) || wantsWidth(piece))) return piece;
  if (room.flow) return directionOf(room.flow) === 'column' ? adding(piece, { fullWidth: true }) : piece;
  const width = widthWithin(piece, room.parent!);
  return width ? { ...plain(piece), place: { ...piece.place, w: width } } : piece;
}

function takeHeight(piece: Piece, room: Room): Piece {
  if (!room.flow || directionOf(room.flow) !== 'column' || !fillsHeight(piece)) return piece;
  if (!room.hasHeight) throw noRoom(piece, 'column', 'height');
  return adding(piece, { grow: piece.place.grow ?? 1 });
}

function isText(piece: Piece): boolean {
  const label = fieldsOf(piece, Label);
  if (label) return label.overflow !== 'none' && !label.bitmap;
  const rich = fieldsOf(piece, RichText);
  return !!rich && rich.maxWidth === undefined;
}

function wantsWidth(piece: Piece): boolean {
  const flow = fieldsOf(piece, Flow);
  if (!flow) return !!fieldsOf(piece, ScrollView);
  return directionOf(flow) !== 'row' || piece.children.some((child) => !!child.place.grow || fillsRow(child));
}

function fillsRow(piece: Piece): boolean {
  return piece.place.w === undefined && !floats(piece) && wantsWidth(piece);
}

/** The widest a freely placed piece can be within its parent; 0 if it is at or beyond the edge. */
function widthWithin(piece: Piece, parent: Piece): number {
  const { x = 0, y = 0, anchor: [anchorX] = [0.5], scale, angle } = piece.place;
  const { w, h, anchor: [fromX, fromY] = [0.5, 0.5] } = parent.place;
  if (w === undefined || scale || angle || fieldsOf(piece, Edges)) return 0;
  if (h !== undefined && (y < -fromY * h || y > (1 - fromY) * h)) return 0;
  const margin = Math.min(MARGIN, w / 20);
  const left = x + fromX * w - margin;
  const right = (1 - fromX) * w - x - margin;
  const width = Math.min(anchorX > 0 ? left / anchorX : w, anchorX < 1 ? right / (1 - anchorX) : w);
  return width >= 2 * (fieldsOf(piece, Label)?.fontSize ?? 36) ? width : 0;
}

/** Makes a text that has a width fit within it. */
function fitText(piece: Piece, room: Room): Piece {
  if (!isText(piece)) return piece;
  const { w, h, anchor } = piece.place;
  const inColumn = !!room.flow && directionOf(room.flow) === 'column';
  const side = (inColumn && room.flow?.align) || anchor?.[0];
  const align = side === 'start' || side === 0 ? 'left' : side === 'end' || side === 1 ? 'right' : 'center';
  const label = fieldsOf(piece, Label);
  if (!label) return withDefaults(piece, RichText, w ? { maxWidth: w, align } : { wrapsAtNode: true, align });
  if (label.overflow) return piece;
  const wraps = label.wrap ?? (inColumn && !room.inRow);
  const overflow = h !== undefined ? 'shrink' : wraps ? 'resize-height' : 'shrink-width';
  return withDefaults(piece, Label, { overflow, align });
}

/**
 * A flow keeps its length if its parent assigns it or its children share it. Where it has no size, it fits
 * its children.
 */
function fitFlow(piece: Piece, children: readonly Piece[], { flow, hasWidth, hasHeight }: Room): Piece {
  if (!flow || directionOf(flow) === 'grid') return plain(piece);
  const isRow = directionOf(flow) === 'row';
  const isShared = children.some((child) => fieldsOf(child, FlowItem)?.grow);
  const isHanded = isRow ? hasWidth && piece.place.w === undefined : hasHeight && piece.place.h === undefined;
  return withDefaults(piece, Flow, { grows: !isShared && !isHanded, hugs: isRow ? !hasHeight : !hasWidth });
}

/** The parent's `Flow` lists its floating children, so that a copy of one flows normally in another parent. */
function withFloating(piece: Piece): Piece {
  if (!piece.children.some((child) => child.place.floats)) return piece;
  const parts = piece.parts.map((each) => {
    if (!isKind(each.type, Flow)) return each;
    const finish: typeof each.finish = (flow, node) => {
      (flow as Flow).floating = node.children.filter((_, i) => piece.children[i]?.place.floats);
      each.finish?.(flow, node);
    };
    return { ...each, finish };
  });
  return { ...piece, parts };
}

function directionOf(flow: Fields<Flow>): Flow['direction'] {
  return flow.direction ?? 'column';
}

function floats(piece: Piece): boolean {
  return !!fieldsOf(piece, Edges) || !!piece.place.floats;
}

function noRoom({ place }: Piece, parent: string, size: string): Error {
  return new Error(
    `"${place.name ?? 'Node'}" shares the ${size} of a ${parent} that has none: give one of them a size`,
  );
}

/**
 * Returns the fields that the layout sets on the piece's component of this type, or `undefined` if it has
 * none.
 */
function fieldsOf<W extends Component>(piece: Piece, type: ClassOf<W>): Fields<W> | undefined {
  const found = piece.parts.find((each) => isKind(each.type, type));
  return found && ((found.fields ?? {}) as Fields<W>);
}

function isKind(type: ClassOf<Component>, kind: ClassOf<Component>): boolean {
  return type === kind || type.prototype instanceof kind;
}

/** Sets the fields that the layout leaves unset. */
function withDefaults<W extends Component>(piece: Piece, type: ClassOf<W>, defaults: Fields<W>): Piece {
  const parts = piece.parts.map((each) => {
    if (!isKind(each.type, type)) return each;
    const set: typeof each.set = (component, node) => {
      Object.assign(component, defaults);
      each.set?.(component, node);
    };
    return { ...each, fields: { ...defaults, ...each.fields }, set };
  });
  return { ...plain(piece), parts };
}

/** The `FlowItem` goes first, since a plain node binds its last component to a field. */
function adding(piece: Piece, fields: Fields<FlowItem>): Piece {
  if (fieldsOf(piece, FlowItem)) return withDefaults(piece, FlowItem, fields);
  return { ...plain(piece), parts: [part(FlowItem, fields), ...piece.parts] };
}

/** A layout exposes its piece through getters, which spreading would lose. */
function plain({ place, parts, ties, children, defaultName }: Piece): Piece {
  return { place, parts, ties, children, defaultName };
}
