/*
 * Plays the interface manager inside a whole running game: one server and one logged-in city serve
 * all tests. Tests trigger it through its methods, game messages or taps, move the game's time on
 * with run(), and wait with playUntil() for what depends on loading or on the server. Because that
 * state is shared, spies and pop-ups are cleared before each test, and whatever else a test
 * replaces it has to restore itself. Where only the request to open a panel matters,
 * OpenPrefabByType is replaced and its arguments are inspected.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { gameEvents } from '#engine/EventBus';
import { input } from '#engine/input';
import { Node } from '#engine/Node';
import { system } from '#engine/system';
import { Core } from '#main/core/Core';
import { GameTime } from '#main/core/time/GameTime';
import { lang } from '#main/lang/Language';
import { ready } from '#main/lang/TextKey';
import { C2S } from '#main/net/C2S';
import { NetworkClient } from '#main/net/NetworkClient';
import { ProtoCmd } from '#main/net/ProtoCmd';
import type { CharacterRecord } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { systemConfigs } from '#main/tables/initConfig';
import { LayerType } from '#main/ui/layers/LayerType';
import { managerStarts } from '#main/ui/managerStarts';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';
import type { GameServer } from '#server/GameServer';
import { find, run, tap, textOf } from '#tests/engine/headless';
import { playUntil } from '#tests/launch/game';
import { expectError } from '#tests/log';
import { TestPlayer } from '#tests/server/play';
import { stubFeatures } from '#tests/stubFeatures';
import { openCity } from '#tests/ui/city';

let server: GameServer;
let manager: UIMgrCmpt;

/**
 * Filters by name and returns a list, so a panel that was opened twice by mistake is noticed.
 */
const shown = (name: string, layer: Node = Core.gui.popup) =>
  layer.children.filter((node) => node.name === name);
const opened = (name: string, layer?: Node) => playUntil(() => shown(name, layer).length);

// The manager's instance is read only after the city is open. Starting the whole game takes long,
// hence the limit of 90 seconds.
beforeAll(async () => {
  server = await openCity();
  manager = UIMgrCmpt.Instance;
}, 90_000);

beforeEach(() => {
  // The spies sit on objects that live through the whole file, so one left over would change the
  // next test.
  vi.restoreAllMocks();
  Core.gui.popup.destroyAllChildren();
});

it('a tip answers once, and its answer may be the next tip', async () => {
  const confirmed = vi.fn(() => TipsMgr.show5(ready('second'), ''));
  TipsMgr.show4(ready('first'), '', '', confirmed);
  // Asked for while the first tip is still up or loading, this one never appears: below, only
  // "first" is shown, and after it "second".
  TipsMgr.show4(ready('twice'), '');
  await opened('Tips4');
  run(0.2);
  expect(shown('Tips4').map((node) => textOf(node.find('title')!))).toEqual(['first']);
  const button = find('Tips4/bg').find('btn2')!;
  tap(button);
  // The first tap already took the button out of play, so a quick second tap cannot confirm again.
  expect(() => tap(button)).toThrow();
  expect(confirmed).toHaveBeenCalledOnce();
  run(0.2);
  expect(shown('Tips4').map((node) => textOf(node.find('title')!))).toEqual(['second']);
  // The second tip comes from show5, which offers no cancel button, though it uses the same panel
  // as show4.
  expect(find('Tips4').find('btn1')!.active).toBe(false);
});

it.each([
  ['ticked and confirmed', ['TipOfTheDay', 'btn2'], true],
  ['ticked and cancelled', ['TipOfTheDay', 'btn1'], false],
  ['confirmed after a second thought', ['TipOfTheDay', 'TipOfTheDay', 'btn2'], false],
])('a tip that was %s is silenced: %s', async (how, taps, isSilenced) => {
  // The name of the row is also the key under which the tip is silenced, so the rows do not affect
  // one another.
  TipsMgr.show6(lang.format('tip'), '', lang.format('sure'), how);
  await opened('Tips4');
  run(0.2);
  for (const name of taps) tap(find('Tips4/bg').find(name)!);
  expect(manager.SaveOnce.includes(how)).toBe(isSilenced);
});

