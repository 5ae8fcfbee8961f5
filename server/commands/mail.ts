import type { MailContent } from '#main/player/records';
import { command } from '#server/commands/command';
import { grantFrames } from '#server/player/heads';
import { grant } from '#server/player/items';
import type { Stack } from '#server/StaticTables';
import { id, listOf } from '#server/shape';

export const mailCommands = {
  mail_get_mails: command({}, (_, { player, clock }) => {
    player.mails = player.mails.filter(({ expire }) => expire === 0 || expire > clock.now);
    return { mails: player.mails };
  }),

  /** Marks mails read and gives what is attached to them. A mail that is gone or read already gives nothing. */
  mail_open: command({ id: listOf(id) }, ({ id: ids }, call) => {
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
      ...grant(call.player, call, rewards),
      ...(frames.length > 0 && grantFrames(call.player, call, frames)),
    };
  }),
};
