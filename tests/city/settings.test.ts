/*
 * Works through the settings window: sound switches, gift and invitation codes, feedback, credits,
 * agreements and account deletion. `settingsOf` logs in, opens the window and hands back a spy on
 * the toasts, which is how most refusals reach the player. What the player enters is then checked
 * in the requests sent, in `SPlayer` or in the server's own storage.
 */
import { afterEach, expect, it, onTestFinished, vi } from 'vitest';
import { EditBox } from '#engine/widgets/EditBox';
import { WebView } from '#engine/widgets/WebView';
import { deleteAccount } from '#game/city/settings/account';
import { openSettings } from '#game/city/settings/openSettings';
import { InviteMgr } from '#game/social/community/InviteMgr';
import { Core } from '#main/core/Core';
import { HttpCDKeyReward } from '#main/net/requests/HttpCDKeyReward';
import { Item } from '#main/player/items/Item';
import { SPlayer } from '#main/player/SPlayer';
import { NativeMgr } from '#main/sdk/NativeMgr';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { UIID } from '#main/ui/UIID';
import { feedback } from '#server/commands/feedback';
import type { Fight } from '#tests/battle/fight';
import { cityOf, press } from '#tests/city/helpers';
import { find, shown, textOf } from '#tests/engine/headless';
import { HeadlessGame } from '#tools/battle/HeadlessGame';

// The spies sit on objects that all tests share, such as `Core.gui` and the game's configuration,
// so they must not last beyond a test.
afterEach(() => vi.restoreAllMocks());

async function settingsOf(passed: number) {
  const city = await cityOf(passed);
  openSettings();
  city.run(0.3);
  // The spy is set only after the window has opened, so toasts from the login don't count.
  return { city, toast: vi.spyOn(Core.gui, 'toast') };
}

const field = (path: string) => find(path).getComponent(EditBox)!;
/**
 * The page appears some time after the tap. Each attempt runs a little game time and throws as
 * long as there is no web view, which makes `waitFor` try again for up to 20 seconds.
 */
const webPage = (city: Fight) =>
  vi.waitFor(() => {
    city.run(0.1);
    return find('CommonDescribe').getComponentInChildren(WebView)!.url;
  }, 20_000);

function setPages(pages: Partial<typeof Core.config.game.outsidePages>): void {
  const { game } = Core.config;
  // The spread reads the getter when it is already spied on, but a spy without a return value
  // still calls the original. Pages that aren't named keep their address.
  vi.spyOn(game, 'outsidePages', 'get').mockReturnValue({ ...game.outsidePages, ...pages });
}

it('music and sounds switch at once, and stay so', async () => {
  const { city } = await settingsOf(0);
  press(city, 'BtnMusic');
  press(city, 'SystemSetUpUI/bg/BtnClose');
  // Sets the switch wrongly in memory, so that only a value that was really stored can turn it off
  // again in `load`.
  Core.audio.switchMusic = true;
  Core.audio.load();
  expect([Core.audio.switchMusic, Core.audio.switchEffect]).toEqual([false, true]);
  openSettings();
  city.run(0.3);
  expect([!!shown('BtnMusic/ClosedIcon'), !!shown('BtnSound/ClosedIcon')]).toEqual([true, false]);
});

// Codes unlock after level 8, so 7 is the last level that is refused. An empty code is stopped
// before it is sent, while blanks go to the server unchanged and are refused there.
it.each([
  ['too early', 7, '', '通关第8关后解锁兑换码', []],
  ['empty', 8, '', '请输入兑换码', []],
  ['blank', 8, '  ', expect.stringContaining('无效'), [{ cdKey: '  ' }]],
])('a gift code that is %s is explained', async (_, passed, code, message, posts) => {
  const { city, toast } = await settingsOf(passed);
  field('edBox').string = code;
  press(city, 'BtnConfirm');
  expect([toast.mock.calls, city.line.sent('global_cdkey_reward')]).toEqual([[[message]], posts]);
});

it('a gift code that is refused for an expired login asks for a new login', async () => {
  const { toast } = await settingsOf(8);
  // The message is swallowed, so the test sees that it was sent without the login prompt taking
  // over the screen.
  const dispatch = vi.spyOn(Core.message, 'dispatchEvent').mockImplementation(() => {});
  HttpCDKeyReward.f('welcome').descErrCode(401);
  expect(dispatch).toHaveBeenCalledWith('UIMgrCmptShow401');
  // The expired login has its own prompt, so no empty toast may appear beside it.
  expect(toast).not.toHaveBeenCalledWith('');
});

