import { sealed } from '#main/net/http/sealed';
import type { BattleStatistics, SkillCounts } from '#main/net/requests/CombatData';

/** The result of one run through the abyss. */
export class CombatAbysmData {
  /** The layer on which the run ended. */
  abysmNum = 0;
  isPass = false;
  killNum = 0;
  skillStat: SkillCounts = {};
  /** The battle's statistics. */
  sData: BattleStatistics;

  get data() {
    const { abysmNum, isPass, killNum, skillStat, sData } = this;
    return { abysmNum, isPass, killNum, skillStat, ...sealed(sData) };
  }
}
