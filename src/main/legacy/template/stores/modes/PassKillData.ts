/**
 * Tracks each challenge's status and the health its enemies lost. `SetPassKillData` must build the
 * list first, since later updates ignore numbers without an entry.
 */
const OPEN = 0;
const WON = 1;
const TAKEN = 2;
const NO_CHALLENGE = 100;

interface Challenge {
  /** Unset until the first result or reset. */
  m_isPass?: number;
  m_aEnemyInfo: { team: { m_iCostHp: number }[] };
}

/** The older template's row of challenges. They are numbered from 1. */
export default class PassKillData {
  m_iLastResetTime: unknown = [];
  m_ChallengeList: Challenge[] = [];

  SetPassKillData([resetTime, challenges]: readonly [
    resetTime: number,
    challenges: readonly unknown[],
  ]): void {
    this.m_iLastResetTime = resetTime;
    // Only the number of entries counts here. Their contents are ignored, and each challenge
    // starts without a status.
    this.m_ChallengeList = challenges.map(() => ({ m_aEnemyInfo: { team: [] } }));
  }

  GetPassKillData(number: number): Challenge | undefined {
    return this.m_ChallengeList[number - 1];
  }

  /** `costs` is the health that each enemy lost. */
  UpdatePassKillData(number: number, won: boolean, costs: readonly number[]): void {
    const challenge = this.GetPassKillData(number);
    if (!challenge) return;
    if (won) challenge.m_isPass = WON;
    const { team } = challenge.m_aEnemyInfo;
    costs.forEach((m_iCostHp, i) => {
      // A new cost replaces the old one for that enemy and is not added to it.
      team[i] = { ...team[i], m_iCostHp };
    });
  }

  UpdatePass(number: number): void {
    const challenge = this.GetPassKillData(number);
    if (challenge) challenge.m_isPass = TAKEN;
  }

  /** The first open challenge. */
  GetArrowIndex(): number {
    // The strict comparison skips challenges whose status is still unset. With statuses 2, 1, 0
    // the index is 2 and the answer is 3.
    const at = this.m_ChallengeList.findIndex(({ m_isPass }) => m_isPass === OPEN);
    return at < 0 ? NO_CHALLENGE : at + 1;
  }

  /**
   * Null means that there is no such challenge, undefined that it has no status yet.
   */
  GetBoxStatus(number: number): number | undefined | null {
    const challenge = this.GetPassKillData(number);
    return challenge ? challenge.m_isPass : null;
  }

  ResetPassKill(): void {
    for (const challenge of this.m_ChallengeList) challenge.m_isPass = OPEN;
  }
}
