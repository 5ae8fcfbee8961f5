import { StringUtil } from '#main/core/util/StringUtil';
import type { Keyed, PhantomBuff, PhantomMonster, PhantomPart } from '#main/player/records';

/** The player's record against one boss. */
export interface PhantomRecord extends Omit<PhantomMonster, 'buffList'> {
  buffList: PhantomBuff[];
}

/** Phantom boss progress. Empty until the first phantom response arrives. */
export class HPhantom {
  monsterId = '';
  /** Attempts left today; undefined until the server sends them. */
  count: number | undefined;
  /** Id of the latest fight. */
  uid = '';
  /** Collected rewards, by table row. */
  pickList: Keyed<boolean> = {};
  private monsters = new Map<string, PhantomRecord>();

  parsersInitData(phantom: PhantomPart): void {
    this.monsterId = phantom.monsterId;
    this.count = phantom.count;
    this.pickList = phantom.pickList;
    this.monsters = monsterRecords(phantom.monsterList);
  }

  parsersCombatStartData(phantom: PhantomPart): void {
    this.monsterId = phantom.monsterId;
    this.count = phantom.count;
    this.uid = phantom.uid;
    this.monsters = monsterRecords(phantom.monsterList);
  }

  /** Only raises the stored records, never lowers them. */
  updateProgress(monsterId: string, level: number, harm = 0, hp = 0): void {
    const key = String(monsterId);
    const record = this.monsters.get(key) ?? newRecord(key);
    this.monsters.set(key, record);
    record.maxLevel = Math.max(record.maxLevel, level);
    record.maxHarm = Math.max(record.maxHarm, harm);
    record.maxHp = Math.max(record.maxHp, hp);
  }

  /** The current boss. */
  get monster(): PhantomRecord | undefined {
    return this.monsters.get(String(this.monsterId));
  }

  get maxLevel(): number {
    return this.monster?.maxLevel ?? 0;
  }

  get buffs(): string[] {
    return this.monster?.buffList.map(({ id }) => id) ?? [];
  }
}

function newRecord(id: string): PhantomRecord {
  return { id, maxHp: 0, maxHarm: 0, maxLevel: 0, refreshCount: 0, time: 0, buffList: [] };
}

function monsterRecords(list: Keyed<PhantomMonster> = {}): Map<string, PhantomRecord> {
  return new Map(
    Object.entries(list).map(([id, monster]) => {
      const buffs = (monster.buffList ?? []).flat();
      const buffList = buffs.map((buff) => ({
        id: StringUtil.stringConvert(buff.id),
        weight: buff.weight || 0,
      }));
      return [id, { ...newRecord(id), ...monster, buffList }];
    }),
  );
}
