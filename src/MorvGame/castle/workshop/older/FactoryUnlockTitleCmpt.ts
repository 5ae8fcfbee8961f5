/*
 * Tells the player which level a studio needs before one of its slots opens, and offers the way
 * there. The parameters name the studio and the slot, and `data` looks the studio up again at each
 * use. `start` writes the texts and picks one of two controls: the go button while no upgrade
 * runs, the speed-up node while one does. From then on `update` writes nothing but the countdown.
 */
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { offerSpeedUp, openUpgradePanel, type PriceColors, stageNeeded } from '#game/castle/workshop/actions';
import { FactoryMgr } from '#game/castle/workshop/FactoryMgr';
import type { StudioTable } from '#game/castle/workshop/StudioTable';
import { GameTime } from '#main/core/time/GameTime';
import { lang } from '#main/lang/Language';
import { UICmpt } from '#main/ui/UICmpt';

const PRICE_COLORS: PriceColors = { enough: '#00561e', short: '#960500' };

/** Says which building level opens a slot of the store. No screen opens it at present. */
export class FactoryUnlockTitleCmpt extends UICmpt {
  declare _params: { tableId: string; propIndex: number };
  title: Label;
  desc: Label;
  goBtn: Node;
  speedUpNode: Node;
  upTime: Label;

  get data(): StudioTable {
    return FactoryMgr.Instance.getStudioTable(this._params.tableId)!;
  }

  override start(): void {
    const { data } = this;
    const level = data.getPropUnlockLevel(this._params.propIndex);
    this.desc.string = `${data.getConfig().name} ${lang.format('factoryUnlock', { val: level })}`;
    this.title.string = stageNeeded('tgsj', data);
    this.goBtn.active = !data.upgradeTime;
    this.speedUpNode.active = !!data.upgradeTime;
  }

  override update(): void {
    const { upgradeTime } = this.data;
    // The clamp stops the countdown at zero: a finish 40 ahead of now shows 40, one that is 5
    // behind shows 0.
    if (upgradeTime) this.upTime.string = GameTime.GetResidueTime4(Math.max(0, upgradeTime - GameTime.Now));
  }

  onGo(): void {
    if (this.data.canUp()) openUpgradePanel(this.data);
    this.doClose();
  }

  onSpeedUp(): void {
    // Handed over as a callback, so the event and the closing wait until `offerSpeedUp` calls it.
    const finish = () => {
      gameEvents.emit('FACTORY_SHOW');
      this.doClose();
    };
    offerSpeedUp(this.data, finish, PRICE_COLORS);
  }
}
