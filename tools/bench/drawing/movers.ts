// 300 monsters and 300 shots as plain sprites that move and collide.
import { Container, Sprite as PixiSprite, type WebGLRenderer } from 'pixi.js';
import { SpriteFrame } from '#engine/assets';
import { BoxCollider } from '#engine/contact/BoxCollider';
import { CircleCollider } from '#engine/contact/CircleCollider';
import { contacts } from '#engine/contact/contacts';
import { Node } from '#engine/Node';
import { textures } from '#engine/render/Textures';
import { stage } from '#engine/Stage';
import { Sprite } from '#engine/widgets/Sprite';
import { chance, type Field, HEIGHT, stepStage, WIDTH } from './Field';
import { kinds } from './Horde';

const COUNT = 300;
const SHOT = 2;
const ENEMY = 16;
const SHOT_RADIUS = 14;
const HALF_BOX = 40;
/** A shot can only hit monsters in its own row and the two adjacent ones. */
const ROW = SHOT_RADIUS + HALF_BOX;

/**
 * Both sides choose from these frames by the same index, so mover i shows the same picture on
 * each.
 */
const frames = kinds.map((kind) =>
  Object.assign(new SpriteFrame('bench', kind.name), { picture: kind.still(100), width: 100, height: 100 }),
);

interface Mover {
  x: number;
  y: number;
  dx: number;
  dy: number;
}

interface MoverField extends Field {
  /** How many contacts have begun. */
  begins(): number;
}

/** The shots, then the monsters. */
function movers(): Mover[] {
  // A new generator for each call gives both sides equal positions and speeds.
  const next = chance();
  return Array.from({ length: COUNT * 2 }, () => ({
    x: next() * WIDTH,
    y: next() * HEIGHT,
    dx: next() * 6 - 3,
    dy: next() * 6 - 3,
  }));
}

/**
 * Wraps at the edges: x = 1079 with dx = 3 becomes 2. The result stays from 0 to below the field's
 * size, which `rowOf` depends on.
 */
function move(mover: Mover): void {
  mover.x = (mover.x + mover.dx + WIDTH) % WIDTH;
  mover.y = (mover.y + mover.dy + HEIGHT) % HEIGHT;
}

/** Nodes with sprites and colliders, as the game has them. */
export function engineMovers(): MoverField {
  const all = movers();
  let begins = 0;
  contacts.setGroups([[SHOT, ENEMY]]);
  const field = new Node('field');
  stage.root.addChild(field);
  const nodes = all.map((_, i) => {
    const node = new Node('thing');
    const isShot = i < COUNT;
    node.setSize(isShot ? 40 : 100, isShot ? 40 : 100);
    node.addComponent(Sprite).frame = frames[i % frames.length];
    if (isShot) {
      const circle = node.addComponent(CircleCollider);
      circle.radius = SHOT_RADIUS;
      circle.group = SHOT;
      // Only the circles listen, so a contact isn't counted once more from the box's side.
      circle.onBegin(() => begins++);
    } else {
      const box = node.addComponent(BoxCollider);
      box.setSize(2 * HALF_BOX, 2 * HALF_BOX);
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
      stepStage();
    },
    begins: () => begins,
    end: () => field.destroy(),
  };
}

/** The hand-written baseline: PixiJS sprites, with the monsters bucketed by row. */
export function plainMovers(renderer: WebGLRenderer): MoverField {
  const all = movers();
  let begins = 0;
  // Starts at 1 so that the first frame is number 2. The zeros in `lastMet` then never look like
  // the previous frame, and contacts in the first frame count as begun.
  let frame = 1;
  const world = new Container({ scale: renderer.width / WIDTH });
  const sprites = all.map((_, i) => {
    const sprite = new PixiSprite(textures.of(frames[i % frames.length].picture));
    sprite.anchor.set(0.5);
    sprite.setSize(i < COUNT ? 40 : 100);
    return world.addChild(sprite);
  });
  // The height makes 40 rows of 54 units. The two extra rows, 0 and 41, stay empty, so a shot in
  // row 1 or 40 can look at both neighbours without a bounds check.
  const rows = Array.from({ length: Math.ceil(HEIGHT / ROW) + 2 }, (): number[] => []);
  const rowOf = ({ y }: Mover) => Math.floor(y / ROW) + 1;
  // Holds, for each pair of shot and monster, the number of the last frame in which they touched.
  const lastMet = new Int32Array(COUNT * COUNT);
  return {
    frame() {
      frame++;
      for (const row of rows) row.length = 0;
      // All movers have to move and all monsters have to be in their rows before the first shot is
      // tested.
      for (let i = 0; i < all.length; i++) {
        move(all[i]);
        // The simulation's y points up, that of PixiJS down.
        sprites[i].position.set(all[i].x, HEIGHT - all[i].y);
        if (i >= COUNT) rows[rowOf(all[i])].push(i - COUNT);
      }
      for (let i = 0; i < COUNT; i++) {
        const shot = all[i];
        for (let row = rowOf(shot) - 1, last = row + 2; row <= last; row++) {
          for (const j of rows[row]) {
            // The distance from the circle's centre to the nearest point of the box, per axis, and
            // 0 within the box's extent. A shot 50 across and 45 up from a monster has x = 10 and
            // y = 5; 125 is below 14 * 14 = 196, so they touch.
            const x = Math.max(0, Math.abs(shot.x - all[COUNT + j].x) - HALF_BOX);
            const y = Math.max(0, Math.abs(shot.y - all[COUNT + j].y) - HALF_BOX);
            if (x * x + y * y > SHOT_RADIUS * SHOT_RADIUS) continue;
            // A pair that also touched in the previous frame is still in the same contact.
            if (lastMet[i * COUNT + j] !== frame - 1) begins++;
            lastMet[i * COUNT + j] = frame;
          }
        }
      }
      renderer.render(world);
    },
    begins: () => begins,
    end: () => world.destroy({ children: true }),
  };
}
