import type { ClassOf, Component } from '#engine/Component';
import { Change, drawing } from '#engine/drawing';
import { EventBus, type Listener } from '#engine/EventBus';
import { Matrix, type Point } from '#engine/Matrix';
import type { NodeEvents } from '#engine/NodeEvents';
import { Placement } from '#engine/Placement';
import { stage } from '#engine/Stage';

const scratch: Point = { x: 0, y: 0 };

/** A component that sizes its node to its content, or positions the children. */
export interface Arranger {
  /** Runs before the next draw, or earlier if the node's size is read. */
  arrange(): void;
}

/**
 * A scene graph node with a transform, a size and components. Positions are relative to the parent's anchor,
 * y up; angles are in degrees, counter-clockwise. Game code may subclass nodes, but not more than three times in
 * all: with a fifth class of nodes, JavaScript engines read the fields of every node more slowly. A node that gains a
 * field after its constructor counts as one more class.
 */
export class Node {
  declare readonly eventTypes: NodeEvents;
  name: string;
  readonly components: Component[] = [];
  readonly children: Node[] = [];
  /** The renderer's data for this node. */
  view: unknown = undefined;
  /** The renderer's list of the children that may show something. */
  shown: readonly Node[] | null = null;
  /** Dirty flags (`Change`) since the last draw. */
  changes = 0;
  /** Notified when the node's size or its direct children change. */
  arranger: Arranger | null = null;
  /** While set, layouts use it in place of the scale, so that a passing effect doesn't move the neighbours. */
  restingScale: Point | null = null;

  private readonly own = new Placement();
  private _parent: Node | null = null;
  private _active = true;
  private _live = false;
  private _destroyed = false;
  private events: EventBus<NodeEvents> | undefined = undefined;
  private captures: EventBus<NodeEvents> | undefined = undefined;
  private readonly matrix = new Matrix();
  private moved = true;
  private parentVersion = -1;
  private stale = false;
  private arranging = false;

  constructor(name = 'Node') {
    this.name = name;
  }

  // Hierarchy

  get parent(): Node | null {
    return this._parent;
  }

  set parent(parent: Node | null) {
    if (parent) parent.addChild(this);
    else this.removeFromParent();
  }

  get isValid(): boolean {
    return !this._destroyed;
  }

  /** The node's own flag. It is visible only if all its ancestors are active too. */
  get active(): boolean {
    return this._active;
  }

  set active(active: boolean) {
    if (active === this._active) return;
    this._active = active;
    this.changed(Change.Visibility);
    this._parent?.rearrange();
    if (active && this._parent?._live) this.goLive();
    else if (!active && this._live) this.leaveStage();
  }

  /** Whether the node is in the scene, and it and all its ancestors are active. */
  get isLive(): boolean {
    return this._live;
  }

  addChild(child: Node): void {
    this.insertChild(child, this.children.length);
  }

  /** Moving a live node to another live parent keeps its components running. */
  insertChild(child: Node, index: number): void {
    if (child._destroyed) throw new Error(`Node "${child.name}" was destroyed and can't be added again`);
    const old = child._parent;
    if (old) {
      const at = old.children.indexOf(child);
      old.children.splice(at, 1);
      old.treeChanged();
    }
    child._parent = this;
    child.parentVersion = -1;
    this.children.splice(Math.max(0, Math.min(index, this.children.length)), 0, child);
    this.treeChanged();
    if (this._live && child._active && !child._live) child.goLive();
    else if (!this._live && child._live) child.leaveStage();
    if (old !== this) {
      this.emit('child-added', child);
      child.emit('parent-changed', old);
    }
  }

  removeFromParent(): void {
    const parent = this._parent;
    if (!parent) return;
    parent.children.splice(parent.children.indexOf(this), 1);
    parent.treeChanged();
    this._parent = null;
    this.parentVersion = -1;
    if (this._live) this.leaveStage();
    parent.emit('child-removed', this);
    this.emit('parent-changed', parent);
  }

  destroyAllChildren(): void {
    for (const child of [...this.children]) child.destroy();
  }

  /** Index among the parent's children; the last one draws on top. */
  get siblingIndex(): number {
    return this._parent ? this._parent.children.indexOf(this) : 0;
  }

  set siblingIndex(index: number) {
    const siblings = this._parent?.children;
    if (!siblings) return;
    const to = Math.max(0, Math.min(index < 0 ? siblings.length + index : index, siblings.length - 1));
    const from = siblings.indexOf(this);
    if (to === from) return;
    siblings.splice(from, 1);
    siblings.splice(to, 0, this);
    this._parent!.treeChanged();
  }

