/*
 * Plays invitations and the game circle with real clients, ann and bob, against one server that
 * `party` runs. The tests share this party, so records, claimed rewards and config changes carry
 * over from one test to the next. Most steps go through the windows of a client; `answerWith` and
 * `party.realm` stand in where an answer or a server state is hard to reach by tapping.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { GameCircleTaskStatus } from '#main/net/contracts/community';
import { NO_REPLY } from '#main/net/http/noReply';
import { Item } from '#main/player/items/Item';
import { countOf } from '#server/player/items';
import { type Client, Party } from '#tests/net/clients';

/**
 * The imports run when the party calls this function, not when the tests load. Classes are then
 * reached through a client, as in ann.InviteMgr, which keeps the state of the players apart.
 */
const modules = async () => ({
  ...(await import('#engine/EventBus')),
  ...(await import('#engine/widgets/EditBox')),
  ...(await import('#engine/widgets/Sprite')),
  ...(await import('#game/activity/entries/AvyType')),
  ...(await import('#game/activity/entries/AvyBtnConfigs')),
  ...(await import('#game/city/settings/openSettings')),
  ...(await import('#game/social/community/GameCircleMgr')),
  ...(await import('#game/social/community/InviteMgr')),
  ...(await import('#main/tables/initConfig')),
});
type Modules = Awaited<ReturnType<typeof modules>>;
type Player = Client<Modules>;

const SLOW = 120_000;
const PENDING_CODE = '__global_pending_invite_code';
/**
 * A name that looks like markup, to show that the list prints it as plain text.
 */
const MARKED_UP = '<size=99>Bob';

let party: Party<Modules>;
let ann: Player;
let bob: Player;

/**
 * Looked up anew at each call, because the rows change when a tab or a claim redraws the list.
 */
const rowsOf = (player: Player) => player.find('tips/scrollview/view/content').children;
const tab = (number: number) => ann.find(`tab${number}`, ann.Core.gui.popup);

/**
 * Dialogs and windows are closed in different ways, so both are needed. The party then runs on to
 * let the closing take effect.
 */
async function closeAll(player: Player): Promise<void> {
  player.Core.gui.dialog.clear();
  player.Core.message.dispatchEvent('CLOSEPREFAB');
  await party.run(1);
}

/**
 * Replaces just the next post of this player; later ones go to the server again. The callback runs
 * at once, so a test can check the result without waiting.
 */
function answerWith(player: Player, reply: object): void {
  const post = vi.spyOn(player.NetworkClient, 'DoGamePostAsync');
  post.mockImplementationOnce((_command, _data, done) => done?.({ r: 0, ...reply } as never));
}

beforeAll(async () => {
  party = await Party.open(modules);
  party.register('bob', ({ character, mails }) => {
    character.name = MARKED_UP;
    // With no mails at the start, a badge on bob's mail button can only come from the reward for
    // the code.
    mails.length = 0;
  });
  ann = await party.join('ann');
  bob = await party.join('bob');
  await party.run(2);
  for (const player of [ann, bob]) await closeAll(player);
}, SLOW);

