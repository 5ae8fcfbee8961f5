import { Core } from '#main/core/Core';
import type { MergePlan } from '#main/net/sharedFields';
import { EQUIP_SLOTS, GEM_SOCKETS, PLANS } from '#main/player/equipment/EquipConst';
import { withoutPlace } from '#main/player/equipment/withoutPlace';
import { type GemInfo, GemstoneData } from '#main/player/gems/GemstoneData';
import type { GemListPart, GemPart, GemRecord, Keyed } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';

/** Gems by plan, then slot, then socket. */
export type GemPlans = Map<number, Map<number, Map<number, GemstoneData>>>;
type Records = readonly GemRecord[] | Keyed<GemRecord>;

/** A player's gems and their sockets in each plan. */
export class HGemstones {
  /** The player's stacks by uid. */
  gemList = new Map<string, GemstoneData>();
  /** Every socket, filled or empty. The map itself is empty until the gem list is fetched. */
  gemPlan: GemPlans = new Map();
  /** Filled sockets according to the player record. For other players, this is all the data available. */
  _gemPlan: GemPlans;
  gemSyntheticNum: number;
  lastWash: GemListPart['lastWash'];

  constructor(part: GemPart) {
    this.readRecord(part);
  }

  /** Applies a new record. Stacks are kept until their list is refetched. */
  readRecord(part: GemPart): void {
    this.gemSyntheticNum = part.gemSyntheticNum || 0;
    this._gemPlan = byNumber(part.gemPlan, (slots) =>
      byNumber(slots, (sockets) => byNumber(sockets, (record) => new GemstoneData().init(record))),
    );
  }

  /** Existing stacks keep their listeners. */
  initGemList({
    gemList,
    lastWash,
  }: Pick<GemListPart, 'lastWash'> & { gemList: GemListPart['gemList'] | readonly GemRecord[] }): void {
    this.lastWash = lastWash;
    const held = this.gemList;
    this.gemList = new Map();
    this.gemPlan = emptyPlans();
    for (const record of Object.values(gemList ?? {})) this.addGem(record, held.get(record.uid));
    // Bag counts exclude socketed copies, so notify listeners only now that the sockets are complete.
    for (const [uid, { count }] of held) count.setNewData(this.gemList.has(uid) ? count.value : 0);
  }

  addGem(record: GemRecord, known = new GemstoneData()): void {
    record.count ||= 1;
    this.gemList.set(record.uid, known.init(record));
    this.updatePlan(known);
  }

  updateGem(record: GemRecord): GemstoneData {
    const gem = new GemstoneData().init(record);
    this.gemList.set(record.uid, gem);
    this.updatePlan(gem, true);
    return gem;
  }

  /** Adds the gems granted by a response. New stacks start unsocketed. */
  updateGemsList(records: Records, notify = false): void {
    const entries = Array.isArray(records)
      ? records.map((record: GemRecord) => [record.uid, record] as const)
      : Object.entries(records);
    for (const [uid, record] of entries) {
      const held = this.gemList.get(uid);
      if (held) held.count.setNewData(held.count.value + record.count);
      else this.addStack(uid, record, notify);
    }
  }

  private addStack(uid: string, record: GemInfo, notify: boolean): GemstoneData {
    const gem = new GemstoneData().init(record);
    this.gemList.set(uid, gem);
    if (notify) Core.message.dispatchEvent('MSG_LOGIC_SYNC_GEM', gem);
    return gem;
  }

  lockGemstone(uid: string): void {
    const isLock = this.gemList.get(uid)?.isLock;
    isLock?.setNewData(!isLock.value);
  }

  /** Applies a merge: removes the consumed copies and adds the produced gems. */
  mergerResult(plan: MergePlan, produced: Records = {}): void {
    const changed: string[] = [];
    for (const { id, count } of Object.values(plan).flat()) {
      const gem = this.gemList.get(id);
      if (!gem) continue;
      gem.count.setNewData(gem.count.value - count);
      changed.push(id);
    }
    this.updateGemsList(produced, true);
    Core.message.dispatchEvent('UpdateGem', changed);
  }

  // Sockets

  /** Puts the stack into every socket that its record lists. */
  updatePlan(gem: GemstoneData, notify = false): void {
    for (const key of Object.keys(gem.planList ?? {})) {
      const [planId, type, socket] = key.split('_');
      this.gemPlan.get(Number(planId))?.get(Number(type))?.set(Number(socket), gem);
      if (notify) this.tellPlan({ planId, slotIndex: Number(socket), gemInfo: gem });
    }
  }

