import { Component } from '#engine/Component';
import type { Color } from '#engine/color';
import type { Point } from '#engine/Matrix';
import { stage } from '#engine/Stage';
import { Label } from '#engine/widgets/Label';
import { FloatingDigitalCtrl } from '#game/battle/effects/FloatingDigitalCtrl';
import { returnNode } from '#game/battle/effects/pooledNodes';
import { BundleID } from '#main/core/assets/BundleID';
import { AnimationCtrl } from '#main/core/view/AnimationCtrl';
import { textByKey } from '#main/lang/textByKey';

export const FLOATING_DIGITAL = 'Widget/FloatingDigital';

/** In a burst of critical hits only the first carries the word; their size and colour mark the rest. */
const CRIT_WORD_GAP = 0.6;
let lastCritWord = Number.NEGATIVE_INFINITY;

/** Plays one floating text on a pooled node, and returns the node when the clip ends. */
export class FloatingDigitalView extends Component {
  readonly ctrl = new FloatingDigitalCtrl(this);
  private _animationCtrl: AnimationCtrl;

  override onLoad(): void {
    this._animationCtrl = this.node.getChildByName('Animation')!.getComponent(AnimationCtrl)!;
    this._animationCtrl.finishedEvent = () => this.ctrl.animationFinished();
    this.ctrl.viewOnLoaded();
  }

  /** In world space. */
  setPosition({ x, y }: Readonly<Point>): void {
    this.node.setWorldPosition(x, y);
  }

  setData(text: string, color: Color, isDigital = true): void {
    this.showLabel('Label', isDigital ? text : '').color = color;
    this.showLabel('Label01', isDigital ? '' : text).color = color;
  }

  play(crit: boolean, yellow: boolean): void {
    const isCriticalHit = crit && yellow;
    const hasWord = isCriticalHit && stage.time - lastCritWord >= CRIT_WORD_GAP;
    if (hasWord) lastCritWord = stage.time;
    this.showLabel('Crit', hasWord ? textByKey('combat_floating_crit') : '');
    this._animationCtrl.play(
      isCriticalHit ? 'floatingDigitalCrith' : crit ? 'floatingDigitalCrit' : 'floatingDigital',
    );
  }

  /** The node stays under the popup layer, inactive, until it is taken again. */
  doDestroy(): void {
    const { node } = this;
    this._animationCtrl.finishedEvent = null;
    this.destroy();
    returnNode(BundleID.MorvBundle, FLOATING_DIGITAL, node);
  }

  /** An empty text hides the label. */
  private showLabel(name: string, text: string): Label {
    const node = this._animationCtrl.node.getChildByName(name)!;
    const label = node.getComponent(Label)!;
    node.active = text !== '';
    if (text) label.string = text;
    return label;
  }
}
