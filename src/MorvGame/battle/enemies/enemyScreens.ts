// The screens that an enemy's arrival or death opens.

import { Combat } from '#game/battle/Combat';
import type { CEnemyModel } from '#game/battle/enemies/CEnemyModel';
import { offerWheel } from '#game/battle/owedPicks';

const isLeader = (model: CEnemyModel) => model.isBoss() || model.isElite();

export function announceBoss(model: CEnemyModel): void {
  if (!Combat.model || Combat.model.isPhantom || !isLeader(model)) return;
  // Morv bosses follow one another so fast that their banners would cover the whole fight.
  if (Combat.model.isMorv && Combat.model.getBossRecord()?.maxLevel !== 1) return;
  Combat.uiRootCtrl.announceBoss(model);
}

/** A slain boss or elite earns a spin of the card wheel, unless the battle is already won. */
export function offerCardWheel(model: CEnemyModel): void {
  const { isPVE, isTeamraid } = Combat.model;
  const isEarned = isPVE ? isLeader(model) : isTeamraid && model.bossIndex !== 0;
  if (isEarned && !Combat.enemySystem.isAllEnemyDead()) offerWheel();
}
