/*
 * Times the engine's contact step on drifting colliders and counts the begun contacts a second
 * time by testing all pairs. In each frame the colliders move first, then the timed step runs, and
 * the slow search follows outside the timing. Both counts are returned with the mean time of a
 * step, so the caller can compare them.
 */
import { BoxCollider } from '#engine/contact/BoxCollider';
import { CircleCollider } from '#engine/contact/CircleCollider';
import type { Collider } from '#engine/contact/Collider';
import { contacts } from '#engine/contact/contacts';
import { overlap } from '#engine/contact/overlap';
import { Node } from '#engine/Node';
import { random, seed } from '#engine/random';
import { stage } from '#engine/Stage';

const SHOT = 2;
const ENEMY = 16;
const COUNT = 300;
const FRAMES = 600;

/** 300 moving circles against 300 moving boxes, verified against a brute-force search. */
export function benchContacts(): { frameMs: number; begins: number; expected: number } {
  seed(1);
  contacts.setGroups([[SHOT, ENEMY]]);
  const field = new Node('field');
  stage.root.addChild(field);
  let begins = 0;
  const shots = Array.from({ length: COUNT }, () => mover(field, CircleCollider, SHOT, 14));
  const enemies = Array.from({ length: COUNT }, () => mover(field, BoxCollider, ENEMY, 60));
  for (const { collider } of shots) collider.onBegin(() => begins++);

  let spent = 0;
  let expected = 0;
  let met = new Set<number>();
  for (let frame = 0; frame < FRAMES; frame++) {
    for (const { collider, dx, dy } of [...shots, ...enemies]) drift(collider.node, dx, dy);
    const from = performance.now();
    contacts.step();
    spent += performance.now() - from;
    const now = new Set<number>();
    shots.forEach((shot, i) => {
      enemies.forEach((enemy, j) => {
        // Gives each pair its own number: shot 2 and enemy 5 make 2 * 300 + 5 = 605. No two pairs
        // clash, since j stays below COUNT.
        if (overlap(shot.collider, enemy.collider)) now.add(i * COUNT + j);
      });
    });
    // A contact begins when a pair overlaps now but didn't in the frame before, so a pair that
    // parts and meets again counts twice.
    for (const pair of now) if (!met.has(pair)) expected++;
    met = now;
  }
  field.destroy();
  return { frameMs: spent / FRAMES, begins, expected };
}

/**
 * `size` is the radius of a circle but the full side of a box.
 */
function mover(field: Node, type: new () => Collider, group: number, size: number) {
  const node = new Node(type.name);
  node.setPosition(random() * 1080, random() * 2160);
  const collider = node.addComponent(type);
  collider.group = group;
  if (collider instanceof CircleCollider) collider.radius = size;
  if (collider instanceof BoxCollider) collider.setSize(size, size);
  field.addChild(node);
  return { collider, dx: random() * 10 - 5, dy: random() * 10 - 5 };
}

function drift(node: Node, dx: number, dy: number): void {
  // The added field size keeps the remainder from going negative: x = 2 with dx = -5 gives 1077,
  // at the opposite edge.
  node.setPosition((node.x + dx + 1080) % 1080, (node.y + dy + 2160) % 2160);
}
