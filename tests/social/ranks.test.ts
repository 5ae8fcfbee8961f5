/*
 * Drives the rank panel and the panel of another player through a headless client, against a
 * server whose records the tests also read and change directly. One city is opened for the whole
 * run, so players put into the realm by one test are still there for the next: the last test needs
 * `player9`, whom `populate` creates in the second. A test opens a panel, plays until its content
 * is on screen and then reads the nodes. After each test the panels are closed and the client's
 * rank data is dropped.
 */
import { afterEach, beforeAll, expect, it, vi } from 'vitest';
import type { Node } from '#engine/Node';
import { system } from '#engine/system';
import { ScrollView } from '#engine/widgets/ScrollView';
import { GameMgr } from '#game/social/GameMgr';
import { openPlayer } from '#game/social/players/openPlayer';
import { Core } from '#main/core/Core';
import { NetworkClient } from '#main/net/NetworkClient';
import { SPlayer } from '#main/player/SPlayer';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import type { GameServer } from '#server/GameServer';
import { newPlayer } from '#server/player/newPlayer';
import { powerOf } from '#server/player/power';
import { find, isOpen, run, shown, shows, tap, textOf, textsOn } from '#tests/engine/headless';
import { playUntil } from '#tests/launch/game';
import { openCity } from '#tests/ui/city';

let server: GameServer;
/**
 * Copies the children, hidden rows included. `visible` narrows them to the active ones, which is
 * how the tests tell rows that exist from rows already revealed.
 */
const rows = (): Node[] => [...find('ranks/view/content').children];
const visible = () => rows().filter(({ active }) => active);

async function openRanks(params: object | null = null): Promise<void> {
  openPanel(UIe.Prefab.rankMain, params);
  await playUntil(() => shown('ownRow'));
  run(0.6);
}

async function look(open: () => void): Promise<void> {
  open();
  // An open panel may still have an empty name, so the wait also needs the text to be filled.
  await playUntil(() => isOpen('playerOtherInfo') && textOf('identity/name'));
  run(0.6);
}

/** Thirty players who have passed levels 1 to 30. */
function populate(): void {
  server.realms.get(1)!.transact(({ players, call }) => {
    for (let level = 1; level <= 30; level++) {
      const account = `player${level}`;
      const newcomer = { id: 1_000_000_000 + players.nextId(), account, platform: '' };
      const { character } = players.put(account, newPlayer(newcomer, call));
      character.name = account;
      // Distinct levels give the thirty players distinct results, and `player9` is later
      // recognised by its 9.
      character.global.max_level = level;
    }
  });
}

beforeAll(async () => {
  server = await openCity();
  run(1);
});

afterEach(() => {
  Core.message.dispatchEvent('CLOSEPREFAB');
  // The panel reuses boards found in `rankData`, so without this a later test would see the
  // previous board and no request.
  GameMgr.Instance.rankData.clear();
  run(1);
});

it('robots fill the list of a lone player, and show the reduced panel', async () => {
  tap('rankBtn');
  await playUntil(() => shown('ownRow'));
  run(0.6);
  expect(rows()).toHaveLength(20);
  // Places count from 1 and rows from 0, so place 4 is `rows()[3]`.
  const own = Number(textOf('ownRow/place'));
  expect(textOf(find('name', rows()[own - 1]))).toBe(SPlayer.Inst.name.value);
  expect(textOf(find('name', rows()[3]))).toBe('法师0004');

  await look(() => tap(find('card', rows()[3])));
  expect([textOf('identity/name'), textOf('identity/id')]).toEqual(['法师0004', 'ID：01000000004']);
  expect(
    ['gear', 'hall', 'actions', 'onCopyId'].filter((name) => shown(name, find('playerOtherInfo'))),
  ).toEqual([]);
});

