import { Core } from '#main/core/Core';
import type { MergePlan } from '#main/net/sharedFields';
import { EQUIP_SLOTS, PLANS } from '#main/player/equipment/EquipConst';
import { HEquipmentSingleData } from '#main/player/equipment/HEquipmentSingleData';
import { HEquipType } from '#main/player/equipment/HEquipType';
import { withoutPlace } from '#main/player/equipment/withoutPlace';
import type {
  EquipmentListPart,
  EquipmentPart,
  EquipmentRecord,
  EquipSlotRecord,
  Keyed,
} from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelEquipment } from '#main/tables/equipment/ExcelEquipment';

type Piece = HEquipmentSingleData;
type Records = readonly EquipmentRecord[] | Keyed<EquipmentRecord>;

/** The player's choice for team raids stands here. */
const TEAM_RAID_EQUIPMENT = 1;

/** A player's equipment: slot levels, pieces by uid, and what each plan wears. */
export class HEquipments {
  /** Slot levels belong to the slots, not to the pieces. */
  readonly equipments = new Map<number, HEquipType>();
  readonly planNameList = new Map<number, string>();
  /** The plan that the player chose. */
  _planId = 1;
  /** The player's pieces by uid. */
  equipmentList = new Map<string, Piece>();
  /** What is worn by plan and slot, in the pieces of the list; absent until the list arrived. */
  equipmentPlan: Map<number, Map<number, Piece | null>> | undefined;
  /** What the player's record says is worn: all that is known of another player. */
  equipPlans = new Map<number, Map<number, Piece>>();
  /** Pieces whose badges the player silenced for this run. */
  private readonly washed = new Set<string>();
  private readonly raised = new Set<string>();

  constructor(part: EquipmentPart) {
    this.readRecord(part);
  }

  /** Takes a fresh record. The pieces stay until their list arrives, the slots stay the same objects. */
  readRecord(part: EquipmentPart): void {
    this.updateData(part);
    for (const [plan, name] of Object.entries(part.planNameList ?? {})) {
      this.planNameList.set(Number(plan), name);
    }
    this.equipPlans = new Map(
      Object.entries(part.equipmentPlan ?? {}).map(([plan, slots]) => [Number(plan), worn(slots)]),
    );
    this._planId = Number(part.selectPlan) || 1;
  }

  /** The plan in use, which a team raid can replace. */
  get planId(): number {
    const { inTeam, hEquipments, hGlobal } = SPlayer.Inst;
    const raidPlan = inTeam && this === hEquipments && hGlobal?.TeamRaid?.[TEAM_RAID_EQUIPMENT]?.planId;
    return Number(raidPlan) || this._planId;
  }

  set planId(plan: number) {
    this._planId = plan;
  }

  updateData({ typeList }: { typeList?: Keyed<EquipSlotRecord> }): void {
    for (const [key, record] of Object.entries(typeList ?? {})) {
      const slot = this.equipments.get(Number(key));
      if (slot) slot.updateData(record);
      else this.equipments.set(Number(key), new HEquipType(record));
    }
  }

  // The pieces

  initEquipmentList({ equipmentList }: Pick<EquipmentListPart, 'equipmentList'>): void {
    const held = this.equipmentList;
    this.equipmentList = new Map();
    this.equipmentPlan = new Map(
      PLANS.map((plan) => [plan, new Map(EQUIP_SLOTS.map((slot) => [slot, null]))]),
    );
    for (const record of Object.values(equipmentList ?? {})) this.addEquip(record, held.get(record.uid));
    // The bag shows the copies that no plan wears, and the plans are whole only now.
    for (const [uid, { count }] of held) count.setNewData(this.equipmentList.has(uid) ? count.value : 0);
  }

  addEquip(record: EquipmentRecord, known?: Piece): void {
    record.count ||= 1;
    known?.updateData(record);
    const piece = known ?? new HEquipmentSingleData(record);
    this.equipmentList.set(piece.uid, piece);
    this.updatePlan(piece);
  }

  /** Takes what an answer added. */
  updateEquipmentData(records: Records): void {
    for (const record of Object.values(records)) {
      if (record.uid) this.gain(record);
    }
  }

  /** Takes a changed piece in place of the one before. */
  updateEquipment(record: EquipmentRecord): void {
    const piece = new HEquipmentSingleData(record);
    this.equipmentList.set(piece.uid, piece);
    this.updatePlan(piece, true);
    Core.message.dispatchEvent('MSG_LOGIC_SYNC_EQUIP', piece);
    Core.message.dispatchEvent('UpdateEquip', [piece.uid]);
  }

  /** Tells of a piece that was changed in place. */
  updateEquipment2(uid: string): void {
    const piece = this.equipmentList.get(uid);
    if (!piece) return;
    this.updatePlan(piece, true);
    Core.message.dispatchEvent('UpdateEquip', [uid]);
  }

  lockEquipment(uid: string): void {
    const piece = this.equipmentList.get(uid);
    if (!piece) return;
    piece.isLock.setNewData(piece.isLock.value === 0 ? 1 : 0);
    Core.message.dispatchEvent('OnHEquipSystemLockEquip', { uid });
  }

