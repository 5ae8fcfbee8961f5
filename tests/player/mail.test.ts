/*
 * Checks how mails become readable titles and texts, how damaged ones are borne and how the list
 * is sorted. HMails parses the JSON content of each record, and the type of a mail then decides
 * which translated text is filled with its values. The few texts needed are loaded before the
 * tables are initialised.
 */
import { expect, it } from 'vitest';
import { textByKey } from '#main/lang/textByKey';
import { HMails } from '#main/player/mail/HMails';
import type { MailContent, MailRecord } from '#main/player/records';
import { initConfig } from '#main/tables/initConfig';
import { expectError } from '#tests/log';
import { load } from '#tests/tables/load';

const texts = {
  'CDKEY_MONDAY_MAIL:name': 'Weekly code',
  Mail_WeeklyBenefits: 'Your code: {val}',
  Mail_noon: 'Lunch is ready',
  'MAIL_REGISTRATION:title': 'Day {count}',
  'ArenaRewardsMail:desc': 'unused',
  'Mail_ArenaRewards:desc': 'You are number {num}',
  'TimeLimitedRankTypeMail:desc': '{name}: place {rank}',
  'ActivityTemplate:name:501': 'Dragon hunt',
};
load({
  translate: Object.entries(texts).map(([id, cn]) => ({ id, cn })),
  ActivityTemplate: [{ _id: 501 }, { _id: 502 }],
});
initConfig();

const mail = (
  type: string,
  content: MailContent | string = {},
  changes: Partial<MailRecord> = {},
): MailRecord => ({
  id: type,
  isRead: false,
  expire: 0,
  type,
  owner: 1,
  time: 100,
  content: typeof content === 'string' ? content : JSON.stringify(content),
  ...changes,
});

/**
 * Each call uses a new HMails, so no mail of an earlier case remains.
 */
const opened = (record: MailRecord) => {
  const mails = new HMails();
  mails.updateData([record]);
  return mails.getMailById(record.id)!;
};

// A title in the content wins over that of the type, while a code mail ignores its text and leaves
// a missing code blank. For 'a-501-7' the middle part finds the activity, whose name fills the
// text. Without any text the general system text appears.
it.each([
  ['CDKEY_MONDAY_MAIL', { cd_key: 'ABC' }, 'Weekly code', 'Your code: ABC'],
  ['CDKEY_MONDAY_MAIL', { title: 'Mine', text: 'not shown' }, 'Mine', 'Your code: '],
  ['POWER_REPLENISH', { hour: 12 }, textByKey('mail_title_meal_12'), 'Lunch is ready'],
  ['MAIL_REGISTRATION', { count: 3 }, 'Day 3', textByKey('mail_system_mail_content')],
  ['ArenaRewardsMail', { rank: 4 }, textByKey('mail_title'), 'You are number 4'],
  [
    'TimeLimitedRankTypeMail',
    { rankKey: 'a-501-7', rank: 2 },
    textByKey('mail_title'),
    'Dragon hunt: place 2',
  ],
  ['news', { text: 'Hello' }, textByKey('mail_title'), 'Hello'],
  ['news', {}, textByKey('mail_title'), textByKey('mail_system_mail_content')],
])('a mail of type %s with %j reads "%s"', (type, content, title, text) => {
  const shown = opened(mail(type, content));
  expect([shown.getTitle(), shown.getContent()]).toEqual([title, text]);
});

it('a mail that is damaged leaves the others readable', () => {
  const mails = new HMails();
  // The first content is cut short and fails to parse, while 'null' parses but holds nothing.
  // Neither has an attachment, and the third mail still shows its frame.
  mails.updateData([mail('a', '{"title":'), mail('b', 'null'), mail('c', { frame: 3 })]);
  expect(mails.mailList.map((each) => each.hasAttachment())).toEqual([false, false, true]);
  // Only the cut JSON is logged; the null content passes without an error.
  expectError('mail a SyntaxError', 1);
});

it('unread codes come first, then unread mails, then the newest', () => {
  const mails = new HMails();
  const records = [
    mail('old', {}, { time: 1 }),
    mail('read', {}, { time: 9, isRead: true }),
    mail('new', {}, { time: 5 }),
    mail('CDKEY_MONDAY_MAIL', {}, { id: 'code', time: 0 }),
    mail('CDKEY_MONDAY_MAIL', {}, { id: 'read code', time: 3, isRead: true }),
  ];
  mails.updateData(records);
  // The unread code leads although its time is 0. Once read, a code loses its priority and sorts
  // by time with the other read mails, so 9 comes before 3.
  expect(mails.sortMailList().map(({ id }) => id)).toEqual(['code', 'new', 'old', 'read', 'read code']);
});
