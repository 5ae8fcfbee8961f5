import { Component } from '#engine/Component';
import type { Color } from '#engine/color';
import { Change } from '#engine/drawing';
import { drawn, setting } from '#engine/setting';

/** How particles are born and fly; ranges are drawn from evenly. */
export interface ParticleSpec {
  /** Born each second. */
  rate?: number;
  /** Born at once at the start. */
  burst?: number;
  /** Seconds of giving birth; without it they come until stopped. */
  seconds?: number;
  life: readonly [number, number];
  /** Points a second. */
  speed: readonly [number, number];
  /** Degrees, 90 is up; they turn with the node. */
  angle: readonly [number, number];
  /** Points a second, each second, downwards. */
  gravity?: number;
  /** Slows them: after 1 / `drag` seconds about a third of the speed is left. */
  drag?: number;
  /** Size at birth and at the end. */
  size: readonly [number, number];
  /** Colours from birth to the end; particles fade out by themselves. */
  colors: readonly Color[];
  /** Born anywhere within this distance. */
  spread?: number;
  shape?: 'dot' | 'spark' | 'ring' | 'star' | 'smoke' | 'shard';
  /** Adds light instead of covering. */
  glow?: boolean;
  /** They move with the node instead of staying where they were born. */
  follow?: boolean;
}

/** Particles for show: the renderer moves them, no rule waits for them. */
export class Particles extends Component {
  @drawn spec: ParticleSpec | null = null;
  @setting playOnEnable = true;
  isPlaying = false;
  /** Grows with every start, so that the renderer begins anew. */
  runs = 0;
  /** The renderer drops all particles in flight when this changes. */
  flight = 0;

  play(): void {
    this.isPlaying = true;
    this.runs++;
    this.redraw();
  }

  /** No more are born; those in flight finish. */
  stop(): void {
    this.isPlaying = false;
  }

  redraw(): void {
    this.node?.changed(Change.Look);
  }

  override onEnable(): void {
    if (this.playOnEnable) this.play();
  }

  /** A pooled node must not come back with the particles of its last flight. */
  override onDisable(): void {
    this.isPlaying = false;
    this.flight++;
    this.redraw();
  }
}
