import type {
  EquipmentRecord,
  GemRecord,
  HeroRecord,
  ItemList,
  Keyed,
  RewardFields,
} from '#main/player/records';
import type { PlayerState } from '#server/player/PlayerState';
import type { StaticTables } from '#server/StaticTables';

/** Newly added equipment and gems. */
export interface Finds {
  equipmentList: EquipmentRecord[];
  gemList: GemRecord[];
}

export const isCount = (count: number): boolean => Number.isSafeInteger(count) && count >= 0;

/**
 * Tracks one player's inventory changes in a transaction, to report them in the reply and validate them on
 * commit.
 */
export class Ledger {
  private readonly before = new Map<string, number>();
  private readonly grown = new Map<string, number>();
  private readonly grants: Finds[] = [];
  private readonly heroList: Keyed<HeroRecord> = {};

  constructor(private readonly player: PlayerState) {
    for (const { id, count } of Object.values(player.character.items)) this.before.set(id, count);
  }

  noteGrant(finds: Finds, heroes: readonly HeroRecord[]): void {
    this.grants.push(finds);
    for (const hero of heroes) this.heroList[hero.uid] = hero;
  }

  /** Notes what an item has gained by itself, which the player isn't told as a reward. */
  noteGrowth(id: string, count: number): void {
    this.grown.set(id, count + (this.grown.get(id) ?? 0));
  }

  /** Returns the reply with every changed item total, and with all pieces, gems and heroes that were granted. */
  complete<Reply extends RewardFields>(reply: Reply): Reply {
    const changed = this.changedItems();
    const items = { ...reply.items, ...changed };
    const gained = this.gainsAmong(changed);
    if (this.grants.length === 0) return Object.keys(items).length > 0 ? { ...reply, items, gained } : reply;
    const equipmentList = this.grants.flatMap((finds) => finds.equipmentList);
    const gemList = this.grants.flatMap((finds) => finds.gemList);
    return {
      ...reply,
      items,
      gained,
      equipmentList: joined(reply.equipmentList, equipmentList),
      gemList: joined(reply.gemList, gemList),
      ...(Object.keys(this.heroList).length > 0 && { heroList: { ...reply.heroList, ...this.heroList } }),
    };
  }

  /** Throws if the transaction left an invalid count. */
  check(tables: StaticTables): void {
    for (const { id, count } of Object.values(this.changedItems())) {
      if (!tables.row('Item', id)) throw new RangeError(`There is no item ${id}`);
      if (!isCount(count)) throw new RangeError(`Item ${id} would have the count ${count}`);
    }
    for (const held of [this.player.equipments, this.player.gems]) {
      for (const { uid, count } of Object.values<EquipmentRecord | GemRecord>(held ?? {})) {
        if (!isCount(count)) throw new RangeError(`${uid} would have the count ${count}`);
      }
    }
  }

  private gainsAmong(changed: ItemList): ItemList {
    const gains = Object.values(changed).map(({ id, count }) => ({
      id,
      count: count - (this.before.get(id) ?? 0) - (this.grown.get(id) ?? 0),
    }));
    return Object.fromEntries(gains.filter(({ count }) => count > 0).map((gain) => [gain.id, gain]));
  }

  private changedItems(): ItemList {
    const { items } = this.player.character;
    const changed: ItemList = {};
    for (const id of new Set([...this.before.keys(), ...Object.keys(items)])) {
      const count = items[id] ? items[id].count : 0;
      if (count !== (this.before.get(id) ?? 0)) changed[id] = { id, count };
    }
    return changed;
  }
}

/** Deduplicates, since a handler may also return the result of `grant`. */
const joined = <T>(own: T[] | Record<string, T> = [], granted: T[]): T[] => [
  ...new Set([...Object.values(own), ...granted]),
];
