import { Component } from '#engine/Component';
import { Edges } from '#engine/Edges';
import { screen } from '#engine/screen';
import { setting } from '#engine/setting';

/** Keeps its node clear of notches and round corners. */
export class SafeArea extends Component {
  /** Both opposite edges keep the larger distance. */
  @setting symmetric = true;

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
    const { safeInsets: insets, scale } = screen;
    const edges = this.getComponent(Edges) ?? this.addComponent(Edges);
    const pair = (one: number, two: number) =>
      this.symmetric ? [Math.max(one, two), Math.max(one, two)] : [one, two];
    const [top, bottom] = pair(insets.top / scale, insets.bottom / scale);
    const [left, right] = pair(insets.left / scale, insets.right / scale);
    edges.stretch(left, top, right, bottom);
  }
}
