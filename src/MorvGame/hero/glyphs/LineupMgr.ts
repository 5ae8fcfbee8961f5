import { showGains } from '#game/city/rewards/showGains';
import { qualityOf } from '#game/hero/glyphs/glyphTiers';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { Core } from '#main/core/Core';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { ModuleBase } from '#main/core/ModuleBase';
import { lang } from '#main/lang/Language';
import type { ReplyOf } from '#main/net/contract';
import { NetworkClient } from '#main/net/NetworkClient';
import { postOnce } from '#main/net/spendGuard';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { ItemManager } from '#main/player/items/ItemManager';
import { RaidPlan } from '#main/player/progress/RaidPlan';
import type { GlyphRecord, LineupPlan, LineupRecord, LineupSlot } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { lineupConfig } from '#main/tables/initConfig';

type Id = number | string;
type SlotDone = (ok: boolean, replyCode: number) => void;

export const SLOTS = [1, 2, 3] as const;
export type SlotNumber = (typeof SLOTS)[number];
export type SlotId = SlotNumber | `${SlotNumber}`;

/** Holds the player's glyphs and their plans, and those of the raid partner or of a player being viewed. */
export class LineupMgr extends ModuleBase {
  lineup: LineupRecord | null = null;
  /** The raid partner's record, or outside a raid that of the player who was viewed last. */
  lineup2: LineupRecord | null = null;
  /** The plan that the player chose. */
  _planId = '1';
  _planId2 = '1';
  /** A player who is viewed during a raid, and must not replace the partner. */
  private viewed: LineupRecord | null = null;

  static get Instance(): LineupMgr {
    return ModuleBase.instanceOf(LineupMgr);
  }

  Init(): void {
    this.lineup = SPlayer.Inst.lineup ?? null;
    this.applyLineupPlan(this.lineup?.lineupPlan ?? {});
    this.planId = String(this.lineup?.selectPlan || 1);
  }

  init2(record: LineupRecord, planId?: Id): void {
    this.lineup2 = record;
    this._planId2 = String(planId || record.selectPlan || 1);
    this.viewed = null;
  }

  /** Takes the record of a player whose information is being viewed. */
  showOther(record: LineupRecord): void {
    if (SPlayer.Inst.inTeam) this.viewed = record;
    else this.init2(record);
  }

  /** The active plan, which a team raid can override. */
  get planId(): string {
    const { inTeam, hGlobal } = SPlayer.Inst;
    return String((inTeam && hGlobal.TeamRaid?.[RaidPlan.Lineup]?.planId) || this._planId);
  }

  set planId(planId: string) {
    this._planId = planId;
  }

  changePlan(planId: Id): void {
    this.planId = String(planId);
  }

  /** Stores the player's plans. A glyph that fills several slots of a plan keeps only the first. */
  applyLineupPlan(plans: LineupRecord['lineupPlan']): void {
    for (const plan of Object.values(plans))
      if (plan && typeof plan === 'object') sanitizeDuplicateLineups(plan);
    if (this.lineup) this.lineup.lineupPlan = plans;
  }

  getData(id: Id, other = false): GlyphRecord | null {
    return this.record(other)?.lineupList?.[Number(id)] ?? null;
  }

  /** With `other`, looks in the active plan of the other player who was loaded last. */
  getSlot(slot: SlotId, other = false): LineupSlot | undefined {
    const { viewed } = this;
    const plan = other && viewed ? viewed.lineupPlan?.[viewed.selectPlan || 1] : this.activePlan(other);
    return plan?.[slot];
  }

  /** Returns the filled slots of the active plan, in order. */
  glyphsInUse(other = false): { slot: SlotNumber; id: number }[] {
    const plan = this.activePlan(other);
    return SLOTS.map((slot) => ({ slot, id: Number(plan?.[slot]?.lineupId) })).filter(({ id }) => id > 0);
  }

  /** Returns the slot that holds the glyph. */
  getUse(id: Id, other = false): SlotNumber | null {
    return this.glyphsInUse(other).find((glyph) => glyph.id === Number(id))?.slot ?? null;
  }

  getUseBySkillId(skillId: Id): boolean {
    const row = lineupConfig.GetConfigBySkillId(skillId);
    return !!row && this.getUse(row._id) !== null;
  }

  /** Returns the glyph's damage bonus in percent, or null if it isn't in the active plan. */
  getValueById(id: Id, other = false): number | null {
    if (!this.getUse(id, other)) return null;
    return lineupConfig.GetValue(id, this.getData(id, other)?.level ?? 0) ?? 0;
  }

