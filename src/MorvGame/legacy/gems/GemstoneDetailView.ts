/*
 * Shows one gem with its lock and the sockets of the piece it fits. The view makes its own
 * controller, which needs the gem through `setModel` before loading starts. On load the view hands
 * over itself and the socket cells, and the controller then fills them in.
 */
import { GemstoneCellView } from '#game/equip/gems/GemstoneCellView';
import { EViewType } from '#game/equip/gems/GemstoneIconCtrl';
import { showGem } from '#game/equip/gems/gemLooks';
import { GemstoneDetailCtrl } from '#game/legacy/gems/GemstoneDetailCtrl';
import type { OlderGem } from '#game/legacy/gems/OlderGem';
import { Core } from '#main/core/Core';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { textByAnyKey, textByKey } from '#main/lang/textByKey';
import { ProtoUtil } from '#main/legacy/protocol/ProtoUtil';
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import { GEM_SOCKETS } from '#main/player/equipment/EquipConst';
import { BaseView } from '#main/ui/BaseView';

const TITLE = 'bg/topBg';

/** A gem of the older bag, above the sockets that it fits. */
export class GemstoneDetailView extends BaseView {
  readonly ctrl = new GemstoneDetailCtrl();

  override onLoad(): void {
    const { ctrl } = this;
    BtnUtil.btnTween(this.getNode('bg/closeBtn')!, () => this.close());
    BtnUtil.btnTween(this.getNode('bg/buttonNode/BtnMosaic')!, () => ctrl.Inlay());
    BtnUtil.btnTween(this.getNode(`${TITLE}/BtnLock`)!, () => ctrl.toggleLock());
    // The order matters: the controller matches cells to socket ids by index, so the first cell
    // belongs to socket 1.
    const cells = GEM_SOCKETS.map(
      (n) => this.getNode(`bg/attrNode/attrCell_${n}`)!.addComponent(GemstoneCellView).ctrl,
    );
    // Picking a cell asks for a replacement. The controller compares the id with the socket's
    // current gem before it sends anything.
    this.listen(Core.message, 'GemstoneCellBeSelected', (_event, { gemstoneId, cellIdx }) =>
      ctrl.replace(Number(gemstoneId), cellIdx),
    );
    this.listen(Core.message, ProtoUtil.eventName(protocol_id.UPGRADE_HERO_EQUIPMENT_JEWEL), this.close);
    // This comes last because the controller draws the gem, the cells and the lock during the
    // call.
    ctrl.viewOnLoad(this, cells);
  }

  override onDestroy(): void {
    this.ctrl.viewOnDestroy();
  }

  showGem(gem: OlderGem): void {
    const slot = textByAnyKey(`gemstonePosName_${gem.equipPos}`);
    this.setLabelStr(this.getNode('bg/equipName'), slot);
    this.setLabelStr(this.getNode(`${TITLE}/lab1`), textByKey('equip_tips_6', slot));
    this.setLabelStr(this.getNode(`${TITLE}/lab3`), gem.desc);
    showGem(this.getNode(`${TITLE}/GemstoneItem`)!, gem, EViewType.Two);
  }

  showLock(isLocked: boolean): void {
    this.setNodeActive(this.getNode(`${TITLE}/BtnLock/lockSp`), isLocked);
    this.setNodeActive(this.getNode(`${TITLE}/BtnLock/unLockSp`), !isLocked);
  }
}
