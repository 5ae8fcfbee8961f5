import { Component } from '#engine/Component';
import { contacts, type Pair } from '#engine/contact/contacts';
import { EventBus } from '#engine/EventBus';
import { FRACTIONAL_ZERO } from '#engine/fractionalZero';
import { setting } from '#engine/setting';

/** Called on both colliders when an overlap begins or ends, each with itself as `own`. */
export type ContactListener = (own: Collider, other: Collider) => void;

const NO_CORNERS = new Float64Array(0);
let ids = 0;

/** A trigger shape that follows its node and reports overlaps. There is no collision response. */
export abstract class Collider extends Component {
  @setting tag = 0;
  /** Offset of the shape's centre from the node's origin. */
  @setting offsetX = 0;
  @setting offsetY = 0;

  /** Reassigned on every enable, so existing overlaps begin again. */
  id = 0;
  /** Index in its group's list. */
  slot = -1;
  /** Its overlaps with colliders of a higher id, by that id. */
  readonly pairs = new Map<number, Pair>();

  // World-space shape, updated by `place`.
  left = FRACTIONAL_ZERO;
  bottom = FRACTIONAL_ZERO;
  right = FRACTIONAL_ZERO;
  top = FRACTIONAL_ZERO;
  /** Corners x, y, x, y ... of a convex shape; empty for a circle. */
  corners = NO_CORNERS;
  centreX = FRACTIONAL_ZERO;
  centreY = FRACTIONAL_ZERO;
  worldRadius = FRACTIONAL_ZERO;

  /** What the corners were placed for: the version of the node's matrix, and the shape. */
  private placedVersion = -1;
  private placedCorners: readonly number[] | undefined = undefined;
  private placedWidth = FRACTIONAL_ZERO;
  private placedHeight = FRACTIONAL_ZERO;
  private placedX = FRACTIONAL_ZERO;
  private placedY = FRACTIONAL_ZERO;

  /** Mask of the groups whose contacts this collider isn't told of. */
  deafTo = 0;
  /** The component that others meet in it, if one has put itself here. */
  owner: Component | undefined = undefined;

  private _group = 0;
  readonly events = new EventBus<Record<'begin' | 'end', [own: Collider, other: Collider]>>();

  /** Node name and type, such as "WallLeft<BoxCollider2D>". Battle logic identifies walls by it. */
  override get name(): string {
    return `${this.node?.name ?? ''}<${this.constructor.name}2D>`;
  }

  /** A single bit; `contacts.setGroups` defines which groups collide. */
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

  /** Without a listener, removes all listeners. */
  off(listener?: ContactListener, owner?: unknown): void {
    this.events.off('begin', listener, owner);
    this.events.off('end', listener, owner);
  }

  /** Emits a contact event. A listener that throws doesn't affect other colliders. */
  tell(event: 'begin' | 'end', other: Collider): void {
    if (this.deafTo & other.group || !this.events.has(event)) return;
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

  /** Updates the world-space shape; called once per frame. */
  abstract place(): void;

  /** Scales local corners to a size and transforms them to world space. */
  protected placeCorners(local: readonly number[], width = 1, height = 1): void {
    const { offsetX, offsetY } = this;
    const { a, b, c, d, tx, ty, version } = this.node.world;
    if (version === this.placedVersion && local === this.placedCorners && this.isPlacedFor(width, height))
      return;
    this.placedVersion = version;
    this.placedCorners = local;
    this.placedWidth = width;
    this.placedHeight = height;
    this.placedX = offsetX;
    this.placedY = offsetY;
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

  private isPlacedFor(width: number, height: number): boolean {
    return (
      width === this.placedWidth &&
      height === this.placedHeight &&
      this.offsetX === this.placedX &&
      this.offsetY === this.placedY
    );
  }
}
