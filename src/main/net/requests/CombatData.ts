import { sealed } from '#main/net/http/sealed';

/** A skill's cooldown, highest hit, casts, projectiles and extra casts. */
export interface SkillFigures {
  c: number;
  d: number;
  t: number;
  n: number;
  w: number;
}

/** The fields covered by the digest, serialised in this order. */
export interface BattleStatistics {
  sDE: string;
  /** The player's attack at the start of the battle. */
  d: number;
  s: Record<string, SkillFigures>;
  h: Record<string, never>;
  monster_achievement: Record<string, never>;
  /** Maps each special skill to the card that completed it. */
  skill_achievement: Record<string, string>;
}

export type SkillCounts = Record<string, { killNum: number; upNum: number }>;

/** The result of one battle, accumulated while it runs. */
export class CombatData {
  /** Finished waves. */
  pipeCount = 0;
  /** Remaining wall health, in percent. */
  hpRate = 0;
  /** Seconds. */
  time = 0;
  killNum = 0;
  skillStat: SkillCounts = {};
  taskStat: { type: number; count: number }[] = [];
  levelId = 0;
  sData: BattleStatistics = {
    sDE: '0',
    d: 0,
    s: {},
    h: {},
    monster_achievement: {},
    skill_achievement: {},
  };
  /** Used only by the client's screens. */
  readonly skillDamage = new Map<number, { total: number; cardCount: number }>();

  /** Returns the damage record of a skill or a wall device. */
  damageOf(id: number): { total: number; cardCount: number } {
    const record = this.skillDamage.get(id) ?? { total: 0, cardCount: 0 };
    this.skillDamage.set(id, record);
    return record;
  }

  AddTaskStat(type: number, count = 1): void {
    const stat = this.taskStat.find((each) => each.type === type);
    if (stat) stat.count += count;
    else this.taskStat.push({ type, count });
  }

  /** What a device keeps of it, to continue an interrupted battle. */
  get tally() {
    const { killNum, skillStat, taskStat, sData, skillDamage } = this;
    return { killNum, skillStat, taskStat, figures: sData.s, damage: [...skillDamage] };
  }

  /** Call once the battle has its skills and cards again, which count the cards anew. */
  resumeTally({ killNum, skillStat, taskStat, figures, damage }: CombatData['tally']): void {
    Object.assign(this, { killNum, taskStat });
    for (const [id, stat] of Object.entries(skillStat)) {
      this.skillStat[id] ??= { killNum: 0, upNum: 0 };
      this.skillStat[id].killNum = stat.killNum;
    }
    for (const [id, each] of Object.entries(figures)) Object.assign((this.sData.s[id] ??= each), each);
    for (const [id, { total }] of damage) {
      const own = this.skillDamage.get(id);
      if (own) own.total = total;
      else this.skillDamage.set(id, { total, cardCount: 0 });
    }
  }

  /** The settlement request body. The digest is recomputed on every access. */
  get data() {
    const { pipeCount, levelId, hpRate, time, killNum, skillStat, taskStat, sData } = this;
    return {
      pipeCount: String(pipeCount),
      levelId,
      hpRate: String(hpRate),
      time,
      killNum,
      skillStat,
      taskStat,
      ...sealed(sData),
    };
  }
}
