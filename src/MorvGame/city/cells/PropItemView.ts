import { showPicture, showQualityEffect } from '#game/city/cells/cellParts';
import { PropItemCtrl } from '#game/city/cells/PropItemCtrl';
import { Utils } from '#main/core/util/Utils';
import { BaseView } from '#main/ui/BaseView';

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
    showQualityEffect(this.node, quality);
  }
}
