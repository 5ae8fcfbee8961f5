/*
 * Measures how long the server takes to open a stack of boxes for a player who already owns
 * equipment. One server on a temporary data folder serves all rounds, and each round uses an
 * account of its own, so pieces won in one round don't weigh on the next. Filling the account
 * happens before the clock starts.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { staticData } from '#bundles/excel/staticData';
import { GameServer } from '#server/GameServer';
import { grant } from '#server/player/items';
import { median } from './median';

const BOX = 'EquipBox6';
const ROUNDS = 9;

/**
 * Milliseconds for the command and its commit. The player already holds pieces of the kinds that the boxes
 * give.
 */
export async function benchBoxes(boxes: number, pieces: number): Promise<number> {
  const dataFolder = mkdtempSync(join(tmpdir(), 'bench-'));
  const server = await GameServer.start({ port: 0, dataFolder, tables: staticData(), version: '1.0.0' });
  const realm = server.realms.get(1)!;

  function timeOpening(account: string): number {
    realm.enter(account, 'debug');
    realm.transact((transaction) => {
      const call = transaction.callOf(account)!;
      const content = call.tables.stacks(call.tables.row('Item', BOX), 'itemReward');
      // Grants go by the whole content of a box, so the player may end up with somewhat more than
      // `pieces`.
      while (Object.keys(call.player.equipments).length < pieces) grant(call, content);
      grant(call, [{ id: BOX, count: boxes }]);
    });
    const start = performance.now();
    const { r, msg } = realm.run(account, 'global_useItem', { itemId: BOX, count: boxes });
    if (r !== 0) throw new Error(`Opening the boxes was refused: ${msg}`);
    return performance.now() - start;
  }

  try {
    return median(Array.from({ length: ROUNDS }, (_, round) => timeOpening(`player${round}`)));
  } finally {
    // This order also holds when a round throws: the server closes before its data folder is
    // deleted.
    await server.close();
    rmSync(dataFolder, { recursive: true });
  }
}
