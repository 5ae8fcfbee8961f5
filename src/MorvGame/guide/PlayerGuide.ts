import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import { Core } from '#main/core/Core';
import type { CodeTextKey } from '#main/lang/TextKey';

/** An anchor: one step of a guide, on the node that the step is about. It registers whenever it is enabled. */
export class PlayerGuide extends Component {
  guideId = '0';
  stepId = '0';
  /** The node that the hand points at and the mask leaves open. */
  gestureTarget: Node | null = null;
  /** The hand sweeps from the target to this node. */
  gestureMoveTarget: Node | null = null;

  showGesture = false;
  showMask = false;
  /** Shows `noteText01` until the step ends. */
  showTextPrompt = false;
  /** Shows `noteTexts` one after another. */
  showTextPrompt2 = false;
  /** Slides `noteText01` in from the left. */
  showMonsterNote = false;
  noteText01: CodeTextKey | '' = '';
  noteTexts: readonly CodeTextKey[] = [];
  /** The suffix of the series' prefab. */
  textType: '' | 'x' = '';
  /** Seconds from enabling to registering, for a node that is still moving into place. */
  delay = 0;

  /** The step has been completed in this session. */
  isFinish = false;

  get recordStepId(): number {
    return Number.parseInt(this.stepId, 10) || 0;
  }

  override onEnable(): void {
    if (this.delay > 0) this.scheduleOnce(this.register, this.delay);
    else this.register();
  }

  private register(): void {
    if (this.isRunning) Core.guide.registerGuideStep(this);
  }
}
