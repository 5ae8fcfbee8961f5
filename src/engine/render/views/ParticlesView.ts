/*
 * Simulates one emitter's particles in a flat array and paints them. A draw places the emitter,
 * ages and moves the live particles, adds new ones and paints the result. That order matters: a
 * newborn already includes its motion since birth, so moving it again in the same frame would put
 * it too far ahead. With `follow`, particles live in the node's space and are painted through its
 * matrix; otherwise they live in world space and stay behind when the node moves. The shared
 * `emitter` matrix carries the placement to `bear`, so it must be set first.
 */
import { Matrix } from '#engine/Matrix';
import type { ParticleSpec, Particles } from '#engine/motion/Particles';
import { type Batch, Mode } from '#engine/render/Batch';
import { lerp } from '#engine/render/Patch';
import { faded, RAMP_STEPS, rampOf } from '#engine/render/paint';
import { shapeOf } from '#engine/render/shapes';
import { type Frame, scaleOf, type WidgetView } from '#engine/render/views/WidgetView';
import { stage } from '#engine/Stage';

/** The fields of a particle. Its age runs from 0 to 1. */
const [X, Y, SPEED_X, SPEED_Y, AGE, AGEING, ANGLE, SPIN, SCALE, COS, SIN] = [
  0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10,
];
const FIELDS = 11;

/** Cap on the time step of an emitter that hasn't been drawn for a while. */
const LONGEST_STEP = 0.5;
const SPARK_LENGTH = 2.4;

const NO_RAMP: Int32Array = new Int32Array(0);
const IDENTITY = new Matrix();
const placed = new Matrix();
const emitter = new Matrix();

/** Uses `Math.random`: cosmetic effects must not consume the game's seeded generator. */
const between = (range: readonly [number, number]) => lerp(range[0], range[1], Math.random());

/** Simulates and draws one component's particles, stored in a flat number array, oldest first. */
export class ParticlesView implements WidgetView {
  private fields = new Float32Array(16 * FIELDS);
  private end = 0;
  /**
   * The flight drawn last. When the widget's number differs, the old particles are dropped and the
   * clock restarts.
   */
  private flight = -1;
  private run = 0;
  private time = 0;
  private elapsed = 0;
  /**
   * Particles owed by the rate but not yet born. The fraction left after `emit` is below 1 and
   * carries over, so low rates work at short time steps.
   */
  private due = 0;
  private lastX = 0;
  private lastY = 0;
  private colors: ParticleSpec['colors'] | undefined = undefined;
  private ramp = NO_RAMP;

  constructor(readonly widget: Particles) {}

  /** Nothing is cached: a new `spec` only marks the node's look as changed, which doesn't lead here. */
  update(): void {}

  draw(frame: Frame, matrix: Matrix, alpha: number): void {
    const { widget } = this;
    const { spec } = widget;
    if (!spec || !widget.isRunning) return;
    placeEmitter(spec.follow ? IDENTITY : matrix, widget);
    if (this.flight !== widget.flight) {
      this.flight = widget.flight;
      this.end = 0;
      this.time = stage.time;
    }
    // After 3 s without a draw, the particles advance by 0.5 s. On a new flight the step is 0.
    const seconds = Math.min(stage.time - this.time, LONGEST_STEP);
    this.time = stage.time;
    this.move(spec, seconds);
    if (widget.isPlaying) this.emit(spec, seconds, frame.density);
    // Stored after `emit`, because `bear` needs the position from the previous draw.
    this.lastX = emitter.tx;
    this.lastY = emitter.ty;
    frame.particles += this.end / FIELDS;
    if (this.end) this.paint(frame.batch, spec, spec.follow ? matrix : IDENTITY, alpha);
    const bearsMore =
      widget.isPlaying && !!spec.rate && this.elapsed < (spec.seconds ?? Number.POSITIVE_INFINITY);
    // A burst alone stops asking for frames when its last particle dies; a rate keeps asking until
    // its time is over.
    if (this.end || bearsMore) frame.isMoving = true;
  }

  private move({ gravity = 0, drag = 0 }: ParticleSpec, seconds: number): void {
    const { fields, end } = this;
    // Exponential decay makes the loss independent of the frame rate: a drag of 2 leaves about 37%
    // of the speed after 0.5 s, in however many steps.
    const kept = drag ? Math.exp(-drag * seconds) : 1;
    // Survivors are packed towards the front in place. `to` never passes `at`, so no unread
    // particle is overwritten, and the order stays oldest first.
    let to = 0;
    for (let at = 0; at < end; at += FIELDS) {
      const age = fields[at + AGE] + fields[at + AGEING] * seconds;
      if (age >= 1) continue;
      const speedX = fields[at + SPEED_X] * kept;
      const speedY = fields[at + SPEED_Y] * kept + gravity * fields[at + SCALE] * seconds;
      fields[to + X] = fields[at + X] + speedX * seconds;
      fields[to + Y] = fields[at + Y] + speedY * seconds;
      fields[to + SPEED_X] = speedX;
      fields[to + SPEED_Y] = speedY;
      fields[to + AGE] = age;
      fields[to + AGEING] = fields[at + AGEING];
      fields[to + SCALE] = fields[at + SCALE];
      const spin = fields[at + SPIN];
      fields[to + SPIN] = spin;
      // Without spin the angle isn't needed again, so its sine and cosine are copied and the
      // trigonometry is skipped.
      if (spin) turn(fields, to, fields[at + ANGLE] + spin * seconds);
      else {
        fields[to + COS] = fields[at + COS];
        fields[to + SIN] = fields[at + SIN];
      }
      to += FIELDS;
    }
    this.end = to;
  }

