/*
 * Draws the simulated battle with bare PixiJS objects, driven by the same Horde as the engine's
 * side. The running figures are baked into textures first; the casts then place pooled objects and
 * pick a baked frame by the actor's age. Moving shots emit sparks into one shared particle system,
 * which Horde doesn't know about. So a frame has to step the simulation, then the sparks, and
 * render last.
 */
import {
  Container,
  Particle,
  ParticleContainer,
  Rectangle,
  Sprite,
  Texture,
  type WebGLRenderer,
} from 'pixi.js';
import { boundsOfCoats, framed } from '#bundles/art/paint';
import { type Art, frameAt } from '#bundles/kit/art';
import { glyphOf } from '#engine/render/glyphs';
import { lerp } from '#engine/render/Patch';
import { RAMP_STEPS, rampOf } from '#engine/render/paint';
import { shapeOf } from '#engine/render/shapes';
import { packSheets } from '#engine/render/sheets';
import { textures } from '#engine/render/Textures';
import { type Field, HEIGHT, STEP, WIDTH } from './Field';
import { type Actor, FLASH_SECONDS, Horde, kinds, NUMBER_SECONDS, sparks } from './Horde';

const FRAMES = 16;

const kitSprite = (art: Art) => new Sprite({ texture: textures.of(frameAt(art).picture), anchor: 0.5 });

/** The frames of each kind's run, baked into sheets. */
function bakeRuns(): Texture[][] {
  const cutouts = kinds.flatMap((kind) => {
    const poses = Array.from({ length: FRAMES }, (_, i) => kind.posed({ clip: 'run', phase: i / FRAMES }));
    // The bounds span all poses of a run, so its frames share one framing and the figure doesn't
    // jump when the texture changes.
    const bounds = boundsOfCoats(poses.flat());
    return poses.map((coats) => textures.drawPicture(framed(coats, bounds), 0));
  });
  const baked = packSheets(cutouts);
  // Relies on the sheets coming back in the order of the cutouts: the first kind takes frames 0 to
  // 15, the second 16 to 31.
  return kinds.map(() => baked.splice(0, FRAMES));
}

class Monster extends Container {
  readonly shadow = this.addChild(kitSprite('kit/shadow'));
  /**
   * Anchored at the bottom edge, so the figure stands on the actor's position.
   */
  readonly body = this.addChild(new Sprite({ anchor: { x: 0.5, y: 1 } }));
  readonly track = this.addChild(kitSprite('kit/life/track'));
  readonly bar = this.addChild(kitSprite('kit/life/red'));
  kind = 0;
  /**
   * Seconds until the tint is removed; no flash is running at 0 or below.
   */
  flashLeft = 0;
}

class Spark extends Particle {
  dx = 0;
  dy = 0;
  /**
   * A share of the spark's life, from 0 to 1, unlike the age of an Actor, which is in seconds.
   */
  age = 0;
  life = 0;
}

/** All trails in one particle container. */
class Sparks {
  readonly container: ParticleContainer;
  private readonly texture: Texture;
  /**
   * The particle container works on this very array, so it must be changed in place and never
   * replaced.
   */
  private readonly flying: Spark[] = [];
  private readonly spare: Spark[] = [];
  private readonly ramp = rampOf(sparks.colors);

  constructor() {
    const { source, u0, v0, u1, v1 } = shapeOf('dot');
    const { width, height } = source;
    // The shape's corners are shares of its source, while a texture frame is given in pixels.
    const frame = new Rectangle(u0 * width, v0 * height, (u1 - u0) * width, (v1 - v0) * height);
    this.texture = new Texture({ source, frame });
    const dynamicProperties = { position: true, vertex: true, color: true };
    this.container = new ParticleContainer({
      texture: this.texture,
      particles: this.flying,
      dynamicProperties,
    });
    this.container.blendMode = 'add';
  }

  emit(x: number, y: number): void {
    const spark = this.spare.pop() ?? new Spark({ texture: this.texture, anchorX: 0.5, anchorY: 0.5 });
    // Sparks use Math.random, not the generator of the horde, so they can't shift the sequence
    // that both sides share.
    const angle = Math.random() * 2 * Math.PI;
    const speed = lerp(...sparks.speed, Math.random());
    spark.x = x;
    spark.y = y;
    spark.dx = Math.cos(angle) * speed;
    spark.dy = Math.sin(angle) * speed;
    spark.age = 0;
    spark.life = lerp(...sparks.life, Math.random());
    this.flying.push(spark);
  }