  /** After a merge: the copies that went in, by group, and what came out. */
  mergerResult(consumed: MergePlan, produced: Records = {}): void {
    for (const { id, count } of Object.values(consumed).flat()) this.change(id, -count);
    for (const record of Object.values(produced)) this.gain(withCount(record));
  }

  /** After taking pieces apart: one copy for each time that a uid stands in the list. */
  mergerResult2(uids: readonly string[]): void {
    for (const uid of uids) this.change(uid, -1);
  }

  /** One copy of the piece became another. */
  washingEquipment(uid: string, record: EquipmentRecord): void {
    this.change(uid, -1);
    this.gain(withCount(record));
  }

  /** The player took the earlier piece back. */
  resetWashingEquipment(uid: string, record: EquipmentRecord): void {
    this.change(record.uid, withCount(record).count);
    this.change(uid, -1);
  }

  private gain(record: EquipmentRecord): void {
    if (this.equipmentList.has(record.uid)) {
      this.change(record.uid, record.count ?? 0);
      return;
    }
    const piece = new HEquipmentSingleData(record);
    this.equipmentList.set(piece.uid, piece);
    Core.message.dispatchEvent('MSG_LOGIC_SYNC_EQUIP', piece);
  }

  private change(uid: string, copies: number): void {
    const piece = this.equipmentList.get(uid);
    piece?.count.setNewData(piece.count.value + copies);
  }

  // The plans

  /** Puts the piece into each slot that it names. */
  updatePlan(piece: Piece, notify = false): void {
    for (const { planId, type } of Object.values(piece.planList ?? {})) {
      this.equipmentPlan?.get(Number(planId))?.set(Number(type), piece);
      if (notify) this.tellWorn(Number(planId), Number(type));
    }
  }

  /** Wears a piece in the player's own plan, whatever a team raid uses. Without a slot it goes where it fits. */
  wearEquipment(uid: string, slot?: number): void {
    const piece = this.equipmentList.get(uid);
    const type = slot || (piece && ExcelEquipment.Inst.getEquipmentDataById(piece.id)?.equipPos);
    const plan = this.equipmentPlan?.get(this._planId);
    if (!piece || !type || !plan) return;
    const before = plan.get(type);
    if (before) before.planList = withoutPlace(before.planList, placeKey(this._planId, type));
    this.put(piece, this._planId, type);
    Core.message.dispatchEvent('UpdateEquip', [before?.uid, uid]);
  }

  /** The empty slots of a plan take what the first plan wears. */
  newPlan(planId = this.planId): void {
    for (const [type, piece] of this.equipmentPlan?.get(PLANS[0]) ?? []) {
      if (piece && !this.equipmentPlan?.get(planId)?.get(type)) this.put(piece, planId, type);
    }
  }

  private put(piece: Piece, planId: number, type: number): void {
    piece.planList = { ...piece.planList, [placeKey(planId, type)]: { type, planId } };
    this.equipmentPlan?.get(planId)?.set(type, piece);
    this.tellWorn(planId, type);
  }

  private tellWorn(planId: number, type: number): void {
    Core.message.dispatchEvent('OnHEquipSystemUpdateWearEquipType', { planId, type });
  }

  // Badges of single pieces that the player silenced

  getEquipCleaned(uid: string): boolean {
    return this.washed.has(uid) || Core.storage.get(washedKey(uid)) === '1';
  }

  /** For this run. */
  setEquipCleanedLocal(uid: string): void {
    this.washed.add(uid);
    Core.message.dispatchEvent('UpdateEquipRed');
  }

  /** For good. */
  setEquipCleaned(uid: string): void {
    Core.storage.set(washedKey(uid), '1');
    Core.message.dispatchEvent('UpdateEquipRed');
  }

  getEquipShengpin(uid: string): boolean {
    return this.raised.has(uid) || Core.storage.get(raisedKey(uid)) === '1';
  }

  setEquipShengpinLocal(uid: string): void {
    this.raised.add(uid);
    Core.message.dispatchEvent('UpdateEquipRed');
  }

  setEquipShengpin(uid: string): void {
    Core.storage.set(raisedKey(uid), '1');
    Core.message.dispatchEvent('UpdateEquipRed');
  }
}

/** A piece that comes without a count is one. */
const withCount = (record: EquipmentRecord): EquipmentRecord => ({ ...record, count: record.count || 1 });

function worn(slots: EquipmentPart['equipmentPlan'][string]): Map<number, Piece> {
  const pieces = new Map<number, Piece>();
  for (const [slot, record] of Object.entries(slots)) {
    if ('id' in record) pieces.set(Number(slot), new HEquipmentSingleData(record as EquipmentRecord));
  }
  return pieces;
}

const placeKey = (planId: number, type: number) => `${planId}_${type}`;
const washedKey = (uid: string) => `${SPlayer.Inst.id}_equipCleaned_${uid}`;
const raisedKey = (uid: string) => `${SPlayer.Inst.id}_equipShengpin_${uid}`;