// A list is split into data and callback only if it carries a function in second place; [1, 2] has
// none and stays whole. The function "it" merely serves as some callback.
it.each([
  ['a text', 'text', 'text', undefined],
  ['data with a callback', [[1, 2], it, null], [1, 2], it],
  ['a list of two', [1, 2], [1, 2], undefined],
])('panels take %s', (_what, given, data, callback) => {
  const panel = new UICmpt();
  panel.initParams(given);
  expect([panel._params, panel.fun]).toEqual([data, callback]);
});

it.each([
  ['a list of three', [1, 2, 3], undefined],
  ['a list of three and a callback', [1, 2, 3], it],
  ['an entry and a callback', 7, it],
])('an opened panel gets %s as they were given', (_what, params, onDone) => {
  const open = vi.spyOn(manager, 'OpenPrefabByType').mockImplementation(() => {});
  openPanel(UIe.Prefab.rule, params, { onDone });
  const panel = new UICmpt();
  // Feeds what openPanel handed over back into a panel. A plain list of three must survive this
  // round trip without being taken for data with a callback.
  panel.initParams(open.mock.lastCall?.[1]);
  expect([panel._params, panel.fun]).toEqual([params, onDone]);
});

// The same panel is opened in two layers, so the layer alone decides which of them goes.
it('panels of the main layer make way for a team raid, pop-ups stay', async () => {
  manager.OpenPrefabByType(UIe.Prefab.TipsNoItem, '10001', LayerType.UI);
  manager.OpenPrefabByType(UIe.Prefab.TipsNoItem, '10001', LayerType.PopUp);
  await opened('TipsNoItem');
  const { ui } = Core.gui;
  expect(shown('TipsNoItem', ui)).toHaveLength(1);
  Core.message.dispatchEvent('PrepareToTeamraidBattle', { level: 1 });
  run(0.2);
  expect([shown('TipsNoItem', ui).length, shown('TipsNoItem').length]).toEqual([0, 1]);
});

// The empty overrides keep the base class from learning through these hooks that the panel is
// shown, so closing must not depend on them. The inactive panel is left alone.
it('"CLOSEPREFAB" closes a panel whose onEnable does not call super', () => {
  class Forgetful extends UICmpt {
    override onEnable(): void {}
    override onDisable(): void {}
  }
  const [shownPanel, hiddenPanel] = [new Node('shown'), new Node('hidden')];
  for (const node of [shownPanel, hiddenPanel]) {
    Core.gui.ui.addChild(node);
    node.addComponent(Forgetful);
    node.active = false;
  }
  shownPanel.active = true;
  Core.message.dispatchEvent('CLOSEPREFAB');
  expect([shownPanel.isValid, hiddenPanel.isValid]).toEqual([false, true]);
  hiddenPanel.destroy();
});

it('the chat opens only while the long connection stands', () => {
  const toast = vi.spyOn(Core.gui, 'toast');
  vi.spyOn(NetworkClient.Instance, 'longOpen', 'get').mockReturnValue(false);
  manager.OpenPrefabByType(UIe.Prefab.chatExternalMain);
  expect(toast).toHaveBeenCalledWith(lang.format('connectLong'));
});

it('the overlay of the connection is one, and goes when the answer was faster', async () => {
  const { system } = Core.gui;
  // Any reply on the live connection would hide the overlay too.
  const hideLoading = manager.hideLoading.bind(manager);
  // The spy makes the game's own calls do nothing, while the bound original taken above still lets
  // the test hide the overlay.
  vi.spyOn(manager, 'hideLoading').mockReturnValue();
  hideLoading();
  manager.showLoading(1);
  // The second call comes before the overlay has loaded: there is still one overlay, and it
  // follows the last kind asked for, which has no "Loading" text.
  manager.showLoading(2);
  await opened('Loading2', system);
  run(0.1);
  expect(shown('Loading2', system).map(textOf)).toEqual([expect.not.stringContaining('Loading')]);
  manager.showLoading(1);
  // One dot is added per second, and three wrap round to one. The text is read before each step,
  // so the series starts with the two dots it opened with.
  const dots = [0, 1, 2, 3].map(() => {
    const text = textOf(shown('Loading2', system)[0]);
    run(1);
    return text;
  });
  expect(dots).toEqual(['Loading..', 'Loading...', 'Loading.', 'Loading..']);
  hideLoading();
  expect(shown('Loading2', system)).toEqual([]);
});

