import { Component } from '#engine/Component';
import type { Color } from '#engine/color';
import { drawn, setting } from '#engine/setting';

/** Emitter settings. Ranges are sampled uniformly. */
export interface ParticleSpec {
  /** Particles emitted per second. */
  rate?: number;
  /** Particles emitted at once on start. */
  burst?: number;
  /** Emission duration; if omitted, emits until stopped. */
  seconds?: number;
  life: readonly [number, number];
  /** Points per second. */
  speed: readonly [number, number];
  /** Degrees, 90 is up; relative to the node's rotation. */
  angle: readonly [number, number];
  /** Downward acceleration in points per second squared. */
  gravity?: number;
  /** After 1 / `drag` seconds about a third of the speed remains. */
  drag?: number;
  /** Start and end size. */
  size: readonly [number, number];
  /** Colours over a particle's lifetime; particles also fade out automatically. */
  colors: readonly Color[];
  /** Spawn radius. */
  spread?: number;
  shape?: 'dot' | 'spark' | 'ring' | 'star' | 'smoke' | 'shard';
  /** Additive blending. */
  glow?: boolean;
  /** Particles move with the node instead of staying where they were emitted. */
  follow?: boolean;
}

/** Cosmetic particles. The renderer simulates them; game logic never depends on them. */
export class Particles extends Component {
  @drawn spec: ParticleSpec | null = null;
  /** Where the emitter is on its node. */
  @setting offsetX = 0;
  @setting offsetY = 0;
  @setting playOnEnable = true;
  isPlaying = false;
  /** Incremented on every start, so the renderer restarts the effect. */
  runs = 0;
  /** The renderer drops all live particles when this changes. */
  flight = 0;

  play(): void {
    this.isPlaying = true;
    this.runs++;
    this.redraw();
  }

  /** Stops emitting; live particles finish. */
  stop(): void {
    this.isPlaying = false;
  }

  redraw(): void {
    this.node?.lookChanged();
  }

  override onEnable(): void {
    if (this.playOnEnable) this.play();
  }

  /** A pooled node must not be reused with its old particles. */
  override onDisable(): void {
    this.isPlaying = false;
    this.flight++;
    this.redraw();
  }
}