it('a friend types the code, and both are rewarded', { timeout: SLOW }, async () => {
  const copy = vi.spyOn(ann.system, 'copyText').mockResolvedValue(true);
  ann.openEntry(ann.AvyBtnConfigs[ann.AvyType.Invite]);
  await party.until(() => ann.InviteMgr.Instance.info && ann.isOpen('wxInvite'));
  await party.run(1);
  expect([ann.isOpen('entry_Invite'), ann.shows('tips/none')]).toEqual([true, true]);
  await party.press(ann, 'onTapCopy');
  // The pattern checks the wording of the copied message and takes out the code that bob will
  // type. If the wording differs, the match is null and the test fails here.
  const [, code] = copy.mock.calls[0][0].match(/^输入我的邀请码【(\w+)】即可领取新手奖励！$/)!;
  await closeAll(ann);

  bob.openSettings();
  await party.until(() => bob.isOpen('edBoxVx'));
  await party.run(1);
  bob.find('edBoxVx').getComponent(bob.EditBox)!.string = code;
  await party.press(bob, 'BtnExchangeVx');
  await party.until(() => bob.shows('MailBtn/RedPoint'));
  expect(bob.toasts).toEqual(['绑定成功，奖励已发至邮箱']);

  // Ann's window is opened again and has to list one friend, bob, whose acceptance also lights the
  // badge of the entry.
  ann.openEntry(ann.AvyBtnConfigs[ann.AvyType.Invite]);
  await party.until(() => ann.isOpen('wxInvite') && rowsOf(ann).length === 1);
  await party.run(1);
  expect(ann.textsOn(rowsOf(ann)[0])).toContain(MARKED_UP);
  expect(ann.shows('entry_Invite/icon/RedPoint')).toBe(true);

  await party.press(ann, tab(2));
  // Counted on the server's record before the claim, so that the 100 diamonds are proven to be
  // paid and not just shown.
  const before = countOf(party.record('ann'), Item.diamonds);
  expect(ann.shows('codePlate')).toBe(false);
  await party.press(ann, ann.find('buy', rowsOf(ann)[0]));
  await party.until(() => ann.Core.gui.dialog.children.length === 1);
  expect(countOf(party.record('ann'), Item.diamonds)).toBe(before + 100);
  // A claimed row moves to the end of the list, so it is looked for there and no longer at the
  // top.
  expect(ann.isShown(ann.find('soldout', rowsOf(ann).at(-1)!))).toBe(true);
  await closeAll(ann);
});

/** Returns the link that the player copies for a friend, without their code. */
function shareFrom(player: Player, url: string): string {
  // The method may already be spied on from an earlier test, so old calls are cleared first. The
  // last call has a single argument, and String turns that list into its text.
  const copy = vi.spyOn(player.system, 'copyText').mockClear().mockResolvedValue(true);
  vi.spyOn(player.system, 'url', 'get').mockReturnValue(url);
  player.InviteMgr.Instance.shareToWechat();
  return String(copy.mock.lastCall).replace(player.InviteMgr.Instance.getInviteCode(), '');
}

it('a shared link keeps the language, and binds its code at the login', { timeout: SLOW }, async () => {
  const shared = shareFrom(ann, 'http://game.test/?key=secret');
  // The query with the key must not get into a link for friends, while the ?en further down has to
  // stay.
  expect(shared).toBe('快来和我一起玩！ http://game.test/#inviteCode=');

  const inviteCode = ann.InviteMgr.Instance.getInviteCode();
  // The address must be in place before cy joins, since the code in it is bound during the login.
  vi.stubGlobal('location', new URL(`http://game.test/?en#inviteCode=${inviteCode}`));
  const cy = await party.join('cy');
  await party.until(() => cy.SPlayer.Inst.playerInfo.global.inviteAccept);
  cy.InviteMgr.Instance.fetchInfo();
  await party.until(() => cy.InviteMgr.Instance.info);
  expect(shareFrom(cy, location.href)).toBe('Come and play with me! http://game.test/?en#inviteCode=');
  vi.unstubAllGlobals();
  expect(party.record('ann').invitations.invitees).toContain('cy');
  // The code was kept in storage for the login and has to be gone once it is bound, or it would be
  // tried again.
  expect(cy.storage.getItem(PENDING_CODE)).toBeNull();
  party.quit(cy);
});

it('from the third wrong code on, the client waits', async () => {
  const failures: unknown[] = [];
  // Each try waits for its failure before the next starts. Three codes come back with r 1 and no
  // wait; the fourth gets -1 and the time that remains.
  for (let tries = 1; tries <= 4; tries++) {
    ann.InviteMgr.Instance.acceptInvite('NOPE', undefined, ({ r, cdRemain }) => failures.push([r, cdRemain]));
    await party.until(() => failures.length === tries);
  }
  expect(failures).toEqual([...Array(3).fill([1, undefined]), [-1, expect.any(Number)]]);
});