it('a fresh record starts the managers in their order, whatever one of them does', () => {
  expectError(/^Error: \w+\.(Init|start)/);
  const order: string[] = [];
  const before = { ...managerStarts };
  // Every start is replaced by one that notes its name and throws. The full list below therefore
  // proves both the order and that one failure does not stop the rest.
  for (const name of Object.keys(managerStarts) as (keyof typeof managerStarts)[]) {
    managerStarts[name] = () => {
      order.push(name);
      throw new Error(name);
    };
  }
  manager.initData(manager.tempData as CharacterRecord);
  // The spies' clean-up does not cover plain assignments, so the real starts are put back by hand.
  Object.assign(managerStarts, before);
  expect(order).toEqual([
    'SpecialActivityMgr.Init',
    'ItemManager.Init',
    'FundMgr.Init',
    'FactoryMgr.Init',
    'LineupMgr.Init',
    'RechargeManager.start',
    'ShopManager.Init',
    'HeroMgr.Init',
    'TaskMgr.Init',
    'LimitActivityMgr.Init',
    'RedPointActivityMgr.start',
    'GuildMgr.Init',
    'MorvMgr.Init',
    'SkillSelectMgr.Init',
    'CircleMgr.Init',
    'ActivityMgr.Init',
    'FriendMgr.start',
    'TeamRaidMgr.start',
    'TeamRaidMgr.Init',
    'WallSkillMgr.Init',
  ]);
  const open = vi.spyOn(manager, 'OpenPrefabByType').mockImplementation(() => {});
  // The manager still answers its messages after all those failures, and answers this one once.
  Core.message.dispatchEvent('UIMgrCmptShow401');
  expect(open).toHaveBeenCalledOnce();
});

it('a new day fetches the record until it comes, then tells everybody once', async () => {
  const newDay = vi.fn();
  gameEvents.on('newDay', newDay);
  const start = vi.spyOn(manager, 'initData');
  // Taken before the spy replaces it, so later requests can still reach the server.
  const send = C2S.c2h;
  const fetches = vi.fn();
  vi.spyOn(C2S, 'c2h').mockImplementation((request) => {
    if (request.cmd === ProtoCmd.CmdGetCharacter) fetches();
    // While exactly one fetch has been counted, requests fail, this first fetch included. From the
    // second fetch on they go through.
    if (fetches.mock.calls.length === 1) request.failCallback?.(-1, request as never);
    else send(request);
  });
  // Moving the remembered midnight back by a day makes the manager believe that a new day has
  // begun.
  manager.toDay0Time -= 86_400;
  run(5.1);
  expect(fetches).toHaveBeenCalledOnce();
  // The failed fetch is tried again after about five seconds.
  run(5);
  await playUntil(() => newDay.mock.calls.length);
  // Two more intervals pass without a third fetch, so the repetition ends with the first success:
  // two fetches, one start and one event.
  run(11);
  expect([fetches.mock.calls.length, start.mock.calls.length, newDay.mock.calls.length]).toEqual([2, 1, 1]);
  expect(manager.toDay0Time).toBe(GameTime.TodayZeroSec);
});

it('an error that nobody caught is shown to the player and reported', () => {
  expectError('lost');
  const toast = vi.spyOn(Core.gui, 'toast').mockImplementation(() => {});
  const report = vi.spyOn(NetworkClient, 'ddreport').mockImplementation(() => {});
  // An uncaught rejection arrives as a console error with a promise and a reason. The message goes
  // to the player, and the stack is reported with its line breaks turned into "--".
  console.error({ promise: null, reason: { message: 'lost', stack: 'here\nthere' } });
  expect(toast).toHaveBeenCalledExactlyOnceWith('Captured error: lost');
  expect(report).toHaveBeenCalledExactlyOnceWith('GameError', '90001', 'here--there');
});

