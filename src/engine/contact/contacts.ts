import type { Collider } from '#engine/contact/Collider';
import { overlap } from '#engine/contact/overlap';
import { stage } from '#engine/Stage';

/** Two colliders that overlap; `a` has the lower id. */
export interface Pair {
  a: Collider;
  b: Collider;
  aId: number;
  bId: number;
  /** The last frame in which the two overlapped. */
  frame: number;
}

/** The colliders of one group, kept sorted from bottom to top. The order changes little between frames. */
class Group {
  readonly members: Collider[] = [];
  /** Height of the tallest member. */
  tallest = 0;
  /** Mask of the groups that this one collides with. */
  meets = 0;

  private hasWarned = false;

  constructor(readonly bit: number) {}

  /** A collider that collides with no group is a bug that would otherwise go unnoticed. */
  warnOnce(): void {
    if (this.hasWarned || !this.members.length) return;
    this.hasWarned = true;
    const advice = this.bit ? `group ${this.bit} has no partner in contacts.setGroups` : 'it has no group';
    console.warn(`The collider "${this.members[0].name}" collides with nothing: ${advice}`);
  }

  sync(): void {
    const { members } = this;
    this.tallest = 0;
    for (let i = 0; i < members.length; i++) {
      const member = members[i];
      member.place();
      const { bottom } = member;
      if (member.top - bottom > this.tallest) this.tallest = member.top - bottom;
      let to = i;
      while (to > 0 && members[to - 1].bottom > bottom) {
        members[to] = members[to - 1];
        members[to].slot = to;
        to--;
      }
      members[to] = member;
      member.slot = to;
    }
  }
}

/**
 * Finds overlaps between collider groups once per frame. Both colliders get one "begin" per overlap, for as
 * long as it lasts and both stay enabled.
 */
class Contacts {
  private readonly groups = new Map<number, Group>();
  private readonly touching: Pair[] = [];
  private readonly begun: Pair[] = [];
  private frame = 0;

  /** Sets the collision matrix: each group's bit and the mask of its partners. One direction is enough. */
  setGroups(matrix: Iterable<readonly [bit: number, partners: number]>): void {
    for (const group of this.groups.values()) group.meets = 0;
    for (const [bit, partners] of matrix) {
      this.group(bit).meets |= partners;
      for (let rest = partners; rest; rest &= rest - 1) this.group(rest & -rest).meets |= bit;
    }
  }

  /** Colliders add and remove themselves as they are enabled and disabled. */
  add(collider: Collider): void {
    const { members } = this.group(collider.group);
    collider.slot = members.length;
    members.push(collider);
  }

  remove(collider: Collider): void {
    if (collider.slot < 0) return;
    const { members } = this.group(collider.group);
    const last = members.pop()!;
    if (last !== collider) {
      members[collider.slot] = last;
      last.slot = collider.slot;
    }
    collider.slot = -1;
  }

  /** Events are emitted after the search, so listeners may disable, change or destroy colliders. */
  step(): void {
    this.frame++;
    const groups = [...this.groups.values()];
    for (const group of groups) {
      if (group.meets) group.sync();
      else group.warnOnce();
    }
    for (const group of groups) {
      for (const other of groups)
        if (other.bit >= group.bit && group.meets & other.bit) this.search(group, other);
    }
    this.forgetParted();
    for (const pair of this.begun) {
      if (isCurrent(pair)) pair.a.tell('begin', pair.b);
      if (isCurrent(pair)) pair.b.tell('begin', pair.a);
    }
    this.begun.length = 0;
  }

  /** Sweep and prune along y: each collider is tested only against those at its height. */
  private search(one: Group, two: Group): void {
    const others = two.members;
    const same = one === two;
    let from = 0;
    for (let i = 0; i < one.members.length; i++) {
      const a = one.members[i];
      const { left, right, bottom, top } = a;
      const lowest = bottom - two.tallest;
      while (from < others.length && others[from].bottom < lowest) from++;
      for (let j = same ? i + 1 : from; j < others.length; j++) {
        const b = others[j];
        if (b.bottom > top) break;
        if (b.top < bottom || b.left > right || b.right < left) continue;
        if (a.node !== b.node && overlap(a, b)) this.meet(a, b);
      }
    }
  }

  private meet(one: Collider, two: Collider): void {
    const a = one.id < two.id ? one : two;
    const b = a === one ? two : one;
    const known = a.pairs.get(b.id);
    if (known) {
      known.frame = this.frame;
      return;
    }
    const pair: Pair = { a, b, aId: a.id, bId: b.id, frame: this.frame };
    a.pairs.set(b.id, pair);
    this.touching.push(pair);
    this.begun.push(pair);
  }

  private forgetParted(): void {
    const { touching } = this;
    let kept = 0;
    for (const pair of touching) {
      if (pair.frame === this.frame) {
        touching[kept++] = pair;
        continue;
      }
      pair.a.pairs.delete(pair.bId);
      if (pair.a.isValid && pair.b.isValid) pair.a.tell('end', pair.b);
      if (pair.a.isValid && pair.b.isValid) pair.b.tell('end', pair.a);
    }
    touching.length = kept;
  }

  private group(bit: number): Group {
    let group = this.groups.get(bit);
    if (!group) this.groups.set(bit, (group = new Group(bit)));
    return group;
  }
}

/** Whether both colliders have stayed enabled since the contact began. */
function isCurrent({ a, b, aId, bId }: Pair): boolean {
  return a.isRunning && b.isRunning && a.id === aId && b.id === bId;
}

export const contacts = new Contacts();
stage.addSystem('contacts', () => contacts.step());
