import { Component } from '#engine/Component';
import type { Color } from '#engine/color';
import { drawn } from '#engine/setting';

export interface TrailSpec {
  /** Lifetime of each point of the trail. */
  seconds: number;
  /** Width at the head, in points; the trail tapers to zero. */
  width: number;
  /** From the head to the tail. */
  colors: readonly Color[];
  /** Additive blending. */
  glow?: boolean;
}

/** A cosmetic ribbon along its node's path. It resets whenever it is enabled. */
export class Trail extends Component {
  @drawn spec: TrailSpec | null = null;
  /** The renderer clears the path when this changes. */
  flight = 0;

  /** Clears the path so far, for example when the node teleports. */
  clear(): void {
    this.flight++;
    this.redraw();
  }

  redraw(): void {
    this.node?.lookChanged();
  }

  override onEnable(): void {
    this.clear();
  }

  override onDisable(): void {
    this.clear();
  }
}