  moveToTop(): void {
    this.siblingIndex = -1;
  }

  /** Call after sorting `children` in place. */
  childrenSorted(): void {
    this.treeChanged();
  }

  getChildByName(name: string): Node | null {
    for (const child of this.children) if (child.name === name) return child;
    return null;
  }

  /** Looks up a path such as "bg/title/label". */
  getChildByPath(path: string): Node | null {
    let node: Node | null = this;
    for (const name of path.split('/')) {
      if (!name) continue;
      node = node.getChildByName(name);
      if (!node) return null;
    }
    return node;
  }

  /** Returns the first descendant with this name, depth first. */
  find(name: string): Node | null {
    for (const child of this.children) {
      const found = child.name === name ? child : child.find(name);
      if (found) return found;
    }
    return null;
  }

  isChildOf(other: Node): boolean {
    for (let node = this._parent; node; node = node._parent) if (node === other) return true;
    return false;
  }

  /**
   * Immediately destroys the node, its descendants and their components. Emits "destroy" while the components
   * still exist.
   */
  destroy(): void {
    if (this._destroyed) return;
    this.removeFromParent();
    this.dispose();
  }

  private dispose(): void {
    if (this._destroyed) return;
    this._destroyed = true;
    this.events?.emit('destroy');
    for (const component of [...this.components]) component.destroy();
    for (const child of [...this.children]) {
      child._parent = null;
      child.dispose();
    }
    this.children.length = 0;
    this.events = undefined;
    this.captures = undefined;
    drawing.destroyed?.(this);
  }

  // Components

  /** On a live node the component is loaded and enabled synchronously. */
  addComponent<T extends Component>(type: new () => T): T {
    return this.attach(new type());
  }

  /** Like `addComponent`, for a component that was made before there was a node for it. */
  attach<T extends Component>(component: T): T {
    component.node = this;
    this.components.push(component);
    if (component.isDrawn) this.changed(Change.Content);
    if (this._live) {
      component.engineLoad();
      if (component.isValid) component.engineRefresh();
    }
    return component;
  }

  /** Matches subclasses too. Classes are compared by identity, since several share a name. */
  getComponent<T>(type: ClassOf<T>): T | null {
    for (const component of this.components) if (component instanceof type) return component as T;
    return null;
  }

  getComponents<T>(type: ClassOf<T>): T[] {
    return this.components.filter((c) => c instanceof type) as T[];
  }

  /** Searches the node itself, then its descendants depth first. */
  getComponentInChildren<T>(type: ClassOf<T>): T | null {
    const own = this.getComponent(type);
    if (own) return own;
    for (const child of this.children) {
      const found = child.getComponentInChildren(type);
      if (found) return found;
    }
    return null;
  }

  getComponentsInChildren<T>(type: ClassOf<T>, out: T[] = []): T[] {
    for (const component of this.components) if (component instanceof type) out.push(component as T);
    for (const child of this.children) child.getComponentsInChildren(type, out);
    return out;
  }

  removeComponent(target: Component | ClassOf<Component>): void {
    const component = typeof target === 'function' ? this.getComponent(target) : target;
    if (component?.node === this) component.destroy();
  }

  /** Removes a destroyed component from the list. Only `Component` calls this. */
  detachComponent(component: Component): void {
    const at = this.components.indexOf(component);
    if (at >= 0) this.components.splice(at, 1);
    if ((this.arranger as unknown) === component) this.arranger = null;
    this.events?.offOwner(component);
    this.captures?.offOwner(component);
    if (component.isDrawn) this.changed(Change.Content);
  }

  // Events

  /** Capture-phase listeners, which receive a touch before the descendant it is aimed at. */
  get capturePhase(): EventBus<NodeEvents> {
    return (this.captures ??= new EventBus());
  }

  on<K extends keyof NodeEvents>(
    type: K,
    listener: Listener<NodeEvents[K]>,
    owner?: unknown,
    capture = false,
  ): void {
    if (capture) this.capturePhase.on(type, listener, owner);
    else (this.events ??= new EventBus()).on(type, listener, owner);
  }

  once<K extends keyof NodeEvents>(type: K, listener: Listener<NodeEvents[K]>, owner?: unknown): void {
    (this.events ??= new EventBus()).once(type, listener, owner);
  }

  /** Without a listener, removes all listeners of the type, including capture listeners. */
  off<K extends keyof NodeEvents>(
    type: K,
    listener?: Listener<NodeEvents[K]>,
    owner?: unknown,
    capture = false,
  ): void {
    if (capture || !listener) this.captures?.off(type, listener, owner);
    if (!capture || !listener) this.events?.off(type, listener, owner);
  }

