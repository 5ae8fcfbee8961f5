/*
 * Plays the mailbox in a headless game: `playerWith` fills it on the server's side and enters the
 * city, and the tests then tap through the list and the open mail. Results are checked both on the
 * screen and on the server's record, which shows whether a claim really paid. The last tests need
 * no taps and compare the titles and texts of the mails.
 */
import { expect, it, vi } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import { system } from '#engine/system';
import { Core } from '#main/core/Core';
import { HOUR } from '#main/core/time/seconds';
import { TranslateConfigs } from '#main/lang/TranslateConfigs';
import { Heartbeat } from '#main/net/http/Heartbeat';
import { Item } from '#main/player/items/Item';
import { HMail } from '#main/player/mail/HMail';
import type { MailContent } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { countOf } from '#server/player/items';
import { sendMail } from '#server/player/mail';
import { serverTexts } from '#server/serverTexts';
import { enterCity } from '#tests/battle/fight';
import { find, isOpen, isShown, shows, textOf } from '#tests/engine/headless';
import { expectError } from '#tests/log';
import { TappingPlayer } from '#tests/ui/TappingPlayer';
import { HeadlessGame } from '#tools/battle/HeadlessGame';

type Mail = [type: string, content: MailContent];

const coins = { items: [{ id: '10002', count: 7 }] };

/**
 * Joins the texts of the server with the static ones and sets up the translation anew. It has to
 * run before a title is read.
 */
function loadServerTexts(): void {
  const { translate } = staticData();
  TranslateConfigs.Init({ translate: [translate, serverTexts([])].flat() });
}

/** Without `mails`, the mailbox is a newcomer's. All came at one in the morning. */
async function playerWith(mails?: Mail[]): Promise<TappingPlayer> {
  const game = await enterCity({
    level: 12,
    build(player, world) {
      if (mails) player.mails = [];
      for (const mail of mails ?? []) sendMail(player, world, ...mail);
      // A fixed hour of the world's day gives all mails the same time, whenever the tests run.
      for (const mail of player.mails) mail.time = world.clock.today + HOUR;
    },
  });
  const player = new TappingPlayer(game);
  await player.wait(2);
  // Closes the windows that may be open after entering, so that the taps reach the city.
  Core.message.dispatchEvent('CLOSEPREFAB');
  await player.wait(1);
  return player;
}

const cells = () => find('ScrollMailContent/view/content').children;
/**
 * Gives the number of the mark that each cell shows: 1 for an unread mail without attachments, 3
 * for an unread one with attachments, 2 for a read one.
 */
const states = () => cells().map((cell) => [1, 2, 3].find((n) => isShown(find(`Stat${n}`, cell))));
const attachments = () => find('MailCheckUI/bg/Tray/Attachments/view/content').children;
const isLit = () => shows('MailBtn/RedPoint');
const CLAIM = 'MailCheckUI/bg/BtnGet';
const CLAIM_ALL = 'MailUI/bg/BtnGet';

it('a newcomer claims the vouchers of the welcome mail, once', async () => {
  // Called without mails, so the mailbox keeps what a new player gets.
  const player = await playerWith();
  const vouchers = () => countOf(player.game.record, Item.vouchers);
  const before = vouchers();
  expect(isLit()).toBe(true);
  await player.tap('MailBtn');
  expect(textOf(find('MailTime', cells()[0]))).toBe('06月04日');
  expect(isShown(find('RedPoint', cells()[0]))).toBe(true);
  await player.tap(cells()[0]);
  expect(attachments()).toHaveLength(3);
  await player.tap(CLAIM);
  await player.wait(1);
  // One claim pays 100 vouchers, opens one reward dialog and closes the mail.
  expect([vouchers() - before, Core.gui.dialog.children.length, isOpen('MailCheckUI')]).toEqual([
    100,
    1,
    false,
  ]);

  Core.gui.dialog.clear();
  await player.wait(1);
  await player.tap(cells()[0]);
  // Opened again, the mail has an icon in place of the claim button, so it can't be claimed twice
  // from here.
  expect([states(), shows(CLAIM), shows('GetIcon'), isLit()]).toEqual([[2], false, true, false]);
});

it('a claim whose reply is lost pays once, and its mail is read as soon as the record arrives', async () => {
  expectError('mail_open');
  const player = await playerWith([['', coins]]);
  const held = () => countOf(player.game.record, Item.coins);
  const before = held();
  await player.tap('MailBtn');
  await player.tap(cells()[0]);
  // Only the reply is lost: the server has carried out the claim and paid the 7 coins.
  player.game.line.lose('mail_open', 'reply');
  await player.tap(CLAIM);
  // Long enough for the client to give up on the reply and to get the record, which marks the mail
  // as read though no reward was shown.
  await player.wait(15);
  expect([states(), isLit()]).toEqual([[2], false]);
  // The mail is still open with its button. This tap has to close it without a second payment or a
  // reward dialog.
  await player.tap(CLAIM);
  await player.wait(1);
  expect([held() - before, isOpen('MailCheckUI'), Core.gui.dialog.children.length]).toEqual([7, false, 0]);
});

