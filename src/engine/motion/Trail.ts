import { Component } from '#engine/Component';
import type { Color } from '#engine/color';
import { Change } from '#engine/drawing';
import { drawn } from '#engine/setting';

export interface TrailSpec {
  /** How long a place that the node passed stays part of the trail. */
  seconds: number;
  /** Points at the head; the trail tapers to nothing. */
  width: number;
  /** From the head to the tail. */
  colors: readonly Color[];
  /** Additive blending. */
  glow?: boolean;
}

/** A ribbon along the way that its node took. It is for show only, and starts anew whenever it is enabled. */
export class Trail extends Component {
  @drawn spec: TrailSpec | null = null;
  /** The renderer forgets the way when this changes. */
  flight = 0;

  /** Forgets the way so far, such as when the node jumps. */
  clear(): void {
    this.flight++;
    this.redraw();
  }

  redraw(): void {
    this.node?.changed(Change.Look);
  }

  override onEnable(): void {
    this.clear();
  }

  override onDisable(): void {
    this.clear();
  }
}
