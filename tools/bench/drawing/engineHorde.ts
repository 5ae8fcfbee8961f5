/*
 * Draws the simulated battle with the engine's layouts and nodes, in three layers for monsters,
 * shots and damage numbers. Horde decides what enters, moves and leaves; the casts here take nodes
 * from pools and put them back. The pictures are warmed before the horde takes its first node and
 * are released at the end. Each frame steps the simulation, then sorts the monsters, then steps
 * the stage, so the stage sees the finished order.
 */
import { bare, type Layout } from '#bundles/kit/Layout';
import { part } from '#bundles/kit/Ui';
import { Particles } from '#engine/motion/Particles';
import { Skeleton } from '#engine/motion/Skeleton';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { warmPictures } from '#engine/warmPictures';
import { Label } from '#engine/widgets/Label';
import { Sprite } from '#engine/widgets/Sprite';
import { type Field, stepStage } from './Field';
import { type Actor, FLASH_SECONDS, Horde, kinds, NUMBER_SECONDS, sparks } from './Horde';

/** With the empty nodes that the game's monsters and projectiles carry. */
const monsters = kinds.map((figure) =>
  bare((ui) =>
    ui.node(
      {},
      ui.sprite('kit/shadow', { w: 120, h: 36 }),
      ui.node({ name: 'spine', with: [part(Skeleton, { figure, defaultClip: 'run' })] }),
      ui.node({ name: 'WeaknessPoint' }),
      ui.node({ name: 'HeadEffect' }),
      ui.node(
        { y: figure.height + 18 },
        ui.sprite(
          'kit/life/track',
          { w: 84, h: 14 },
          ui.sprite('kit/life/red', { name: 'Bar', w: 78, h: 8, type: 'filled' }),
        ),
      ),
    ),
  ),
);
const shot = bare((ui) =>
  ui.node({}, ui.widget(Particles, { spec: sparks }, []), ui.sprite('kit/star', { w: 48, h: 48 })),
);
const number = bare((ui) => ui.widget(Label, { bitmap: true, fontSize: 48 }, []));

/** The battle built from layouts and pooled nodes, as in the game. */
export async function engineHorde(): Promise<Field & { warmMs: number }> {
  const from = performance.now();
  const warm = await warmPictures([...monsters, shot, number]);
  const warmMs = performance.now() - from;
  const [ground, air, top] = ['ground', 'air', 'top'].map((name) => new Node(name));
  for (const layer of [ground, air, top]) stage.root.addChild(layer);
  // Each layout has its own pool, because a monster's node is built for the figure of one kind.
  const pools = new Map([...monsters, shot, number].map((layout) => [layout, [] as Node[]]));
  // Tells which pool a node belongs to, as `leave` gets only the node. Its keys are also the list
  // of all nodes ever taken, which `end` needs.
  const homes = new Map<Node, Node[]>();

  function take(layout: Layout, layer: Node): Node {
    const pool = pools.get(layout)!;
    const node = pool.pop() ?? layout.create();
    homes.set(node, pool);
    layer.addChild(node);
    return node;
  }
  function leave(node: Node): void {
    // The node is only detached, not destroyed, so `take` can add it to a layer again.
    node.removeFromParent();
    homes.get(node)!.push(node);
  }
  const move = ({ view, x, y }: Actor<Node>) => view.setPosition(x, y);

  const horde = new Horde<Node, Node, Node>({
    monsters: {
      enter: (kind) => take(monsters[kind], ground),
      move,
      leave,
      hit(node, life) {
        node.getComponentInChildren(Skeleton)!.flash(FLASH_SECONDS);
        // The bar is found by the name it has in the monster layout, so the two must change
        // together.
        node.find('Bar')!.getComponent(Sprite)!.fillRange = life;
      },
    },
    shots: { enter: () => take(shot, air), move, leave },
    numbers: {
      enter(damage) {
        const node = take(number, top);
        node.getComponent(Label)!.string = `${damage}`;
        return node;
      },
      move(actor) {
        move(actor);
        // The fourth power keeps a number nearly opaque until late: halfway through its time the
        // opacity is still 255 * (1 - 0.0625), about 239.
        actor.view.opacity = 255 * (1 - (actor.age / NUMBER_SECONDS) ** 4);
      },
      leave,
    },
  });
  return {
    warmMs,
    frame() {
      horde.step();
      // Monsters further down the field come later in the list and so cover those behind them.
      ground.children.sort((a, b) => b.y - a.y);
      ground.childrenSorted();
      stepStage();
    },
    end() {
      // Pooled nodes have no parent, so destroying the layers wouldn't reach them.
      for (const node of [ground, air, top, ...homes.keys()]) node.destroy();
      warm.release();
    },
  };
}