  emit<K extends keyof NodeEvents>(type: K, ...args: NodeEvents[K]): void {
    this.events?.emit(type, ...args);
  }

  emitCapture<K extends keyof NodeEvents>(type: K, ...args: NodeEvents[K]): void {
    this.captures?.emit(type, ...args);
  }

  /** Includes capture listeners. */
  hasListener(type: keyof NodeEvents): boolean {
    return !!this.events?.has(type) || !!this.captures?.has(type);
  }

  // Position, size and appearance

  /** For code that reads these numbers of every node. Unlike `width` and `height`, it runs no pending layout. */
  get placement(): Readonly<Placement> {
    return this.own;
  }

  get x(): number {
    return this.own.x;
  }
  set x(x: number) {
    if (x === this.own.x) return;
    this.own.x = x;
    this.place();
  }

  get y(): number {
    return this.own.y;
  }
  set y(y: number) {
    if (y === this.own.y) return;
    this.own.y = y;
    this.place();
  }

  setPosition(x: number, y: number): void {
    if (x === this.own.x && y === this.own.y) return;
    this.own.x = x;
    this.own.y = y;
    this.place();
  }

  get scaleX(): number {
    return this.own.scaleX;
  }
  set scaleX(value: number) {
    if (value === this.own.scaleX) return;
    this.own.scaleX = value;
    this.place();
  }

  get scaleY(): number {
    return this.own.scaleY;
  }
  set scaleY(value: number) {
    if (value === this.own.scaleY) return;
    this.own.scaleY = value;
    this.place();
  }

  /** The scale by which layouts measure the node. */
  get layoutScaleX(): number {
    return Math.abs(this.restingScale?.x ?? this.own.scaleX);
  }
  get layoutScaleY(): number {
    return Math.abs(this.restingScale?.y ?? this.own.scaleY);
  }

  setScale(x: number, y = x): void {
    if (x === this.own.scaleX && y === this.own.scaleY) return;
    this.own.scaleX = x;
    this.own.scaleY = y;
    this.place();
  }

  get angle(): number {
    return this.own.angle;
  }
  set angle(degrees: number) {
    if (degrees === this.own.angle) return;
    this.own.angle = degrees;
    this.place();
  }

  get width(): number {
    if (this.stale) this.settle();
    return this.own.width;
  }
  set width(width: number) {
    this.setSize(width, this.own.height);
  }

  get height(): number {
    if (this.stale) this.settle();
    return this.own.height;
  }
  set height(height: number) {
    this.setSize(this.own.width, height);
  }

  setSize(width: number, height: number): void {
    if (width === this.own.width && height === this.own.height) return;
    this.own.width = width;
    this.own.height = height;
    this.changed(Change.Content);
    this.rearrange();
    this._parent?.rearrange();
    this.emit('resized');
  }

  /** Marks the layout dirty for this node and for the ancestors that depend on its size. */
  rearrange(): void {
    if (!this.arranger || this.stale || this.arranging) return;
    this.stale = true;
    stage.unsettled.push(this);
    this._parent?.rearrange();
  }

  /** Runs the arranger now if the layout is dirty. */
  settle(): void {
    if (!this.stale) return;
    this.stale = false;
    this.arranging = true;
    try {
      this.arranger?.arrange();
    } finally {
      this.arranging = false;
    }
  }

  get anchorX(): number {
    return this.own.anchorX;
  }
  get anchorY(): number {
    return this.own.anchorY;
  }

  setAnchor(x: number, y: number): void {
    if (x === this.own.anchorX && y === this.own.anchorY) return;
    this.own.anchorX = x;
    this.own.anchorY = y;
    this.changed(Change.Content);
  }

  /** 0 to 255; also applies to descendants. */
  get opacity(): number {
    return this.own.opacity;
  }
  set opacity(opacity: number) {
    const value = Math.max(0, Math.min(255, opacity));
    if (value === this.own.opacity) return;
    this.own.opacity = value;
    this.lookChanged();
  }

