import { Component } from '#engine/Component';
import { setting } from '#engine/setting';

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
  /** Degrees, 90 is up. */
  angle: readonly [number, number];
  /** Points a second, each second, downwards. */
  gravity?: number;
  /** Size at birth and at the end. */
  size: readonly [number, number];
  /** Colour at birth and at the end. */
  colors: readonly [string, string];
  /** Born anywhere within this distance. */
  spread?: number;
  shape?: 'dot' | 'spark' | 'ring' | 'star' | 'smoke' | 'shard';
  /** Adds light instead of covering. */
  glow?: boolean;
}

/** Particles for show: the renderer moves them, no rule waits for them. */
export class Particles extends Component {
  @setting spec: ParticleSpec | null = null;
  @setting playOnEnable = true;
  isPlaying = false;
  /** Grows with every start, so that the renderer begins anew. */
  runs = 0;

  play(): void {
    this.isPlaying = true;
    this.runs++;
  }

  /** No more are born; those in flight finish. */
  stop(): void {
    this.isPlaying = false;
  }

  override onEnable(): void {
    if (this.playOnEnable) this.play();
  }

  override onDisable(): void {
    this.isPlaying = false;
  }
}
