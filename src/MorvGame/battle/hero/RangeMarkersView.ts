/*
 * Draws a circle or a dashed line with a filled area, and clears it when a countdown ends. Each
 * showing replaces the last drawing and restarts the countdown, which update runs down. onLoad
 * must have run before that, since it fetches the drawing.
 */
import { Component } from '#engine/Component';
import { VectorDrawing } from '#engine/widgets/VectorDrawing';
import { RangeMarkersCtrl } from '#game/battle/hero/RangeMarkersCtrl';

enum RangeType {
  Circle = 1,
  Line = 2,
}

const SHOWN_SECONDS = 3;
const FADE_SECONDS = 0.3;

/** The line's marker overshoots the field at the sides and behind the hero. */
const HALF_WIDTH = 640;
const BEHIND = 128;

/** Draws a skill's reach around the node's origin for a few seconds. */
export class RangeMarkersView extends Component {
  readonly ctrl = new RangeMarkersCtrl(this);

  private drawing: VectorDrawing;
  private secondsLeft = 0;

  override onLoad(): void {
    this.drawing = this.getComponent(VectorDrawing)!;
  }

  override update(dt: number): void {
    if (this.secondsLeft <= 0) return;
    this.secondsLeft -= dt;
    // The cap keeps the opacity at 255 until 0.3 seconds are left; at 0.15 seconds it is 127.5.
    if (this.secondsLeft <= 0) this.hideSkillAttackRange();
    else this.node.opacity = 255 * Math.min(1, this.secondsLeft / FADE_SECONDS);
  }

  showSkillAttackRange(range: number, rangeType: number): void {
    this.drawing.clear();
    this.secondsLeft = SHOWN_SECONDS;
    this.node.opacity = 255;
    // Any other type draws nothing, though the previous marker is already cleared.
    if (rangeType === RangeType.Circle) this.drawCircle(range);
    else if (rangeType === RangeType.Line) this.drawLine(range);
  }

  hideSkillAttackRange(): void {
    this.secondsLeft = 0;
    this.drawing.clear();
  }

  private drawCircle(radius: number): void {
    const { drawing } = this;
    // Makes 180 dashes of 1.2 degrees with gaps of 0.8.
    for (let degrees = 0; degrees < 360; degrees += 2) {
      drawing.arc(0, 0, radius, degrees, degrees + 1.2);
      drawing.stroke();
    }
    drawing.circle(0, 0, radius);
    drawing.fill();
  }

  private drawLine(height: number): void {
    const { drawing } = this;
    // Dashes are 32 long with gaps of 16. The last starts at 608, so it ends exactly at 640.
    for (let x = -HALF_WIDTH; x < HALF_WIDTH; x += 48) {
      drawing.moveTo(x, height);
      drawing.lineTo(x + 32, height);
      drawing.stroke();
    }
    drawing.rect(-HALF_WIDTH, -BEHIND, 2 * HALF_WIDTH, height + BEHIND);
    drawing.fill();
  }
}
