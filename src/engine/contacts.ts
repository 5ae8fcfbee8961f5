import type { Collider } from '#engine/Collider';
import { overlap } from '#engine/overlap';
import { stage } from '#engine/Stage';

interface Pair {
  a: Collider;
  b: Collider;
  aId: number;
  bId: number;
  /** The last frame in which the two overlapped. */
  frame: number;
}

/** The colliders of one group, with their bounds side by side for the quick test. */
class Group {
  readonly members: Collider[] = [];
  bounds = new Float64Array(64);
  /** Bits of the groups that this one meets. */
  meets = 0;

  constructor(readonly bit: number) {}

  sync(): void {
    const { members } = this;
    if (this.bounds.length < members.length * 4) this.bounds = new Float64Array(members.length * 8);
    const { bounds } = this;
    for (let i = 0, at = 0; i < members.length; i++) {
      const member = members[i];
      member.sync();
      bounds[at++] = member.left;
      bounds[at++] = member.bottom;
      bounds[at++] = member.right;
      bounds[at++] = member.top;
    }
  }
}

/**
 * Finds overlaps between groups of colliders, once a frame. Both colliders hear of an overlap once,
 * as long as it lasts and both stay enabled.
 */
class Contacts {
  private readonly groups = new Map<number, Group>();
  private readonly touching = new Map<number, Pair>();
  private readonly begun: Pair[] = [];
  private frame = 0;

  /** Which groups meet: a bit for each group and the bits of its partners; one direction is enough. */
  setGroups(matrix: Iterable<readonly [bit: number, partners: number]>): void {
    for (const group of this.groups.values()) group.meets = 0;
    for (const [bit, partners] of matrix) {
      this.group(bit).meets |= partners;
      for (let rest = partners; rest; rest &= rest - 1) this.group(rest & -rest).meets |= bit;
    }
  }

  /** Only colliders that run are listed; they come and go by themselves. */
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

  /** Listeners may switch, change and destroy colliders: they are told after the search. */
  step(): void {
    this.frame++;
    const groups = [...this.groups.values()];
    for (const group of groups) if (group.meets) group.sync();
    for (const group of groups) {
      for (const other of groups)
        if (other.bit >= group.bit && group.meets & other.bit) this.search(group, other);
    }
    this.forgetParted();
    for (const pair of this.begun) {
      if (isCurrent(pair)) pair.a.tell(true, pair.b);
      if (isCurrent(pair)) pair.b.tell(true, pair.a);
    }
    this.begun.length = 0;
  }

  private search(one: Group, two: Group): void {
    const a = one.bounds;
    const b = two.bounds;
    const count = two.members.length * 4;
    const same = one === two;
    for (let i = 0; i < one.members.length; i++) {
      const left = a[i * 4];
      const bottom = a[i * 4 + 1];
      const right = a[i * 4 + 2];
      const top = a[i * 4 + 3];
      for (let at = same ? i * 4 + 4 : 0; at < count; at += 4) {
        if (b[at] > right || b[at + 2] < left || b[at + 1] > top || b[at + 3] < bottom) continue;
        const first = one.members[i];
        const second = two.members[at >> 2];
        if (first.node !== second.node && overlap(first, second)) this.meet(first, second);
      }
    }
  }

  private meet(one: Collider, two: Collider): void {
    const [a, b] = one.id < two.id ? [one, two] : [two, one];
    const key = a.id * 0x4000000 + b.id;
    const known = this.touching.get(key);
    if (known) {
      known.frame = this.frame;
      return;
    }
    const pair: Pair = { a, b, aId: a.id, bId: b.id, frame: this.frame };
    this.touching.set(key, pair);
    this.begun.push(pair);
  }

  private forgetParted(): void {
    for (const [key, pair] of this.touching) {
      if (pair.frame === this.frame) continue;
      this.touching.delete(key);
      if (pair.a.isValid && pair.b.isValid) pair.a.tell(false, pair.b);
      if (pair.a.isValid && pair.b.isValid) pair.b.tell(false, pair.a);
    }
  }

  private group(bit: number): Group {
    let group = this.groups.get(bit);
    if (!group) this.groups.set(bit, (group = new Group(bit)));
    return group;
  }
}

/** Both still switched on since they met. */
function isCurrent({ a, b, aId, bId }: Pair): boolean {
  return a.isRunning && b.isRunning && a.id === aId && b.id === bId;
}

export const contacts = new Contacts();
stage.addSystem('contacts', () => contacts.step());
