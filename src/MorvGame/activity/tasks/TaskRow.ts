import type { Node } from '#engine/Node';
import { Button } from '#engine/widgets/Button';
import type { Label } from '#engine/widgets/Label';
import type { ProgressBar } from '#engine/widgets/ProgressBar';
import type { RichText } from '#engine/widgets/RichText';
import { type RewardStack, showStacks } from '#game/activity/tasks/showStacks';
import type { TaskFlags } from '#game/activity/tasks/taskStates';
import type { TextKey } from '#main/lang/TextKey';
import type { TranslateLabel } from '#main/lang/TranslateLabel';
import { UICmpt } from '#main/ui/UICmpt';

export type RowState = 'claimed' | 'claim' | 'go' | 'unfinished' | 'buy';

type ButtonState = Exclude<RowState, 'claimed'>;

const captions: Readonly<Record<ButtonState, TextKey>> = {
  claim: 'Claim',
  go: 'ljqw',
  unfinished: 'Unfinished',
  buy: 'gotobuy',
};

/** Returns the state of a task's row. `open` is that of an unfinished task. */
export function rowStateOf(task: TaskFlags | undefined, open: RowState = 'unfinished'): RowState {
  if (task?.isPicked) return 'claimed';
  return task?.isFinish ? 'claim' : open;
}

/** Base of the rows with a title, rewards, progress and one button. `taskRow` lays them out. */
export abstract class TaskRow extends UICmpt {
  itemlist: Node;
  itemName: TranslateLabel;
  itemName1?: RichText;
  ProgressBar: ProgressBar;
  /** On the bar. */
  progressLabel: Label;
  btn: Node;
  btnLabel: TranslateLabel;
  soldout: Node;
  redIcon: Node;

  override start(): void {
    this.show();
  }

  /** Draws the row from the managers' current state. */
  abstract show(): void;

  /** The button's tap. */
  abstract onUseItem(): void;

  protected showRewards(rewards: readonly RewardStack[]): void {
    showStacks(this.itemlist, rewards);
  }

  /** The count may exceed the target, and only the bar stops there. */
  protected showCount(count: number, target: number): void {
    this.ProgressBar.progress = Math.min(count / target, 1);
    this.progressLabel.string = `${count}/${target}`;
  }

  protected showState(state: RowState): void {
    this.redIcon.active = state === 'claim';
    this.soldout.active = state === 'claimed';
    this.btn.active = state !== 'claimed';
    this.btn.getComponent(Button)!.interactable = state !== 'claimed' && state !== 'unfinished';
    if (state === 'claimed') return;
    this.btnLabel.text = captions[state];
    for (const face of this.btn.getChildByName('faces')!.children) face.active = face.name === state;
  }
}
