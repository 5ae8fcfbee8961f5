import { Core } from '#main/core/Core';
import { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import type { HEquipmentSingleData } from '#main/player/equipment/HEquipmentSingleData';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';

/** Equipped pieces by plan, then slot. */
type Plans = Map<number, Map<number, EquipBackpack>>;

/** The player's equipment as used by screens and formulas: all pieces, and those equipped in each plan. */
export class HEquipSystem {
  private worn: Plans = new Map();
  private wornByOther: Plans = new Map();
  /** Undefined until the list has been fetched; callers request it if it is missing. */
  private pieces: Map<string, EquipBackpack> | undefined;

  constructor() {
    Morv.hEquipSystem = this;
    Core.message.on('MSG_LOGIC_SYNC_EQUIP', this.onNewPiece, this);
    Core.message.on('OnHEquipSystemUpdateWearEquipType', this.onWorn, this);
    Core.message.on('OnHEquipSystemLockEquip', this.onLocked, this);
  }

  /** Syncs the equipped pieces of each plan from the player record. */
  initInGameStart(): void {
    this.worn = modelsOf(SPlayer.Inst.hEquipments.equipmentPlan);
  }

  /** Syncs the owned pieces from the player record. */
  initAllEquipData(): void {
    this.pieces = new Map();
    for (const [uid, piece] of SPlayer.Inst.hEquipments.equipmentList) {
      if (piece.count.value > 0) this.pieces.set(uid, modelOf(piece));
    }
  }

  /** Loads the equipment of the player being viewed. */
  initOther(): void {
    const { equipmentPlan, equipPlans } = SPlayer.Inst.hEquipmentsOther;
    this.wornByOther = modelsOf(equipmentPlan ?? equipPlans, true);
  }

  getAllEquips(): Map<string, EquipBackpack> | undefined {
    return this.pieces;
  }

  getEquipBySchemeIndex(planId: number): ReadonlyMap<number, EquipBackpack> | undefined {
    return this.worn.get(planId);
  }

  /** An empty plan is resynced first. If it is the active plan, it is filled from the first plan. */
  getWearEquipByType(planId: number, type: number, other = false): EquipBackpack | null | undefined {
    if (other) return this.wornByOther.get(planId)?.get(type) ?? null;
    if (!this.worn.has(planId)) {
      const { hEquipments } = SPlayer.Inst;
      if (planId === hEquipments.planId) hEquipments.newPlan();
      this.initInGameStart();
    }
    return this.worn.get(planId)?.get(type) ?? null;
  }

  getEquipByUid(uid: string): EquipBackpack | undefined {
    return this.pieces?.get(uid);
  }

  updateWearEquipType(planId: number, type: number): void {
    const piece = SPlayer.Inst.hEquipments.equipmentPlan?.get(planId)?.get(type);
    if (!piece) return;
    const model = modelOf(piece);
    const plan = this.worn.get(planId) ?? new Map<number, EquipBackpack>();
    this.worn.set(planId, plan.set(type, model));
    this.pieces?.set(piece.uid, model);
  }

  /** Copies the piece's lock state to its view model, which notifies the lock listeners. */
  lockEquip(uid: string): void {
    const piece = SPlayer.Inst.hEquipments.equipmentList.get(uid);
    const model = this.pieces?.get(uid);
    if (piece && model) model.isLock = piece.isLock.value;
  }

  private onNewPiece(_event: string, piece: HEquipmentSingleData): void {
    const model = modelOf(piece);
    this.pieces?.set(piece.uid, model);
    Core.message.dispatchEvent('AddNewEquipment', model);
  }

  private onWorn(_event: string, { planId, type }: { planId: number; type: number }): void {
    this.updateWearEquipType(planId, type);
  }

  private onLocked(_event: string, { uid }: { uid: string }): void {
    this.lockEquip(uid);
  }

  // Nothing calls the members below

  setEquipByUid(uid: string, model: EquipBackpack): boolean {
    if (this.pieces?.has(uid)) this.pieces.set(uid, model);
    return true;
  }
}

const modelOf = (piece: HEquipmentSingleData, isOther = false): EquipBackpack =>
  new EquipBackpack().initData(piece, isOther);

/** Empty plans have no entry. */
function modelsOf(
  plans: Map<number, Map<number, HEquipmentSingleData | null>> | undefined,
  isOther = false,
): Plans {
  const models: Plans = new Map();
  for (const [planId, slots] of plans ?? []) {
    const worn = Array.from(slots).flatMap(([type, piece]) =>
      piece ? [[type, modelOf(piece, isOther)] as const] : [],
    );
    if (worn.length) models.set(planId, new Map(worn));
  }
  return models;
}
