/*
 * Plays an enemy's walk and attack from clips handed in at run time, and tells the enemy's
 * controller when the blow lands and when the attack is over. doOnLoad has to find the
 * AnimationCtrl before setAnimationClip can fill it.
 */
import type { AnimationClip } from '#engine/assets';
import { CEnemyView } from '#game/battle/enemies/CEnemyView';
import { FRAME_STRIKE_TIME } from '#game/battle/enemies/views/EnemyRig';
import { AnimationCtrl } from '#main/core/view/AnimationCtrl';

/** An enemy that plays frame clips, given at run time, on the child "Animation". */
export class CEnemySFView extends CEnemyView {
  private _animation: AnimationCtrl;

  protected override doOnLoad(): void {
    this._animation = this.node.getChildByName('Animation')!.getComponent(AnimationCtrl)!;
  }

  protected override doOnDestroy(): void {
    // Both callbacks reach this enemy's controller, so they are dropped together with the clips.
    this._animation.finishedEvent = null;
    this._animation.clearTriggeredEvent();
    this._animation.clearAllAnimationClip();
  }

  /** Takes the clips whose names contain "walk" and "atk". */
  setAnimationClip(clips: readonly AnimationClip[]): void {
    const { _animation: animation, ctrl } = this;
    animation.clearAllAnimationClip();
    for (const clip of clips) {
      // A name that contains both words counts as a walk, because this test comes first.
      if (clip.name.includes('walk')) {
        animation.addClip(clip, 'walk');
        animation.setDefaultClip(clip);
      } else if (clip.name.includes('atk')) animation.addClip(clip, 'atk');
    }
    animation.play('walk');
    animation.finishedEvent = ({ name }) => name === 'atk' && ctrl.attackFinish();
    // The blow lands 0.8 seconds into the clip, before attackFinish at its end. The bind keeps
    // `this`, since the trigger receives a bare function.
    animation.setTriggeredEvent('atk', FRAME_STRIKE_TIME, ctrl.attackTarget.bind(ctrl));
  }

  override stopAnimation(): void {
    this._animation.pause();
  }

  override startAnimation(): void {
    this._animation.resume();
  }

  override startAttack(): void {
    // Clears the scale left by the walk: at 0.5 the blow would land after 1.6 seconds instead of
    // 0.8.
    this._animation.setTimeScale(1);
    this._animation.play('atk');
  }

  override stopAttack(): void {
    this._animation.play('walk');
  }

  override startMove(): void {
    this._animation.play('walk');
  }

  override setAnimationTimeScale(scale: number): void {
    this._animation.setTimeScale(scale);
  }
}
