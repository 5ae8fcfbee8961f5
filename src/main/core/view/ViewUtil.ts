import type { SpriteFrame } from '#engine/assets';
import type { ClassOf } from '#engine/Component';
import type { Color } from '#engine/color';
import type { Point } from '#engine/Matrix';
import { tween } from '#engine/motion/Tween';
import { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import { RichText } from '#engine/widgets/RichText';
import { ScrollView } from '#engine/widgets/ScrollView';
import { Sprite } from '#engine/widgets/Sprite';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { showOn } from '#main/core/view/showOn';

type Text = string | number;

/** Entry directions: 1 top, 2 bottom, 3 left, 4 right. */
const ENTRIES: Readonly<Record<number, Point>> = {
  1: { x: 0, y: 1 },
  2: { x: 0, y: -1 },
  3: { x: -1, y: 0 },
  4: { x: 1, y: 0 },
};

/** Widget setters that accept either the widget or its node. */
export class ViewUtil {
  static setLabelStr(target: Label | Node, value: Text): void {
    const label = widgetOf(target, Label, '没有找到Label组件');
    if (label) label.string = String(value);
  }

  static setRichTextStr(target: RichText | Node, value: Text): void {
    const text = widgetOf(target, RichText, '没有找到RichText组件');
    if (text) text.string = String(value);
  }

  static setLabelColor(target: Label | Node, color: Color): void {
    const label = widgetOf(target, Label, '没有找到Label组件');
    if (label) label.color = color;
  }

  static setLabelLineColor(target: Label | Node, color: Color): void {
    const label = widgetOf(target, Label, '没有找到Label组件');
    if (label) label.outlineColor = color;
  }

  /** A cached picture shows at once. A slow one never covers a picture that was requested later. */
  static setSprite(target: Sprite | Node, bundle: string, path: string): void {
    const sprite = target instanceof Node ? target.getComponent(Sprite) : target;
    if (!sprite && target?.isValid) console.log('没有找到Sprite组件');
    const show = showOn(sprite);
    PoolSystem.Inst.getSpriteFrame(bundle, path, (error, frame) => {
      if (frame) show(frame);
      else console.error(error);
    });
  }

  /** Slides a node in to its position. */
  static entryEffect(
    node: Node,
    direction: number,
    distance: number,
    duration: number,
    onDone?: () => void,
  ): void {
    const { x, y } = node;
    const from = ENTRIES[direction] ?? { x: 0, y: 0 };
    node.setPosition(x + from.x * distance, y + from.y * distance);
    tween(node)
      .to(duration, { x, y })
      .call(() => onDone?.())
      .start();
  }

  static getScrollViewContent(node: Node | null | undefined): Node | undefined {
    return node?.getComponent(ScrollView)?.content ?? undefined;
  }

  // Nothing calls the members below

  /** Only for sprites of the filled type. */
  static setBarPercent(node: Node, share: number): void {
    const sprite = node.getComponent(Sprite);
    if (!sprite) console.error('没有找到sprite组件');
    else if (sprite.type !== 'filled') console.error('sprite的类型不支持进度条');
    else sprite.fillRange = share;
  }

  static setSpriteForSpriteFrame(target: Sprite | Node, frame: SpriteFrame): void {
    const sprite = target instanceof Node ? target.getComponent(Sprite) : target;
    if (sprite instanceof Sprite) sprite.frame = frame;
    else console.log('没有找到Sprite组件');
  }

  /** Returns the world-space vector from `b` to `a`. */
  static localToLocal(a: Node, b: Node, _c?: unknown): Point {
    const [from, to] = [b.worldPosition, a.worldPosition];
    return { x: to.x - from.x, y: to.y - from.y };
  }
}

/**
 * Returns null for a node without the widget. Logs `complaint` if the target is neither a node nor the
 * widget.
 */
function widgetOf<T>(target: T | Node, type: ClassOf<T>, complaint: string): T | null {
  if (target instanceof type) return target;
  if (target instanceof Node) return target.getComponent(type);
  console.log(complaint);
  return null;
}
