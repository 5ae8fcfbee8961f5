/*
 * Simulates short-lived particles, each a quad with its own age and velocity. A view joins a
 * shared set on its first update, and a single system on the stage advances the whole set with the
 * game's time step. In each step a view first bears the particles that are due, then moves the
 * living and retires the expired, whose quads are kept for reuse.
 */
import { Container } from 'pixi.js';
import type { ParticleSpec, Particles } from '#engine/motion/Particles';
import { particleTexture } from '#engine/render/particleTexture';
import { Quad } from '#engine/render/Quad';
import type { WidgetView } from '#engine/render/widgets';
import { stage } from '#engine/Stage';

interface Mote {
  quad: Quad;
  /**
   * Age and life are in seconds; the particle is retired once age reaches life.
   */
  age: number;
  life: number;
  /**
   * Velocity in points a second, with y pointing down.
   */
  dx: number;
  dy: number;
  /**
   * Radians a second.
   */
  spin: number;
}

/** Show needs no repeatable chance, and must not use up the game's. */
const between = ([low, high]: readonly [number, number]) => low + Math.random() * (high - low);

/** Everything that flies at this moment. */
const flying = new Set<ParticlesView>();

/** Moves and draws the particles of one component. */
export class ParticlesView implements WidgetView {
  readonly display = new Container();
  private readonly motes: Mote[] = [];
  private readonly spare: Quad[] = [];
  /**
   * The widget's run counter as last seen; a different value means that a new run has started.
   */
  private run = 0;
  private since = 0;
  /**
   * Particles owed but not yet born, including the fraction carried to the next frame.
   */
  private due = 0;

  constructor(readonly widget: Particles) {}

  update(): void {
    flying.add(this);
    const { spec } = this.widget;
    if (spec) this.display.blendMode = spec.glow ? 'add' : 'inherit';
  }

  /** Called once a frame with the time of the game. */
  advance(seconds: number): void {
    const { widget, motes } = this;
    const { spec } = widget;
    if (!spec || !widget.node?.isLive) return;
    if (this.run !== widget.runs) {
      this.run = widget.runs;
      this.since = 0;
      // The burst is owed at once, while particles of the previous run fly on.
      this.due = spec.burst ?? 0;
    }
    this.since += seconds;
    const births = widget.isPlaying && this.since <= (spec.seconds ?? Number.POSITIVE_INFINITY);
    if (births) this.due += (spec.rate ?? 0) * seconds;
    // At a rate of 90 and a step of 1/60 s, 1.5 are due: one is born and 0.5 remains. Newborns
    // also pass through the loop below in this step, which gives a reused quad its new size, tint
    // and alpha.
    for (; widget.isPlaying && this.due >= 1; this.due--) this.bear(spec);
    for (let i = motes.length - 1; i >= 0; i--) {
      const mote = motes[i];
      mote.age += seconds;
      if (mote.age < mote.life) fly(mote, spec, seconds);
      else {
        mote.quad.visible = false;
        this.spare.push(mote.quad);
        // The last mote fills the gap. It has already been advanced, as the loop runs backwards.
        motes[i] = motes[motes.length - 1];
        motes.pop();
      }
    }
  }

  destroy(): void {
    // Otherwise the shared set would go on advancing destroyed quads.
    flying.delete(this);
    this.display.destroy({ children: true });
  }

  private bear(spec: ParticleSpec): void {
    const quad = this.spare.pop() ?? this.display.addChild(new Quad());
    const angle = (between(spec.angle) * Math.PI) / 180;
    const speed = between(spec.speed);
    // The square root spreads births evenly over the disc; a plain random radius would crowd the
    // centre.
    const away = Math.sqrt(Math.random()) * (spec.spread ?? 0);
    const around = Math.random() * 2 * Math.PI;
    quad.position.set(Math.cos(around) * away, Math.sin(around) * away);
    // A spark points along its flight and doesn't spin. The angle is negated because y points
    // down, as for dy below.
    quad.rotation = spec.shape === 'spark' ? -angle : Math.random() * 2 * Math.PI;
    quad.visible = true;
    const texture = particleTexture(spec.shape ?? 'dot');
    // The quad is one point wide, so its scale is the particle's size in points.
    quad.show(texture, { left: -0.5, top: -0.5, right: 0.5, bottom: 0.5 });
    const spin = spec.shape === 'spark' ? 0 : (Math.random() - 0.5) * 4;
    const dx = Math.cos(angle) * speed;
    const dy = -Math.sin(angle) * speed;
    this.motes.push({ quad, age: 0, life: between(spec.life), dx, dy, spin });
  }
}

function fly(mote: Mote, spec: ParticleSpec, seconds: number): void {
  const { quad } = mote;
  const t = mote.age / mote.life;
  mote.dy += (spec.gravity ?? 0) * seconds;
  quad.position.set(quad.x + mote.dx * seconds, quad.y + mote.dy * seconds);
  quad.rotation += mote.spin * seconds;
  const size = spec.size[0] + (spec.size[1] - spec.size[0]) * t;
  quad.scale.set(size * (spec.shape === 'spark' ? 2.4 : 1), size);
  // Opaque for the first 60% of its life, then fading linearly: at t = 0.8 alpha is 0.5.
  quad.alpha = t < 0.6 ? 1 : (1 - t) / 0.4;
  quad.tint = mix(spec.colors[0], spec.colors[1], t);
}

/**
 * Blends each channel separately, so none carries into its neighbour. Both colours need the form
 * #rrggbb; digits after those are ignored. Halfway from #000000 to #ff0000, red is 127.5, rounded
 * to 128.
 */
function mix(from: string, to: string, share: number): number {
  const a = Number.parseInt(from.slice(1, 7), 16);
  const b = Number.parseInt(to.slice(1, 7), 16);
  const channel = (shift: number) => {
    const low = (a >> shift) & 0xff;
    return Math.round(low + (((b >> shift) & 0xff) - low) * share) << shift;
  };
  return channel(16) | channel(8) | channel(0);
}

stage.addSystem('motion', (dt) => {
  for (const view of flying) view.advance(dt);
});
