/*
 * Checks the view helpers on a panel node that each test gets anew: taps, tweens, labels, bars,
 * clip events, particles and the developers' switches. Touches are emitted straight on the node,
 * and `pass` moves the faked clock and the stage forward in equal slices, so motions on frames and
 * pauses on the clock stay in step. Many checks are about the moment of a callback, so they look
 * both before and after time has passed.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { AnimationClip, assets } from '#engine/assets';
import { FrameAnimation } from '#engine/motion/FrameAnimation';
import { Particles } from '#engine/motion/Particles';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { Touch } from '#engine/Touch';
import { Button } from '#engine/widgets/Button';
import { Label } from '#engine/widgets/Label';
import { Sprite } from '#engine/widgets/Sprite';
import { GlobalSoundCtrl } from '#main/core/audio/GlobalSoundCtrl';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { AnimationCtrl } from '#main/core/view/AnimationCtrl';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { getLabelByPath, isActive } from '#main/core/view/NodeUtil';
import { ParticleCtrl } from '#main/core/view/ParticleCtrl';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { expectError, logged } from '#tests/log';

let node: Node;

beforeEach(() => {
  vi.useFakeTimers({ now: 1_700_000_000_000 });
  node = new Node('panel');
  stage.root.addChild(node);
});

afterEach(() => {
  node.destroy();
  vi.useRealTimers();
});

/** Advances the game and the clock together. */
function pass(seconds: number): void {
  // Cuts the time into slices of 20 ms, so 0.12 seconds make 6 frames. Rounding absorbs float
  // errors in the product, and the clock goes first, so timers that are due fire before the frame.
  for (let left = Math.round(seconds * 50); left > 0; left--) {
    vi.advanceTimersByTime(20);
    stage.step(0.02);
  }
}

function tap(): void {
  const touch = new Touch(0, 0, 0);
  node.emit('touch-start', touch);
  node.emit('touch-end', touch);
}

/** The sound table isn't loaded here, so every click logs this error. */
const NO_SOUND = 'no sound has the id S18';

describe('a node made a button', () => {
  it('clicks when it is back at its size, and ignores hasty taps', () => {
    expectError(NO_SOUND);
    // A size other than 1 shows that the button returns to the node's own scale and not to a fixed
    // one.
    node.setScale(1.2);
    const click = vi.fn();
    BtnUtil.btnTween(node, click);
    node.emit('touch-start', new Touch(0, 0, 0));
    pass(0.12);
    expect(node.scaleX).toBeCloseTo(0.9);
    node.emit('touch-end', new Touch(0, 0, 0));
    // Letting go only starts the way back. The click follows once the node has its 1.2 again, with
    // the node as its argument.
    expect(click).not.toHaveBeenCalled();
    pass(0.12);
    expect([node.scaleX, click.mock.calls]).toEqual([1.2, [[node]]]);
    tap();
    // Long enough for a delayed click to show up, so the hasty tap was dropped and not just put
    // off. It also ends the pause, so the next tap counts.
    pass(0.6);
    expect(click).toHaveBeenCalledTimes(1);
    tap();
    pass(0.12);
    expect(click).toHaveBeenCalledTimes(2);
  });

  it('can be left without a click, but not right after one', () => {
    expectError(NO_SOUND);
    const [click, press, cancel] = [vi.fn(), vi.fn(), vi.fn()];
    BtnUtil.btnClick(node, click, press, cancel);
    tap();
    // Straight after a click a cancel is ignored, so one touch can't both click and cancel. After
    // 0.6 seconds the same event gets through.
    node.emit('touch-cancel', new Touch(0, 0, 0));
    expect([click, press, cancel].map((callback) => callback.mock.calls.length)).toEqual([1, 1, 0]);
    pass(0.6);
    node.emit('touch-cancel', new Touch(0, 0, 0));
    expect(cancel).toHaveBeenCalledOnce();
    BtnUtil.clearEvent(node);
    // Waits out the pause after the last touch, so the silence that follows is due to clearEvent
    // alone.
    pass(0.6);
    tap();
    expect(click).toHaveBeenCalledOnce();
  });

  it('counts a tap once, however often the node was set up', () => {
    expectError(NO_SOUND);
    const click = vi.fn();
    for (let i = 0; i < 2; i++) BtnUtil.btnTween(node, click);
    tap();
    pass(0.2);
    expect(click).toHaveBeenCalledOnce();
  });

  it('sounds, unless it has a button that does', () => {
    expectError(NO_SOUND);
    // The counter is static and earlier tests have raised it, so it starts from 0 here. The null
    // below shows that a button may go without a click callback.
    GlobalSoundCtrl.effectAudioCount = 0;
    BtnUtil.btnClick(node, null);
    tap();
    node.addComponent(Button);
    tap();
    expect(GlobalSoundCtrl.effectAudioCount).toBe(1);
  });
});

