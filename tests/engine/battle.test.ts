/*
 * Plays twenty seconds of a simulated battle through the engine's contacts, tweens, schedules and
 * clips, and checks that the same seed gives the same battle. `play` builds the scene and lets
 * schedules drive it: monsters spawn, shots aim at the lowest one, and a moving storm switches its
 * collider on and off. Contact callbacks carry damage to `MonsterView.hit`, which writes the log
 * and gives dead monsters' nodes back to their pool. The views share one `Battle` and change its
 * wall, log and set of monsters, so they need that reference before their node goes live.
 */
import { afterEach, expect, it } from 'vitest';
import { Component } from '#engine/Component';
import { BoxCollider } from '#engine/contact/BoxCollider';
import { CircleCollider } from '#engine/contact/CircleCollider';
import { Collider } from '#engine/contact/Collider';
import { contacts } from '#engine/contact/contacts';
import { Skeleton } from '#engine/motion/Skeleton';
import { tween } from '#engine/motion/Tween';
import { Node } from '#engine/Node';
import { randomInt, seed } from '#engine/random';
import { stage } from '#engine/Stage';
import { clearStage, run } from '#tests/engine/headless';
import { stickFigure } from '#tests/engine/stickFigure';

afterEach(clearStage);

const SHOT = 2 ** 1;
const ENEMY = 2 ** 4;
const WALL_LINE = 400;

/** A LIFO node pool, as in the game. Pooled nodes keep their collider and lose their view. */
class Pool {
  /**
   * Counts nodes built, not nodes taken. The test compares it with `spawned` to show that nodes
   * are reused.
   */
  made = 0;
  private readonly idle: Node[] = [];

  constructor(private readonly make: () => Node) {}

  take(): Node {
    const node = this.idle.pop();
    if (!node) this.made++;
    return node ?? this.make();
  }

  /** The node may be reused before its old view is destroyed. */
  release(view: Component): void {
    const { node } = view;
    this.idle.push(node);
    node.removeFromParent();
    view.destroy();
  }
}

class Battle {
  wall = 500;
  spawned = 0;
  readonly field = new Node('field');
  readonly log: string[] = [];
  readonly monsters = new Set<MonsterView>();
  readonly monsterNodes = new Pool(() => {
    const node = new Node('m1');
    const box = node.addComponent(BoxCollider);
    box.group = ENEMY;
    box.setSize(80, 80);
    const spine = new Node('spine');
    spine.addComponent(Skeleton).figure = stickFigure({ run: 0.8, attack: 0.6 });
    node.addChild(spine);
    return node;
  });
  readonly shotNodes = new Pool(() => {
    const node = new Node('shot');
    const circle = node.addComponent(CircleCollider);
    circle.group = SHOT;
    circle.radius = 20;
    return node;
  });

  /** The view is added and initialised before the node enters the field. */
  spawn(x: number, y: number, life: number, splits: boolean): void {
    this.spawned++;
    const node = this.monsterNodes.take();
    const view = node.addComponent(MonsterView);
    // The node is still off the stage here, so no hook of the view has run when these fields
    // arrive.
    Object.assign(view, { battle: this, life, splits });
    node.setPosition(x, y);
    this.monsters.add(view);
    this.field.addChild(node);
  }

  shoot(): void {
    // Sorts a copy by height, so the first entry is the monster closest to the wall. An empty set
    // gives no target.
    const [target] = [...this.monsters].sort((a, b) => a.node.y - b.node.y);
    if (!target) return;
    const node = this.shotNodes.take();
    const view = node.addComponent(ShotView);
    view.battle = this;
    node.setPosition(540, 100);
    // A target straight above at (540, 1900) gives an angle of 90 degrees, so dx is about 0 and dy
    // 1500.
    const angle = Math.atan2(target.node.y - 100, target.node.x - 540);
    Object.assign(view, { dx: Math.cos(angle) * 1500, dy: Math.sin(angle) * 1500 });
    this.field.addChild(node);
  }
}

class MonsterView extends Component {
  battle: Battle;
  life: number;
  splits: boolean;
  private spine: Skeleton;

  override start(): void {
    this.spine = this.node.getComponentInChildren(Skeleton)!;
    this.spine.on('start', this.onClip, this);
    this.spine.on('complete', this.onClipEnd, this);
    this.spine.play('run', true);
  }

