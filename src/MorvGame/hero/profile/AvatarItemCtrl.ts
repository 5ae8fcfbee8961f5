/*
 * Drives one cell of the avatar and frame list. The list passes the entry to setData and the cell
 * to setView, and the cell's start then calls viewOnStart to draw it. A tap reaches choose, which
 * sends the change to the server; the mark moves only when the request calls back.
 */
import type { AvatarItemUI } from '#game/hero/profile/AvatarItemUI';
import { framePath, headPath } from '#game/hero/profile/profileViews';
import { Core } from '#main/core/Core';
import { textByKey } from '#main/lang/textByKey';
import { C2S } from '#main/net/C2S';
import { HttpSetCharacter } from '#main/net/requests/HttpSetCharacter';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMPlayerHead } from '#main/tables/hero/ExcelMPlayerHead';
import { MPlayerHeadType } from '#main/tables/hero/MPlayerHeadExcelData';

/** One avatar or frame that the player can choose. */
export class AvatarItemCtrl {
  private view: AvatarItemUI;
  private avatar_icon_id: string;
  private isActive: boolean;
  private icon_type: MPlayerHeadType;
  private clearMarks: () => void;

  setData(id: string, active: number, type: MPlayerHeadType, clearMarks: () => void): void {
    this.avatar_icon_id = id;
    this.isActive = active > 0;
    this.icon_type = type;
    this.clearMarks = clearMarks;
  }

  setView(view: AvatarItemUI): void {
    this.view = view;
    view.ctrl = this;
  }

  viewOnStart(): void {
    const id = this.avatar_icon_id;
    this.view.initIcon(this.isHead ? headPath(id) : framePath(id), this.isCurrent, this.isActive);
    this.view.initName(ExcelMPlayerHead.Inst.getDataById(id)?.name ?? '');
  }

  /**
   * The entry in use is ignored and a locked one only shows a toast, so a request goes out just
   * for an owned entry that isn't in use.
   */
  choose(): void {
    if (this.isCurrent) return;
    if (!this.isActive) {
      Core.gui.toast(textByKey('information_tips_4'));
      return;
    }
    const id = this.avatar_icon_id;
    // The kind that isn't being changed is sent as '', so choosing a frame sends '' for the
    // avatar.
    const [avatar, frame] = this.isHead ? [id, ''] : ['', id];
    C2S.c2h(HttpSetCharacter.f('', avatar, frame, () => this.onChosen()));
  }

  private get isHead(): boolean {
    return this.icon_type === MPlayerHeadType.HeadIcon;
  }

  /**
   * Compares with the player's values at each call, not with what the cell showed when it was
   * drawn.
   */
  private get isCurrent(): boolean {
    const { avatarId, frameId } = SPlayer.Inst;
    return this.avatar_icon_id === (this.isHead ? avatarId : frameId).value;
  }

  /** If the player has switched lists meanwhile, the marks belong to other cells. */
  private onChosen(): void {
    if (!this.view.isValid) return;
    // Clearing comes first because it takes the mark off this cell as well.
    this.clearMarks();
    this.view.updateChooseState();
  }
}
