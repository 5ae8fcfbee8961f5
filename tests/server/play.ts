/*
 * Starts real game servers for the tests and plays on them over HTTP. A test gets a server from
 * startServer, logs in with TestPlayer.logIn, and sends commands that carry the token of that
 * login. Folders and servers are noted in one shared list of cleanups, which is worked off after
 * each test. The helpers at the end go past HTTP and change a player's record in a transaction of
 * realm 1.
 */
import { createHash } from 'node:crypto';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach } from 'vitest';
import { CHAT_LEVEL } from '#main/net/contracts/chat';
import type { CharacterRecord, LoginReply, MailContent, MailRecord, Reply } from '#main/player/records';
import { GameServer } from '#server/GameServer';
import type { PlayerState } from '#server/player/PlayerState';
import type { ServerSettings } from '#server/ServerSettings';
import { TIME_ZONE } from '#tests/pinDate';
import { fixtureTables } from '#tests/server/fixtureTables';

type Fields = Record<string, unknown>;

const cleanups: (() => unknown)[] = [];

afterEach(async () => {
  // Last in, first out: a server is noted after its folder, so it closes before the folder is
  // deleted. splice(0) also empties the list, so that the next test starts with none.
  for (const cleanup of cleanups.splice(0).reverse()) await cleanup();
});

export function temporaryFolder(): string {
  const folder = mkdtempSync(join(tmpdir(), 'game-'));
  cleanups.push(() => rmSync(folder, { recursive: true, force: true }));
  return folder;
}

/** Starts a dedicated server for one test, on any free port. Every random roll returns 0. */
export async function startServer(settings: Partial<ServerSettings> = {}): Promise<GameServer> {
  // The caller's settings are spread last and win over these defaults, even one passed as
  // undefined. That is how a test leaves the time zone to the machine.
  const server = await GameServer.start({
    port: 0,
    dataFolder: settings.dataFolder ?? temporaryFolder(),
    tables: fixtureTables,
    version: '1.0.0',
    timeZone: TIME_ZONE,
    developer: true,
    chance: () => 0,
    ...settings,
  });
  // Tests that restart a server also close it themselves, so close is called a second time here.
  cleanups.push(() => server.close());
  return server;
}

export async function postForm(url: string, fields: Fields): Promise<Fields> {
  // Values go through String, so only flat fields arrive intact. The names are not encoded.
  const body = Object.entries(fields)
    .map(([name, value]) => `${name}=${encodeURIComponent(String(value))}`)
    .join('&');
  const headers = { 'Content-Type': 'application/x-www-form-urlencoded' };
  const response = await fetch(url, { method: 'POST', body, headers });
  return response.json();
}

/** A logged-in player who talks to the server directly. */
export class TestPlayer {
  private constructor(
    private readonly url: string,
    readonly login: LoginReply,
  ) {}

  /**
   * A refused login doesn't throw. It gives a player whose login holds the error fields instead,
   * which tests of damaged records compare.
   */
  static async logIn(server: { url: string }, account = 'ann', sid = 1): Promise<TestPlayer> {
    const login = await postForm(`${server.url}/login`, { sdk: 'debug', sid, uid: account, code: account });
    return new TestPlayer(server.url, login as unknown as LoginReply);
  }

  /**
   * Returns the reply whatever its code, so that tests can expect a refusal.
   */
  async post(command: string, data: Fields = {}): Promise<Reply & Fields> {
    const { token, accountId, server } = this.login;
    const body = JSON.stringify({ sid: server.id, open_id: accountId, token, data });
    const headers = { 'Content-Type': 'application/x-www-form-urlencoded' };
    const response = await fetch(`${this.url}/?cmd=${command}`, { method: 'POST', body, headers });
    return response.json();
  }

  /** Posts a command that must succeed. */
  async do(command: string, data: Fields = {}): Promise<Reply & Fields> {
    const reply = await this.post(command, data);
    if (reply.r !== 0) throw new Error(`${command}: ${reply.r} ${reply.msg}`);
    return reply;
  }

  async character(): Promise<CharacterRecord> {
    return (await this.do('global_get_character', { isLogin: true })).character as CharacterRecord;
  }

  async give(items: Record<string, number>): Promise<void> {
    for (const [itemId, count] of Object.entries(items)) await this.do('global_add_items', { itemId, count });
  }

  async count(item: string): Promise<number> {
    // An item that the character has no entry for counts as 0.
    return (await this.character()).items[item]?.count ?? 0;
  }

  /** Returns the contents of the player's mails of one type. */
  async mails(wanted: string): Promise<MailContent[]> {
    const mails = (await this.do('mail_get_mails')).mails as MailRecord[];
    return mails.filter(({ type }) => type === wanted).map(({ content }) => JSON.parse(content));
  }

  /** Posts the notice that completes a payment with vouchers. */
  async sendVoucherNotice(orderId: string, productId: string, forged: Fields = {}): Promise<Fields> {
    const { accountId, server } = this.login;
    const buyer = { server_id: server.id, account_id: accountId, role_id: (await this.character()).id };
    // The forged fields come last, so they can replace any field of the honest notice.
    const notice = { ...buyer, cp_order_id: orderId, productId, is_voucher: 1, ...forged };
    return postForm(`${this.url}/test_recharge?cmd=test_recharge`, notice);
  }

  /** The fields that sign a battle result. */
  seal(statistics: object = {}): Fields {
    const sData = JSON.stringify(statistics);
    const sTime = 1_700_000_000;
    // The key follows the last field without a separator. For no statistics the text is
    // sData={}&sTime=1700000000&sDE=0 and then the key. A field changed after sealing no longer
    // fits the hash.
    const text = `sData=${sData}&sTime=${sTime}&sDE=0${this.login.integrityKey}`;
    return { sData, sTime, sDE: '0', verify: createHash('md5').update(text).digest('hex') };
  }

  async win(levelId: number, hpRate = 100): Promise<Reply & Fields> {
    // The result is only accepted for a battle that was started, so both commands are needed.
    await this.do('pve_game_start', { levelId });
    const result = {
      pipeCount: '99',
      hpRate: String(hpRate),
      levelId,
      time: 60,
      killNum: 50,
      skillStat: {},
      taskStat: [],
    };
    return this.do('pve_game_over', { ...result, ...this.seal() });
  }
}

/** Changes a player's record on the server. */
export function editPlayer(server: GameServer, change: (player: PlayerState) => void, account = 'ann'): void {
  // The account must have entered realm 1 before, as the ! asserts.
  server.realms.get(1)!.transact(({ call }) => change(call.other(account)!));
}

export const unlockChat = (server: GameServer, account: string): void =>
  editPlayer(server, ({ character }) => void (character.global.max_level = CHAT_LEVEL), account);
