/*
 * Supplies sample mails for viewing the mailbox and the mail window without a server's reply. The
 * table of mails is turned into records of the stored form, with content as JSON text, and these
 * go through the same openers as real mails.
 */
import { openMailbox } from '#game/social/mail/openMailbox';
import { openMailDetail } from '#game/social/mail/openMailDetail';
import { GameTime } from '#main/core/time/GameTime';
import { DAY } from '#main/core/time/seconds';
import { Caption, captionKey } from '#main/lang/codeTexts/Caption';
import { Item } from '#main/player/items/Item';
import { HMail } from '#main/player/mail/HMail';
import type { MailContent, MailRecord } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import type { ScreenSamples } from '#main/ui/ScreenSample';

const items = [Item.diamonds, Item.coins, Item.vouchers, Item.gemKeys, Item.fineGemKeys, Item.stamina].map(
  (id) => ({ id, count: 200 }),
);

/**
 * The order matters, because the samples of the mail window pick their rows by index.
 */
const mails: [type: string, content: MailContent, isRead?: boolean][] = [
  ['OPEN_SERVER_WEAL_MAIL', { items: items.slice(0, 3) }],
  ['MORV_RANK_MAIL', { rank: 3, frame: 2001, items }, true],
  ['PhantomRewardsMail', { items }],
  ['', { title: 'Hello <b>', text: '你好。Hello.' }],
  ['EVENT_ENDED_MAIL', { items, event: captionKey(Caption.newcomerChallenge) }, true],
  ['INVITE_FRIEND_MAIL', { items }],
];

/**
 * Built on each call, so the times follow the present: the first mail is from now, the third two
 * days old.
 */
const records = (): MailRecord[] =>
  mails.map(([type, content, isRead = false], i) => ({
    id: `sample${i}`,
    type,
    isRead,
    expire: 0,
    owner: 0,
    time: GameTime.Now - i * DAY,
    content: JSON.stringify(content),
  }));

/**
 * This replaces the player's stored mails, since the mailbox draws from them.
 */
function openWith(list: MailRecord[]): void {
  SPlayer.Inst.hMails.updateData(list);
  openMailbox();
}

/**
 * The mailbox appears filled and empty. Rows 0, 1 and 3 give an unread parcel, a read mail with a
 * head frame, and a letter of text alone.
 */
export const samples: ScreenSamples = {
  MailUI: [{ open: () => openWith(records()) }, { open: () => openWith([]) }],
  MailDetail: [0, 1, 3].map((i) => ({ open: () => openMailDetail(new HMail(records()[i])) })),
};
