import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { type RewardStack, showStacks } from '#game/activity/tasks/showStacks';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { UICmpt } from '#main/ui/UICmpt';

export enum FourteenSignItemType {
  Normal = 1,
  Wide = 2,
}

export const DayState = { locked: 0, signable: 1, signed: 2 } as const;

const HIGHLIGHT_ALL = 3;

/** One day of the fourteen-day sign-in. */
export class FourteenSignItem extends UICmpt {
  bg: Node;
  mask: Node;
  title: Label;
  itemlist: Node;
  /** The stamps over the first and the second reward. */
  gotNode: Node;
  secondStamp: Node;
  red: Node;

  setTitle(text: string): void {
    this.title.string = text;
  }

  /** `show` is the number of the reward to highlight, or 3 for all. */
  setItems(rewards: readonly RewardStack[], show: number): void {
    showStacks(this.itemlist, rewards, (i) => ({ isRare: i === show - 1 || show === HIGHLIGHT_ALL }));
  }

  setType(kind: FourteenSignItemType, state: number): void {
    const isWide = kind === FourteenSignItemType.Wide;
    for (const node of [this.bg, this.mask])
      ViewUtil.setSprite(node, 'ui', `FourteenSign/${isWide ? 'wide' : 'normal'}${state}`);
    this.mask.active = this.gotNode.active = state === DayState.signed;
    this.secondStamp.active = isWide && this.itemlist.children.length === 2;
    this.red.active = state === DayState.signable;
  }
}