  override update(dt: number): void {
    if (this.spine.playing !== 'run') return;
    // The clamp makes the equality test below exact. At 60 frames a second a step is 4 units, so
    // from 402 the monster lands on 400, not 398.
    this.node.y = Math.max(WALL_LINE, this.node.y - 240 * dt);
    if (this.node.y === WALL_LINE) this.spine.play('attack');
  }

  /** The hit lands when the clip starts. */
  onClip(name: string): void {
    if (name === 'attack') this.battle.wall -= 5;
  }

  onClipEnd(name: string): void {
    // Playing the clip anew makes it report another start, and that start is what costs the wall
    // its next 5 points.
    if (name === 'attack') this.spine.play('attack');
  }

  hit(damage: number, by: string): void {
    this.life -= damage;
    // Read before the release, because a destroyed component no longer has its node.
    const { battle, node, splits } = this;
    battle.log.push(`${by} ${damage} at ${node.x.toFixed(3)} ${node.y.toFixed(3)}`);
    if (this.life > 0) return;
    const { x, y } = node;
    battle.monsters.delete(this);
    battle.monsterNodes.release(this);
    // The child reuses the node that its parent just released.
    if (splits) battle.spawn(Math.min(1000, x + 90), y + 60, 20, false);
  }
}

class ShotView extends Component {
  battle: Battle;
  dx: number;
  dy: number;

  override start(): void {
    this.getComponent(Collider)!.onBegin(this.onHit, this);
  }

  override update(dt: number): void {
    this.node.setPosition(this.node.x + this.dx * dt, this.node.y + this.dy * dt);
    // Ends shots that miss. Targets stand at 400 or higher and shots start at 100, so dy is
    // positive and the limit is reached.
    if (this.node.y > 2200) this.battle.shotNodes.release(this);
  }

  onHit(_own: Collider, other: Collider): void {
    const monster = other.getComponent(MonsterView)!;
    // The shot leaves the field before the damage is dealt, as the hit may itself release and
    // respawn nodes.
    this.battle.shotNodes.release(this);
    monster.hit(randomInt(10, 30), 'shot');
  }
}

/** Damages everything inside once per pulse, by enabling its collider briefly. */
class StormView extends Component {
  pulses = 0;

  override start(): void {
    const circle = this.getComponent(CircleCollider)!;
    circle.onBegin((_own, other) => other.getComponent(MonsterView)?.hit(3, `pulse ${this.pulses}`));
    // Switching the collider on again begins a new contact, so a monster that stays inside is hurt
    // by the next pulse too.
    this.schedule(() => {
      this.pulses++;
      circle.enabled = true;
      this.scheduleOnce(() => {
        circle.enabled = false;
      }, 0.03);
    }, 0.3);
  }
}

function play(chance: number): Battle {
  seed(chance);
  contacts.setGroups([[SHOT, ENEMY]]);
  const battle = new Battle();
  stage.root.addChild(battle.field);
  const storm = new Node('storm');
  const circle = storm.addComponent(CircleCollider);
  circle.group = SHOT;
  circle.radius = 200;
  circle.enabled = false;
  storm.addComponent(StormView);
  storm.setPosition(300, WALL_LINE);
  battle.field.addChild(storm);
  tween(storm).by(2, { x: 500 }).by(2, { x: -500 }).forever().start();
  const master = storm.addComponent(Component);
  master.schedule(
    () => battle.spawn(randomInt(80, 1000), 1900, randomInt(30, 90), randomInt(0, 2) === 1),
    0.45,
  );
  master.schedule(() => battle.shoot(), 0.15);
  run(20);
  for (const { node } of battle.monsters) {
    // A box and one view: a third component would be a view left over from an earlier use of the
    // node.
    expect(node.components).toHaveLength(2);
    expect(node.isLive).toBe(true);
  }
  battle.field.destroy();
  return battle;
}

it('plays a battle on pooled nodes, and the same one again from the same chance', () => {
  const battle = play(11);
  const hits = (what: string) => battle.log.filter((line) => line.startsWith(what)).length;
  expect(battle.wall).toBeLessThan(500);
  expect(hits('shot')).toBeGreaterThan(50);
  expect(hits('pulse')).toBeGreaterThan(20);
  expect(battle.spawned).toBeGreaterThan(2 * battle.monsterNodes.made);
  // A shot flying straight up needs 1.4 seconds from 100 to 2200, so at one per 0.15 seconds about
  // ten are in the air.
  expect(battle.shotNodes.made).toBeLessThan(12);
  const again = play(11);
  expect([again.wall, again.log]).toEqual([battle.wall, battle.log]);
  expect(play(12).log).not.toEqual(battle.log);
});
