/*
 * Opens the login screen again and again within one running game, as a browser, a native app,
 * TikTok and WeChat would show it. The game is started once, with a stubbed `fetch` that answers
 * the version request itself, notes the body of each login and passes everything else on. `reopen`
 * then hides the present view and drives a new StateLogin until the screen is ready. Since the
 * game, the platform globals and storage are shared, tests put back what they change.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { assets } from '#engine/assets';
import { stage } from '#engine/Stage';
import { storage, system } from '#engine/system';
import { EditBox } from '#engine/widgets/EditBox';
import { Toggle } from '#engine/widgets/Toggle';
import { StateLogin } from '#game/states/StateLogin';
import { Core } from '#main/core/Core';
import { lang } from '#main/lang/Language';
import { LoginInfo } from '#main/net/LoginInfo';
import { UIID } from '#main/ui/UIID';
import { Directory } from '#server/store/Directory';
import { find, isShown, shown, tap, textOf, textsOn } from '#tests/engine/headless';
import { FakeUpdates } from '#tests/launch/FakeUpdates';
import { playUntil } from '#tests/launch/game';
import { expectError } from '#tests/log';
import { openLogin } from '#tests/ui/city';

/**
 * Offers every test the same update. Its version has to match what the native test publishes.
 */
const versionReply = { version: '9.0.0', hotUrl: 'https://updates.test/', hotType: 1 };
const logins: string[] = [];

beforeAll(async () => {
  const fetchNow = globalThis.fetch;
  vi.stubGlobal('fetch', async (url: string, options: RequestInit) => {
    // A new Response for each request, because a body can be read only once.
    if (url.includes('/resVersion2')) return new Response(JSON.stringify(versionReply));
    // The body is noted and the request still goes out, so logins are answered by the server and
    // not by the stub.
    if (url.endsWith('/login')) logins.push(String(options.body));
    return fetchNow(url, options);
  });
  await openLogin();
  // The update's panel isn't part of the first load.
  await assets.complete();
}, 90_000);

/** Opens the login screen anew, as a build for this platform does. */
async function reopen(operationPlatform = 'dev'): Promise<void> {
  // The earlier view has to go first. If it still counted as open, the wait below could end on it.
  Core.message.dispatchEvent('HideLoginView');
  vi.spyOn(Core.config.game, 'operationPlatform', 'get').mockReturnValue(operationPlatform);
  // The state machine given here ignores `setState`, so the state can't lead on to the next one.
  const state = new StateLogin({ setState() {} } as never);
  state.stateBegin();
  await playUntil(() => {
    // No real machine runs this state, so each poll has to update it by hand.
    state.stateUpdate(0);
    return Core.gui.has(UIID.LoginUI) && textOf('serverName');
  });
}

beforeEach(() => {
  // Empties the array in place, because the `fetch` stub keeps adding to this same one.
  logins.length = 0;
});

it('a browser is offered no update', () => {
  // The offer did arrive, so the missing panel isn't due to a missing reply.
  expect(LoginInfo.updateVersion!.hotUrl).toBe(versionReply.hotUrl);
  expect(shown('hotupdate')).toBeUndefined();
});

it('a full server says so', async () => {
  // Lets the directory report 10,000 entries without registering anyone.
  const size = vi.spyOn(Directory.prototype, 'size', 'get').mockReturnValue(10_000);
  const toast = vi.spyOn(Core.gui, 'toast').mockReturnValue();
  await reopen();
  find('AccountEnter/accountED').getComponent(EditBox)!.string = 'newcomer';
  find('ToggleXIeYi').getComponent(Toggle)!.isChecked = true;
  tap('startGame');
  await playUntil(() => toast.mock.calls.length);
  expect(toast).toHaveBeenCalledWith(lang.format('errorServerFull'));
  // Both would otherwise carry over into the tests below, which log in on the same server.
  for (const mock of [size, toast]) mock.mockRestore();
});

