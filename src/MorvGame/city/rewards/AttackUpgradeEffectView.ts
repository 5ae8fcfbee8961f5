import { tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import { AttackUpgradeEffectCtrl } from '#game/city/rewards/AttackUpgradeEffectCtrl';
import { Core } from '#main/core/Core';
import { ParticleCtrl } from '#main/core/view/ParticleCtrl';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { BaseView } from '#main/ui/BaseView';
import { UIID } from '#main/ui/UIID';

export const POWER_BANNER_SCALE = 1.5;
/** A change by a smaller share of the power gets only a small sign, over the player's power and below the name. */
const NOTABLE_SHARE = 0.02;
const SMALL = { scale: 0.56 / POWER_BANNER_SCALE, x: -373 / POWER_BANNER_SCALE, y: -24 / POWER_BANNER_SCALE };
const RISE_COLOR = '#8dff6a';
const FALL_COLOR = '#ff6b6b';

/** A banner that counts the combat power from its old value to the new one, then leaves. */
export class AttackUpgradeEffectView extends BaseView {
  readonly ctrl = new AttackUpgradeEffectCtrl(this);

  override onLoad(): void {
    this.getNode('bg')!.scaleY = 0;
  }

  override start(): void {
    this.ctrl.onViewStart();
  }

  /** Gives way to a screen that the player has asked for, which would otherwise wait in the layer's queue. */
  override update(): void {
    if (Core.gui.system.params.length > 0) Core.gui.remove(UIID.CommonAttackUpgrade);
  }

  numberTween(start: number, end: number, difference: number): void {
    const { node } = this;
    const power = node.find('lab')!;
    const change = node.find('addValue')!;
    const sparks = node.find('fx_guanqiaqiehuan_001')!.getComponent(ParticleCtrl)!;
    const isSmall = Math.abs(difference) < NOTABLE_SHARE * start;
    if (difference === 0) node.active = false;
    if (isSmall) this.shrink();
    this.setLabelStr(power, start);
    this.setLabelStr(change, difference < 0 ? ` ${difference}` : ` +${difference}`);
    this.setLabelColor(change, difference < 0 ? FALL_COLOR : RISE_COLOR);
    const count = () =>
      TweenUtil.numberTween(
        power,
        0.3,
        start,
        end,
        (value) => this.setLabelStr(power, value),
        () => leave(power),
      );
    tween(this.getNode('bg')!)
      .delay(0.2)
      .call(() => difference > 0 && !isSmall && sparks.play())
      .to(0.1, { scaleX: POWER_BANNER_SCALE, scaleY: POWER_BANNER_SCALE })
      .delay(0.2)
      .call(count)
      .start();
  }

  private shrink(): void {
    const sign = this.getNode('bg/sign')!;
    sign.setScale(SMALL.scale);
    sign.setPosition(SMALL.x, SMALL.y);
    sign.getChildByName('ribbon')!.active = false;
    sign.getChildByName('pill')!.active = true;
  }
}

function leave(power: Node): void {
  const { scaleX, scaleY } = power;
  tween(power)
    .to(0.1, { scaleX: scaleX * 1.2, scaleY: scaleY * 1.2 })
    .to(0.1, { scaleX, scaleY })
    .delay(0.5)
    .call(() => Core.gui.remove(UIID.CommonAttackUpgrade))
    .start();
}
