/*
 * Plays one player's way from launch to the city against a real test server while the first try of
 * each listed request is rejected. A stubbed `fetch` strikes a request off the list when it fails
 * it, so the next try gets through, and an empty list at the end proves that all of them were
 * sent. A wrapper around the wait conditions presses Retry whenever it shows and counts it, which
 * tells failures that ask the player from those that don't.
 */
import { expect, it, vi } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import { gameEvents } from '#engine/EventBus';
import { stage } from '#engine/Stage';
import { Button } from '#engine/widgets/Button';
import { EditBox } from '#engine/widgets/EditBox';
import { Sprite } from '#engine/widgets/Sprite';
import { Toggle } from '#engine/widgets/Toggle';
import { Core } from '#main/core/Core';
import { Item } from '#main/player/items/Item';
import { SPlayer } from '#main/player/SPlayer';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { find, isShown, tap, textOf } from '#tests/engine/headless';
import { agree, atCity, atLogin, launch, playUntil } from '#tests/launch/game';
import { expectError } from '#tests/log';
import { startServer } from '#tests/server/play';
import { registerEarlier } from '#tests/server/registerEarlier';

/** The requests that the client sends while entering the game. */
const requests = [
  '/getServerInfo',
  '/config-version',
  '/all-config-compressed',
  '/getAllServerList',
  '/login',
  'cmd=global_get_character',
  'cmd=mail_get_mails',
];

it('a player reaches the city although every request fails once', async () => {
  // The failures are provoked, so the errors they log are announced beforehand.
  expectError(/network error|^\[State\w+] (Error: down|-1)/);
  const tips = vi.spyOn(TipsMgr, 'show');
  const server = await startServer({ tables: staticData(), developer: false });
  const toFail = [...requests];
  // Kept before the stub replaces it, or the stub would end up calling itself.
  const fetchNow = globalThis.fetch;
  vi.stubGlobal('fetch', (url: string, options: RequestInit) => {
    // Once an entry has been struck off, the same address gives -1 and goes to the real server.
    const at = toFail.findIndex((part) => String(url).includes(part));
    if (at < 0) return fetchNow(url, options);
    toFail.splice(at, 1);
    return Promise.reject(new Error('down'));
  });
  let notes = 0;
  // Counts and presses at each poll. The count is right only if a pressed button is gone by the
  // next poll.
  const retrying = (done: () => unknown) => () => {
    const button = stage.root.find('Retry');
    if (button) notes++;
    button?.emit('click', button.getComponent(Button)!);
    return done();
  };

  registerEarlier(server, 'ann');
  await launch(server.url);
  await playUntil(retrying(atLogin), 30);
  // One for each of the four requests before '/login'.
  expect(notes).toBe(4);
  const dot = () => find('serverState').getComponent(Sprite)!.frame?.name;
  expect(dot()).toBe('3');
  // Choosing server 2 must change the dot. Server 1 is chosen again afterwards, so the login goes
  // to the server from before.
  gameEvents.emit('chooseServer', 2);
  expect(dot()).toBe('2');
  gameEvents.emit('chooseServer', 1);

  // Tapping the label has to tick the box, not only tapping the box itself.
  tap('LabelAgree');
  await playUntil(() => find('ToggleXIeYi').getComponent(Toggle)!.isChecked);
  agree('ann');
  // Confirming the account field starts the first login, which is the one that fails. It is
  // answered with a tip instead of a Retry button.
  find('accountED').getComponent(EditBox)!.confirm();
  await playUntil(() => tips.mock.calls.length);
  expect(tips).toHaveBeenCalledWith('连接超时，请重新登录');
  expect(isShown(stage.root.find('loginZZ'))).toBe(false);
  // The second attempt gets through, since '/login' has been struck off by now.
  tap('startGame');

  await playUntil(retrying(atCity), 30);
  // The mails are requested again without asking the player.
  expect(notes).toBe(5);
  expect(toFail).toEqual([]);
  expect(textOf('PlayerHead/content/Name')).toBe(SPlayer.Inst.name.value);
  expect(textOf('PlayerHead/content/Level/lab')).toBe('1');
  expect(textOf('PropertyCell02')).toBe(
    String(SPlayer.Inst.hItems.getItemById(Item.coins, true).count.value),
  );
  // `atCity` accepts only a hidden loading screen. Its place as last child keeps it above its
  // siblings when it shows again.
  expect(find('Canvas').children.at(-1)!.name).toBe('Loading');
  // Of these two tabs only the shop is locked for this player, so tapping it below must bring up a
  // toast.
  expect(['ToggleShop', 'ToggleFight'].map((tab) => isShown(find(`${tab}/Lock`)))).toEqual([true, false]);
  const toast = vi.spyOn(Core.gui, 'toast');
  tap('ToggleShop/Label');
  await playUntil(() => toast.mock.calls.length);
  // From here on, storage is scoped to the player.
  expect(Core.storage.get('MorvServerID')).toBe('');
}, 60_000);
