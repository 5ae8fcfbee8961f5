/*
 * Runs small animations and delayed callbacks through the tween engine. Some tweens act on the
 * node itself, while others drive a plain counter object and copy its value to the node or label
 * on each update, checking first that the target is still valid. The delay helpers build on one
 * another: runFunctionAfeterDelay goes through waitAction, and nodeLostBloodAction uses
 * excuteFunction. Looping effects have no completion callback and go on until something stops
 * them.
 */
import type { Point } from '#engine/Matrix';
import { Tween, tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import { randomInt } from '#engine/random';
import { stage } from '#engine/Stage';
import { Label } from '#engine/widgets/Label';
import type { ProgressBar } from '#engine/widgets/ProgressBar';
import { Sprite } from '#engine/widgets/Sprite';
import { MathUtil } from '#main/core/util/MathUtil';

const BAR_INTERVAL = 0.05;

/** Animates a progress bar in small steps, ending exactly at `to`. */
export function excuteBarAction(
  bar: ProgressBar,
  from: number,
  to: number,
  seconds: number,
  done?: () => void,
): void {
  // One second gives 20 steps. A duration under 0.05 seconds would give 0, so the minimum of 1
  // ensures that the bar still reaches its end and done is called.
  const steps = Math.max(1, Math.floor(seconds / BAR_INTERVAL));
  let step = 0;
  bar.progress = from;
  tween(bar)
    .delay(BAR_INTERVAL)
    .call(() => {
      step++;
      // Going from 0 to 1 in 20 steps, step 5 sets 0.25. The last step assigns the target
      // directly, so rounding can't leave the bar just short of it.
      bar.progress = step === steps ? to : from + ((to - from) * step) / steps;
      if (step === steps) done?.();
    })
    .repeat(steps)
    .start();
}

/** Runs the callback after a delay, using a tween on the node. */
export function excuteFunction(node: Node, delay: number, callback: () => void): void {
  tween(node).delay(delay).call(callback).start();
}

/** Animates a label's number from `from` to `to` over one second. */
export function refreshBenifitAction(node: Node, from: number, to: number, done?: () => void): void {
  const label = node.getComponent(Label);
  // The tween changes this object rather than the label, which is why show has to check the label
  // before each write.
  const count = { value: from };
  const show = () => {
    // Fractions round up, so a count of 3.2 shows as 4.
    if (label?.isValid) label.string = String(Math.ceil(count.value));
  };
  tween(count)
    .to(1, { value: to }, { onUpdate: show })
    .call(() => done?.())
    .start();
}

export function safeTimer(node: Node, interval: number, callback: () => void, tag = 0): void {
  // Stopping the tag's tweens first means a repeated call restarts the timer instead of adding a
  // second one. Two timers on the same node need different tags. The first callback comes after
  // one full interval.
  Tween.stopAll(node, tag);
  tween(node).tag(tag).delay(interval).call(callback).forever().start();
}

/**
 * Fades to a fifth of full opacity (51 of 255) and back, so a full cycle takes twice the given
 * seconds.
 */
export function commonFadeInOut(node: Node, seconds = 1): void {
  tween(node).to(seconds, { opacity: 51 }).to(seconds, { opacity: 255 }).forever().start();
}

/** Tweens the node through three scales in sequence. */
export function commonBang(
  node: Node,
  first: number,
  second: number,
  third: number,
  duration: number,
  done?: () => void,
): void {
  const chain = tween(node);
  // The duration applies to each scale, so 0.1 makes the whole sequence last 0.3 seconds.
  for (const scale of [first, second, third]) chain.to(duration, { scaleX: scale, scaleY: scale });
  chain.call(() => done?.()).start();
}

/** Blinks a node, pausing `gap` seconds between blinks, and optionally positions one of its children. */
export function addEffectToNodeWithGap(node: Node, gap: number, childName?: string, place?: Point): void {
  if (childName && place) node.getChildByName(childName)?.setPosition(place.x, place.y);
  // A full cycle takes one second plus the gap: a gap of 2 blinks every 3 seconds.
  tween(node).to(0.5, { opacity: 0 }).to(0.5, { opacity: 255 }).delay(gap).forever().start();
}

/**
 * Tied to the stage root and not to a particular screen, so the callback must check that whatever
 * it touches still exists.
 */
export function waitAction(callback: () => void, delay = 0.5): void {
  tween(stage.root).delay(delay).call(callback).start();
}

export function runFunctionAfeterDelay(callback: () => void, seconds: number): void {
  waitAction(callback, seconds);
}

/** Moves a node along a randomised Bézier curve. */
export function bezier(node: Node, to: Point, seconds: number, done?: () => void): void {
  const from = { x: node.x, y: node.y };
  // The control point is the midpoint shifted by up to 200 on each axis. Moving from (0, 0) to
  // (400, 0) puts it between 0 and 400 in x and between -200 and 200 in y.
  const bend = {
    x: (from.x + to.x) / 2 + randomInt(-200, 201),
    y: (from.y + to.y) / 2 + randomInt(-200, 201),
  };
  const way = { share: 0 };
  const move = () => {
    const point = MathUtil.twoBezier(way.share, from, bend, to);
    if (node.isValid) node.setPosition(point.x, point.y);
  };
  tween(way)
    .to(seconds, { share: 1 }, { onUpdate: move })
    .call(() => done?.())
    .start();
}

export function nodeLostBloodAction(node: Node): void {
  const sprite = node.getComponent(Sprite);
  if (!sprite) return;
  sprite.color = '#ff0000';
  // The sprite ends up white, not in the colour it had before.
  excuteFunction(node, 0.1, () => {
    sprite.color = '#ffffff';
  });
}

export function closeBtnEvent(node: Node): void {
  node.off('touch-end');
}
