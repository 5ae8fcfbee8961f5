import { ModuleBase } from '#main/core/ModuleBase';
import type { GlyphRecord, LineupPlan, LineupRecord, LineupSlot } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { lineupConfig } from '#main/tables/initConfig';

type Id = number | string;

const SLOTS = [1, 2, 3] as const;
type SlotNumber = (typeof SLOTS)[number];

/** Key of the lineup plan chosen for team raids. */
const TEAM_RAID_LINEUP = 2;

/** Holds the player's glyphs and their plans, and those of the raid partner or of a player being viewed. */
export class LineupMgr extends ModuleBase {
  lineup: LineupRecord | null = null;
  lineup2: LineupRecord | null = null;
  /** The plan that the player chose. */
  _planId = '1';
  _planId2 = '1';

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
  }

  /** The active plan, which a team raid can override. */
  get planId(): string {
    const { inTeam, hGlobal } = SPlayer.Inst;
    return String((inTeam && hGlobal.TeamRaid?.[TEAM_RAID_LINEUP]?.planId) || this._planId);
  }

  set planId(planId: string) {
    this._planId = planId;
  }

  changePlan(planId: Id): void {
    this.planId = String(planId);
  }

  /** Stores the player's plans. A glyph that fills several slots of a plan keeps only the first. */
  applyLineupPlan(plans: LineupRecord['lineupPlan']): void {
    for (const plan of Object.values(plans)) if (plan && typeof plan === 'object') removeDuplicates(plan);
    if (this.lineup) this.lineup.lineupPlan = plans;
  }

  getData(id: Id, other = false): GlyphRecord | null {
    return this.record(other)?.lineupList?.[Number(id)] ?? null;
  }

  /** Looks in the player's current plan number, even in the other record. */
  getSlot(slot: SlotNumber, other = false): LineupSlot | undefined {
    return this.record(other)?.lineupPlan?.[this.planId]?.[slot];
  }

  /** Returns the filled slots of the active plan, in order. */
  glyphsInUse(other = false): { slot: SlotNumber; id: number }[] {
    const plan = this.record(other)?.lineupPlan?.[other ? this._planId2 : this.planId];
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

  private record(other: boolean): LineupRecord | null {
    return other ? this.lineup2 : this.lineup;
  }
}

function removeDuplicates(plan: LineupPlan): void {
  const seen = new Set<string>();
  for (const slot of SLOTS) {
    const id = plan[slot]?.lineupId;
    if (!id) continue;
    if (seen.has(String(id))) plan[slot] = {};
    seen.add(String(id));
  }
}
