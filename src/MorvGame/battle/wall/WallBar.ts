import { Component } from '#engine/Component';
import { FRACTIONAL_ZERO } from '#engine/fractionalZero';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { ProgressBar } from '#engine/widgets/ProgressBar';
import type { Sprite } from '#engine/widgets/Sprite';

const WORRYING = 0.5;
const CRITICAL = 0.2;

/** The pale stretch that shows recent losses shrinks by this share of its length per second. */
const TRAIL_RATE = 3;
/** Blows that follow each other within this time add up to one number. */
const TALLY_SECONDS = 0.45;
const LOSS_SECONDS = 0.8;

/** The wall's health and shield, and what the latest blows cost. */
export class WallBar extends Component {
  /** The bar's fill for a sound, a worrying and a critical wall. */
  fills: Sprite[];
  shield: ProgressBar;
  trail: Sprite;
  label: Label;
  loss: Label;
  /** Pulses while the wall is critical. */
  alarm: Node;

  private share = 1;
  private tally = FRACTIONAL_ZERO;
  private lossAge = LOSS_SECONDS;

  show(hp: number, maxHp: number, exactShield: number): void {
    const shield = Math.max(0, Math.ceil(exactShield));
    const whole = Math.max(maxHp, hp + shield) || 1;
    const health = hp / (maxHp || 1);
    const fill = this.fills[health < CRITICAL ? 2 : health < WORRYING ? 1 : 0];
    for (const each of this.fills) each.node.active = each === fill;

    const bar = this.getComponent(ProgressBar)!;
    bar.bar = fill;
    bar.progress = hp / whole;
    this.shield.progress = shield ? (hp + shield) / whole : 0;
    this.share = Math.max(bar.progress, this.shield.progress);
    this.label.string = `${Math.max(0, Math.round(hp))}${shield ? `(${shield})` : ''}`;
    this.alarm.active = health < CRITICAL;
  }

  showLoss(amount: number): void {
    if (amount <= 0) return;
    if (this.lossAge > TALLY_SECONDS) {
      this.tally = 0;
      this.lossAge = 0;
    }
    this.tally += amount;
    this.loss.string = `-${Math.ceil(this.tally)}`;
    this.loss.node.active = true;
  }

  override update(dt: number): void {
    const behind = this.trail.fillRange - this.share;
    if (behind)
      this.trail.fillRange = this.share + (behind > 0.002 ? behind * Math.exp(-TRAIL_RATE * dt) : 0);
    if (this.lossAge < LOSS_SECONDS) this.floatLoss(dt);
  }

  private floatLoss(dt: number): void {
    this.lossAge += dt;
    const { node } = this.loss;
    const time = Math.min(1, this.lossAge / LOSS_SECONDS);
    node.setScale(1 + 0.5 * Math.max(0, 1 - 6 * time));
    node.y = 62 + 36 * time;
    node.opacity = 255 * Math.min(1, 3 * (1 - time));
    node.active = time < 1;
  }
}
