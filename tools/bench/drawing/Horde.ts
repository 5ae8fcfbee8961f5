/*
 * Simulates a battle without drawing: it moves the actors and tells the casts when a view enters,
 * moves, is hit or leaves. The simulation draws its random numbers from a single generator with a
 * fixed start, so two hordes with different casts run alike if they are stepped equally often.
 * Monsters and shots are replaced in place and keep their number, while damage numbers pass
 * through a queue.
 */
import type { MonsterFigure } from '#bundles/creature/MonsterFigure';
import type { ParticleSpec } from '#engine/motion/Particles';
import { chance, HEIGHT, STEP, WIDTH } from './Field';

const COUNT = 200;
const HITS_A_SECOND = 40;
export const NUMBER_SECONDS = 0.8;
export const FLASH_SECONDS = 0.1;

export const kinds = Object.values(
  import.meta.glob<MonsterFigure>('../../../src/bundles/creature/monsters/*.ts', {
    eager: true,
    import: 'default',
  }),
).slice(0, 12);

export const sparks = {
  rate: 30,
  life: [0.4, 0.6],
  speed: [10, 40],
  angle: [0, 360],
  size: [34, 6],
  colors: ['#ffd54a', '#e8404f'],
  glow: true,
} as const satisfies ParticleSpec;

export interface Actor<View> {
  x: number;
  y: number;
  dx: number;
  dy: number;
  age: number;
  view: View;
}

/** How one side renders one type of actor. */
export interface Cast<View> {
  /** Takes a view from the pool; `value` is the kind of a monster, or the damage of a number. */
  enter(value: number): View;
  /**
   * Called after the actor has advanced, so position and age are those of the current step.
   */
  move(actor: Actor<View>): void;
  leave(view: View): void;
}

export interface Casts<Monster, Shot, Damage> {
  /**
   * `life` is a share between 0 and 1, drawn afresh for each hit, so a bar can also grow.
   */
  monsters: Cast<Monster> & { hit(view: Monster, life: number): void };
  shots: Cast<Shot>;
  numbers: Cast<Damage>;
}

/** A simulated battle, the same for both sides: 200 monsters, 200 shots and 40 hits per second. */
export class Horde<Monster, Shot, Damage> {
  private readonly next = chance();
  private readonly monsters: Actor<Monster>[] = [];
  private readonly shots: Actor<Shot>[] = [];
  private readonly numbers: Actor<Damage>[] = [];
  private hitsDue = 0;

  constructor(private readonly casts: Casts<Monster, Shot, Damage>) {
    // The first actors are spread over the whole height. Later monsters start at the top and later
    // shots at the bottom.
    for (let i = 0; i < COUNT; i++) {
      this.monsters.push(this.newMonster(this.next() * HEIGHT));
      this.shots.push(this.newShot(this.next() * HEIGHT));
    }
  }

  step(): void {
    const { monsters, shots, numbers, casts } = this;
    for (let i = 0; i < COUNT; i++) {
      // The old view leaves before the new actor enters, so a pool can hand out the same view
      // again.
      if (monsters[i].y < 0) {
        casts.monsters.leave(monsters[i].view);
        monsters[i] = this.newMonster(HEIGHT);
      }
      if (shots[i].y > HEIGHT) {
        casts.shots.leave(shots[i].view);
        shots[i] = this.newShot(0);
      }
      casts.monsters.move(advanced(monsters[i]));
      casts.shots.move(advanced(shots[i]));
    }
    // The fraction carries over: each step adds 2/3 of a hit, so after two steps 1.33 are due, one
    // is dealt and 0.33 remains.
    for (this.hitsDue += HITS_A_SECOND * STEP; this.hitsDue >= 1; this.hitsDue--) this.hit();
    // All numbers live equally long, so the oldest is at the front. Looking one step ahead keeps
    // the age below NUMBER_SECONDS after advancing, which the fading of the casts relies on. On an
    // empty queue the sum is NaN, the comparison fails and the loop ends.
    while (numbers[0]?.age + STEP >= NUMBER_SECONDS) casts.numbers.leave(numbers.shift()!.view);
    for (const number of numbers) casts.numbers.move(advanced(number));
  }

  private newMonster(y: number): Actor<Monster> {
    const { next } = this;
    // The order of the draws is part of the shared sequence: kind, x, then a speed of 80 to 200
    // units a second downwards.
    const view = this.casts.monsters.enter(Math.floor(next() * kinds.length));
    return { x: next() * WIDTH, y, dx: 0, dy: -80 - next() * 120, age: 0, view };
  }

  private newShot(y: number): Actor<Shot> {
    const { next } = this;
    return { x: next() * WIDTH, y, dx: next() * 200 - 100, dy: 900, age: 0, view: this.casts.shots.enter(0) };
  }

  private hit(): void {
    const { next, casts } = this;
    const { x, y, view } = this.monsters[Math.floor(next() * COUNT)];
    casts.monsters.hit(view, next());
    this.numbers.push({
      x,
      y: y + 150,
      dx: 0,
      dy: 120,
      age: 0,
      view: casts.numbers.enter(Math.floor(next() * 9999)),
    });
  }
}

/**
 * Changes the actor itself and returns it only so that the call can be passed straight to a cast.
 */
function advanced<View>(actor: Actor<View>): Actor<View> {
  actor.x += actor.dx * STEP;
  actor.y += actor.dy * STEP;
  actor.age += STEP;
  return actor;
}
