import { mailContracts } from '#main/net/contracts/mail';
import { Item } from '#main/player/items/Item';
import type { MailContent, MailRecord } from '#main/player/records';
import { implement } from '#server/commands/command';
import { family } from '#server/family';
import { grantFrames } from '#server/player/heads';
import { grant } from '#server/player/items';
import { sendMail } from '#server/player/mail';
import type { Stack } from '#server/StaticTables';

const WELCOME: MailContent = {
  items: [
    { id: Item.vouchers, count: 200 },
    { id: Item.diamonds, count: 200 },
    { id: Item.coins, count: 5000 },
  ],
};

export const mailCommands = implement(mailContracts, {
  mail_get_mails: (_, { player, clock }) => {
    player.mails = player.mails.filter(({ expire }) => expire === 0 || expire > clock.now);
    return { mails: player.mails };
  },

  /** Marks mails as read and grants their attachments. Missing or already read mails grant nothing. */
  mail_open: ({ id: ids }, call) => {
    const rewards: Stack[] = [];
    const frames: string[] = [];
    for (const mail of call.player.mails) {
      if (mail.isRead || !ids.includes(mail.id)) continue;
      mail.isRead = true;
      const { items = [], frame } = JSON.parse(mail.content) as MailContent;
      rewards.push(...items);
      if (frame) frames.push(String(frame));
    }
    return {
      ...grant(call, rewards),
      ...(frames.length > 0 && grantFrames(call.player, call, frames)),
    };
  },
});

declare module '#server/player/PlayerState' {
  interface PlayerState {
    mails: MailRecord[];
  }
}

export default family({
  commands: mailCommands,
  blank: { mails: [] },
  begin: (player, world) => sendMail(player, world, 'OPEN_SERVER_WEAL_MAIL', WELCOME),
});