it('a valid gift code is rewarded and cleared', async () => {
  const { city } = await settingsOf(8);
  const diamonds = () => city.record.character.items[Item.diamonds].count;
  const before = diamonds();
  field('edBox').string = 'welcome';
  press(city, 'BtnConfirm');
  expect([diamonds() - before, field('edBox').string]).toEqual([100, '']);
  // Counts both layers together, so it doesn't matter in which of them a window lies.
  expect(Core.gui.dialog.children.length + Core.gui.popup.children.length).toBe(2);
});

it.each([
  [{ r: -1, cdRemain: 4 }, '操作过于频繁，请4秒后重试'],
  [{ r: 6 }, '绑定失败，请稍后重试'],
  [{ r: 4 }, '不能使用自己的邀请码'],
  [{ r: 0 }, '绑定成功，奖励已发至邮箱'],
])('an invitation answered with %o says "%s"', async (reply, message) => {
  const accept = vi
    .spyOn(InviteMgr.Instance, 'acceptInvite')
    .mockImplementation((_code, success, failure) => (reply.r ? failure : success)?.(reply));
  onTestFinished(() => accept.mockRestore());
  const { city, toast } = await settingsOf(0);
  // The spaces around the code must be gone when it is stored as 'AB12'.
  field('edBoxVx').string = ' AB12 ';
  press(city, 'BtnExchangeVx');
  expect(toast).toHaveBeenCalledExactlyOnceWith(message);
  // The code is remembered only after a success; a refused one must leave the player free to enter
  // another.
  expect(SPlayer.Inst.playerInfo.global.inviteAccept?.inviteCode).toBe(reply.r ? undefined : 'AB12');
});

it('feedback reaches the server with its type, up to a daily limit', async () => {
  const { city } = await settingsOf(0);
  const tips = vi.spyOn(TipsMgr, 'show');
  press(city, 'BtnFeedback');
  // Sent with nothing filled in, this gives the first tip and leaves the form open. The same
  // button succeeds below, once a type and a text are there.
  press(city, 'userFKUI/bg/onTap');
  press(city, 'onTapxl');
  press(city, 'onTapType3');
  find('userFKUI').getComponentInChildren(EditBox)!.string = 'More bats';
  press(city, 'userFKUI/bg/onTap');
  expect([tips.mock.calls.flat(), shown('userFKUI')]).toEqual([['wtfkk', 'Success'], undefined]);

  // Gives access to the server's side, to check what was stored and not just what was sent.
  const { realm, line } = await HeadlessGame.open();
  const stored = realm.transact((transaction) =>
    transaction.callOf(line.account)!.shared(feedback).look('1'),
  );
  expect(stored).toMatchObject({ playerId: SPlayer.Inst.id, type: 3, text: 'More bats' });
  // With the one from the form these make eleven in a day. Exactly one is refused, so the limit is
  // ten.
  const codes = Array.from(
    { length: 10 },
    () => realm.run(line.account, 'global_setQuestion', { type: 1, context: 'x' }).r,
  );
  expect(codes.filter((code) => code !== 0)).toHaveLength(1);
});

it('the credits name the drawings and their licence', async () => {
  const { city } = await settingsOf(0);
  press(city, 'BtnCredits');
  const view = city.screen(UIID.CommonDescribe)!;
  // The pattern spans line breaks, so source and licence may stand on different lines, but in this
  // order.
  expect(textOf(view.find('content')!)).toMatch(/game-icons\.net[\s\S]*CC BY 3\.0/);
});

it("an agreement opens at its address, or as the game's own text if it has none", async () => {
  const { city } = await settingsOf(0);
  setPages({ privacy: 'https://example.org/privacy' });
  press(city, 'BtnPrivateNotice');
  expect(await webPage(city)).toBe('https://example.org/privacy');
  // Closes the web page first, so that the next button is pressed with the settings in front
  // again.
  Core.gui.remove(UIID.CommonDescribe);
  press(city, 'BtnUserNotice');
  expect(city.screen(UIID.AgreementUI)).toBeDefined();
});

it('the deletion page gets any name as one value, and only in the native app', async () => {
  const { city, toast } = await settingsOf(0);
  setPages({ accountDeletion: 'https://example.org/delete' });
  vi.spyOn(Core.config.game, 'operationPlatform', 'get').mockReturnValue('mirtano_apk');
  // Outside the native app the player only gets a toast, even though a page is configured.
  deleteAccount();
  expect(toast).toHaveBeenCalledExactlyOnceWith('暂时无法注销账号');

  vi.spyOn(NativeMgr.Inst, 'isNative').mockReturnValue(true);
  // Put into the address as it is, this name would end at the '&' and add a second `server`.
  // Encoded, it comes back whole, and `server` has the single value '1'.
  SPlayer.Inst.name.setNewData('a&server=9');
  deleteAccount();
  const query = new URL(await webPage(city)).searchParams;
  expect([query.get('name'), query.getAll('server')]).toEqual(['a&server=9', ['1']]);
});
