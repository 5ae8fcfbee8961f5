/*
 * Feeds the avatar pop-up. It turns the head table and the player's owned sets into sorted entries
 * and has the view build a cell for each. The event for a changed character refreshes only the
 * portrait, not the list.
 */
import type { PersonalityUI } from '#game/hero/profile/PersonalityUI';
import { framePath, headPath } from '#game/hero/profile/profileViews';
import { Core } from '#main/core/Core';
import { ProtoCmd } from '#main/net/ProtoCmd';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMPlayerHead } from '#main/tables/hero/ExcelMPlayerHead';
import { MPlayerHeadType } from '#main/tables/hero/MPlayerHeadExcelData';

export interface HeadEntry {
  id: string;
  /** 1 if the player owns it, else 0. */
  active: number;
}

/** Lists the avatars or the frames, the owned ones first. */
export class PersonalityCtrl {
  private view: PersonalityUI;
  private listed: MPlayerHeadType | undefined;

  setView(view: PersonalityUI): void {
    this.view = view;
    view.ctrl = this;
    view.listen(Core.message, ProtoCmd.CmdSetCharacter, () => this.showChoice());
  }

  viewOnStart(): void {
    this.showChoice();
    this.updateList();
  }

  updateList(type = MPlayerHeadType.HeadIcon): void {
    // Toggling the tab that is already on show keeps its cells. Nothing is listed at first, so the
    // first call gets through and builds them.
    if (type === this.listed) return;
    this.listed = type;
    const { view } = this;
    view.removeItem();
    for (const entry of entriesOf(type)) view.createItem(entry, type, () => view.resetChoose());
  }

  close(): void {
    this.view.close();
  }

  private showChoice(): void {
    this.view.updateHead(headPath());
    this.view.updateHeadFrame(framePath());
  }
}

/**
 * For an owned a and a locked b, b.active - a.active is 0 - 1 = -1, which puts a first. Ties are
 * ordered by id as text, so '10' would come before '9'.
 */
function entriesOf(type: MPlayerHeadType): HeadEntry[] {
  const { avatarList, frameList } = SPlayer.Inst.hGlobal.headerInfo;
  const owned = type === MPlayerHeadType.HeadIcon ? avatarList : frameList;
  return [...ExcelMPlayerHead.Inst.getAllData().values()]
    .filter((row) => row.type === type)
    .map(({ id }) => ({ id, active: Number(owned.has(id)) }))
    .sort((a, b) => b.active - a.active || a.id.localeCompare(b.id));
}
