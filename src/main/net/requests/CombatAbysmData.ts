import { sealed } from '#main/net/http/sealed';
import type { BattleStatistics, SkillCounts } from '#main/net/requests/CombatData';

/** The result of one run through the abyss. */
export class CombatAbysmData {
  /** The layer on which it ended. */
  abysmNum = 0;
  isPass = false;
  killNum = 0;
  skillStat: SkillCounts = {};
  /** That of the battle. */
  sData: BattleStatistics;

  get data() {
    const { abysmNum, isPass, killNum, skillStat, sData } = this;
    return { abysmNum, isPass, killNum, skillStat, ...sealed(sData) };
  }
}
