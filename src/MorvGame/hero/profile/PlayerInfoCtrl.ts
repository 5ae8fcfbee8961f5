/*
 * Stands between the player's card and its model. setView creates the model and subscribes to the
 * events, and viewOnStart then writes everything to the view. Level, UID and experience stay as
 * they were when the model was made, while the name, head and frame are read again whenever the
 * character changes.
 */
import { PlayerInfoModel } from '#game/hero/profile/PlayerInfoModel';
import type { PlayerInfoUI } from '#game/hero/profile/PlayerInfoUI';
import { framePath, headPath } from '#game/hero/profile/profileViews';
import { Core } from '#main/core/Core';
import { C2S } from '#main/net/C2S';
import { ProtoCmd } from '#main/net/ProtoCmd';
import { HttpGetHeadInfo } from '#main/net/requests/HttpGetHeadInfo';
import { NativeMgr } from '#main/sdk/NativeMgr';

/** Fills the player's card and opens its pop-ups. */
export class PlayerInfoCtrl {
  private view: PlayerInfoUI;
  private model: PlayerInfoModel;

  setView(view: PlayerInfoUI): void {
    this.view = view;
    this.model = new PlayerInfoModel();
    view.ctrl = this;
    view.listen(Core.message, ProtoCmd.CmdSetCharacter, () => this.showCharacter());
    view.listen(Core.message, ProtoCmd.CmdGetHeadInfo, () => view.openPersonality());
  }

  viewOnStart(): void {
    const { view, model } = this;
    // This reads the character again, which covers a change between setView and the start of the
    // view.
    this.showCharacter();
    view.updateLevel(model.level);
    view.initUID(model.uid);
    view.initExp(model.curExp, model.totalExp);
  }

  /** The pop-up opens on the reply's event, once the owned heads are up to date. */
  openPersonality(): void {
    C2S.c2h(HttpGetHeadInfo.f());
  }

  rename(): void {
    this.view.openRename();
  }

  openSetting(): void {
    this.view.openSetting();
  }

  openNotice(): void {
    this.view.openNotice();
  }

  copy(): void {
    NativeMgr.Inst.copy(String(this.model.uid));
  }

  close(): void {
    this.view.close();
  }

  private showCharacter(): void {
    const { view, model } = this;
    // The model holds copies, so without this step the view would be given the old name and
    // pictures.
    model.readCharacter();
    view.updateNickName(model.nickName);
    view.updateHead(headPath(model.headIcon));
    view.updateHeadFrame(framePath(model.headFrame));
  }
}
