/*
 * Runs the launched game against a real server through a line that spoils chosen answers, and
 * watches the coins in the bag. The caller hears of a failure each time, yet the server has
 * already granted the coins, so the client has to fetch them by itself. Later parts restart the
 * server on the same data folder and deliver a delayed post after its repetition.
 */
import { expect, it } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import { LoginInfo } from '#main/net/LoginInfo';
import { NetworkClient } from '#main/net/NetworkClient';
import { Item } from '#main/player/items/Item';
import { SPlayer } from '#main/player/SPlayer';
import { enterCity, launch, playUntil } from '#tests/launch/game';
import { expectError } from '#tests/log';
import { FaultyLine } from '#tests/net/FaultyLine';
import { startServer, temporaryFolder } from '#tests/server/play';
import { registerEarlier } from '#tests/server/registerEarlier';

const coins = () => SPlayer.Inst.hItems.getItemById(Item.coins, true).count.value;

it('what an answer granted is soon in the bag, even when the answer or the server was lost', async () => {
  // On a slow machine the heartbeat may fall into the server's restart.
  expectError(/network error/);
  const settings = { tables: staticData(), dataFolder: temporaryFolder() };
  const server = await startServer(settings);
  const line = await FaultyLine.before(server);
  registerEarlier(server, 'ann');
  await launch(server.url);
  await enterCity('ann');
  line.target = 'global_add_items';
  // The launch used the server's own address; from here on the game's posts pass through the line.
  LoginInfo.serverUrl = `http://127.0.0.1:${line.port}/`;

  const codes: number[] = [];
  const grant = () =>
    NetworkClient.DoGamePostAsync('global_add_items', { itemId: '10002', count: 7 }, ({ r }) =>
      codes.push(r),
    );
  for (const fault of ['lost', 'cut', 'garbled'] as const) {
    const before = coins();
    line.faults.push(fault);
    grant();
    await playUntil(() => coins() === before + 7, 20);
  }
  expect(codes).toEqual([-1, -1, -1]);

  const before = coins();
  line.faults.push('lost');
  grant();
  await playUntil(() => codes.length === 4);
  await server.close();
  // The same settings mean the same data folder, so the coins granted before the close are still
  // there. The new server has another port, which the line must learn.
  const restarted = await startServer(settings);
  line.serverPort = restarted.port;
  await playUntil(() => coins() === before + 7, 20);

  // The player tries again what seems to have failed, and only then does the first post arrive.
  line.faults.push('held');
  grant();
  await playUntil(() => codes.length === 5);
  grant();
  await playUntil(() => codes.length === 6);
  // The held post fails for the caller, its repetition succeeds, and the original, arriving last,
  // is refused with 409.
  expect([codes.slice(4), await line.deliver()]).toEqual([[-1, 0], [409]]);
  // 14 is the 7 of the lost answer before the restart plus 7 for the repetition; the late post
  // adds nothing.
  expect(restarted.realms.get(1)!.find('ann')!.character.items[Item.coins].count).toBe(before + 14);
  await playUntil(() => coins() === before + 14, 20);
  line.close();
}, 120_000);
