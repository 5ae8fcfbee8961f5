import { Component } from '#engine/Component';
import { contacts } from '#engine/contacts';

/** Told to both sides when an overlap begins or ends: own collider first. */
export type ContactListener = (own: Collider, other: Collider) => void;

let ids = 0;

/** A shape that follows its node and reports what it overlaps. Nothing is ever pushed. */
export abstract class Collider extends Component {
  tag = 0;
  /** Where the shape's centre lies on the node. */
  offsetX = 0;
  offsetY = 0;

  /** New whenever the collider is switched on, so that everything inside counts as just met. */
  id = 0;
  /** Place in its group's list. */
  slot = -1;

  // The shape in the world, kept up to date by `sync`.
  left = 0;
  bottom = 0;
  right = 0;
  top = 0;
  /** Corners x, y, x, y ... of a convex shape; empty for a circle. */
  corners: Float64Array = NO_CORNERS;
  centreX = 0;
  centreY = 0;
  worldRadius = 0;

  private _group = 0;
  private seen = -1;
  private begins: readonly (readonly [ContactListener, unknown])[] = [];
  private ends: readonly (readonly [ContactListener, unknown])[] = [];

  /** A single bit; `contacts.setGroups` tells which groups meet. */
  get group(): number {
    return this._group;
  }
  set group(bit: number) {
    if (bit === this._group) return;
    const listed = this.slot >= 0;
    if (listed) contacts.remove(this);
    this._group = bit;
    if (listed) contacts.add(this);
  }

  onBegin(listener: ContactListener, owner?: unknown): void {
    this.begins = [...this.begins, [listener, owner]];
  }

  onEnd(listener: ContactListener, owner?: unknown): void {
    this.ends = [...this.ends, [listener, owner]];
  }

  /** Without a listener, all go. */
  off(listener?: ContactListener, owner?: unknown): void {
    const stays = ([l, o]: readonly [ContactListener, unknown]) =>
      listener !== undefined && (l !== listener || o !== owner);
    this.begins = this.begins.filter(stays);
    this.ends = this.ends.filter(stays);
  }

  /** A listener that fails keeps no other collider from hearing. */
  tell(begins: boolean, other: Collider): void {
    for (const [listener, owner] of begins ? this.begins : this.ends) {
      try {
        listener.call(owner, this, other);
      } catch (error) {
        console.error(error);
      }
    }
  }

  override onEnable(): void {
    this.id = ++ids;
    this.seen = -1;
    contacts.add(this);
  }

  override onDisable(): void {
    contacts.remove(this);
  }

  override onDestroy(): void {
    this.begins = [];
    this.ends = [];
  }

  override copyFrom(source: this): void {
    this.tag = source.tag;
    this.offsetX = source.offsetX;
    this.offsetY = source.offsetY;
    this.group = source.group;
  }

  /** Brings the world shape up to date when the node or the shape changed. */
  sync(): void {
    const { version } = this.node.world;
    if (version === this.seen) return;
    this.seen = version;
    this.place();
  }

  /** Call when the shape itself changed. */
  protected reshaped(): void {
    this.seen = -1;
  }

  protected abstract place(): void;

  /** Moves local corners into the world. */
  protected placeCorners(local: ArrayLike<number>): void {
    const { a, b, c, d, tx, ty } = this.node.world;
    if (this.corners.length !== local.length) this.corners = new Float64Array(local.length);
    let left = Number.POSITIVE_INFINITY;
    let bottom = Number.POSITIVE_INFINITY;
    let right = Number.NEGATIVE_INFINITY;
    let top = Number.NEGATIVE_INFINITY;
    for (let i = 0; i < local.length; i += 2) {
      const lx = local[i] + this.offsetX;
      const ly = local[i + 1] + this.offsetY;
      const x = a * lx + c * ly + tx;
      const y = b * lx + d * ly + ty;
      this.corners[i] = x;
      this.corners[i + 1] = y;
      if (x < left) left = x;
      if (x > right) right = x;
      if (y < bottom) bottom = y;
      if (y > top) top = y;
    }
    this.left = left;
    this.bottom = bottom;
    this.right = right;
    this.top = top;
  }
}

const NO_CORNERS = new Float64Array(0);
