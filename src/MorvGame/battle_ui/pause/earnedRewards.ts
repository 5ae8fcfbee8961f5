import type { Node } from '#engine/Node';
import type { CombatModel } from '#game/battle/CombatModel';
import { PropNodeFactory } from '#game/city/cells/PropNodeFactory';
import { ViewUtil } from '#main/core/view/ViewUtil';

export const NO_MODEL = '数据模型CombatModel为空!';

/** Fills a screen's "PropsLayout" with the rewards earned so far. */
export function showEarnedRewards(screen: Node, model: CombatModel): void {
  const content = ViewUtil.getScrollViewContent(screen.find('PropsLayout'))!;
  const rewards = model.getAllReward();
  screen.find('NoRewards')!.active = !rewards.length;
  for (const { id, num } of rewards) PropNodeFactory.addItem(content, { id: String(id), num });
}
