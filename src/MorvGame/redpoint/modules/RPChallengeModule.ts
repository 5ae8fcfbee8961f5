/*
 * Builds a small branch of the tree: a plain root and, below it, one item that follows the abyss's
 * unlocking and first visit. The root exists from construction, the child only after
 * `buildNodeTree`.
 */
import { NewFeatureItem } from '#game/redpoint/modules/NewFeatureItem';
import { RPChallengeAbyss, RPChallengeRoot } from '#game/redpoint/nodeNames';
import { EmRPCondition, RedPointName } from '#game/redpoint/RedPointConst';
import { RedPointItem } from '#game/redpoint/RedPointItem';
import { RedPointModule } from '#game/redpoint/RedPointModule';

export class RPChallengeAbyssItem extends NewFeatureItem {
  constructor(parent: RedPointItem) {
    super(RPChallengeAbyss, parent, RedPointName.Abyss);
  }
}

/** The badges of the challenge tab and the abyss's entry button. */
export class RPChallengeModule extends RedPointModule {
  constructor() {
    super(new RedPointItem(RPChallengeRoot));
  }

  /**
   * Does nothing for an unknown key or before the child is built. `UpdateLocalStorage` puts the
   * badge out; its argument, if a text, must be the abyss's feature name.
   */
  refreshRedPoint(key: string, argument?: unknown, condition = EmRPCondition.All): void {
    this._items.get(key)?.conditionCheck(condition, argument);
  }

  protected override buildItems(): void {
    this._items.set(RPChallengeAbyss, new RPChallengeAbyssItem(this._root));
  }
}
