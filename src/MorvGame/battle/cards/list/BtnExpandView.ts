/*
 * Keeps a two-state button and tells its owner about the state. A tap flips the state, updates the
 * two children and then reports; `start` reports the state once without a tap, so the callbacks
 * should be set before then.
 */
import { Component } from '#engine/Component';
import { BtnUtil } from '#main/core/view/BtnUtil';

interface ExpandCallbacks {
  expand(): void;
  fold(): void;
}

/** A button that toggles between its children "Expand" and "Fold". */
export class BtnExpandView extends Component {
  private option: ExpandCallbacks | undefined;
  private isExpanded = false;

  setOption(option: ExpandCallbacks): void {
    this.option = option;
  }

  override onLoad(): void {
    // Sets both children to match `isExpanded`, whatever the scene had them show.
    this.fold();
    BtnUtil.btnTween(this.node, () => {
      // The tap handler may run after the component was destroyed.
      if (!this.isValid) return;
      this.show(!this.isExpanded);
      this.report();
    });
  }

  override start(): void {
    this.report();
  }

  /** Doesn't call back, and neither does `expand`. */
  fold(): void {
    this.show(false);
  }

  expand(): void {
    this.show(true);
  }

  doDestroy(): void {
    if (this.node) BtnUtil.clearEvent(this.node);
    this.destroy();
  }

  private show(isExpanded: boolean): void {
    this.isExpanded = isExpanded;
    // The child names the action on offer, so "Expand" is visible while folded.
    this.node.getChildByName('Expand')!.active = !isExpanded;
    this.node.getChildByName('Fold')!.active = isExpanded;
  }

  private report(): void {
    if (this.isExpanded) this.option?.expand();
    else this.option?.fold();
  }
}
