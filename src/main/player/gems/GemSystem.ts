import { Core } from '#main/core/Core';
import { C2S } from '#main/net/C2S';
import { HttpChangePlan } from '#main/net/requests/HttpEquipPart';
import { planUnlockLevel } from '#main/player/equipment/planUnlockLevel';
import type { GemstoneData } from '#main/player/gems/GemstoneData';
import type { GemPlanChange, GemPlans } from '#main/player/gems/HGemstones';
import { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';
import { Morv } from '#main/player/Morv';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { SPlayer } from '#main/player/SPlayer';

/** The player's gems as used by the gem screens, and the plan being edited. */
export class GemSystem {
  private readonly models = new Map<string, NewGemstoneModel>();
  private otherPlans: GemPlans | undefined;
  /** True while a request to switch away from a locked plan is in flight. */
  private isLeavingPlan = false;

  constructor() {
    Morv.gemSystem = this;
    Core.message.on('MSG_LOGIC_SYNC_GEM', this.addNewGemstone, this);
    Core.message.on('GemSystemUpdateGemPlan', this.updateGemPlan, this);
  }

  /** Syncs the owned gems from the player record. */
  init(): void {
    this.models.clear();
    for (const [uid, gem] of SPlayer.Inst.hGemstones.gemList) this.models.set(uid, new NewGemstoneModel(gem));
  }

  /** Loads the gems of the player being viewed. */
  initOther(): void {
    this.otherPlans = SPlayer.Inst.hGemstonesOther._gemPlan;
  }

  get gemstoneMap(): ReadonlyMap<string, NewGemstoneModel> {
    return this.models;
  }

  /** The most recently changed gems come last. */
  get gemstoneList(): NewGemstoneModel[] {
    return Array.from(this.models.values());
  }

  getGemstoneByUid(uid: string): NewGemstoneModel | undefined {
    return this.models.get(uid);
  }

  /** Returns the gems socketed in one slot. Plan and slot are numbers. */
  getPlanGemstoneData(planId: number, type: number, other = false): Map<number, GemstoneData> | null {
    const plans = other ? this.otherPlans : SPlayer.Inst.hGemstones?.gemPlan;
    return plans?.get(planId)?.get(type) ?? null;
  }

  /** The plan being edited in the gem screens. If it is still locked, switches to the first plan. */
  get tmpPlanId(): string {
    const { planId } = SPlayer.Inst.hEquipments;
    if (hasPassed(planUnlockLevel(planId))) return String(planId);
    this.leavePlan();
    return '1';
  }

  get tmpPlanIdOther(): string {
    return String(SPlayer.Inst.hEquipmentsOther.planId);
  }

  /** Sends one request at a time, however often the plan is read. */
  private leavePlan(): void {
    if (this.isLeavingPlan) return;
    this.isLeavingPlan = true;
    const left = () => {
      this.isLeavingPlan = false;
      SPlayer.Inst.hEquipments.planId = 1;
      Core.message.dispatchEvent('updateBag');
    };
    const refused = () => {
      this.isLeavingPlan = false;
    };
    C2S.c2h(HttpChangePlan.f(1, left, refused));
  }

  addNewGemstone(_event: string, gem: GemstoneData): void {
    const model = this.put(gem);
    if (model) Core.message.dispatchEvent('AddNewGemstone', model);
  }

  updateGemPlan(_event: string, { gemInfo }: GemPlanChange): void {
    this.put(gemInfo);
    Core.message.dispatchEvent('MosaicGemstoneChanged');
  }

  private put(gem: GemstoneData): NewGemstoneModel | undefined {
    if (!gem.uid) return undefined;
    const model = new NewGemstoneModel(gem);
    this.models.delete(gem.uid);
    this.models.set(gem.uid, model);
    return model;
  }
}
