/*
 * Times the engine against a hand-written loop on equal scenes: 300 shots and 300 enemies drift
 * over a field that wraps at its edges, and new contacts are counted. Both sides build their own
 * copy of one repeatable list of movers and offer the same functions to play a frame, read the
 * count and clean up. The comparison plays them alternately on one display and is put on the
 * global object. The stage is paused at load, and the engine's side resumes it just for its own
 * step.
 */
import { Container, Sprite as PixiSprite } from 'pixi.js';
import { monsters } from '#bundles/creature/figures';
import creatures from '#bundles/creature/index';
import { SpriteFrame } from '#engine/assets';
import { BoxCollider } from '#engine/contact/BoxCollider';
import { CircleCollider } from '#engine/contact/CircleCollider';
import { contacts } from '#engine/contact/contacts';
import { Node } from '#engine/Node';
import { Display } from '#engine/render/Display';
import { textures } from '#engine/render/Textures';
import { stage } from '#engine/Stage';
import { Sprite } from '#engine/widgets/Sprite';
import { median } from './median';

const COUNT = 300;
const SHOT = 2;
const ENEMY = 16;
const WIDTH = 1080;
const HEIGHT = 2160;

const display = new Display();
await display.open(document.body);
stage.pause();

const pictures = Object.keys(monsters)
  .slice(0, 12)
  .map((name) => creatures.picture!(name)!);

interface Mover {
  x: number;
  y: number;
  dx: number;
  dy: number;
}

/** The same places and speeds for both. */
function movers(): Mover[] {
  // The fixed seed gives both fields equal lists, yet separate objects, which matters because move
  // changes them in place. The products stay below 2^53, so the arithmetic is exact.
  let state = 7;
  const next = () => {
    state = (state * 48271) % 2147483647;
    return state / 2147483647;
  };
  return Array.from({ length: COUNT * 2 }, () => ({
    x: next() * WIDTH,
    y: next() * HEIGHT,
    dx: next() * 6 - 3,
    dy: next() * 6 - 3,
  }));
}

function move(mover: Mover): void {
  // Adding the width first keeps the remainder from going negative: x = 1 with dx = -3 gives 1078
  // % 1080 = 1078, near the other edge.
  mover.x = (mover.x + mover.dx + WIDTH) % WIDTH;
  mover.y = (mover.y + mover.dy + HEIGHT) % HEIGHT;
}

/** Nodes with sprites and colliders, as the game has them. */
function engineField(): { frame: () => void; begins: () => number; end: () => void } {
  const all = movers();
  let begins = 0;
  contacts.setGroups([[SHOT, ENEMY]]);
  const field = new Node('field');
  stage.root.addChild(field);
  const nodes = all.map((_, i) => {
    const picture = pictures[i % pictures.length];
    const node = new Node('thing');
    const isShot = i < COUNT;
    node.setSize(isShot ? 40 : 100, isShot ? 40 : 100);
    const frame = Object.assign(new SpriteFrame('bench', `${i % pictures.length}`), {
      picture,
      width: 180,
      height: 180,
    });
    node.addComponent(Sprite).frame = frame;
    if (isShot) {
      const circle = node.addComponent(CircleCollider);
      circle.radius = 14;
      circle.group = SHOT;
      circle.onBegin(() => begins++);
    } else {
      const box = node.addComponent(BoxCollider);
      box.setSize(80, 80);
      box.group = ENEMY;
    }
    field.addChild(node);
    return node;
  });
  return {
    frame() {
      for (let i = 0; i < all.length; i++) {
        move(all[i]);
        nodes[i].setPosition(all[i].x, all[i].y);
      }
      stage.resume();
      stage.step(1 / 60);
      stage.pause();
    },
    begins: () => begins,
    end: () => field.destroy(),
  };
}

/** The shortest loop that does the same: sprites of the drawing library, and every pair looked at. */
function plainField(): { frame: () => void; begins: () => number; end: () => void } {
  const all = movers();
  let begins = 0;
  const world = new Container();
  const scale = display.canvas.clientWidth / WIDTH;
  world.scale.set(scale);
  const sprites = all.map((_, i) => {
    const sprite = new PixiSprite(textures.of(pictures[i % pictures.length]));
    sprite.anchor.set(0.5);
    sprite.setSize(i < COUNT ? 40 : 100);
    world.addChild(sprite);
    return sprite;
  });
  // One byte per pair, at shot * COUNT + enemy, remembers the last frame, so a lasting contact
  // counts once, when it begins.
  const touching = new Uint8Array(COUNT * COUNT);
  return {
    frame() {
      for (let i = 0; i < all.length; i++) {
        move(all[i]);
        // The vertical axis of Pixi points down, so a mover at y = 0 is drawn at 2160, the bottom.
        sprites[i].position.set(all[i].x, HEIGHT - all[i].y);
      }
      for (let i = 0; i < COUNT; i++) {
        const shot = all[i];
        for (let j = 0; j < COUNT; j++) {
          const enemy = all[COUNT + j];
          // The gap from the circle's centre to the box, whose half side is 40, and zero within
          // it. Offsets of 50 and 45 leave 10 and 5, and 100 + 25 is within 196, so they meet.
          // Offsets of 52 and 52 leave 144 + 144, a miss at the corner.
          const x = Math.max(0, Math.abs(shot.x - enemy.x) - 40);
          const y = Math.max(0, Math.abs(shot.y - enemy.y) - 40);
          const meets = x * x + y * y <= 14 * 14 ? 1 : 0;
          if (meets && !touching[i * COUNT + j]) begins++;
          touching[i * COUNT + j] = meets;
        }
      }
      display.renderer.render(world);
    },
    begins: () => begins,
    end: () => world.destroy({ children: true }),
  };
}

/** Both take turns, so that a busy moment of the machine hits them alike. */
async function compare() {
  const fields = { engine: engineField(), plain: plainField() };
  const times = { engine: [] as number[], plain: [] as number[] };
  for (let i = 0; i < 1500; i++) {
    for (const name of ['engine', 'plain'] as const) {
      const from = performance.now();
      fields[name].frame();
      // The first 1000 rounds warm up the code untimed, which leaves 500 samples a side.
      if (i >= 1000) times[name].push(performance.now() - from);
    }
    // Lets the browser have a frame now and then, outside the timed stretch.
    if (i % 5 === 0) await new Promise((resolve) => requestAnimationFrame(resolve));
  }
  const result = {
    engine: median(times.engine),
    plain: median(times.plain),
    begins: [fields.engine.begins(), fields.plain.begins()],
  };
  fields.engine.end();
  fields.plain.end();
  return result;
}

export type Comparison = Awaited<ReturnType<typeof compare>>;

Object.assign(globalThis, { compare });