  sendUnLock(id: Id, done?: () => void): void {
    postOnce('lineup_unLock', { lineupId: id }, (reply) => {
      this.applyGlyphs(id, reply);
      done?.();
      refreshBadges();
    });
  }

  sendUpgrade(id: Id, done?: () => void): void {
    postOnce('lineup_levelUp', { lineupId: id }, (reply) => {
      this.applyGlyphs(id, reply);
      done?.();
      LogicFormula.calculateTotalCE(true);
      refreshBadges();
    });
  }

  sendWear(id: Id, type: number | undefined, slotId: SlotId, done?: SlotDone, planId = this.planId): void {
    NetworkClient.DoGamePostAsync('lineup_useLineup', { planId, lineupId: id, slotId }, (reply) => {
      if (reply.r !== 0) return done?.(false, reply.r);
      this.applyLineupPlan(reply.lineupPlan);
      playEffect('S17');
      done?.(true, reply.r);
      Dispatcher.dispatch(EventNames.LINEUP_USE, type);
    });
  }

  sendRemoval(slotId: SlotId, done?: SlotDone): void {
    NetworkClient.DoGamePostAsync('lineup_removeLineup', { planId: this.planId, slotId }, (reply) => {
      if (reply.r !== 0) return done?.(false, reply.r);
      this.applyLineupPlan(reply.lineupPlan);
      done?.(true, reply.r);
      Dispatcher.dispatch(EventNames.LINEUP_USE, 0);
    });
  }

  /** Combines five cores into one of a higher quality. */
  sendSnythetic(itemIds: readonly Id[], done?: () => void): void {
    const coreIds: Record<string, number> = {};
    for (const id of itemIds) coreIds[id] = (coreIds[id] ?? 0) + 1;
    postOnce('lineup_coreSynthetic', { coreIds }, (reply) => {
      showGains(reply);
      done?.();
      Dispatcher.dispatch(EventNames.LINEUP_USE);
      refreshBadges();
    });
  }

  sendChangePlan(planId: Id, done?: () => void): void {
    // Not `postOnce`: choosing a plan again is harmless, and every caller expects its callback.
    NetworkClient.DoGamePostAsync('lineup_selectPlan', { planId }, (reply) => {
      if (reply.r !== 0) return;
      this.changePlan(planId);
      Dispatcher.dispatch(EventNames.LINEUP_USE);
      done?.();
    });
  }

  private applyGlyphs(id: Id, { lineupList, items }: ReplyOf<'lineup_levelUp'>): void {
    if (this.lineup) this.lineup.lineupList = lineupList;
    ItemManager.Instance.UpdateItems(items);
    Dispatcher.dispatch(EventNames.LINEUP_UPGRADE, id);
  }

  private activePlan(other: boolean): LineupPlan | undefined {
    return this.record(other)?.lineupPlan?.[other ? this._planId2 : this.planId];
  }

  private record(other: boolean): LineupRecord | null {
    return other ? this.lineup2 : this.lineup;
  }

  // Nothing calls the members below

  /** `getValueById` for the glyph of a skill. */
  getValue(skillId: Id, other = false): number | null {
    const row = lineupConfig.GetConfigBySkillId(skillId);
    return row && this.getValueById(row._id, other);
  }

  getSkillQualityBySkillId(skillId: Id, fallback = 0): number {
    const row = lineupConfig.GetConfigBySkillId(skillId);
    const entry = row && this.getData(row._id);
    return entry?.isUnLock ? qualityOf(entry.level) : fallback;
  }

  get planNameArr(): string[] {
    const plans = Object.entries(this.lineup?.lineupPlan ?? {});
    return plans.map(([planId, plan]) => plan?.name || lang.format('plan3') + planId);
  }

  sendChangePlanName(planId: Id, name: string, done?: () => void): void {
    postOnce('lineup_setPlanName', { planId, name }, (reply) => {
      this.applyLineupPlan(reply.lineupPlan);
      done?.();
    });
  }
}

function refreshBadges(): void {
  Core.message.dispatchEvent('Update_Lineup_RedPoint');
  Core.message.dispatchEvent('EquipRootBtn');
}

function sanitizeDuplicateLineups(plan: LineupPlan): void {
  const seen = new Set<string>();
  for (const slot of SLOTS) {
    const id = plan[slot]?.lineupId;
    if (!id) continue;
    if (seen.has(String(id))) plan[slot] = {};
    seen.add(String(id));
  }
}
