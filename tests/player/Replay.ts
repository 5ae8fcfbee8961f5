import { expect } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import { randomInt } from '#engine/random';
import '#game/hero/circle/feature';
import '#game/hero/glyphs/feature';
import { Core } from '#main/core/Core';
import type { GameConfig } from '#main/core/config/GameConfig';
import type { TimerManager } from '#main/core/time/TimerManager';
import { C2S } from '#main/net/C2S';
import type { RequestKind } from '#main/net/http/gameRequest';
import type { Fail } from '#main/net/http/HttpBase';
import { HttpProto } from '#main/net/http/HttpProto';
import { PostQueue } from '#main/net/http/PostQueue';
import { LoginInfo } from '#main/net/LoginInfo';
import { CombatData } from '#main/net/requests/CombatData';
import { HttpCombatOver } from '#main/net/requests/HttpCombatOver';
import { HttpCombatStart } from '#main/net/requests/HttpCombatStart';
import { HttpGetMails } from '#main/net/requests/HttpGetMails';
import { HttpGetUserInfo } from '#main/net/requests/HttpGetUserInfo';
import { HttpLogin } from '#main/net/requests/loginRequests';
import { ServerConfig } from '#main/net/ServerConfig';
import { ItemManager } from '#main/player/items/ItemManager';
import { Morv } from '#main/player/Morv';
import { PlayerSystem } from '#main/player/PlayerSystem';
import type { Reply } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMLevelWave } from '#main/tables/campaign/ExcelMLevelWave';
import { initConfig } from '#main/tables/initConfig';
import type { LayerManager } from '#main/ui/layers/LayerManager';
import type { GameServer } from '#server/GameServer';
import { postUntyped } from '#tests/net/untyped';
import { compareWithLogin, freshRecord, heldRecord, type Read } from '#tests/player/afterLogin';
import { startServer } from '#tests/server/play';
import { soon } from '#tests/soon';
import { load } from '#tests/tables/load';

/** Named player actions, performed the way the screens do. */
export type Steps = Record<string, (game: Replay) => Promise<unknown>>;

/** Runs the game's client against a real server in one process, as one player. */
export class Replay {
  private constructor(readonly server: GameServer) {}

  static async logIn(account: string): Promise<Replay> {
    const tables = staticData();
    load(structuredClone(tables));
    initConfig();
    const server = await startServer({ tables, chance: (count) => randomInt(0, count) });
    Core.http = new HttpProto();
    Core.config.game = { useInterface: false, operationPlatform: 'dev' } as GameConfig;
    Core.timer = { setServerTime: () => 0 } as unknown as TimerManager;
    Core.gui = { toast: (text: string) => console.warn(text) } as unknown as LayerManager;
    ServerConfig.serverUrl = server.url;
    await new Promise((done) =>
      C2S.c2h(HttpLogin.f({ sdk: 'debug', sid: 1, uid: account, code: account }, done)),
    );
    Morv.playerSystem = new PlayerSystem();
    Morv.myself = Morv.playerSystem.myself;
    const replay = new Replay(server);
    await replay.fetchRecord();
    Morv.myself.initInGameStart();
    await replay.ask(HttpGetMails);
    return replay;
  }

  /** After each step the client's state and display must match those after a fresh login. */
  async play(steps: Steps): Promise<void> {
    const all: Steps = { 'log in': async () => {}, ...steps };
    for (const [name, step] of Object.entries(all)) {
      await step(this);
      await this.settle();
      await expectAsAfterLogin((cmd, data) => this.read(cmd, data), name);
    }
  }

  /** Sends a request as a screen does. Resolves once the response has been applied to the record. */
  ask<A extends unknown[], R>(kind: RequestKind<A, R>, ...args: A): Promise<R> {
    return new Promise((resolve, reject) => {
      const fail: Fail<R> = (code, { cmd, jsonData }) =>
        reject(new Error(`${cmd} ${JSON.stringify(args)}: ${code} ${(jsonData as Reply)?.msg}`));
      C2S.c2h(kind.f(...args, ({ jsonData }) => resolve(jsonData), fail));
    });
  }

  /** Sends a command that has no request class. */
  post(command: string, data: object = {}): Promise<Reply> {
    return new Promise((resolve, reject) =>
      postUntyped(command, data, (reply: Reply) => {
        if (reply.r) reject(new Error(`${command} ${JSON.stringify(data)}: ${reply.r} ${reply.msg}`));
        else resolve(reply);
      }),
    );
  }

  /** Waits for all pending responses. */
  async settle(): Promise<void> {
    await soon(() => {
      if (PostQueue.postQueue.length) throw new Error('Requests are under way');
    });
  }

  /** Fights a level to its last wave. */
  async win(levelId: number, hpRate = 100): Promise<void> {
    await new Promise((done, fail) => C2S.c2h(HttpCombatStart.f(levelId, done, fail)));
    const pipeCount = ExcelMLevelWave.Inst.getTotalWavesInLevel(levelId);
    const battle = Object.assign(new CombatData(), { levelId, pipeCount, hpRate, time: 60 });
    await new Promise((done, fail) => C2S.c2h(HttpCombatOver.f(battle, done, fail)));
  }

  /** What the client does when the date changes. */
  async newDay(): Promise<void> {
    this.server.clock.advance(86_400);
    await this.fetchRecord();
    await this.settle();
  }

  private async fetchRecord(): Promise<void> {
    const { character } = await this.ask(HttpGetUserInfo);
    SPlayer.Inst.playerInfo = character;
    ItemManager.Instance.Init();
  }

  /** The client's current record. */
  get held(): object {
    return heldRecord();
  }

  /** The record that a client gets from a fresh login. */
  fresh(): Promise<object> {
    return freshRecord((cmd, data) => this.read(cmd, data));
  }

  /** Queries the server directly, leaving the client's record untouched. */
  private async read<R>(cmd: string, data = {}): Promise<R> {
    const { token, open_id, server } = LoginInfo;
    const body = JSON.stringify({ sid: server!.id, open_id, token, data });
    const headers = { 'Content-Type': 'application/x-www-form-urlencoded' };
    return (await fetch(`${this.server.url}/?cmd=${cmd}`, { method: 'POST', body, headers })).json();
  }
}

/** Checks that the client's record, and what screens derive from it, equal those after a fresh login. */
export async function expectAsAfterLogin(read: Read, step: string): Promise<void> {
  for (const { held, fresh } of await compareWithLogin(read)) expect(held, step).toEqual(fresh);
}
