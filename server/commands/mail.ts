/*
 * Lists a player's mails and pays out what is attached to them. Fetching opens the mailbox first
 * and then thins out expired mails, while opening marks mails as read and grants their contents
 * together. A new player starts with a welcome mail.
 */
import { mailContracts } from '#main/net/contracts/mail';
import { Item } from '#main/player/items/Item';
import type { MailContent, MailRecord } from '#main/player/records';
import { implement } from '#server/commands/command';
import { family } from '#server/family';
import { capTime } from '#server/player/capTime';
import { grantFrames } from '#server/player/heads';
import { grant } from '#server/player/items';
import { isExpired, openMailbox, sendMail } from '#server/player/mail';
import type { Stack } from '#server/StaticTables';

const WELCOME: MailContent = {
  items: [
    { id: Item.vouchers, count: 100 },
    { id: Item.diamonds, count: 200 },
    { id: Item.coins, count: 5000 },
  ],
};

/** Expired mails that are kept, because the machine's clock may be ahead. */
const MOST_EXPIRED = 50;

export const mailCommands = implement(mailContracts, {
  mail_get_mails: (_, call) => {
    const { player } = call;
    openMailbox(player, call);
    // The negative end spares the last 50 expired mails in list order: of 53 the first three go,
    // and of 50 or fewer none do.
    const dropped = player.mails.filter((mail) => isExpired(mail, call)).slice(0, -MOST_EXPIRED);
    player.mails = player.mails.filter((mail) => !dropped.includes(mail));
    return { mails: player.mails.filter((mail) => !isExpired(mail, call)) };
  },

  /** Marks mails as read and grants their attachments. Missing, expired or already read mails grant nothing. */
  mail_open: ({ id: ids }, call) => {
    const rewards: Stack[] = [];
    const frames: string[] = [];
    // The loop runs over the mails and not over the requested ids, so an id that is sent twice
    // still pays once.
    for (const mail of call.player.mails) {
      if (mail.isRead || !ids.includes(mail.id) || isExpired(mail, call)) continue;
      mail.isRead = true;
      const { items = [], frame } = JSON.parse(mail.content) as MailContent;
      rewards.push(...items);
      if (frame) frames.push(String(frame));
    }
    // Attachments of all opened mails are granted in one go. Without frames the spread adds
    // nothing to the reply.
    return {
      ...grant(call, rewards),
      ...(frames.length > 0 && grantFrames(call.player, call, frames)),
    };
  },
});

declare module '#server/player/PlayerState' {
  interface PlayerState {
    mails: MailRecord[];
    /** The last day on which the player fetched them. */
    mailboxOpened?: number;
  }
}

export default family({
  commands: mailCommands,
  blank: { mails: [] },
  // The field holds a day, so its cap is today and not the current time.
  capTimes: (player, { clock }) => capTime(player, 'mailboxOpened', clock.today),
  migrations: {
    mailboxOpened(player, { clock }) {
      // Fills in only a missing value, with the day of the last login.
      player.mailboxOpened ??= clock.dayOf(player.character.login);
    },
  },
  begin: (player, world) => sendMail(player, world, 'OPEN_SERVER_WEAL_MAIL', WELCOME),
});
