import { randomUUID } from 'node:crypto';
import { DAY } from '#main/core/time/seconds';
import type { MailContent, MailRecord } from '#main/player/records';
import type { World } from '#server/commands/command';
import { totalled } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';

const KEPT = 30 * DAY;

export const isExpired = ({ expire }: MailRecord, { clock }: World): boolean =>
  expire > 0 && expire <= clock.now;

/**
 * Whoever was away for as long as a mail is kept finds the mails of that time for another day, but each only once.
 * That also helps when the machine's date was far behind: once it is right, all mails would have expired.
 */
export function openMailbox(player: PlayerState, { clock }: World): void {
  const { mailboxOpened: before = clock.today } = player;
  const tomorrow = clock.now + DAY;
  if (clock.today - before >= KEPT) {
    for (const mail of player.mails) {
      const isProlonged = mail.expire > mail.time + KEPT;
      if (!isProlonged && mail.expire > before && mail.expire < tomorrow) mail.expire = tomorrow;
    }
  }
  player.mailboxOpened = clock.today;
}

/** Adds a mail to a player's mailbox. The client supplies the text for known mail types. Equal items are joined. */
export function sendMail(
  player: PlayerState,
  { clock }: World,
  type: string,
  { items, ...about }: MailContent,
): void {
  const content: MailContent = items ? { ...about, items: totalled(items) } : about;
  player.mails.push({
    id: randomUUID(),
    isRead: false,
    expire: clock.now + KEPT,
    type,
    owner: player.character.id,
    time: clock.now,
    content: JSON.stringify(content),
  });
}
