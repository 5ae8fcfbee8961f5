import { Component } from '#engine/Component';
import { Edges } from '#engine/Edges';
import { screen } from '#engine/screen';
import { settingThatCalls } from '#engine/setting';

/** Keeps its node clear of notches and round corners. */
export class SafeArea extends Component {
  /** Both opposite edges keep the larger distance. */
  @settingThatCalls('align') symmetric = true;

  override onEnable(): void {
    screen.events.on('canvas-resize', this.align, this);
    screen.events.on('design-change', this.align, this);
    this.align();
  }

  override onDisable(): void {
    screen.events.off('canvas-resize', this.align, this);
    screen.events.off('design-change', this.align, this);
  }

  align(): void {
    if (!this.isRunning) return;
    const { safeInsets: insets, barX, barY, scale } = screen;
    const edges = this.getComponent(Edges) ?? this.addComponent(Edges);
    // The bars beside the world already keep a part of the distance.
    const pair = (one: number, two: number, bar: number) => {
      const distances = [one, two].map((inset) => Math.max(0, inset - bar) / scale);
      return this.symmetric ? distances.fill(Math.max(...distances)) : distances;
    };
    const [top, bottom] = pair(insets.top, insets.bottom, barY);
    const [left, right] = pair(insets.left, insets.right, barX);
    edges.stretch(left, top, right, bottom);
  }
}