describe('standard motions', () => {
  it('count numbers up in steps and end exactly', () => {
    const values: (number | string)[] = [];
    const add = (value: number | string) => values.push(value);
    TweenUtil.numberTween(node, 0.3, 0, 100, add, () => add('done'));
    pass(1);
    // 0.3 seconds are 15 frames, each adding 100/15 and rounded down: 6.67 gives 6, 13.33 gives
    // 13. The last frame calls the end callback first and then passes the exact 100.
    expect(values).toEqual([6, 13, 20, 26, 33, 40, 46, 53, 60, 66, 73, 80, 86, 93, 'done', 100]);
  });

  it('count down in one step, and not at all in no time', () => {
    const values: number[] = [];
    TweenUtil.numberTween(node, 0.3, 100, 50, (value) => values.push(value));
    pass(1);
    // With no duration the end value arrives within the call, rounded down from 7.9 to 7; no time
    // passes before the check.
    TweenUtil.numberTween(node, 0, 0, 7.9, (value) => values.push(value));
    expect(values).toEqual([50, 7]);
  });

  it('pop a panel in, close it, and pop it in again', () => {
    const bg = new Node('bg');
    node.addChild(bg);
    const done = vi.fn();
    // The second round starts from what closing left behind, a bg at scale 0, and has to bring it
    // back to full size.
    for (let i = 0; i < 2; i++) {
      TweenUtil.commonLayerPop(node);
      expect(bg.scaleX).toBe(0);
      pass(0.1);
      expect(bg.scaleX).toBe(1);
      TweenUtil.commonLayerClose(node, done);
      pass(0.1);
    }
    expect([bg.scaleX, done.mock.calls.length]).toEqual([0, 2]);
  });

  it('stop', () => {
    TweenUtil.breatheTween(node);
    pass(0.2);
    TweenUtil.stopTween(node);
    // Stopping leaves the scale where the breathing had brought it. It is read here and compared a
    // second later, to show that no part of the motion went on while the node floated.
    const { scaleX } = node;
    TweenUtil.flotageTween(node);
    pass(1);
    expect([node.scaleX, Math.round(node.y)]).toEqual([scaleX, 10]);
  });

  // The expected pairs are the start positions, 100 away from the node's place at (5, 5): side 1
  // begins at y 105 and side 3 at x -95. Side 5 has no offset, but the end callback still comes.
  it.each([
    [1, [5, 105]],
    [3, [-95, 5]],
    [5, [5, 5]],
  ])('slide a node in from side %i', (side, [x, y]) => {
    const done = vi.fn();
    node.setPosition(5, 5);
    ViewUtil.entryEffect(node, side, 100, 0.2, done);
    expect([node.x, node.y]).toEqual([x, y]);
    pass(0.3);
    expect([node.x, node.y, done.mock.calls.length]).toEqual([5, 5, 1]);
  });
});