  step(): void {
    const { flying, ramp } = this;
    const [first, last] = sparks.size.map((size) => size / this.texture.width);
    let kept = 0;
    for (const spark of flying) {
      // With a life of 0.5 seconds, a step adds 1/30, so the spark lasts about 30 steps.
      spark.age += STEP / spark.life;
      if (spark.age >= 1) {
        this.spare.push(spark);
        continue;
      }
      spark.x += spark.dx * STEP;
      spark.y += spark.dy * STEP;
      spark.scaleX = spark.scaleY = lerp(first, last, spark.age);
      // The age is below 1 here, so the index stays below RAMP_STEPS.
      spark.color = ramp[(spark.age * RAMP_STEPS) | 0];
      // Closes the gaps during the loop: if the second of five sparks has expired, the third moves
      // to index 1. Writing never overtakes reading, as `kept` is at most the index being read.
      flying[kept++] = spark;
    }
    flying.length = kept;
    // The container has to be told, because the array was changed without its own methods.
    this.container.update();
  }
}

/**
 * The hand-written baseline, using the fastest PixiJS features. It draws less than the engine: a figure is
 * one sprite with baked frames instead of parts and rims, and all trails share one layer.
 */
export function plainHorde(renderer: WebGLRenderer): Field {
  const runs = bakeRuns();
  const trails = new Sparks();
  const world = new Container({ scale: renderer.width / WIDTH });
  const [ground, air, top] = [new Container({ sortableChildren: true }), new Container(), new Container()];
  world.addChild(ground, trails.container, air, top);
  // One pool serves all kinds of monsters, since a kind only sets the texture and the height of
  // the life bar, both of which are renewed after a monster is taken.
  const pools = { monsters: [] as Monster[], shots: [] as Sprite[], numbers: [] as Container<Sprite>[] };
  const place = ({ view, x, y }: Actor<Container>) => view.position.set(x, HEIGHT - y);

  const horde = new Horde<Monster, Sprite, Container<Sprite>>({
    monsters: {
      enter(kind) {
        const monster = ground.addChild(pools.monsters.pop() ?? new Monster());
        monster.kind = kind;
        // Negative because y points down here: the bar sits 18 units above the figure's height.
        monster.track.y = monster.bar.y = -kinds[kind].height - 18;
        return monster;
      },
      move(actor) {
        const { view: monster, age, y } = actor;
        const phase = age / kinds[monster.kind].clips.run.duration;
        place(actor);
        monster.zIndex = -y;
        // The remainder makes the run loop: a phase of 1.3 gives 20.8, rounded down to 20, which
        // is frame 4.
        monster.body.texture = runs[monster.kind][Math.floor(phase * FRAMES) % FRAMES];
        // Counts down only during a flash, and resets the tint once, in the step that uses up the
        // time.
        if (monster.flashLeft > 0 && (monster.flashLeft -= STEP) <= 0) monster.body.tint = 0xffffff;
      },
      leave: (monster) => pools.monsters.push(ground.removeChild(monster)),
      hit(monster, life) {
        monster.flashLeft = FLASH_SECONDS;
        monster.body.tint = 0xff8080;
        monster.bar.scale.x = life;
      },
    },
    shots: {
      enter: () => air.addChild(pools.shots.pop() ?? kitSprite('kit/star')),
      move(actor) {
        const { age, x, y } = actor;
        place(actor);
        // Emits when the number of sparks due by this age has passed a whole number. At 30 a
        // second and 60 steps a second, that is every other step. It gives at most one spark a
        // step, so a rate above 60 would need a loop.
        if (Math.floor(age * sparks.rate) > Math.floor((age - STEP) * sparks.rate))
          trails.emit(x, HEIGHT - y);
      },
      leave: (shot) => pools.shots.push(air.removeChild(shot)),
    },
    numbers: {
      enter: (damage) => top.addChild(spell(pools.numbers.pop() ?? new Container<Sprite>(), `${damage}`)),
      move(actor) {
        place(actor);
        actor.view.alpha = 1 - (actor.age / NUMBER_SECONDS) ** 4;
      },
      leave: (number) => pools.numbers.push(top.removeChild(number)),
    },
  });
  return {
    frame() {
      horde.step();
      trails.step();
      renderer.render(world);
    },
    end: () => world.destroy({ children: true }),
  };
}

function spell(number: Container<Sprite>, digits: string): Container<Sprite> {
  // Sprites are added but never removed, so a pooled number that once showed four digits keeps
  // four and hides the surplus ones.
  while (number.children.length < digits.length) number.addChild(new Sprite({ anchor: 0.5, scale: 48 / 56 }));
  for (const [i, sprite] of number.children.entries()) {
    sprite.visible = i < digits.length;
    // Hidden sprites keep their old texture, as there is no digit at their index.
    if (sprite.visible) sprite.texture = glyphOf(digits[i]).texture;
    sprite.x = (i - digits.length / 2) * 28;
  }
  return number;
}