it('claim all takes every attachment, and leaves plain mails and codes unread', async () => {
  const player = await playerWith([
    ['', coins],
    ['', { frame: 2001 }],
    ['', { text: 'plain' }],
    ['CDKEY_MONDAY_MAIL', { cd_key: 'MON' }],
  ]);
  await player.tap('MailBtn');
  expect(states()).toEqual([1, 3, 3, 1]);
  await player.tap(CLAIM_ALL);
  // The mails with coins and the frame are read now and move behind the plain mail and the code,
  // which stay unread.
  expect(states()).toEqual([1, 1, 2, 2]);
  Core.gui.dialog.clear();
  await player.wait(1);
  await player.tap(CLAIM_ALL);
  // Both attachments were claimed with a single request. The second tap finds nothing to claim, so
  // it shows a toast and sends none.
  expect([player.toasts, player.game.line.sent('mail_open').length]).toEqual([['当前没有可领取的邮件'], 1]);
});

it('opening reads a plain mail; a code mail waits for its button, which copies the code', async () => {
  const copy = vi.spyOn(system, 'copyText').mockResolvedValue(true);
  const player = await playerWith([
    ['', { title: '<b>hi', text: '<size=99>there' }],
    ['CDKEY_MONDAY_MAIL', { cd_key: 'MON' }],
  ]);
  await player.tap('MailBtn');
  await player.tap(cells()[1]);
  // Title and text keep their tags as plain characters, and opening alone has marked this mail as
  // read.
  expect([textOf('MailTitleLabel'), textOf('MailText'), states()]).toEqual([
    '<b>hi',
    '<size=99>there',
    [1, 2],
  ]);
  await player.tap('MailCheckUI/bg/BtnClose');
  await player.tap(cells()[0]);
  // The code mail is open but still unread, as its button says "copy" and hasn't been tapped.
  expect([textOf(`${CLAIM}/TitleLabel`), states()]).toEqual(['复制', [1, 2]]);
  await player.tap(CLAIM);
  // The tap copies the code once and marks the mail as read. With nothing to pay, no reward dialog
  // opens.
  expect([copy.mock.calls, states(), Core.gui.dialog.children]).toEqual([[['MON']], [2, 2], []]);
});

it('a mail that arrives during play lights the badge by the next heartbeat', async () => {
  const player = await playerWith([]);
  expect(isLit()).toBe(false);
  const { realm } = await HeadlessGame.open();
  const { account } = player.game.record;
  // The mail is sent on the server alone, so the client knows nothing of it until it asks.
  realm.transact(({ call }) => sendMail(call.other(account)!, call, 'EVENT_ENDED_MAIL', coins));
  // Runs the heartbeat now instead of waiting for its turn. The badge has to light without the
  // mailbox being opened.
  Heartbeat.Inst.onStep();
  await player.wait(1);
  expect(isLit()).toBe(true);
});

it('every kind of mail has a title and a text of its own', async () => {
  const types = [
    'OPEN_SERVER_WEAL_MAIL',
    'EVENT_ENDED_MAIL',
    'BATTLE_PASS_MAIL',
    'LimitRankTypeMail',
    'MORV_RANK_MAIL',
    'PhantomRewardsMail',
    'SkillResearchMail',
    'INVITE_ACCEPTED_MAIL',
    'INVITE_FRIEND_MAIL',
    'CDKEY_MONDAY_MAIL',
    'OPEN_SERVER_POWER_MAIL',
    'MONTHCARD_OFFSET',
    'PLAYER_RETURN_MAIL',
    'ArenaRewardsMail',
    'MAIL_OPEN_SERVER_CDKEY',
    'MAIL_OPEN_SERVER_EQUITY',
    'MAIL_OPEN_SERVER_GIFT',
    'MAIL_OPEN_SERVER_POWER',
    'MAIL_REGISTRATION',
  ];
  // An unknown type is included, so its fallback texts must differ from the others too. The
  // content has values for the placeholders of all these types.
  const mails = ['unknown', ...types].map((type): Mail => [type, { rank: 3, count: 5, cd_key: 'MON' }]);
  // The same type at four hours has to give four different titles and texts.
  const meals = [7, 12, 18, 22].map((hour): Mail => ['POWER_REPLENISH', { hour }]);
  await playerWith([...mails, ...meals, ['PVE_PERFECT_MAIL', { title: 'Well done' }]]);
  loadServerTexts();
  const texts = SPlayer.Inst.hMails.mailList.flatMap((mail) => [mail.getTitle(), mail.getContent()]);
  // A set drops duplicates, so equal sizes mean that no title or text occurs twice.
  expect(new Set(texts).size).toBe(texts.length);
  // A brace left in a text would be a placeholder that got no value.
  expect(texts.filter((text) => /[{:]/.test(text))).toEqual([]);
});

// The title names the activity by its event or by its rank key, and a mail with neither gets the
// general title.
it.each<[MailContent, string]>([
  [{ event: 'fourteen_title' }, '新人签到奖励补发'],
  [{ event: 'tranLabel14' }, '新手挑战奖励补发'],
  [{ rankKey: 'rank-501001-3' }, '关卡冲刺奖励补发'],
  [{}, '活动奖励补发'],
])('a mail with the unclaimed rewards of %j is called "%s"', (content, title) => {
  loadServerTexts();
  const mail = { id: '1', type: 'EVENT_ENDED_MAIL', isRead: false, expire: 0, owner: 0, time: 0 };
  // The content is passed as a JSON string, the form in which HMail takes it.
  expect(new HMail({ ...mail, content: JSON.stringify(content) }).getTitle()).toBe(title);
});