describe('widgets', () => {
  it('are filled through themselves or their nodes', () => {
    // A node without a Label is passed over silently. Only something that is neither a label nor a
    // node, such as the empty object below, gets the message.
    ViewUtil.setLabelStr(node, 1);
    expect(logged('log')).toEqual([]);
    const label = node.addComponent(Label);
    ViewUtil.setLabelStr(node, 1);
    expect(label.string).toBe('1');
    ViewUtil.setLabelStr({} as Node, 1);
    expect(logged('log')).toContain('没有找到Label组件');
  });

  it('show a share only when they are of the filled type', () => {
    const sprite = node.addComponent(Sprite);
    // The sprite isn't of the filled type yet, so this call logs the error and sets nothing.
    ViewUtil.setBarPercent(node, 0.5);
    sprite.type = 'filled';
    ViewUtil.setBarPercent(node, 0.25);
    expect(sprite.fillRange).toBe(0.25);
    expectError('sprite的类型不支持进度条', 1);
  });

  it('are found by path', () => {
    const child = new Node('title');
    node.addChild(child);
    // Three separate failures, each returning null with its own warning: no parent, no node at the
    // path, and a node without a Label.
    expect([
      getLabelByPath(null, 'title'),
      getLabelByPath(node, 'none'),
      getLabelByPath(node, 'title'),
    ]).toEqual([null, null, null]);
    expect(logged('warn')).toEqual([
      expect.stringContaining('getLabelByPath: parent is null!'),
      expect.stringContaining('getLabelByPath: node is null!'),
      expect.stringContaining("getLabelByPath: Label Component isn't exist!"),
    ]);
    const label = child.addComponent(Label);
    expect(getLabelByPath(node, 'title')).toBe(label);
    // Only the parent is switched off, so the answer has to take the whole branch into account and
    // not just the child's own flag.
    node.active = false;
    expect(isActive(child)).toBe(false);
  });
});

it('calls back at moments of a clip, each node for itself', () => {
  // Both nodes share this one clip object, so an event or speed stored on the clip instead of the
  // controller would leak from one node to the other.
  const clip = Object.assign(new AnimationClip('creature', 'attack'), { duration: 1 });
  const players = [1, 2].map((id) => {
    const child = new Node();
    child.addComponent(FrameAnimation);
    const ctrl = child.addComponent(AnimationCtrl);
    ctrl.addClip(clip, 'atk');
    const [strike, finished] = [vi.fn(), vi.fn()];
    ctrl.setTriggeredEvent('atk', 0.5, strike, id);
    ctrl.finishedEvent = finished;
    node.addChild(child);
    return { ctrl, strike, finished };
  });
  const [first, second] = players;
  first.ctrl.setTimeScale(2);
  for (const { ctrl } of players) ctrl.play('atk');
  // At double speed the first node is 0.6 seconds into the clip and past the mark at 0.5, while
  // the second is only at 0.3.
  pass(0.3);
  expect([first.strike.mock.calls, second.strike.mock.calls]).toEqual([[[1]], []]);
  // Cleared before its mark is reached, so the second node never strikes, yet its clip still
  // reports the end.
  second.ctrl.clearTriggeredEvent();
  pass(1);
  expect(
    players.map(({ strike, finished }) => [strike.mock.calls.length, finished.mock.calls.length]),
  ).toEqual([
    [1, 1],
    [0, 1],
  ]);
});

it('plays all particles of a branch as one', () => {
  const child = new Node();
  node.addChild(child);
  const particles = child.addComponent(Particles);
  const ctrl = node.addComponent(ParticleCtrl);
  // The controller sits on the parent and the particles on its child; stopping has to find them
  // down the branch.
  ctrl.stop();
  expect([ctrl.particlesLength, particles.isPlaying]).toEqual([1, false]);
  ctrl.show();
  expect(particles.isPlaying).toBe(true);
  // With this flag set, show leaves the particles stopped, even though they were playing just
  // before.
  ctrl.unPlayOnEnable = true;
  ctrl.show();
  expect(particles.isPlaying).toBe(false);
});

it("opens the developers' switches over the game", async () => {
  vi.useRealTimers();
  const canvas = new Node('Canvas');
  node.addChild(canvas);
  assets.install({
    // The prefab creates a node without a name, so the 'DebugSwitch' expected below must come from
    // the prefab's path.
    resources: async () => ({ default: { prefabs: { 'prefab/DebugSwitch': { create: () => new Node() } } } }),
  });
  await DebugSwitch.openDebugSwitchDialog();
  await vi.waitFor(() => expect(canvas.children.map(({ name }) => name)).toEqual(['DebugSwitch']));
});
