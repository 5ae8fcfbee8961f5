import { Core } from '#main/core/Core';
import type { MergePlan } from '#main/net/sharedFields';
import { EQUIP_SLOTS, PLANS } from '#main/player/equipment/EquipConst';
import { HEquipmentSingleData } from '#main/player/equipment/HEquipmentSingleData';
import { HEquipType } from '#main/player/equipment/HEquipType';
import { withoutPlace } from '#main/player/equipment/withoutPlace';
import { RaidPlan } from '#main/player/progress/RaidPlan';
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

/** A player's equipment: slot levels, pieces by uid, and the pieces equipped in each plan. */
export class HEquipments {
  /** Slot levels belong to the slots, not to the pieces. */
  readonly equipments = new Map<number, HEquipType>();
  readonly planNameList = new Map<number, string>();
  /** The plan that the player chose. */
  _planId = 1;
  /** The player's pieces by uid. */
  equipmentList = new Map<string, Piece>();
  /** Equipped pieces by plan and slot, referencing `equipmentList`. Undefined until the list is fetched. */
  equipmentPlan: Map<number, Map<number, Piece | null>> | undefined;
  /** Equipped pieces according to the player record. For other players, this is all the data available. */
  equipPlans = new Map<number, Map<number, Piece>>();
  lastWash: EquipmentListPart['lastWash'];
  /** Pieces whose badges the player dismissed for this session. */
  private readonly washed = new Set<string>();
  private readonly raised = new Set<string>();

  constructor(part: EquipmentPart) {
    this.readRecord(part);
  }

  /** Applies a new record. Pieces are kept until their list is refetched; slots are updated in place. */
  readRecord(part: EquipmentPart): void {
    this.updateData(part);
    this.updatePlanData(part.planNameList);
    this.equipPlans = new Map(
      Object.entries(part.equipmentPlan ?? {}).map(([plan, slots]) => [Number(plan), worn(slots)]),
    );
    this._planId = Number(part.selectPlan) || 1;
  }

  /** The active plan, which a team raid can override. */
  get planId(): number {
    const { inTeam, hEquipments, hGlobal } = SPlayer.Inst;
    const raidPlan = inTeam && this === hEquipments && hGlobal?.TeamRaid?.[RaidPlan.Equipment]?.planId;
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

  updatePlanData(names: EquipmentPart['planNameList'] = {}): void {
    for (const [plan, name] of Object.entries(names)) this.planNameList.set(Number(plan), name);
  }

  // Pieces

  initEquipmentList({
    equipmentList,
    lastWash,
  }: Pick<EquipmentListPart, 'equipmentList' | 'lastWash'>): void {
    this.lastWash = lastWash;
    const held = this.equipmentList;
    this.equipmentList = new Map();
    this.equipmentPlan = new Map(
      PLANS.map((plan) => [plan, new Map(EQUIP_SLOTS.map((slot) => [slot, null]))]),
    );
    for (const record of Object.values(equipmentList ?? {})) this.addEquip(record, held.get(record.uid));
    // Bag counts exclude equipped copies, so notify listeners only now that the plans are complete.
    for (const [uid, { count }] of held) count.setNewData(this.equipmentList.has(uid) ? count.value : 0);
  }

  addEquip(record: EquipmentRecord, known?: Piece): void {
    record.count ||= 1;
    known?.updateData(record);
    const piece = known ?? new HEquipmentSingleData(record);
    this.equipmentList.set(piece.uid, piece);
    this.updatePlan(piece);
  }

  /** Adds the pieces granted by a response. */
  updateEquipmentData(records: Records): void {
    for (const record of Object.values(records)) {
      if (record.uid) this.gain(record);
    }
  }

  /** Replaces a piece with its updated record, which ends an undecided wash. */
  updateEquipment(record: EquipmentRecord): void {
    if (this.lastWash?.uid === record.uid) this.lastWash = undefined;
    const piece = new HEquipmentSingleData(record);
    this.equipmentList.set(piece.uid, piece);
    this.updatePlan(piece, true);
    Core.message.dispatchEvent('MSG_LOGIC_SYNC_EQUIP', piece);
    Core.message.dispatchEvent('UpdateEquip', [piece.uid]);
  }

  /** Updates the plans and emits "UpdateEquip" for a piece that was modified in place. */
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

  /** Applies a merge: removes the consumed copies and adds the produced pieces. */
  mergerResult(consumed: MergePlan, produced: Records = {}): void {
    for (const { id, count } of Object.values(consumed).flat()) this.change(id, -count);
    for (const record of Object.values(produced)) this.updateAllEquipData(record, true);
  }

  /** Applies dismantling: removes one copy for each occurrence of a uid in the list. */
  mergerResult2(uids: readonly string[]): void {
    for (const uid of uids) this.change(uid, -1);
  }

  /** Adds the copies of a piece. A missing count defaults to 1. */
  updateAllEquipData(record: EquipmentRecord, notify = false): void {
    this.gain(withCount(record), notify);
  }

  private gain(record: EquipmentRecord, notify = true): void {
    if (this.equipmentList.has(record.uid)) {
      this.change(record.uid, record.count ?? 1);
      return;
    }
    const piece = new HEquipmentSingleData(record);
    this.equipmentList.set(piece.uid, piece);
    if (notify) Core.message.dispatchEvent('MSG_LOGIC_SYNC_EQUIP', piece);
  }

  private change(uid: string, copies: number): void {
    const piece = this.equipmentList.get(uid);
    piece?.count.setNewData(piece.count.value + copies);
  }

  // Plans

  /** Puts the piece into every slot that its record lists. */
  updatePlan(piece: Piece, notify = false): void {
    for (const { planId, type } of Object.values(piece.planList ?? {})) {
      this.equipmentPlan?.get(Number(planId))?.set(Number(type), piece);
      if (notify) this.tellWorn(Number(planId), Number(type));
    }
  }

  /**
   * Equips a piece in the player's own plan, ignoring any team raid override. `slot` defaults to the piece's
   * own.
   */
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

  /** Fills a plan's empty slots from the first plan. */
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

  // Dismissed badges of individual pieces

  getEquipCleaned(uid: string): boolean {
    return this.washed.has(uid) || Core.storage.get(washedKey(uid)) === '1';
  }

  /** Dismisses the badge for this session. */
  setEquipCleanedLocal(uid: string): void {
    this.washed.add(uid);
    Core.message.dispatchEvent('UpdateEquipRed');
  }

  /** Dismisses the badge permanently. */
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

  // Nothing calls the members below

  /** Applies a wash (reroll), which turns one copy into a different piece. */
  washingEquipment(uid: string, record: EquipmentRecord): void {
    this.change(uid, -1);
    this.updateAllEquipData(record, true);
  }

  /** Reverts a wash, restoring the previous piece. */
  resetWashingEquipment(uid: string, record: EquipmentRecord): void {
    this.change(record.uid, withCount(record).count);
    this.change(uid, -1);
  }
}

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