  /** Spawns are spread along the emitter's path in this frame, so a fast emitter leaves no gaps. */
  private emit(spec: ParticleSpec, seconds: number, density: number): void {
    if (this.run !== this.widget.runs) {
      this.run = this.widget.runs;
      // A new run starts with its burst; the rate begins with the next draw.
      this.elapsed = this.due = 0;
      // A fraction rounds up: a burst of 5 at density 0.5 counts 2.5, 1.5, 0.5 and bears 3.
      for (let i = (spec.burst ?? 0) * density; i > 0; i--) this.bear(spec, 0, 0);
      return;
    }
    const { seconds: limit = Number.POSITIVE_INFINITY } = spec;
    const rate = (spec.rate ?? 0) * density;
    this.due += rate * Math.max(0, Math.min(seconds, limit - this.elapsed));
    this.elapsed += seconds;
    while (this.due >= 1) {
      // With 2.5 due at 50 per second, the births were 0.03 s and 0.01 s ago, which keeps the
      // oldest first, and 0.5 stays due. A step of 0 adds nothing, so the loop isn't entered and
      // `ago / seconds` can't divide by zero.
      const ago = --this.due / rate;
      this.bear(spec, ago, ago / seconds);
    }
  }

  /** `ago` is in seconds; `back` is the fraction of the distance back to the emitter's previous position. */
  private bear(spec: ParticleSpec, ago: number, back: number): void {
    const life = between(spec.life);
    if (life <= ago) return;
    // Growing replaces the array, so it must come before `fields` is read below.
    if (this.end === this.fields.length) this.grow();
    const { fields, end: at } = this;
    const { a, b, c, d, tx, ty } = emitter;
    const heading = (between(spec.angle) * Math.PI) / 180;
    // Angles run counter-clockwise while y points down, hence the minus: 90 degrees is up.
    const [aheadX, aheadY] = [Math.cos(heading), -Math.sin(heading)];
    const [worldX, worldY] = [a * aheadX + c * aheadY, b * aheadX + d * aheadY];
    const speed = between(spec.speed);
    // The square root spreads the births evenly over the disc; without it they would crowd at the
    // centre.
    const away = Math.sqrt(Math.random()) * (spec.spread ?? 0);
    const around = Math.random() * 2 * Math.PI;
    const [x, y] = [Math.cos(around) * away, Math.sin(around) * away];
    const tumbles = spec.shape === 'star' || spec.shape === 'shard';
    fields[at + X] = lerp(tx, this.lastX, back) + a * x + c * y + worldX * speed * ago;
    fields[at + Y] = lerp(ty, this.lastY, back) + b * x + d * y + worldY * speed * ago;
    fields[at + SPEED_X] = worldX * speed;
    fields[at + SPEED_Y] = worldY * speed;
    fields[at + AGE] = ago / life;
    fields[at + AGEING] = 1 / life;
    turn(fields, at, tumbles ? around : spec.shape === 'spark' ? Math.atan2(worldY, worldX) : 0);
    fields[at + SPIN] = tumbles ? (Math.random() - 0.5) * 4 : 0;
    // Size and gravity are multiplied by this, so an effect on a node at half scale looks the
    // same, but smaller. With `follow` it is 1, as the matrix scales at painting.
    fields[at + SCALE] = scaleOf(emitter);
    this.end += FIELDS;
  }

  private paint(batch: Batch, spec: ParticleSpec, { a, b, c, d, tx, ty }: Matrix, alpha: number): void {
    const { fields, end } = this;
    const shape = shapeOf(spec.shape ?? 'dot');
    // The ramp is rebuilt when the array is a different one; changing colors inside the same array
    // has no effect here.
    if (spec.colors !== this.colors) {
      this.colors = spec.colors;
      this.ramp = rampOf(spec.colors);
    }
    const { ramp } = this;
    const [first, last] = spec.size;
    const length = spec.shape === 'spark' ? SPARK_LENGTH : 1;
    batch.style(0, spec.glow ? Mode.Glow : Mode.Plain);
    for (let at = 0; at < end; at += FIELDS) {
      const age = fields[at + AGE];
      const size = lerp(first, last, age) * fields[at + SCALE];
      const cos = fields[at + COS] * size;
      const sin = fields[at + SIN] * size;
      // The length stretches the first axis only, which for a spark points along its heading at
      // birth.
      placed.a = (a * cos + c * sin) * length;
      placed.b = (b * cos + d * sin) * length;
      placed.c = c * cos - a * sin;
      placed.d = d * cos - b * sin;
      placed.tx = a * fields[at + X] + c * fields[at + Y] + tx;
      placed.ty = b * fields[at + X] + d * fields[at + Y] + ty;
      batch.paint = faded(ramp[(age * RAMP_STEPS) | 0], alpha);
      batch.patch(shape, placed);
    }
  }

  private grow(): void {
    const old = this.fields;
    this.fields = new Float32Array(old.length * 2);
    this.fields.set(old);
  }
}

/** Few particles go on turning, so the sine is kept. */
function turn(fields: Float32Array, at: number, angle: number): void {
  fields[at + ANGLE] = angle;
  fields[at + COS] = Math.cos(angle);
  fields[at + SIN] = Math.sin(angle);
}

/**
 * The offset has y up and the matrix y down, so `offsetY` is subtracted: under the identity, (10,
 * 5) lands at (10, -5).
 */
function placeEmitter({ a, b, c, d, tx, ty }: Matrix, { offsetX, offsetY }: Particles): void {
  emitter.a = a;
  emitter.b = b;
  emitter.c = c;
  emitter.d = d;
  emitter.tx = a * offsetX - c * offsetY + tx;
  emitter.ty = b * offsetX - d * offsetY + ty;
}
