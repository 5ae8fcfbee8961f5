/*
 * Plays the invitation and mail commands against a freshly started server, through players that
 * log in by name. `realm` supplies the server and three players, and the small helpers reduce
 * replies to an invite code, the result code `r` or the mail types. Tests move the server's clock
 * to reach the time limits, so the order of logins, looks into the mailbox and clock steps decides
 * what each test proves.
 */
import { expect, it } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import { DAY } from '#main/core/time/seconds';
import type { InviteTask } from '#main/net/contracts/community';
import { Item } from '#main/player/items/Item';
import type { MailRecord } from '#main/player/records';
import { editPlayer, startServer, TestPlayer } from '#tests/server/play';

const codeOf = async (player: TestPlayer) => (await player.do('global_invite_info')).inviteCode as string;
const accept = async (player: TestPlayer, inviteCode: string) =>
  (await player.post('global_invite_accept', { inviteCode, params: {} })).r;
/**
 * A new player already has one mail, so the first is cut off and only mails that an invitation
 * brought remain.
 */
const mailsOf = async (player: TestPlayer) =>
  ((await player.do('mail_get_mails')).mails as MailRecord[]).map(({ type }) => type).slice(1);

async function realm(developer = true) {
  const server = await startServer({ tables: staticData(), developer });
  const [ann, bob, cy] = await Promise.all(
    ['ann', 'bob', 'cy'].map((name) => TestPlayer.logIn(server, name)),
  );
  return { server, ann, bob, cy };
}

it('a code binds once, within a week, and not for its owner', async () => {
  const { server, ann, bob, cy } = await realm();
  const code = await codeOf(ann);
  // None of these may use up bob's single binding, because he accepts the real code further down.
  for (const wrong of ['', 'A', `A${code}`, '0', 'Z'.repeat(200)]) expect(await accept(bob, wrong)).toBe(1);
  expect(await accept(ann, code)).toBe(4);
  expect(await accept(bob, ` ${code.toLowerCase()} `)).toBe(0);
  expect(await accept(bob, await codeOf(cy))).toBe(2);
  expect([await mailsOf(ann), await mailsOf(bob)]).toEqual([
    ['INVITE_FRIEND_MAIL'],
    ['INVITE_ACCEPTED_MAIL'],
  ]);
  server.clock.advance(7 * DAY);
  // cy has existed since `realm`, so after seven days the account is too old, although it never
  // used a code.
  expect(await accept(await TestPlayer.logIn(server, 'cy'), code)).toBe(5);
});

it('a mail expires after a month, and is back once a wrong date is mended', async () => {
  const { server, ann } = await realm();
  const [{ id }] = (await ann.do('mail_get_mails')).mails as MailRecord[];
  // The look on day 16 matters: it keeps the absence short, so on day 31 the mail gets no extra
  // day as in the next test.
  for (const days of [16, 15]) {
    server.clock.advance(days * DAY);
    await ann.do('mail_get_mails');
  }
  expect((await ann.do('mail_get_mails')).mails).toEqual([]);
  // Clients fetch the mailbox again until they have this mail.
  expect((await ann.do('global_heartbeat')).newestMail).toBeUndefined();
  expect((await ann.do('mail_open', { id: [id] })).items).toEqual({});
  // Back at the starting moment the same mail opens, so expiry has to hide a mail rather than
  // delete it.
  server.clock.advance(-31 * DAY);
  expect((await ann.do('mail_open', { id: [id] })).items).toHaveProperty(Item.diamonds);
});

it('who comes back after more than a month still finds the mails for a day', async () => {
  const { server, ann } = await realm();
  const welcome = (await ann.do('mail_get_mails')).mails;
  server.clock.advance(90 * DAY);
  expect((await ann.do('mail_get_mails')).mails).toMatchObject([{ id: (welcome as MailRecord[])[0].id }]);
  // Day 91 ends the extra day, and a second absence of 90 days must not grant another one for the
  // same mail.
  for (const days of [1, 90]) {
    server.clock.advance(days * DAY);
    expect((await ann.do('mail_get_mails')).mails).toEqual([]);
  }
});

it('a record that never noted a look into the mailbox goes by the last login', async () => {
  const { server } = await realm();
  // Field and migration entry go together, so the record looks as if the step for this field had
  // never run.
  editPlayer(server, (player) => {
    delete player.mailboxOpened;
    player.migrated = player.migrated.filter((name) => name !== 'mailboxOpened');
  });
  server.clock.advance(90 * DAY);
  const ann = await TestPlayer.logIn(server);
  expect((await ann.do('mail_get_mails')).mails).toMatchObject([{ type: 'OPEN_SERVER_WEAL_MAIL' }]);
});

it("an invitation task pays once, after the friend's progress", async () => {
  const { ann, bob } = await realm();
  // ann's own progress must not count for the task: her first pick is still refused while bob has
  // won nothing.
  await ann.do('pve_quick_pass', { levelId: 3 });
  const pick = () => ann.post('global_invite_pick_reward', { taskId: '1' });
  await accept(bob, await codeOf(ann));
  expect((await pick()).r).not.toBe(0);
  for (const levelId of [1, 2, 3]) await bob.win(levelId);
  const before = await ann.count(Item.diamonds);
  expect(((await pick()).taskList as InviteTask[]).map(({ status }) => status)).toEqual([2, 0, 0, 0, 0]);
  expect((await pick()).r).not.toBe(0);
  expect(await ann.count(Item.diamonds)).toBe(before + 100);
});

it("a player can't mark a task of the game circle as done", async () => {
  const { ann } = await realm(false);
  for (const command of ['global_gamecircle_submit', 'global_gamecircle_pick'])
    expect((await ann.post(command, { taskId: '1' })).r).not.toBe(0);
});
