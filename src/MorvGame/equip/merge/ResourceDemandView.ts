import { showPicture } from '#game/city/cells/cellParts';
import { ResourceDemandCtrl } from '#game/equip/merge/ResourceDemandCtrl';
import { BaseView } from '#main/ui/BaseView';

/** A cost, on a node with the children "Icon" and "Number". */
export class ResourceDemandView extends BaseView {
  readonly ctrl = new ResourceDemandCtrl(this);

  override onEnable(): void {
    this.ctrl.updateResource();
  }

  showDemand(richText: string): void {
    this.setRichTextStr(this.getNode('Number'), richText);
  }

  initIcon(path: string): void {
    showPicture(this.node, 'Icon', path);
  }
}
