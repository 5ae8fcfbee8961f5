import { Label } from '#engine/widgets/Label';
import { PlayerPropertyView } from '#game/city/PlayerPropertyView';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { GameTime } from '#main/core/time/GameTime';
import { LoginInfo } from '#main/net/LoginInfo';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { MBaseView } from '#main/ui/MBaseView';

/** The top bar: player profile and currencies. */
export class UITopView extends MBaseView {
  override onLoad(): void {
    const property = this.node.getChildByName('PlayerProperty')!.addComponent(PlayerPropertyView);
    Morv.myself.setPlayerPropertyView(property);
    this.showServer();
  }

  override onEnable(): void {
    this.listen(SPlayer.Inst.name, 'change', this.showPlayer);
    this.listen(SPlayer.Inst.level, 'change', this.showPlayer);
    this.showPlayer();
  }

  override start(): void {
    this.node.active = false;
  }

  private showPlayer(): void {
    const head = this.node.getChildByName('PlayerHead')!;
    this.setLabelStr(head.getChildByName('Name'), SPlayer.Inst.name.value);
    this.setLabelStr(head.getChildByName('Level'), `Lv.${SPlayer.Inst.level.value}`);
  }

  /** Debug display of the current server and its clock. */
  private showServer(): void {
    const label = this.node.getChildByName('ServerInfo')!.getComponent(Label)!;
    label.node.active = DebugSwitch.isShowGM;
    if (!DebugSwitch.isShowGM) return;
    this.schedule(() => {
      label.string = `S${LoginInfo.server?.id} ${GameTime.getMDHHMMSS(GameTime.Now)}`;
    }, 1);
  }

  show(): void {
    this.node.active = true;
  }

  hide(): void {
    this.node.active = false;
  }
}
