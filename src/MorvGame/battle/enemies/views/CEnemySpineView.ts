import type { Color } from '#engine/color';
import { FRACTIONAL_ZERO } from '#engine/fractionalZero';
import { FrameAnimation } from '#engine/motion/FrameAnimation';
import { Skeleton } from '#engine/motion/Skeleton';
import { Combat } from '#game/battle/Combat';
import { CEnemyView, releaseEnemyNode } from '#game/battle/enemies/CEnemyView';
import { Corpse } from '#game/battle/enemies/views/Corpse';
import { type EnemyRig, FrameRig, type Motion, SkeletonRig } from '#game/battle/enemies/views/EnemyRig';
import { dyeOf, PLAIN_RIM, rankColorOf } from '#game/battle/enemies/views/enemyColors';
import { EmStateType } from '#game/rules/debuffs/EmStateType';
import type { StateStruct } from '#game/rules/debuffs/StateStruct';

const RUN_RESTART_SECONDS = 2;
const APPEAR_SECONDS = 0.25;

/** The lower edge of the top bar, in the space of the battlefield area. */
const TOP_BAR_Y = 950;
const SMALLEST_IN_GATE = 0.25;

/** How long a figure is red after a hit. */
const FLASH_SECONDS = 0.3;

/** The view that spawners attach. It animates the child "spine" or, if that is inactive, "animation". */
export class CEnemySpineView extends CEnemyView {
  private _spine: Skeleton | null = null;
  private rig: EnemyRig;
  private motion: Motion = 'run';
  private timeScale = 1;
  private isFrozen = false;
  private isInGate = false;
  /** Seconds until a held enemy restarts its run. */
  private cd = FRACTIONAL_ZERO;
  private appearLeft = FRACTIONAL_ZERO;
  private flashLeft = FRACTIONAL_ZERO;
  private dye: Color | null = null;

  protected override doOnLoad(): void {
    const { spineNode, ctrl } = this;
    this._spine = spineNode?.active ? spineNode.getComponent(Skeleton) : null;
    if (this._spine) {
      this.rig = new SkeletonRig(this._spine, ctrl);
      this._spine.rim = rankColorOf(ctrl.model) ?? PLAIN_RIM;
    } else {
      this.rig = new FrameRig(this.node.getChildByName('animation')!.getComponent(FrameAnimation)!, ctrl);
    }
    this.isInGate = Combat.model.isAbyss && ctrl.model.isBoss();
    this.play('run');
    this.appear();
  }

  protected override doOnDestroy(): void {
    this.rig.setLook(null, false);
    this.rig.setPaused(false);
    this.rig.setTimeScale(1);
    this.rig.dispose();
  }

  override update(dt: number): void {
    if (this.flashLeft > 0 && (this.flashLeft -= dt) <= 0) this.rig.setLook(this.dye, false);
    if (this.isInGate) this.leaveGate();
    if (this.appearLeft > 0) this.grow(Math.max(0, this.appearLeft - dt));
    this.rig.update?.();
  }

  /** Leaves the body to fall before the node goes back to the pool. */
  override collapse(): void {
    const { node, _spine, _prefabKey } = this;
    if (!_spine) {
      this.doDestroy();
      return;
    }
    this.grow(0);
    if (this.detach()) node.addComponent(Corpse).fall(_spine, () => releaseEnemyNode(node, _prefabKey));
  }

  override resurrected(): void {
    super.resurrected();
    this.appear();
  }

  override showStates(states: readonly StateStruct[]): void {
    super.showStates(states);
    this.dye = dyeOf(states);
    this.rig.setLook(this.dye, this.flashLeft > 0);
    this.isFrozen = states.some(({ type }) => type === EmStateType.Frozen);
    // A frozen walker has the scale 0. An attack must run again after the thaw, or it would never end.
    this.setAnimationTimeScale(this.timeScale);
  }

  override flashingDueToAttack(): void {
    if (this.flashLeft <= 0) this.rig.setLook(this.dye, true);
    this.flashLeft = FLASH_SECONDS;
  }

  override stopAnimation(): void {
    this.rig.setPaused(true);
  }

  override startAnimation(): void {
    this.rig.setPaused(false);
  }

  override startAttack(): void {
    this.play('attack');
  }

  override stopAttack(): void {
    this.play('idle');
  }

  override startMove(dt?: number): void {
    if (dt !== undefined) {
      this.cd -= dt;
      if (this.cd > 0 && this.motion !== 'idle') return;
      this.cd = RUN_RESTART_SECONDS;
    }
    this.play('run');
  }

  /** The scale is that of the walk: attacks keep their pace, and only ice stops them. */
  override setAnimationTimeScale(scale: number): void {
    this.timeScale = scale;
    const isStopped = this.isFrozen && !this.ctrl.model.invincible;
    this.rig.setTimeScale(isStopped ? 0 : this.motion === 'run' ? scale : 1);
  }

  private play(motion: Motion): void {
    this.motion = motion;
    this.setAnimationTimeScale(this.timeScale);
    this.rig.play(motion);
  }

  /** An abyss boss grows as it walks out of the gate, which keeps its head below the top bar. */
  private leaveGate(): void {
    const { y, height, scaleY } = this.node;
    const fitting = (TOP_BAR_Y - y) / (height * scaleY);
    this.setDrawnScale(Math.min(1, Math.max(SMALLEST_IN_GATE, fitting)));
    this.isInGate = fitting < 1;
  }

  private appear(): void {
    this.grow(APPEAR_SECONDS);
  }

  /** Pops the figure in: it fades in and stretches up from the ground with a little overshoot. */
  private grow(secondsLeft: number): void {
    this.appearLeft = secondsLeft;
    const figure = this._spine?.node;
    if (!figure) return;
    const left = secondsLeft / APPEAR_SECONDS;
    figure.opacity = 255 * (1 - left * left);
    figure.scaleY = this.drawnScale * (1 - left + 0.55 * Math.sin(Math.PI * left));
  }
}
