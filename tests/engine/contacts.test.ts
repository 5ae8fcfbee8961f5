/*
 * Checks when colliders are told that they overlap, and which shapes count as overlapping. The
 * tests place colliders on nodes of their own, register listeners and step the stage, since
 * contacts are reported during a step. Most of them pin down the number and order of callbacks
 * while colliders move, grow, switch off or lose a listening view. The last test compares the
 * engine's answers on random scenes with a separate geometric check, built from the sampling
 * functions at the end.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { Component } from '#engine/Component';
import { BoxCollider } from '#engine/contact/BoxCollider';
import { CircleCollider } from '#engine/contact/CircleCollider';
import { Collider } from '#engine/contact/Collider';
import { contacts } from '#engine/contact/contacts';
import { PolygonCollider } from '#engine/contact/PolygonCollider';
import { Node } from '#engine/Node';
import { random, randomInt, seed } from '#engine/random';
import { stage } from '#engine/Stage';

const SHOT = 2;
const ENEMY = 16;

/**
 * Sets position and group before the node joins its parent, so the collider goes live with its
 * final values. The node is named after the class, which is where the names in the first test come
 * from.
 */
function place<T extends Collider>(type: new () => T, group: number, x = 0, y = 0, parent = stage.root): T {
  const node = new Node(type.name);
  node.setPosition(x, y);
  const collider = node.addComponent(type);
  collider.group = group;
  parent.addChild(node);
  return collider;
}

beforeEach(() => {
  stage.root.destroyAllChildren();
  // Shots and enemies are the one pair of groups that may meet, so two shots lying on each other
  // report nothing.
  contacts.setGroups([[SHOT, ENEMY]]);
});

describe('contacts', () => {
  it('tells both sides once for as long as an overlap lasts', () => {
    const told: string[] = [];
    const shot = place(CircleCollider, SHOT);
    // The circle reaches 50 to the right and the box, 50 to each side of x 60, begins at 10, so
    // they overlap.
    const enemy = place(BoxCollider, ENEMY, 60);
    shot.onBegin((own, other) => told.push(`${own.name} meets ${other.name}`));
    enemy.onBegin((own, other) => told.push(`${own.name} meets ${other.name}`));
    shot.onEnd(() => told.push('end'));
    for (let i = 0; i < 3; i++) stage.step(0.016);
    expect(told).toEqual([
      'CircleCollider<CircleCollider2D> meets BoxCollider<BoxCollider2D>',
      'BoxCollider<BoxCollider2D> meets CircleCollider<CircleCollider2D>',
    ]);
    enemy.node.x = 500;
    stage.step(0.016);
    enemy.node.x = 60;
    stage.step(0.016);
    // Skips the first two messages. Parting adds one end, and the return repeats both greetings in
    // the same order.
    expect(told.slice(2)).toEqual(['end', told[0], told[1]]);
  });

  it('tells a standing monster of every pulse', () => {
    const pulse = place(CircleCollider, SHOT);
    const enemy = place(CircleCollider, ENEMY, 10);
    let hits = 0;
    enemy.onBegin(() => hits++);
    for (let i = 1; i <= 4; i++) {
      // Off and on again without a step in between must still count as a new contact. The second
      // step then checks that it is told once.
      pulse.enabled = false;
      pulse.enabled = true;
      stage.step(0.016);
      stage.step(0.016);
      expect(hits).toBe(i);
    }
  });

  it('lets what an update brings to life start before it meets anybody', () => {
    const enemy = place(BoxCollider, ENEMY);
    const hit: Collider[] = [];
    class Shot extends Component {
      override start(): void {
        this.getComponent(Collider)!.onBegin((_own, other) => hit.push(other));
      }
    }
    class Caster extends Component {
      override update(): void {
        // The shot registers its listener in `start`, so it can only hear of the enemy if `start`
        // runs before contacts are reported in this same step.
        place(CircleCollider, SHOT).addComponent(Shot);
        // Casts once, or later steps would add more shots.
        this.enabled = false;
      }
    }
    enemy.addComponent(Caster);
    stage.step(0.016);
    expect(hit).toEqual([enemy]);
  });

  it('forgets the listeners of a view whose pooled node is used again', () => {
    const shot = place(CircleCollider, SHOT);
    const heard: string[] = [];
    for (const name of ['old', 'new']) {
      const view = shot.addComponent(Component);
      shot.onBegin(() => heard.push(name), view);
      // Destroys the view but keeps the collider. Passing the view to `onBegin` ties the listener
      // to it, so 'old' falls silent.
      if (name === 'old') view.destroy();
    }
    place(BoxCollider, ENEMY);
    stage.step(0.016);
    expect(heard).toEqual(['new']);
  });

  it('reports what a collider grows over, also when it grows inside a callback', () => {
    const bomb = place(CircleCollider, SHOT);
    bomb.radius = 1;
    const near = place(CircleCollider, ENEMY, 40);
    // With a radius of 1 the bomb touches `near`, which spans -10 to 90, but not this one, which
    // begins at 250. Only the growth to 300 in the callback brings them together.
    const far = place(CircleCollider, ENEMY, 300);
    const hit: Collider[] = [];
    bomb.onBegin((own, other) => {
      hit.push(other);
      (own as CircleCollider).radius = 300;
    });
    stage.step(0.016);
    stage.step(0.016);
    expect(hit).toEqual([near, far]);
  });

  it('stops telling a collider that switched itself off in a callback', () => {
    const shot = place(CircleCollider, SHOT);
    // All five overlap the shot at once, so the count would be 5 if switching off did not take
    // effect within the step.
    for (let i = 0; i < 5; i++) place(CircleCollider, ENEMY, i);
    let hits = 0;
    shot.onBegin((own) => {
      hits++;
      own.enabled = false;
    });
    stage.step(0.016);
    expect(hits).toBe(1);
  });

  it('follows node scale and rotation', () => {
    const beam = place(BoxCollider, SHOT);
    beam.setSize(100, 10);
    const enemy = place(CircleCollider, ENEMY, 0, 400);
    enemy.radius = 10;
    let hits = 0;
    beam.onBegin(() => hits++);
    // The beam is now 900 long, 450 to each side. Lying flat it passes far below the enemy at 400,
    // and upright it reaches it. Unscaled it would end at 50.
    beam.node.setScale(9, 1);
    stage.step(0.016);
    expect(hits).toBe(0);
    beam.node.angle = 90;
    stage.step(0.016);
    expect(hits).toBe(1);
  });

  it('finds what sampling finds on random scenes', () => {
    // A fixed seed keeps the scenes the same from run to run, so a failing pair can be found
    // again.
    seed(7);
    for (let scene = 0; scene < 20; scene++) {
      stage.root.destroyAllChildren();
      const found = new Set<string>();
      const make = (group: number) => {
        const holder = new Node('holder');
        holder.angle = randomInt(0, 360);
        holder.setScale(0.5 + random(), 0.5 + random());
        stage.root.addChild(holder);
        const type = [CircleCollider, BoxCollider, PolygonCollider][randomInt(0, 3)];
        const collider = place<Collider>(type, group, randomInt(-300, 300), randomInt(-300, 300), holder);
        collider.node.angle = randomInt(0, 360);
        // Gives circles an even scale, since an uneven one would stretch them into ellipses.
        if (collider instanceof CircleCollider) holder.setScale(holder.scaleX);
        if (collider instanceof PolygonCollider) {
          collider.setPoints([
            { x: 0, y: 0 },
            { x: 120, y: -40 },
            { x: 150, y: 30 },
            { x: 60, y: 70 },
          ]);
        }
        return collider;
      };
      const shots = Array.from({ length: 12 }, () => make(SHOT));
      const enemies = Array.from({ length: 12 }, () => make(ENEMY));
      shots.forEach((shot, i) => {
        shot.onBegin((_own, other) => found.add(`${i}-${enemies.indexOf(other)}`));
      });
      stage.step(0.016);
      shots.forEach((shot, i) => {
        enemies.forEach((enemy, j) => {
          const shared = sample(shot).some((p) => inside(enemy, p.x, p.y));
          // A shared sample point proves an overlap, so the engine must have found it. The reverse
          // is weaker: a thin overlap can slip between the points, so a pair found without one
          // passes if its samples come closer than 12.
          if (shared) expect(found, `scene ${scene}, pair ${i}-${j}`).toContain(`${i}-${j}`);
          else if (found.has(`${i}-${j}`)) expect(gap(shot, enemy)).toBeLessThan(12);
        });
      });
    }
  });
});

