import { Core } from '#main/core/Core';
import { Morv } from '#main/player/Morv';
import type { SkillRecord } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { SkillModel } from '#main/player/skills/SkillModel';
import { ExcelMSkillUnlock } from '#main/tables/skills/ExcelMSkillUnlock';
import { ExcelMSkillUpgrade } from '#main/tables/skills/ExcelMSkillUpgrade';

/** The player's battle skills with their costs and texts. Skills unlock by player level. */
export class SkillSystem {
  private readonly skills = new Map<number, SkillModel>();
  /** Whether the upgrade badge has been seen, by skill and level. */
  private readonly seenBadges = new Map<number, boolean[]>();

  constructor() {
    Morv.skillSystem = this;
    Core.message.on('OnMorvSkillSystemInitSkillData', this.initSKillData, this);
  }

  get skillRedPointData(): ReadonlyMap<number, readonly boolean[]> {
    return this.seenBadges;
  }

  /** Called for every new player record. */
  initSKillData(): void {
    SPlayer.Inst.level.removeListener(this.onLevel, this);
    SPlayer.Inst.level.addListener(this.onLevel, this);
    this.skills.clear();
    for (const [id, held] of SPlayer.Inst.hSkills.skills) this.skills.set(id, new SkillModel(held));
    this.forgetBadges();
  }

  getSkillDataById(id: string | number): SkillModel | undefined {
    return this.skills.get(Number(id));
  }

  getAllSkillData(): ReadonlyMap<number, SkillModel> {
    return this.skills;
  }

  skillUpgradeResult({ id, level }: SkillRecord): void {
    const skill = this.getSkillDataById(id);
    if (!skill) return;
    skill.level = level;
    skill.updateExcelData();
  }

  updateSkillRedPointData(id: string | number, level: number): void {
    const seen = this.seenBadges.get(Number(id));
    if (seen) seen[level] = true;
  }

  /** Unlocks the skills of every level up to this one, since several levels may be gained together. */
  private onLevel(_before: number, level: number): void {
    for (const row of ExcelMSkillUnlock.Inst.getAllData()) {
      const id = row.unlockSkills;
      if (row.level > level || this.skills.has(id)) continue;
      this.skills.set(id, new SkillModel(SPlayer.Inst.hSkills.createHSkill(id, 0)));
    }
  }

  /** Resets the badge state. Levels below a skill's current level count as seen. */
  private forgetBadges(): void {
    this.seenBadges.clear();
    for (const { unlockSkills: id } of ExcelMSkillUnlock.Inst.getAllData()) {
      const held = this.skills.get(id)?.level ?? -1;
      const levels = (ExcelMSkillUpgrade.Inst.getSkillMaxLevel(id) ?? -1) + 1;
      this.seenBadges.set(
        id,
        Array.from({ length: levels }, (_, level) => held > level),
      );
    }
  }
}
