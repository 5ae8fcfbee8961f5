/*
 * Times how long a screen takes to be built, attached to the stage and stepped through one frame,
 * and how much the heap grows when a cached screen is shown and hidden again and again. Untimed
 * rounds come before both measurements.
 */
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { bare } from '#bundles/kit/Layout';
import { stage } from '#engine/Stage';
import { ready } from '#main/lang/TextKey';
import { median } from './median';

const ROWS = 24;

/** A pop-up with a list: about 300 nodes. */
const layout = bare((ui) =>
  ui.node(
    { name: 'screen', w: 1080, h: 2160, edges: 'all' },
    ui.scroll(
      { w: 900, h: 1500 },
      ...Array.from({ length: ROWS }, () =>
        ui.node(
          { w: 880, h: 200, picture: 'kit/panel/row' },
          ui.label(ready('领取'), { x: -300 }),
          ui.row(
            { gapX: 10 },
            ...Array.from({ length: 3 }, () =>
              ui.node({ picture: 'kit/frame/3' }, ui.text('12'), ui.sprite('kit/star')),
            ),
          ),
          ui.button(ready('确定'), { x: 340 }),
        ),
      ),
    ),
  ),
);

/** Builds, shows and closes a screen repeatedly. */
export function benchOpenScreen(): { nodes: number; ms: number; grownBytes: number } {
  const open = () => {
    const node = layout.create();
    stage.root.addChild(node);
    stage.step(1 / 60);
    return node;
  };
  const first = open();
  let nodes = 0;
  const count = (node: typeof first) => {
    nodes++;
    node.children.forEach(count);
  };
  count(first);
  first.destroy();
  // These rounds let V8 compile the code that the timed rounds use.
  for (let i = 0; i < 20; i++) open().destroy();
  const times: number[] = [];
  for (let i = 0; i < 60; i++) {
    const from = performance.now();
    const node = open();
    // The time is taken before `destroy`, so closing isn't part of it.
    times.push(performance.now() - from);
    node.destroy();
  }
  return { nodes, ms: median(times), grownBytes: growthOfReuse() };
}

/** Bytes retained after showing and hiding a cached node 2000 times. */
function growthOfReuse(): number {
  const node = layout.create();
  const round = () => {
    stage.root.addChild(node);
    stage.step(1 / 60);
    node.removeFromParent();
  };
  // What is allocated just once, such as filled caches, should be there before the first reading
  // of the heap.
  for (let i = 0; i < 200; i++) round();
  collect();
  const before = process.memoryUsage().heapUsed;
  for (let i = 0; i < 2000; i++) round();
  collect();
  const grown = process.memoryUsage().heapUsed - before;
  // The node lives until both readings are done, so its own memory cancels out.
  node.destroy();
  return grown;
}

/** The garbage collector, which V8 exposes only with a flag. */
const collect = (() => {
  // The flag applies to contexts made after it is set, so `gc` has to come from a new one.
  setFlagsFromString('--expose-gc');
  return runInNewContext('gc') as () => void;
})();