/** Sample points on a collider's shape, transformed to world space through the node. */
function sample(collider: Collider): { x: number; y: number }[] {
  const points: { x: number; y: number }[] = [];
  // The grid covers the largest shape, whose corner lies at x 150. Holders scale it by up to 1.5,
  // which spreads neighbouring points to 9 apart.
  for (let x = -160; x <= 160; x += 6) {
    for (let y = -160; y <= 160; y += 6)
      if (insideLocal(collider, x, y)) points.push(collider.node.toWorld(x, y));
  }
  return points;
}

function inside(collider: Collider, x: number, y: number): boolean {
  const p = collider.node.toLocal(x, y);
  return insideLocal(collider, p.x, p.y);
}

function insideLocal(collider: Collider, x: number, y: number): boolean {
  // Relies on default sizes, a radius of 50 and a box of 100 by 100, which `make` leaves as they
  // are.
  if (collider instanceof CircleCollider) return Math.hypot(x, y) <= 50;
  if (collider instanceof BoxCollider) return Math.abs(x) <= 50 && Math.abs(y) <= 50;
  // Must match the points that `make` gives to polygons.
  const corners = [
    [0, 0],
    [120, -40],
    [150, 30],
    [60, 70],
  ];
  return corners.every(([ax, ay], i) => {
    const [bx, by] = corners[(i + 1) % 4];
    // The cross product is not negative when the point lies on the inner side of the edge. For the
    // first edge, (60, 0) gives 2400 and is inside, while (60, -40) gives -2400 and is outside.
    return (bx - ax) * (y - ay) - (by - ay) * (x - ax) >= 0;
  });
}

function gap(one: Collider, two: Collider): number {
  const others = sample(two);
  return Math.min(
    ...sample(one).map((p) => Math.min(...others.map((q) => Math.hypot(p.x - q.x, p.y - q.y)))),
  );
}
