/*
 * Attaches the profile and currency views to two child nodes of the top bar when it loads, and
 * hands the currency view to Morv.myself. The bar then hides itself at start and stays hidden
 * until show is called.
 */
import { Label } from '#engine/widgets/Label';
import { PlayerPropertyView } from '#game/city/PlayerPropertyView';
import { PlayerInfoView } from '#game/hero/profile/PlayerInfoView';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { GameTime } from '#main/core/time/GameTime';
import { LoginInfo } from '#main/net/LoginInfo';
import { Morv } from '#main/player/Morv';
import { MBaseView } from '#main/ui/MBaseView';

/** The top bar: player profile and currencies. */
export class UITopView extends MBaseView {
  override onLoad(): void {
    this.node.getChildByName('PlayerHead')!.addComponent(PlayerInfoView);
    const property = this.node.getChildByName('PlayerProperty')!.addComponent(PlayerPropertyView);
    Morv.myself.setPlayerPropertyView(property);
    this.showServer();
  }

  override start(): void {
    // A show that runs before this point is undone here, so callers have to show the bar after its
    // start.
    this.node.active = false;
  }

  /** Debug display of the current server and its clock. */
  private showServer(): void {
    const label = this.node.getChildByName('ServerInfo')!.getComponent(Label)!;
    label.node.active = DebugSwitch.isShowGM;
    if (!DebugSwitch.isShowGM) return;
    this.schedule(() => {
      // The server is read anew on every tick, so a change of LoginInfo.server appears without
      // reopening the bar.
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
