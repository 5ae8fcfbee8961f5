/*
 * Lets the president edit the guild's texts, flag and admission type. The form is filled from the
 * guild data in GuildMgr, and saving passes the word check before the request is sent. Success
 * then reaches the hub twice, through the callback and through an event.
 */
import { gameEvents } from '#engine/EventBus';
import { GameMgr } from '#game/social/GameMgr';
import { CharterPanel } from '#game/social/guild/CharterPanel';
import { GuildMgr } from '#game/social/guild/GuildMgr';
import { Admission } from '#main/net/contracts/guild';

/** The president's settings. Its callback runs once they are saved. */
export class GuildChangeCmpt extends CharterPanel {
  override start(): void {
    this.show();
  }

  show(): void {
    const guild = GuildMgr.Instance.guildData;
    if (!guild) return;
    this.setFlag(guild.flag);
    this.guildDescEdit.string = guild.declaration;
    this.guildNoticeEdit.string = guild.notice;
    this.quickToggle.isChecked = guild.publictype === Admission.open;
    // Setting isChecked is followed by the same handler that a tap uses, so the form treats the
    // stored setting like a choice just made.
    this.onTapToggle(this.quickToggle);
  }

  onTap(): void {
    const declaration = this.guildDescEdit.string;
    const notice = this.guildNoticeEdit.string;
    GameMgr.Instance.checkWord(declaration + notice, () =>
      GuildMgr.Instance.sendChangeGuild(this.publictype, declaration, notice, this.flag, () => {
        // The callback redraws the hub's hall. The event afterwards makes the hub update the flag
        // and its rank rows, which the callback alone doesn't reach.
        this.doClose();
        this.fun?.call(this.target);
        gameEvents.emit('OnGuildChangeSuccess');
      }),
    );
  }
}
