// Several whole clients against one real server. Each client is a fresh copy of the game's modules, so it has
// its own stage, singletons, storage and connections.
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, vi } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import type { Node } from '#engine/Node';
import type { Call } from '#server/Call';
import { findFamilies } from '#server/findFamilies';
import { GameServer } from '#server/GameServer';
import { advancedPlayer } from '#server/player/advancedPlayer';
import type { PlayerState } from '#server/player/PlayerState';
import { TIME_ZONE } from '#tests/pinDate';

const FRAME = 1 / 60;
/** How long fast frames wait for an answer, in turns of a millisecond or more. */
const MOST_TURNS = 50;
const FIRST_PLAYER_ID = 1_000_000_000;

const networkTurn = () => new Promise((resolve) => setTimeout(resolve, 1));

/** The parties that are still open end with the test file. */
const open = new Set<Party<object>>();
afterAll(() => Promise.all([...open].map((party) => party.close())));

async function commonModules() {
  return {
    ...(await import('#tests/engine/headless')),
    ...(await import('#tests/launch/game')),
    ...(await import('#engine/Stage')),
    ...(await import('#engine/system')),
    ...(await import('#game/guide/GuideSwitch')),
    ...(await import('#main/core/Core')),
    ...(await import('#main/net/http/PostQueue')),
    ...(await import('#main/net/NetworkClient')),
    ...(await import('#main/player/SPlayer')),
    ...(await import('#main/ui/UIMgrCmpt')),
  };
}

/**
 * One running game, with the exports of its own modules: `ann.tap('BtnEntry')`, `ann.SPlayer.Inst`. What a test
 * imports at its top belongs to no client, so use that for types, enums and constants only.
 */
export type Client<Modules = object> = Awaited<ReturnType<typeof commonModules>> &
  Modules & {
    readonly account: string;
    /** The toasts shown so far. */
    readonly toasts: string[];
    /** Runs after each of the client's frames. */
    onFrame?: () => void;
  };

export class Party<Modules extends object> {
  server: GameServer;
  private readonly clients = new Set<Client<Modules>>();
  private readonly dataFolder = mkdtempSync(join(tmpdir(), 'game-'));
  private port = 0;
  private isServing = false;

  /** `modules` imports, with `await import(...)`, what the test needs of each client besides the common ones. */
  static async open<Modules extends object>(modules: () => Promise<Modules>): Promise<Party<Modules>> {
    const party = new Party(modules);
    await party.startServer();
    open.add(party);
    return party;
  }

  private constructor(private readonly modules: () => Promise<Modules>) {}

  /** Creates a late-game player whose name is their account. */
  register(account: string, build?: (player: PlayerState, call: Call) => void): void {
    this.realm.transact(({ players, call }) => {
      const player = advancedPlayer({ id: FIRST_PLAYER_ID + players.nextId(), account, platform: '' }, call);
      player.character.name = account;
      players.put(account, player);
      build?.(player, call.as(account)!);
    });
  }

  /**
   * Starts a client and returns when its long connection is up. A new account is registered first. Clients must
   * be started one after the other, and each takes a few seconds.
   */
  async join(account: string, stored: readonly (readonly [string, string])[] = []): Promise<Client<Modules>> {
    if (!this.realm.find(account)) this.register(account);
    vi.resetModules();
    const common = await commonModules();
    common.GuideSwitch.guidesEnabled = false;
    for (const [key, value] of stored) common.storage.setItem(key, value);
    await common.launch(this.server.url);
    await common.playUntil(common.atLogin, 60);
    const client: Client<Modules> = { ...common, ...(await this.modules()), account, toasts: [] };
    client.Core.gui.toast = (text) => void client.toasts.push(String(text));
    this.clients.add(client);
    client.agree(account);
    client.tap('startGame');
    await this.until(() => client.stage.root.find('ToggleShop') && this.realm.online.has(account), 60);
    await this.until(() => client.atCity() || client.stage.root.find('CombatNode'), 30);
    return client;
  }

  /** Closes a client's page: it stops without a word to the server. */
  quit(client: Client<Modules>): void {
    this.clients.delete(client);
    const line = client.NetworkClient.Instance.sprotoClient;
    const { socket } = line;
    Object.assign(line, { context: undefined, socket: undefined, connect() {}, doRequest() {} });
    socket?.close();
    // Its timers outlive it, so its posts must be neither sent nor timed out.
    client.PostQueue.doInterval = () => {};
  }

  /** Closes a client's page and opens it again, with what it had stored. */
  restart(client: Client<Modules>): Promise<Client<Modules>> {
    this.quit(client);
    const stored = client.storedKeys().map((key) => [key, client.storage.getItem(key)!] as const);
    return this.join(client.account, stored);
  }

  get realm() {
    return this.server.realms.get(1)!;
  }

  /** A player's record as the server has it. */
  record(account: string): PlayerState {
    return this.realm.find(account)!;
  }

  /** Runs all clients until `done` is true. A higher `pace` runs more frames between two turns of the network. */
  async until(done: () => unknown, seconds = 10, pace = 1): Promise<void> {
    const end = Date.now() + seconds * 1000;
    while (!done()) {
      if (Date.now() > end) throw new Error(`Still not true after ${seconds} s: ${done}`);
      await networkTurn();
      // Fast frames must not outrun the answers of a busy machine, or requests time out.
      for (let turn = 0; pace > 1 && turn < MOST_TURNS && this.awaitsAnswer(); turn++) await networkTurn();
      for (let frame = 0; frame < pace; frame++) {
        for (const client of this.clients) {
          client.stage.step(FRAME);
          client.onFrame?.();
        }
      }
    }
  }

  private awaitsAnswer(): boolean {
    return [...this.clients].some(
      ({ NetworkClient }) => NetworkClient.Instance.sprotoClient.reqTimer.size > 0,
    );
  }

  /** Runs all clients for this much of the game's time, such as a pop-up's entrance. */
  run(seconds: number): Promise<void> {
    let frames = seconds / FRAME;
    return this.until(() => frames-- <= 0, 60);
  }

  /** Taps each node on a client, and runs all clients for what follows. */
  async press(client: Client<Modules>, ...targets: (string | Node)[]): Promise<void> {
    for (const target of targets) {
      client.tap(target);
      await this.run(0.8);
    }
  }

  async stopServer(): Promise<void> {
    if (this.isServing) await this.server.close();
    this.isServing = false;
  }

  /** After `stopServer`, this serves the same records at the same address. */
  async startServer(): Promise<void> {
    const { port, dataFolder } = this;
    const settings = { port, dataFolder, families, tables: staticData(), version: '1.0.0' };
    this.server = await GameServer.start({ ...settings, timeZone: TIME_ZONE, developer: true });
    this.port = this.server.port;
    this.isServing = true;
  }

  async close(): Promise<void> {
    open.delete(this);
    for (const client of this.clients) this.quit(client);
    await this.stopServer();
    rmSync(this.dataFolder, { recursive: true, force: true });
  }
}

// Loaded before any client resets the modules, so that the server and its families share theirs.
const families = await findFamilies();