it('the native app updates itself and can return to its own files', async () => {
  // The mock only notes the call, so the game runs on and the test can go through several
  // restarts.
  const restart = vi.spyOn(system, 'restart').mockReturnValue();
  system.isNative = true;
  const app = new FakeUpdates();
  // 3 * 1024 * 1024 characters of one byte each, which the panel must show as 3.00M.
  app.publish('9.0.0', { 'main.js': 'x'.repeat(3 * 1024 * 1024) });
  await reopen();
  expect(isShown(find('btnRepair'))).toBe(false);
  await playUntil(() => shown('hotupdate'));
  await playUntil(() => textsOn(find('hotupdate')).join().includes('3.00M'));
  app.transfer = () => undefined;
  // With this answer the panel simply closes after the player agrees, and the login goes on
  // without the update.
  app.downloadAnswer = 'ERROR_DOWNLOAD_MANIFEST';
  tap('btn_sure');
  await playUntil(() => !shown('hotupdate'));
  // From here the download starts, but `transfer` still delivers nothing. This time the panel
  // stays and offers a retry.
  app.downloadAnswer = undefined;

  await reopen();
  await playUntil(() => shown('hotupdate'));
  tap('btn_sure');
  await playUntil(() => shown('btn_retry'));
  // The failed attempt has left no search paths, so a restart now would still run the packaged
  // files.
  expect(storage.getItem('HotUpdateSearchPaths')).toBeNull();
  app.transfer = (_path, content) => content;
  tap('btn_retry');
  await playUntil(() => restart.mock.calls.length);
  expect(storage.getItem('HotUpdateSearchPaths')).toContain('gameremote');

  // The mocked restart leaves the panel standing, so it is removed by hand.
  find('hotupdate').destroy();
  app.checkAnswer = 'silence';
  await reopen();
  tap('btnRepair');
  await playUntil(() => shown('Tips4/bg/footer/btn2'));
  tap('Tips4/bg/footer/btn2');
  // The first restart came from the update, the second from the confirmed repair.
  await playUntil(() => restart.mock.calls.length === 2);
  expect([storage.getItem('HotUpdateSearchPaths'), app.stored.size]).toEqual([null, 0]);
  // The tests below use the same game as a browser again, without the native updater or the
  // repair's dialog.
  system.isNative = false;
  vi.stubGlobal('nativeUpdates', undefined);
  stage.root.find('Tips4')?.destroy();
});

it('TikTok logs in by itself, and shows the start button when that fails', async () => {
  expectError('[LoginCtrl>doLogin]>>', 1);
  const onLogin = vi.fn((done: (code: string) => void, _fail: (reason: string) => void) => done('c1'));
  // Only the first call is refused, which is the automatic login. The tap on the start button
  // makes the second call and gets 'c1'.
  onLogin.mockImplementationOnce((_done, fail) => fail('refused'));
  vi.stubGlobal('TTMinis', { game: {} });
  vi.stubGlobal('TikTokMiniGameMgr', { Inst: { onLogin } });
  // Stored before the screen opens, because the automatic login leaves no moment for ticking the
  // box as the other tests do.
  Core.storage.set('MorvXieYiToggle', '1');
  await reopen('tiktok');
  await playUntil(() => shown('startGame'));
  // One call before any tap shows that the login started by itself. The account field stays hidden
  // even after the failure.
  expect([onLogin.mock.calls.length, isShown(find('AccountEnter'))]).toEqual([1, false]);
  tap('startGame');
  await playUntil(() => logins.length);
  // The comparison covers the whole form, so an additional field such as an account would fail it.
  // `page` and `login` only have to be there as text.
  expect(Object.fromEntries(new URLSearchParams(logins[0]))).toEqual({
    ...{ code: 'c1', sdk: 'TikTok', sid: '1' },
    ...{ page: expect.any(String), login: expect.any(String) },
  });
  vi.stubGlobal('TTMinis', undefined);
});

it('WeChat logs the player in without a typed account', async () => {
  vi.stubGlobal('wx', { login: ({ success }: { success(code: object): void }) => success({ code: 'c2' }) });
  // Removes the stored value, so that the account id awaited below can't come from it.
  Core.storage.remove('MorvAccount');
  await reopen('wechat');
  expect(isShown(find('AccountEnter'))).toBe(false);
  find('ToggleXIeYi').getComponent(Toggle)!.isChecked = true;
  tap('startGame');
  await playUntil(() => LoginInfo.accountId);
  expect(LoginInfo.accountId).toMatch(/^wx_/);
  // One tap must send one login, not a second one besides it.
  expect(logins).toHaveLength(1);
});