it('the first code outlasts a change on the server', () => {
  vi.spyOn(console, 'warn').mockImplementationOnce(() => {});
  const invites = ann.InviteMgr.Instance;
  const code = invites.getInviteCode();
  // The answer brings another code and no tasks: the code that the client already had wins, and
  // the list becomes empty instead of undefined.
  answerWith(ann, { inviteCode: 'OTHER' });
  invites.fetchInfo();
  expect(invites.info).toMatchObject({ inviteCode: code, taskList: [] });
});

it('the game circle pays a task that the server has marked, and shows the QR code', {
  timeout: SLOW,
}, async () => {
  const circle = ann.GameCircleMgr.Instance;
  ann.systemConfigs.GameCircle_Channel = ['dev'];
  ann.systemConfigs.GameCircle_QrUrl = 'http://game.test/qr?size=3';
  // The task is submitted by a direct request, and the window is opened only after the server has
  // marked it.
  ann.NetworkClient.DoGamePostAsync('global_gamecircle_submit', { taskId: '2' });
  await party.until(() => party.record('ann').gameCircle.submitted[2]);
  ann.openEntry(ann.AvyBtnConfigs[ann.AvyType.GameCircle]);
  await party.until(() => ann.isOpen('wxGameCircle') && circle.hasRedPoint());
  await party.run(1);
  // Outside the mini game, the button of an open task just shows a toast. The second tab then
  // shows the picture from the configured address.
  await party.press(ann, ann.find('go', rowsOf(ann)[1]), tab(2));
  expect(ann.toasts.at(-1)).toBe('请在微信小游戏中使用');
  expect(ann.shown('none')!.children[1].getComponent(ann.Sprite)!.frame?.url).toBe(circle.getQrUrl());

  const before = countOf(party.record('ann'), Item.coins);
  await party.press(ann, tab(1));
  await party.press(ann, ann.find('buy', rowsOf(ann)[0]));
  await party.until(() => ann.isOpen('rewardPop'));
  expect([countOf(party.record('ann'), Item.coins) - before, circle.hasRedPoint()]).toEqual([888, false]);
  // Task 2 was on top while it could be claimed, and drops to the end afterwards.
  expect(circle.getSortedTasks().map(({ id }) => id)).toEqual(['1', '3', '2']);

  ann.systemConfigs.GameCircle_QrUrl = '';
  circle.fetchInfo();
  await party.until(() => !ann.shown('tabs'));
});

it('a claim without an answer is looked up with the next record', async () => {
  const circle = ann.GameCircleMgr.Instance;
  // Run on the server behind the client's back: the reward is already claimed there, while ann's
  // client still takes the task as not met.
  for (const command of ['global_gamecircle_submit', 'global_gamecircle_pick'])
    party.realm.run('ann', command, { taskId: '3' });
  const status = () => circle.getSortedTasks().find(({ id }) => id === '3')!.status;
  // Without an answer the client can't tell whether the claim worked, so the status stays until
  // the new day brings the record.
  answerWith(ann, { r: NO_REPLY });
  circle.pickReward('3');
  expect(status()).toBe(GameCircleTaskStatus.NotMet);
  ann.gameEvents.emit('newDay');
  await party.until(() => status() === GameCircleTaskStatus.Picked);
});

it('the game circle reads maps and other field names, and closes when all is claimed', () => {
  const circle = ann.GameCircleMgr.Instance;
  const reward = { a: { itemId: 10001, num: 5 }, b: { id: '10002', count: 0 } };
  // Task 2 has neither name nor reward here and takes both from the client's own data. In task 9,
  // itemId and num are read like id and count, and the reward with count 0 is dropped.
  answerWith(ann, { taskList: { x: { id: 2, status: 2 }, y: { id: 9, name: 'n', status: 2, reward } } });
  circle.fetchInfo();
  expect(circle.getSortedTasks()).toMatchObject([
    { id: '2', name: '游戏圈点赞', reward: [{ id: '10002', count: 888 }] },
    { id: '9', name: 'n', reward: [{ id: '10001', count: 5 }] },
  ]);
  // Both tasks have status 2, claimed, so nothing is left to open the entry for.
  expect(circle.isEntryOpen()).toBe(false);
});
