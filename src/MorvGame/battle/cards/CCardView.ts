/*
 * Draws one card on a node and passes taps on to the card's controller. `setCtrl` paints what
 * depends on the table row alone, while the texts, icon and marks arrive later, when `start` makes
 * the controller call the `show` methods. The controller therefore needs its view before `start`
 * runs, or `updateView` returns without drawing. `lock` and `doDestroy` end the link to the
 * controller.
 */
import { Component } from '#engine/Component';
import { widgetOf } from '#engine/layout';
import { tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import { RichText } from '#engine/widgets/RichText';
import { Sprite } from '#engine/widgets/Sprite';
import type { CardFace } from '#game/battle/cards/CardFace';
import type { CCardCtrl } from '#game/battle/cards/CCardCtrl';
import {
  type CardShape,
  paintCard,
  showDescription,
  showPlate,
  WORTH_LOOKS,
  worthOf,
} from '#game/battle/cards/cardLook';
import { showSkillIcon } from '#game/battle_ui/skills/showSkillIcon';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { lang } from '#main/lang/Language';

/** The face of a card on the pick screens. */
export class CCardView extends Component implements CardFace {
  /**
   * Handed to `paintCard` by `setCtrl`. A subclass can replace it.
   */
  protected readonly shape: CardShape = 'frame';
  protected _ctrl: CCardCtrl | undefined;
  private _cardName: Label;
  private _cardDesc: RichText;
  protected _icon: Sprite;

  /** Adds a face for the card to a card node. */
  static show(node: Node, card: CCardCtrl, tappable: boolean): CCardView {
    const face = node.addComponent(CCardView);
    face.setCtrl(card, tappable);
    card.setView(face);
    return face;
  }

  override onLoad(): void {
    this._cardName = widgetOf(this.child('Title/Label'), Label);
    this._cardDesc = widgetOf(this.child('Desc/Label'), RichText);
    this._icon = widgetOf(this.child('SkillIcon/Icon/Sprite'), Sprite);
    this._cardName.fontSize = lang.currentLanguage === 'cn' ? 40 : 38;
    for (const mark of ['FrameS', 'Lock', 'New', 'recommend']) this.child(mark).active = false;
    // Opacity and scale belong to the node, not to this component, so what an earlier fade left
    // behind would otherwise show on the new face.
    this.node.opacity = 255;
    this.node.setScale(1);
  }

  override start(): void {
    this._ctrl?.viewStart();
  }

  getNode(): Node {
    return this.node;
  }

  setCtrl(ctrl: CCardCtrl, tappable = true): void {
    this._ctrl = ctrl;
    // The callback reads `_ctrl` when it runs instead of capturing `ctrl`. That is why clearing
    // the field in `lock` stops a tap already under way, and why a replaced controller gets the
    // later taps.
    if (tappable) BtnUtil.btnTween(this.node, () => this._ctrl?.beSelected());
    const row = ctrl.model.cardInfo;
    // Without a table row the face stays unpainted, though the tap is already bound.
    if (!row) return;
    const worth = worthOf(row);
    paintCard(this.node, row, this.shape);
    showPlate(this.child('tag'), worth);
    widgetOf(this.child('tag/tagName'), Label).string = lang.format(WORTH_LOOKS[worth].tag);
  }

  /** Ignores taps from now on, including one whose press animation is still running. */
  lock(): void {
    this._ctrl = undefined;
    BtnUtil.clearEvent(this.node);
  }

  showCardName(text: string): void {
    this._cardName.string = text;
  }

  showCardDesc(text: string): void {
    showDescription(this._cardDesc, text);
  }

  showCardSkillIcon(icon: string): void {
    showSkillIcon(this._icon, icon);
  }

  /** The mark stays hidden: the tag already says what is new. */
  showNew(_isNew: boolean): void {
    this.child('New').active = false;
  }

  showRecommend(isRecommended: boolean): void {
    this.child('recommend').active = isRecommended;
  }

  showSpecialFrame(isSpecial: boolean): void {
    this.child('FrameS').active = isSpecial;
    // The two frames exclude each other, so both are set on each call.
    this.child('Frame').active = !isSpecial;
  }

  tweenUIOpacity(): void {
    // Ends at 4 out of the 255 that `onLoad` sets, so the card is almost invisible but its node
    // stays active.
    tween(this.node).to(0.15, { opacity: 4 }).start();
  }

  doDestroy(): void {
    // Makes a repeated call harmless, for instance when the face was destroyed before its
    // controller calls `removeView`.
    if (!this.isValid) return;
    this.lock();
    this._icon.frame = null;
    this._cardName.string = '';
    this._cardDesc.string = '';
    this.destroy();
  }

  protected child(path: string): Node {
    return this.node.getChildByPath(path)!;
  }
}