it('reveals ten more rows at the bottom, and asks again only for another tab', async () => {
  populate();
  const asked = vi.spyOn(NetworkClient, 'getRankData');
  await openRanks();
  const counts = [visible().length];
  for (let turn = 0; turn < 2; turn++) {
    find('ranks').getComponent(ScrollView)!.scrollToBottom();
    run(0.1);
    counts.push(visible().length);
  }
  // Thirty added players and the client's own make 31 rows. Scrolling takes 13 to 23, and the
  // second time reveals just the 8 that are left.
  expect(counts).toEqual([13, 23, 31]);

  // The abyss's answer comes after the player has gone back.
  tap('btn2');
  tap('btn1');
  await playUntil(() => GameMgr.Instance.rankData.has('abysm'));
  run(0.1);
  expect([rows().length, textOf('heads/heading')]).toEqual([31, '关卡']);
  // Going back to the first tab adds no third request, because its board is already held.
  expect(asked.mock.calls.map(([type]) => type)).toEqual(['server', 'abysm']);
});

it.each([
  [{ type: 2, activity: ['1-2', ''] }, ['莫尔夫挑战(黄金榜)', '本届', '伤害', '未上榜'], ['上届', '关']],
  [{ type: 3 }, ['排行榜', '未上榜'], ['关卡榜', '关卡']],
])('%j has its own headings', async (params, present, absent) => {
  await openRanks(params);
  const texts = textsOn(find('rankMain'));
  // Texts listed as present may come in any order among others. The absent ones are compared
  // whole, so '关卡榜' does not count as '关卡'.
  expect(texts).toEqual(expect.arrayContaining(present));
  expect(texts.filter((text) => absent.includes(text))).toEqual([]);
});

it('a tab without a board lists nothing and asks for nothing', async () => {
  // Spying on a method that is still spied on returns the same spy with its earlier calls, hence
  // the clearing.
  const asked = vi.spyOn(NetworkClient, 'getRankData').mockClear();
  // Not opened through `openRanks`, which waits for an own row; the subtabs are the sign of
  // readiness here.
  openPanel(UIe.Prefab.rankMain, { btnType: 3 });
  await playUntil(() => shown('subtabs'));
  expect([rows(), asked.mock.calls]).toEqual([[], []]);
});

it("a player's panel shows their own gear, and leaves a raid partner's loaded", async () => {
  const player = SPlayer.Inst;
  const copied = vi.spyOn(system, 'copyText').mockResolvedValue(true);
  const partner = player.hEquipmentsOther;
  // The gear level is raised and the power computed in one transaction, so the expected power
  // already includes level 7.
  const { record, power } = server.realms.get(1)!.transact(({ call }) => {
    const record = call.other('player9')!;
    record.character.equipment.typeList[1].level = 7;
    return { record, power: powerOf(record, call.tables) };
  });
  player.inTeam = true;
  await look(() => openPlayer({ account: 'player9', sid: 1 }));
  player.inTeam = false;
  // Compared by identity: loading equal gear into a new object would fail too.
  expect(player.hEquipmentsOther).toBe(partner);
  const texts = ['identity/guild', 'lb_fightLev', 'lb_zhanli'].map(textOf);
  expect(texts).toEqual(['协会：暂未加入', '9关', String(power)]);
  expect(textOf(find('Equip_1/Item/Level', find('playerOtherInfo')))).toContain('7');
  // A gem message that arrives while another player's panel is open must not remove the gemstone
  // display from their gear.
  Core.message.dispatchEvent('gem_list', { gem: {} } as never);
  expect(shown('Equip_1/Gemstone', find('playerOtherInfo'))).toBeDefined();

  tap('onCopyId');
  expect(copied).toHaveBeenCalledWith(`ID：${record.character.id}`);
  tap('gear/tab1');
  expect([shows('glyph-1'), !!shown('Equip_1', find('playerOtherInfo'))]).toEqual([true, false]);
  tap('onTapOK');
  await playUntil(() => !shown('onTapOK'));
  // The friend request is checked in the server's record, not by what the panel shows.
  expect(server.realms.get(1)!.find('player9')!.social.requests).toEqual(['advanced']);
});