it('the keys of developers work only while the tools are on', () => {
  const open = vi.spyOn(manager, 'OpenPrefabByType').mockImplementation(() => {});
  // The same key is pressed after either message, so the single opening must come from the first
  // round.
  for (const message of ['OnUIMgrCmotOpenGM', 'OnUIMgrCmotCloseGM'] as const) {
    Core.message.dispatchEvent(message);
    input.keyDown(49);
  }
  expect(open).toHaveBeenCalledExactlyOnceWith(UIe.Prefab.skillResearch);
});

it.each([
  ['is told to friends and raids once it was verified', true, 0, 1],
  ['is not told when the token was refused', true, -1, 0],
  ['is not opened where the server has none', false, 0, 0],
])('a long connection %s', async (what, open, r, told) => {
  // Each login has one connection.
  vi.spyOn(NetworkClient, 'LoginToken', 'get').mockReturnValue(what);
  const online = { onConnect: vi.fn() };
  const restore = stubFeatures({ online });
  const connect = vi.spyOn(NetworkClient, 'TcpConnect').mockImplementation((done) => done());
  // Answers the verification at once with the result of the row: 0 accepts the token, and -1
  // refuses it after the connection was made.
  vi.spyOn(NetworkClient, 'DoRequest').mockImplementation((_name, _args, done) => done?.({ r }));
  const was = systemConfigs.LongConnection_Open;
  systemConfigs.LongConnection_Open = open;
  await manager.connectLong();
  systemConfigs.LongConnection_Open = was;
  restore();
  expect([connect.mock.calls.length, online.onConnect.mock.calls.length]).toEqual([open ? 1 : 0, told]);
});

// The defaults meet every condition, and each row changes one of them, so the outcome is owed to
// that one alone.
it.each([
  ['opens', {}, true],
  ['stays away on other channels', { channels: ['tiktok'] }, false],
  ['waits for the second level', { level: 1 }, false],
  ['was hidden for today', { hidden: 3600 }, false],
  ['was hidden yesterday', { hidden: -60 }, true],
  ['is over', { end: -10 }, false],
])(
  "the newcomers' sign-in %s",
  (_what, {
    channels = ['all'],
    level = 2,
    hidden = 0,
    end = 10,
  }: {
    channels?: string[];
    level?: number;
    hidden?: number;
    end?: number;
  }, opens) => {
    vi.spyOn(systemConfigs, 'TikTok_Newplayer_CheckIn_Channel', 'get').mockReturnValue(channels);
    vi.spyOn(SPlayer.Inst.hGlobal, 'max_level', 'get').mockReturnValue(level);
    // Zero stays zero, as if nothing had been stored. Otherwise the time lies around today's
    // midnight: 3600 falls an hour into today and hides the sign-in, -60 falls a minute before it
    // and no longer counts.
    vi.spyOn(Core.storage, 'getNumber').mockReturnValue(hidden && GameTime.TodayZeroSec + hidden);
    SPlayer.Inst.playerInfo!.tasks.NewplayerCheckIn = { endTime: GameTime.Now + end } as never;
    expect(manager.needTipXrhl).toBe(opens);
  },
);

it('who logs in elsewhere is told so here, and every way on is the logout', async () => {
  // A real restart would end the game that the test runs in.
  const logout = vi.spyOn(system, 'restart').mockImplementation(() => {});
  await TestPlayer.logIn(server, 'advanced');
  // The second login alone changes nothing on this side. The pretended new day makes the game ask
  // for its record, and the refusal of that request brings up the tip.
  manager.toDay0Time -= 86_400;
  run(5.1);
  await opened('CommonTips2');
  run(0.2);
  expect(textOf(find('CommonTips2').find('bg')!)).toBe(lang.format('error401'));
  // Even the close button leads to the logout, not back into the game.
  tap('CommonTips2/bg/BtnClose');
  expect(logout).toHaveBeenCalledOnce();
});
