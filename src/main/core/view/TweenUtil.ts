import { Tween, tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';

interface Scale {
  x: number;
  y: number;
}

const POP_SECONDS = 0.08;
const NUMBER_INTERVAL = 0.02;

/** Tweens shared by all screens. */
export class TweenUtil {
  /** Scales a panel's inner node up to full size. */
  static commonLayerPop(node: Node, childName = 'bg'): void {
    grow(node.getChildByName(childName) ?? node, node.scaleX || 1, node.scaleY || 1);
  }

  /** For panels with a mask: the mask is anchored to the screen edges, so only the inner node is scaled. */
  static commonLayerPop2(node: Node, _maskName = 'maskBg'): void {
    TweenUtil.commonLayerPop(node);
  }

  static commonLayerClose(node: Node, onDone?: () => void): void {
    tween(node.getChildByName('bg') ?? node)
      .to(POP_SECONDS, { scaleX: 0, scaleY: 0 })
      .call(() => onDone?.())
      .start();
  }

  static breatheTween(node: Node, duration = 0.5, factor = 1.1): void {
    const { scaleX, scaleY } = node;
    tween(node)
      .to(duration, { scaleX: scaleX * factor, scaleY: scaleY * factor })
      .to(duration, { scaleX, scaleY })
      .forever()
      .start();
  }

  static shakeTween(
    node: Node,
    duration = 0.1,
    rest: Scale = { x: 1, y: 1 },
    squeezed: Scale = { x: 1.1, y: 0.9 },
  ): void {
    TweenUtil.stopTween(node);
    const away = { scaleX: squeezed.x, scaleY: squeezed.y };
    const back = { scaleX: rest.x, scaleY: rest.y };
    tween(node)
      .to(duration, away)
      .to(duration, back)
      .to(duration, away)
      .to(duration, back)
      .delay(1)
      .forever()
      .start();
  }

  static stopTween(node: Node): void {
    Tween.stopAll(node);
  }

  static flotageTween(node: Node, duration = 1, distance = 10): void {
    const { y } = node;
    tween(node)
      .to(duration, { y: y + distance }, { easing: 'sineOut' })
      .to(duration, { y }, { easing: 'sineIn' })
      .to(duration, { y: y - distance }, { easing: 'sineOut' })
      .to(duration, { y }, { easing: 'sineIn' })
      .forever()
      .start();
  }

  /**
   * Counts up using a tween on the node and reports integers. `onDone` fires before the final value. A
   * downward count finishes on the first step.
   */
  static numberTween(
    node: Node | null | undefined,
    duration: number,
    from: number,
    to: number,
    onValue: (value: number) => void,
    onDone?: () => void,
  ): void {
    if (!node) return;
    TweenUtil.stopTween(node);
    if (duration <= 0) {
      onDone?.();
      onValue(Math.floor(to));
      return;
    }
    const steps = to > from ? Math.ceil(duration / NUMBER_INTERVAL - 1e-9) : 1;
    let done = 0;
    const count = () => {
      done++;
      if (done === steps) onDone?.();
      const value = done === steps ? to : from + ((to - from) * done * NUMBER_INTERVAL) / duration;
      onValue(Math.floor(value));
    };
    tween(node).delay(NUMBER_INTERVAL).call(count).repeat(steps).start();
  }

  // Nothing calls the members below

  static arrowTween(node: Node, show = true): void {
    if (!show) return;
    const scaleX = node.scaleX || 1;
    node.setScale(0);
    node.active = true;
    tween(node).to(0.2, { scaleX, scaleY: 1 }, { easing: 'backOut' }).start();
  }
}

function grow(target: Node, scaleX: number, scaleY: number): void {
  target.setScale(0);
  tween(target).to(POP_SECONDS, { scaleX, scaleY }).start();
}
