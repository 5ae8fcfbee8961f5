/*
 * Tests the helpers that build nodes, look them up by path, move a progress bar and show the
 * reconnect layer. They work on a `Canvas` node that is put on the stage before each test and
 * destroyed afterwards, along with any running tweens. `grow` builds the trees in which the
 * helpers search, and `stage.step` moves time on by hand.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Tween } from '#engine/motion/Tween';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { Label } from '#engine/widgets/Label';
import { ProgressBar } from '#engine/widgets/ProgressBar';
import * as common from '#main/core/older/common/CommonFunction';
import { expectError } from '#tests/log';

let canvas: Node;

beforeEach(() => {
  canvas = new Node('Canvas');
  stage.root.addChild(canvas);
});

afterEach(() => {
  canvas.destroy();
  Tween.stopEverything();
});

/** Creates nodes under `root` along a path such as "bg/lab". */
function grow(root: Node, path: string): Node {
  return path.split('/').reduce((parent, name) => {
    // A node that is already there is reused, so paths with the same beginning share their
    // parents.
    const known = parent.getChildByName(name);
    const node = known ?? new Node(name);
    if (!known) parent.addChild(node);
    return node;
  }, root);
}

describe('built nodes', () => {
  it('cover their parent', () => {
    canvas.setSize(300, 200);
    const node = common.createStretchNode();
    canvas.addChild(node);
    expect([node.width, node.height]).toEqual([300, 200]);
  });

  it('carry their text', () => {
    const label = common.createNormalText('攻击').getComponent(Label);
    expect([label?.string, label?.fontSize, label?.color]).toEqual(['攻击', 23, '#ffffff']);
  });

  it('are found by the paths of a table, up to the first gap', () => {
    const title = grow(canvas, 'bg/title');
    const found: Record<string, Node> = {};
    // The table is walked in order and stops at `b`, so `c` is not filled in although `bg` exists.
    common.dataToUI({ a: 'bg.title', b: 'bg.none', c: 'bg' }, canvas, found);
    expect(found).toEqual({ a: title });
    expectError('Could ! find name:  none');
  });
});

it('moves a bar in steps and ends exactly', () => {
  const bar = canvas.addComponent(ProgressBar);
  const done = vi.fn();
  common.excuteBarAction(bar, 0, 0.7, 0.2, done);
  stage.step(0.1);
  expect(bar.progress).toBeCloseTo(0.35);
  // Together the steps make 0.3 s for a motion of 0.2 s; the overshoot must neither pass 0.7 nor
  // call `done` twice.
  stage.step(0.2);
  expect([bar.progress, done.mock.calls.length]).toEqual([0.7, 1]);
});

it('shows the layer of a lost connection, smaller over a battle', () => {
  const layer = grow(canvas, 'ConectLayer');
  const label = grow(layer, 'bg/lab').addComponent(Label);
  layer.active = false;
  common.updateReconnectLayer(true, '连接中');
  expect([layer.active, layer.scaleX, label.string]).toEqual([true, 1, '连接中']);
  const battle = grow(canvas, 'FightNode');
  common.updateReconnectLayer(true);
  // The battle node was added after the layer, so index 1 shows that the layer has moved in front
  // of it.
  expect([layer.scaleX, layer.siblingIndex]).toEqual([1 / 1.5, 1]);
  battle.active = false;
  common.updateReconnectLayer(false);
  // Hiding the layer once the battle is inactive also takes back the smaller scale.
  expect([layer.active, layer.scaleX]).toEqual([false, 1]);
});
