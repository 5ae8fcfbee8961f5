import type { SpriteFrame } from '#engine/assets';
import { Component } from '#engine/Component';
import type { Color } from '#engine/color';
import type { Node } from '#engine/Node';
import type { Touch } from '#engine/Touch';
import { Button } from '#engine/widgets/Button';
import { Label } from '#engine/widgets/Label';
import { RichText } from '#engine/widgets/RichText';
import { ScrollView } from '#engine/widgets/ScrollView';
import { Sprite } from '#engine/widgets/Sprite';

type MaybeNode = Node | null | undefined;

/** Nodes with a touch in progress. */
const clicking = new WeakSet<Node>();

/** Base class of screen views: wires up buttons and sets widgets, tolerating missing ones. */
export class MBaseView extends Component {
  /** A disabled button still fires its callback, so that the screen can explain why it is disabled. */
  setBtnCallBack(
    _owner: unknown,
    node: Node,
    callback?: (event: Touch) => void,
    _flag = false,
    playSound = true,
  ): void {
    if (!this.isValid) return;
    const button = node.getComponent(Button);
    if (!button) {
      console.error('没有找到Button组件');
      return;
    }
    if (clicking.has(node)) return;
    node.on('touch-start', () => clicking.add(node), this);
    node.on('touch-cancel', () => clicking.delete(node), this);
    node.on(
      'touch-end',
      (event: Touch) => {
        clicking.delete(node);
        if (playSound && button.interactable) this._playerBtnSound();
        callback?.(event);
      },
      this,
    );
  }

  /** Hook for views with their own click sound. */
  _playerBtnSound(): void {}

  setBar(node: MaybeNode, value: number): void {
    const sprite = node?.getComponent(Sprite);
    if (sprite) sprite.fillRange = value;
  }

  setSprite(node: MaybeNode, frame: SpriteFrame): void {
    const sprite = node?.getComponent(Sprite);
    if (sprite) sprite.frame = frame;
  }

  setLabelStr(node: MaybeNode, value: string | number): void {
    const label = node?.getComponent(Label);
    if (label) label.string = String(value);
  }

  setLabelColor(node: MaybeNode, color: Color): void {
    const label = node?.getComponent(Label);
    if (label) label.color = color;
  }

  setRichTextStr(node: MaybeNode, value: string | number): void {
    const text = node?.getComponent(RichText);
    if (text) text.string = String(value);
  }

  /** Returns null once the view is closed, so a late reply can still call it. */
  getNode(path: string): Node | null {
    if (!this.isValid) return null;
    const node = this.node.getChildByPath(path);
    if (!node) console.error(`没有找到节点：${path}`);
    return node;
  }

  getScrollContent(node: MaybeNode, _view = 'view', _content = 'content'): Node | null {
    const content = node?.getComponent(ScrollView)?.content ?? null;
    if (!content && this.isValid) console.error('当前滚动节点没有找到content');
    return content;
  }

  setNodeActive(node: MaybeNode, active = true): void {
    if (node) node.active = active;
    else if (this.isValid) console.error('要设置的节点为空');
  }

  close(): void {
    this.node?.destroy();
  }
}
