import type { TeamRaidLink } from '#game/battle/teamRaid';
import { stubFeatures } from '#tests/stubFeatures';

/** Replaces the raid with one that has no room and no buff, apart from `parts`. Returns what restores it. */
export function stubRaid(parts: Partial<TeamRaidLink> = {}): () => void {
  const noRaid = { isTeam: false, getBuffType: () => 0, leaveForOtherBattle() {} };
  return stubFeatures({ teamRaid: { ...noRaid, ...parts } });
}
