import { Component } from '#engine/Component';
import { contacts } from '#engine/contact/contacts';
import { EventBus } from '#engine/EventBus';
import { setting } from '#engine/setting';

/** Told to both sides when an overlap begins or ends: own collider first. */
export type ContactListener = (own: Collider, other: Collider) => void;

const NO_CORNERS = new Float64Array(0);
let ids = 0;

/** A shape that follows its node and reports what it overlaps. Nothing is ever pushed. */
export abstract class Collider extends Component {
  @setting tag = 0;
  /** Where the shape's centre lies on the node. */
  @setting offsetX = 0;
  @setting offsetY = 0;

  /** New whenever the collider is switched on, so that everything inside counts as just met. */
  id = 0;
  /** Place in its group's list. */
  slot = -1;

  // The shape in the world, kept up to date by `place`.
  left = 0;
  bottom = 0;
  right = 0;
  top = 0;
  /** Corners x, y, x, y ... of a convex shape; empty for a circle. */
  corners = NO_CORNERS;
  centreX = 0;
  centreY = 0;
  worldRadius = 0;

  private _group = 0;
  readonly events = new EventBus<Record<'begin' | 'end', [own: Collider, other: Collider]>>();

  /** Node name and kind, such as "WallLeft<BoxCollider2D>": rules tell walls apart by it. */
  override get name(): string {
    return `${this.node?.name ?? ''}<${this.constructor.name}2D>`;
  }

  /** A single bit; `contacts.setGroups` tells which groups meet. */
  @setting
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
    this.events.on('begin', listener, owner);
  }

  onEnd(listener: ContactListener, owner?: unknown): void {
    this.events.on('end', listener, owner);
  }

  /** Without a listener, all go. */
  off(listener?: ContactListener, owner?: unknown): void {
    this.events.off('begin', listener, owner);
    this.events.off('end', listener, owner);
  }

  /** A listener that fails keeps no other collider from hearing. */
  tell(event: 'begin' | 'end', other: Collider): void {
    try {
      this.events.emit(event, this, other);
    } catch (error) {
      console.error(error);
    }
  }

  override onEnable(): void {
    this.id = ++ids;
    contacts.add(this);
  }

  override onDisable(): void {
    contacts.remove(this);
  }

  /** Brings the shape in the world up to date, once a frame. */
  abstract place(): void;

  /** Moves local corners, stretched to a size, into the world. */
  protected placeCorners(local: readonly number[], width = 1, height = 1): void {
    const { offsetX, offsetY } = this;
    const { a, b, c, d, tx, ty } = this.node.world;
    if (this.corners.length !== local.length) this.corners = new Float64Array(local.length);
    const { corners } = this;
    let left = Number.POSITIVE_INFINITY;
    let bottom = Number.POSITIVE_INFINITY;
    let right = Number.NEGATIVE_INFINITY;
    let top = Number.NEGATIVE_INFINITY;
    for (let i = 0; i < local.length; i += 2) {
      const lx = local[i] * width + offsetX;
      const ly = local[i + 1] * height + offsetY;
      const x = a * lx + c * ly + tx;
      const y = b * lx + d * ly + ty;
      corners[i] = x;
      corners[i + 1] = y;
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
