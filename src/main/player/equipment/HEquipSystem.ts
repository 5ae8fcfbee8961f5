import { Core } from '#main/core/Core';
import { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import type { HEquipmentSingleData } from '#main/player/equipment/HEquipmentSingleData';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';

/** Worn pieces by slot, by plan. */
type Plans = Map<number, Map<number, EquipBackpack>>;

/** The player's equipment for screens and formulas: every piece, and what each plan wears. */
export class HEquipSystem {
  private worn: Plans = new Map();
  private wornByOther: Plans = new Map();
  /** Absent until the pieces arrived: who finds nothing asks for them. */
  private pieces: Map<string, EquipBackpack> | undefined;

  constructor() {
    Morv.hEquipSystem = this;
    Core.message.on('MSG_LOGIC_SYNC_EQUIP', this.onNewPiece, this);
    Core.message.on('OnHEquipSystemUpdateWearEquipType', this.onWorn, this);
    Core.message.on('OnHEquipSystemLockEquip', this.onLocked, this);
  }

  /** Takes what the plans wear now. */
  initInGameStart(): void {
    this.worn = modelsOf(SPlayer.Inst.hEquipments.equipmentPlan);
  }

  /** Takes the pieces that the player holds now. */
  initAllEquipData(): void {
    this.pieces = new Map();
    for (const [uid, piece] of SPlayer.Inst.hEquipments.equipmentList) {
      if (piece.count.value > 0) this.pieces.set(uid, modelOf(piece));
    }
  }

  /** Takes the equipment of the other player that is shown. */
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

  /** A plan that wears nothing is looked up anew; the one in use then takes what the first plan wears. */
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

  setEquipByUid(uid: string, model: EquipBackpack): boolean {
    if (this.pieces?.has(uid)) this.pieces.set(uid, model);
    return true;
  }

  updateWearEquipType(planId: number, type: number): void {
    const piece = SPlayer.Inst.hEquipments.equipmentPlan?.get(planId)?.get(type);
    if (!piece) return;
    const model = modelOf(piece);
    const plan = this.worn.get(planId) ?? new Map<number, EquipBackpack>();
    this.worn.set(planId, plan.set(type, model));
    this.pieces?.set(piece.uid, model);
  }

  /** Lets those who listen to the piece's lock hear of it. */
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
}

const modelOf = (piece: HEquipmentSingleData, isOther = false): EquipBackpack =>
  new EquipBackpack().initData(piece, isOther);

/** A plan that wears nothing has no entry. */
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
