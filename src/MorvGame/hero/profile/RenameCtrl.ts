/*
 * Takes a new name from the dialog through the word check to the server. The view asks for the
 * current name once it starts, and a confirmed name is posted only from the callback of the check.
 * Either the HTTP reply or the socket message closes the dialog.
 */
import type { RenameUI } from '#game/hero/profile/RenameUI';
import { GameMgr } from '#game/social/GameMgr';
import { Core } from '#main/core/Core';
import { textByKey } from '#main/lang/textByKey';
import { C2S } from '#main/net/C2S';
import { HttpSetCharacter } from '#main/net/requests/HttpSetCharacter';
import { SPlayer } from '#main/player/SPlayer';

/** Checks a new name and sends it. */
export class RenameCtrl {
  private view: RenameUI;

  setView(view: RenameUI): void {
    this.view = view;
    view.ctrl = this;
    view.listen(Core.message, 'Protocol_10285', () => this.close());
  }

  viewOnStart(): void {
    this.view.init(SPlayer.Inst.name.value);
  }

  confirmChangeNick(name: string): void {
    const send = () => {
      // Trimming serves only the test for a blank name; the name itself is passed on as typed,
      // outer spaces included.
      if (name.trim()) C2S.c2h(HttpSetCharacter.f(name, undefined, undefined, () => this.close()));
      else Core.gui.toast(textByKey('information_tips_6'));
    };
    GameMgr.Instance.checkWord(name, send, true);
  }

  close(): void {
    this.view.close();
  }
}
