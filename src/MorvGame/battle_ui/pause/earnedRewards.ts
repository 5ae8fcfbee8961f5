/*
 * Lists a battle's rewards on a screen, shared by the pause screen and the reward overview. The
 * mode then decides the texts around the list.
 */
import type { Node } from '#engine/Node';
import type { CombatModel } from '#game/battle/CombatModel';
import { PropNodeFactory } from '#game/city/cells/PropNodeFactory';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { lang } from '#main/lang/Language';

export const NO_MODEL = '数据模型CombatModel为空!';

/** Fills a screen's "PropsLayout" with the rewards earned so far, and tells what it takes to keep them. */
export function showEarnedRewards(screen: Node, model: CombatModel): void {
  const content = ViewUtil.getScrollViewContent(screen.find('PropsLayout'))!;
  const note = screen.find('RewardsNote')!;
  const noRewards = screen.find('NoRewards')!;
  const rewards = model.getAllReward();
  noRewards.active = !rewards.length;
  // Items are added without clearing the content, so a screen should be filled once.
  for (const { id, num } of rewards) PropNodeFactory.addItem(content, { id: String(id), num });
  if (model.isAbyss) ViewUtil.setLabelStr(note, lang.format('hud_rewardsKept'));
  if (!model.isPhantom && !model.isMorv) return;
  note.active = false;
  // Only the text changes here. Whether it is seen was settled above by the empty list.
  ViewUtil.setLabelStr(noRewards, lang.format('end_claimAtBoss'));
}