  /** The local-to-world transform. The world's origin is the screen's lower left corner. */
  get world(): Matrix {
    const { matrix, _parent: parent } = this;
    const outer = parent?.world;
    const version = outer ? outer.version : 0;
    if (!this.moved && version === this.parentVersion) return matrix;
    this.moved = false;
    this.parentVersion = version;
    this.writeLocal(matrix);
    if (outer) {
      const { a, b, c, d, tx, ty } = matrix;
      matrix.a = outer.a * a + outer.c * b;
      matrix.b = outer.b * a + outer.d * b;
      matrix.c = outer.a * c + outer.c * d;
      matrix.d = outer.b * c + outer.d * d;
      matrix.tx = outer.a * tx + outer.c * ty + outer.tx;
      matrix.ty = outer.b * tx + outer.d * ty + outer.ty;
    }
    matrix.version = ++versions;
    return matrix;
  }

  get worldPosition(): Point {
    const { tx, ty } = this.world;
    return { x: tx, y: ty };
  }

  setWorldPosition(x: number, y: number): void {
    if (this._parent) this._parent.world.applyInverse(x, y, scratch);
    else {
      scratch.x = x;
      scratch.y = y;
    }
    this.setPosition(scratch.x, scratch.y);
  }

  toWorld(x: number, y: number, out: Point = { x: 0, y: 0 }): Point {
    return this.world.apply(x, y, out);
  }

  toLocal(x: number, y: number, out: Point = { x: 0, y: 0 }): Point {
    return this.world.applyInverse(x, y, out);
  }

  /** The node's axis-aligned bounding box in world space. */
  get worldBox(): { left: number; bottom: number; right: number; top: number } {
    const { width, height, anchorX, anchorY } = this;
    const { a, b, c, d } = this.world;
    const { x, y } = this.toWorld((0.5 - anchorX) * width, (0.5 - anchorY) * height);
    const across = (Math.abs(a) * width + Math.abs(c) * height) / 2;
    const along = (Math.abs(b) * width + Math.abs(d) * height) / 2;
    return { left: x - across, bottom: y - along, right: x + across, top: y + along };
  }

  /** Whether a world point lies within the node's rectangle. */
  contains(worldX: number, worldY: number): boolean {
    const { width, height } = this;
    const { a, b, c, d } = this.world;
    if (a * d === b * c) return false;
    const { x, y } = this.toLocal(worldX, worldY, scratch);
    const left = -this.own.anchorX * width;
    const bottom = -this.own.anchorY * height;
    return x >= left && y >= bottom && x <= left + width && y <= bottom + height;
  }

  /** Marks the node dirty for the renderer. Widgets pass `Change.Content`. */
  changed(change: number): void {
    if (!drawing.enabled) return;
    if (this.changes === 0) drawing.changed.push(this);
    this.changes |= change;
  }

  /** Asks for a new frame after a change that leaves the renderer's view of this node as it is. */
  lookChanged(): void {
    if (this._live && (this.view !== null || this.children.length)) drawing.hasMoved = true;
  }

  /** Makes this node the root of the live tree. */
  becomeRoot(): void {
    this.goLive();
  }

  private treeChanged(): void {
    this.changed(Change.Tree);
    this.rearrange();
  }

  private place(): void {
    this.moved = true;
    this.lookChanged();
  }

  private writeLocal(matrix: Matrix): void {
    const { x, y, scaleX, scaleY, cos, sin } = this.own;
    matrix.a = cos * scaleX;
    matrix.b = sin * scaleX;
    matrix.c = -sin * scaleY;
    matrix.d = cos * scaleY;
    matrix.tx = x;
    matrix.ty = y;
  }

  /**
   * Marks the whole subtree live, then loads all its components, then enables them. Nodes without components are
   * left out: one that is added meanwhile loads at once.
   */
  private goLive(): void {
    const branch: Node[] = [];
    this.enterStage(branch);
    for (const node of branch) for (const component of copyOf(node.components)) component.engineLoad();
    for (const node of branch) {
      for (const component of copyOf(node.components)) if (component.isValid) component.engineRefresh();
    }
  }

  private enterStage(branch: Node[]): void {
    this._live = true;
    if (this.components.length) branch.push(this);
    for (const child of this.children) if (child._active) child.enterStage(branch);
  }

  private leaveStage(): void {
    this._live = false;
    for (const component of copyOf(this.components)) if (component.isValid) component.engineRefresh();
    for (const child of copyOf(this.children)) if (child._live) child.leaveStage();
  }
}

let versions = 0;

const NONE: readonly never[] = [];

/** For a list that may change while it is walked. Most nodes have no children, and many no components. */
function copyOf<T>(list: readonly T[]): readonly T[] {
  return list.length ? list.slice() : NONE;
}

stage.root = new Node('Stage');
stage.root.setAnchor(0, 0);
stage.root.setSize(1080, 2160);
stage.root.becomeRoot();
