import type { ClassOf, Component } from '#engine/Component';
import { Node } from '#engine/Node';

/** A node's placement and appearance. All sizes are in points. */
export interface Place {
  name?: string;
  x?: number;
  y?: number;
  /** Width and height. */
  w?: number;
  h?: number;
  anchor?: readonly [number, number];
  scale?: number | readonly [number, number];
  angle?: number;
  opacity?: number;
  /** If false, the node starts inactive. */
  active?: boolean;
  /** Its share of the free length in a row or column. For texts, lists, columns, rows and empty nodes. */
  grow?: number;
  /** In a row or column: keeps its own x and y. */
  floats?: boolean;
}

/** One node of a layout: pure data until it is built. */
export interface Piece {
  readonly place: Place;
  readonly parts: readonly Part[];
  readonly ties: readonly Tie[];
  readonly children: readonly Piece[];
  /** Used unless `place` has a name. A root is named after its prefab instead. */
  readonly defaultName?: string;
}

/** A component of a piece. `set` runs right after the component is added, before anything loads. */
export interface Part<T extends Component = Component> {
  readonly type: new () => T;
  readonly set?: (component: T, node: Node) => void;
  /** The plain values that `set` assigns, for code that inspects a layout before it is built. */
  readonly fields?: object;
  /** Runs after the children are built. */
  readonly finish?: (component: T, node: Node) => void;
  readonly enabled?: boolean;
}

/** Binds this node to a field or a handler of the screen's component. */
export interface Tie {
  readonly owner: Owner;
  readonly apply: (owner: Component, node: Node) => void;
}

/** Identifies the component that a piece's fields and handlers are bound to. */
export class Owner {
  constructor(readonly type: new () => Component) {}
}

/** Builds a piece's nodes, with all components added and all ties applied before any of them loads. */
export function build(piece: Piece): Node {
  const pending: [Tie, Node][] = [];
  const node = make(piece, pending);
  for (const [tie, target] of pending)
    throw new Error(`"${target.name}" is bound to ${tie.owner.type.name}, which is not in this layout`);
  return node;
}

/** A component receives only the ties of its own subtree, so a panel can contain the same cell many times. */
function make(piece: Piece, pending: [Tie, Node][], defaultName = 'Node'): Node {
  const node = new Node(piece.place.name ?? defaultName);
  position(node, piece.place);
  const made = piece.parts.map((part) => {
    const component = node.addComponent(part.type);
    if (part.enabled === false) component.enabled = false;
    if (part.set) setFields(component, node, part.set);
    return component;
  });
  const from = pending.length;
  for (const child of piece.children) node.addChild(make(child, pending, child.defaultName));
  for (const tie of piece.ties) pending.push([tie, node]);
  for (const [i, part] of piece.parts.entries()) {
    part.finish?.(made[i], node);
    const owner = ownerOf.get(part);
    if (!owner) continue;
    const own = pending.slice(from).filter(([tie]) => tie.owner === owner);
    const others = pending.splice(from).filter(([tie]) => tie.owner !== owner);
    pending.push(...others);
    for (const [tie, target] of own) tie.apply(made[i], target);
  }
  return node;
}

/** Records which plain fields a layout sets, so `cloneNode` copies them too. */
function setFields(component: Component, node: Node, set: NonNullable<Part['set']>): void {
  const known = fieldsOf.get(set);
  if (known) {
    component.layoutFields = known;
    set(component, node);
    return;
  }
  const before: Record<string, unknown> = { ...component };
  set(component, node);
  const after = component as unknown as Record<string, unknown>;
  const fields = new Set(component.layoutFields);
  for (const key of Object.keys(after))
    if (after[key] !== before[key] && key !== 'layoutFields' && !key.startsWith('_')) fields.add(key);
  component.layoutFields = [...fields];
  fieldsOf.set(set, component.layoutFields);
}

/** A layout sets the same fields each time, so they are found out once. */
const fieldsOf = new WeakMap<NonNullable<Part['set']>, readonly string[]>();

function position(node: Node, place: Place): void {
  node.setPosition(place.x ?? 0, place.y ?? 0);
  node.setSize(place.w ?? 100, place.h ?? 100);
  if (place.anchor) node.setAnchor(place.anchor[0], place.anchor[1]);
  if (typeof place.scale === 'number') node.setScale(place.scale);
  else if (place.scale) node.setScale(place.scale[0], place.scale[1]);
  if (place.angle) node.angle = place.angle;
  if (place.opacity !== undefined) node.opacity = place.opacity;
  if (place.active === false) node.active = false;
}

const ownerOf = new WeakMap<Part, Owner>();

/** A screen's component, as a part of its root piece. */
export function ownerPart<C extends Component>(owner: Owner, set?: (component: C) => void): Part<C> {
  const part: Part<C> = { type: owner.type as new () => C, set };
  ownerOf.set(part as unknown as Part, owner);
  return part;
}

/** Sets a field of the owner, or appends to a list field. */
export function fill(owner: Component, field: string, value: unknown, toList = false): void {
  const fields = owner as unknown as Record<string, unknown>;
  if (toList) fields[field] = [...((fields[field] as unknown[] | undefined) ?? []), value];
  else fields[field] = value;
  if (!owner.layoutFields?.includes(field)) owner.layoutFields = [...(owner.layoutFields ?? []), field];
}

/** Returns the node's widget for a tie; throws if it is missing. */
export function widgetOf<T extends Component>(node: Node, type: ClassOf<T>): T {
  const widget = node.getComponent(type);
  if (!widget) throw new Error(`"${node.name}" has no ${type.name}`);
  return widget;
}
