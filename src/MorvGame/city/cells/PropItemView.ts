/*
 * Draws an item cell from the separate calls of its controller, which it creates itself and starts
 * through its own start. Besides these setters it has the card flip, which changes the number by
 * way of the controller so that model and label stay equal.
 */
import { tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import { hideQualityEffects, showPicture, showQualityEffect } from '#game/city/cells/cellParts';
import { PropItemCtrl } from '#game/city/cells/PropItemCtrl';
import { Utils } from '#main/core/util/Utils';
import { BaseView } from '#main/ui/BaseView';

const FRAGMENTS_PER_CARD = 10;
const FLIP_DELAY = 0.25;
const HALF_FLIP_SECONDS = 0.17;

export class PropItemView extends BaseView {
  readonly ctrl = new PropItemCtrl(this);

  override start(): void {
    this.ctrl.viewOnStart();
  }

  setKuang(path: string): void {
    showPicture(this.node, '', path);
  }

  setIcon(path: string): void {
    showPicture(this.node, 'PropsIcon', path);
  }

  setNum(count: number): void {
    // A count of 0 clears the label, as the model uses 0 for "no number".
    this.setLabelStr(this.getNode('PropNum'), count ? Utils.propertyNumberToString(count) : '');
  }

  setRichText(text: string): void {
    this.setRichTextStr(this.getNode('RichText'), text);
    this.setNodeActive(this.getNode('RichText'), !!text);
  }

  showGouMask(show: boolean): void {
    this.setNodeActive(this.getNode('Mask'), show);
  }

  showRareBgEffect(show = true): void {
    this.setNodeActive(this.getNode('fx_daojukuang_002'), show);
  }

  showRareKuangEffect(show = true): void {
    this.setNodeActive(this.getNode('fx_daojukuang_001'), show);
  }

  showPiece(show = false): void {
    this.setNodeActive(this.getNode('piece'), show);
  }

  setPtx(quality: number): void {
    // All effects go off first, since a redrawn cell may have had another quality.
    hideQualityEffects(this.node);
    showQualityEffect(this.node, quality);
  }

  /** Turns a wall skill's card over to show the fragments that it became. */
  playFlip(): void {
    // The width follows the height, which the cell's list may be animating.
    const narrow = (node: Node, progress: number) => {
      // Progress 0.25 at a scaleY of 1.2 gives a scaleX of 0.9; at progress 1 the width is 0.
      node.scaleX = node.scaleY * (1 - progress);
    };
    tween(this.node)
      .delay(FLIP_DELAY)
      .to(HALF_FLIP_SECONDS, {}, { easing: 'sineIn', onUpdate: narrow })
      .call(() => {
        // The content changes while the card has no width, so the switch is not seen. Two cards
        // become 20 fragments, and since the result is stored in the model, a second flip would
        // multiply it again.
        this.showPiece(true);
        this.ctrl.setNum(this.ctrl.getData().num * FRAGMENTS_PER_CARD);
      })
      .to(
        HALF_FLIP_SECONDS,
        {},
        { easing: 'sineOut', onUpdate: (node, progress) => narrow(node, 1 - progress) },
      )
      .start();
  }
}
