import { CCardModel } from '#game/battle/cards/CCardModel';
import { MOST_SKILLS } from '#game/battle/cards/draws';
import type { TeamraidCombatSystem } from '#game/modes/raid/battle/TeamraidCombatSystem';
import { allSkills } from '#game/skills/allSkills';
import type { CSkillSystem } from '#game/skills/CSkillSystem';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { isRecord } from '#main/net/shape';

/** More than a battle hands out. */
const MOST_CARDS = 200;

/**
 * Gives the second hero the partner's skills and cards, and brings the enemies' health down to what the
 * partner sees. A sync record is outside input: whatever isn't understood is skipped.
 */
export class PartnerMirror {
  /** The skills and cards that were mirrored so far. */
  readonly saveSkill0: { _id: number }[] = [];
  readonly saveSkill: { _id: number }[] = [];

  constructor(private readonly battle: TeamraidCombatSystem) {}

  apply(fight: string): void {
    const { battle } = this;
    const record = parse(fight);
    if (!record || !battle.isUnderway || !battle.skillSystemOther) return;
    if (record.GMPass === true && DebugSwitch.isShowGM) {
      battle.passByGM();
      return;
    }
    this.mirrorSkills(battle.skillSystemOther, idsOf(record.card0));
    this.mirrorCards(battle.skillSystemOther, idsOf(record.card));
    if (isRecord(record.hp)) battle.enemySystem.setEliteMonsterHp(record.hp);
  }

  /** The partner lists the starting skills too, which the second hero has already. */
  private mirrorSkills(side: CSkillSystem, ids: readonly number[]): void {
    if (ids.length <= 1) return;
    for (const id of ids) {
      const skills = side.getAllSkills();
      if (skills.length >= MOST_SKILLS || !allSkills.has(id) || skills.some((own) => own.id === id)) continue;
      const skill = side.createSkill(id);
      if (!skill) continue;
      this.saveSkill0.push({ _id: id });
      for (const { _id } of this.saveSkill) {
        const card = new CCardModel(_id);
        if (card.cardInfo?.effectiveSkills.includes(id)) skill.addCard(card);
      }
    }
  }

  /** A card can be taken several times, so each mirrored copy accounts for one entry. */
  private mirrorCards(side: CSkillSystem, ids: readonly number[]): void {
    const mirrored = this.saveSkill.map(({ _id }) => _id);
    for (const id of ids) {
      const index = mirrored.indexOf(id);
      if (index >= 0) {
        mirrored.splice(index, 1);
        continue;
      }
      const card = new CCardModel(id);
      if (!card.cardInfo || this.saveSkill.length >= MOST_CARDS) continue;
      side.addCard(card);
      this.saveSkill.push({ _id: id });
    }
  }
}

function parse(fight: string): Record<string, unknown> | undefined {
  try {
    const record: unknown = JSON.parse(fight);
    return isRecord(record) ? record : undefined;
  } catch {
    console.warn('Dropped an unreadable sync record');
    return undefined;
  }
}

function idsOf(list: unknown): number[] {
  if (!Array.isArray(list)) return [];
  return list.flatMap((entry) => (isRecord(entry) && typeof entry._id === 'number' ? entry._id : []));
}
