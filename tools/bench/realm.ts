/*
 * Compares how long the same requests take over HTTP in two realms of different size. `startRealm`
 * starts a server on its own temporary folder, writes the players straight into its realm and logs
 * in as the first of them; the object it returns then times requests, restarts the server and
 * cleans up. The restart is measured last, when the requests are done.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { staticData } from '#bundles/excel/staticData';
import { GameServer } from '#server/GameServer';
import { newPlayer } from '#server/player/newPlayer';
import { median } from './median';

/**
 * The look-up asks for this plus 5, the player of index 5, so a realm needs at least six players
 * to hold the one it looks for.
 */
const FIRST_ID = 1_000_000_001;
const LEVELS = 10;
const ROUNDS = 300;

const requests = {
  'a rank list': ['global_top100', { typ: 'server', count: 100 }],
  'the count of perfect passes': ['pve_perfect_pass_count', {}],
  'a look-up by id': ['global_getInfoById', { id: FIRST_ID + 5 }],
} as const;

/**
 * Returns the milliseconds that a client waits for each request in a small realm and in a large one, and those
 * that the large one takes to start again.
 */
export async function benchRealm(few: number, many: number) {
  const realms = [await startRealm(few), await startRealm(many)];
  try {
    const figures = [];
    for (const [what, [command, data]] of Object.entries(requests)) {
      const times: number[][] = [[], []];
      // Interleaving gives both the same warm-up and the same machine load.
      for (let round = 0; round < ROUNDS; round++) {
        for (const [index, realm] of realms.entries()) times[index].push(await realm.time(command, data));
      }
      figures.push({ what, fewMs: median(times[0]), manyMs: median(times[1]) });
    }
    // The `await` matters: without it, the `finally` block would close the realm while it was
    // still restarting.
    return { figures, startMs: await realms[1].restart() };
  } finally {
    for (const realm of realms) await realm.close();
  }
}

async function startRealm(size: number) {
  const dataFolder = mkdtempSync(join(tmpdir(), 'bench-'));
  const settings = { port: 0, dataFolder, tables: staticData(), version: '1.0.0' };
  // `restart` puts another server here, and `post` and `close` use whichever is current when they
  // are called.
  let server = await GameServer.start(settings);
  populate(server, size);
  const post = async (path: string, fields: object) =>
    (await fetch(server.url + path, { method: 'POST', body: JSON.stringify(fields) })).json();
  const { token } = await post('/login', { sdk: 'debug', sid: 1, uid: 'player0' });
  return {
    async time(command: string, data: object): Promise<number> {
      const start = performance.now();
      const { r, msg } = await post(`/?cmd=${command}`, { sid: 1, open_id: 'player0', token, data });
      // A refusal may come back sooner than a real answer and would spoil the median.
      if (r !== 0) throw new Error(`${command} was refused: ${msg}`);
      return performance.now() - start;
    },
    async restart(): Promise<number> {
      await server.close();
      const start = performance.now();
      // The same settings name the same data folder, so the new server finds what the old one left
      // there. Closing the old one isn't timed.
      server = await GameServer.start(settings);
      return performance.now() - start;
    },
    async close(): Promise<void> {
      await server.close();
      rmSync(dataFolder, { recursive: true });
    },
  };
}

/** Each player has won some levels at full health. */
function populate(server: GameServer, size: number): void {
  const chests = { pickReward1: false, pickReward2: false, pickReward3: false };
  server.realms.get(1)!.transact(({ players, call }) => {
    for (let index = 0; index < size; index++) {
      const account = `player${index}`;
      const newcomer = { id: FIRST_ID + index, account, platform: 'debug' };
      const { global, pve } = players.put(account, newPlayer(newcomer, call)).character;
      // Player 0 gets one level, player 9 ten, and player 10 one again.
      global.max_level = (index % LEVELS) + 1;
      for (let levelId = 1; levelId <= global.max_level; levelId++) {
        pve[levelId] = { ...chests, levelId, time: 60, hpRate: 100, passCount: 1, pipeCount: 20 };
      }
    }
  });
}