  /** Puts an owned gem into a socket, replacing its contents. */
  replaceGem(uid: string, type: number, slotId: number): void {
    const gem = this.gemList.get(uid);
    if (!gem) return;
    const { planId, key, before } = this.vacate(type, slotId);
    gem.planList = { ...gem.planList, [key]: { planId, type, slotId } };
    this.updatePlan(gem, true);
    Core.message.dispatchEvent('UpdateGem', [before?.uid, uid]);
  }

  /** Applies the record of a newly socketed gem, which includes its new socket. */
  wearGem(record: GemRecord, slotId: number, type = record.type): void {
    const { before } = this.vacate(type, slotId);
    this.updateGem(record);
    Core.message.dispatchEvent('UpdateGem', [before?.uid, record.uid]);
  }

  /** Applies the record of a gem that was just removed from a socket. */
  removeGem(record: GemRecord, slotId: number): void {
    const planId = this.ownPlan;
    this.gemPlan.get(planId)?.get(record.type)?.set(slotId, new GemstoneData());
    const count = this.gemList.get(record.uid)?.count.value || record.count;
    const gem = this.updateGem({ ...record, count });
    this.tellPlan({ planId: String(planId), slotIndex: slotId, gemInfo: gem, remove: true });
    Core.message.dispatchEvent('UpdateGem', [record.uid]);
  }

  /**
   * Applies a wash (reroll), which turns one copy into a different gem. If it was the last copy, the new gem
   * inherits its sockets.
   */
  washingGemstone(uid: string, record: GemRecord): void {
    const washed = this.gemList.get(uid);
    washed?.count.setNewData(washed.count.value - 1);
    let gained = this.gemList.get(record.uid);
    if (gained) gained.count.setNewData(gained.count.value + 1);
    else gained = this.addStack(record.uid, { ...record, count: 1 }, true);
    if (washed?.planList && washed.count.value <= 0) this.moveSockets(washed, gained);
    Core.message.dispatchEvent('UpdateGem', [uid, record.uid]);
  }

  private moveSockets(from: GemstoneData, to: GemstoneData): void {
    to.planList = { ...to.planList, ...from.planList };
    from.planList = undefined;
    this.updatePlan(to, true);
  }

  /** Returns a plan's filled sockets in slot order. `saved` reads them from the player record instead. */
  getInlayGems(planId = 1, saved = false): GemstoneData[] {
    const plan = (!saved && this.gemPlan.get(planId)) || this._gemPlan.get(planId);
    return Array.from(plan?.values() ?? [])
      .flatMap((sockets) => Array.from(sockets.values()))
      .filter((gem) => gem.id);
  }

  /** Gems go into the player's own plan, ignoring any team raid override. */
  private get ownPlan(): number {
    return SPlayer.Inst.hEquipments._planId;
  }

  private vacate(type: number, slotId: number) {
    const planId = this.ownPlan;
    const key = `${planId}_${type}_${slotId}`;
    const before = this.gemPlan.get(planId)?.get(type)?.get(slotId);
    if (before) before.planList = withoutPlace(before.planList, key);
    return { planId, key, before };
  }

  private tellPlan(change: GemPlanChange): void {
    Core.message.dispatchEvent('GemSystemUpdateGemPlan', change);
  }

  // Nothing calls the members below

  get gemstones(): Map<string, GemstoneData> {
    return this.gemList;
  }
}

/** Payload of "GemSystemUpdateGemPlan". */
export interface GemPlanChange {
  planId: string;
  /** The socket. */
  slotIndex: number;
  gemInfo: GemstoneData;
  remove?: true;
}

function emptyPlans(): GemPlans {
  const sockets = () => new Map(GEM_SOCKETS.map((socket) => [socket, new GemstoneData()]));
  const slots = () => new Map(EQUIP_SLOTS.map((slot) => [slot, sockets()]));
  return new Map(PLANS.map((plan) => [plan, slots()]));
}

function byNumber<A, B>(record: Keyed<A> | undefined, read: (value: A) => B): Map<number, B> {
  return new Map(Object.entries(record ?? {}).map(([key, value]) => [Number(key), read(value)]));
}
