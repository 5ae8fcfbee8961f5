/*
 * Puts together the answers a client needs before play from the realms, the accounts, the clock
 * and the tables handed in. Login is the one with an order to keep: it passes a chain of checks,
 * enters the realm, and only then gets its token from the accounts. Each check that fails returns
 * an `error_code` instead of throwing. The addresses in the replies are built from the host and
 * port that the caller passes in.
 */
import { isAccount, textOf } from '#main/net/shape';
import type { LoginReply, ServerListReply } from '#main/player/records';
import type { Accounts } from '#server/Accounts';
import { notices } from '#server/content/notices';
import type { Realm } from '#server/Realm';
import type { ServerClock } from '#server/ServerClock';
import type { StaticTables } from '#server/StaticTables';
import { unlessDamaged } from '#server/store/DamagedRecord';

/** Clients without a distribution channel log in under this name, with an account typed by the player. */
const TYPED_ACCOUNT = 'debug';

/** Pages name themselves with fewer letters. */
const LONGEST_PAGE = 32;

export interface Address {
  host: string;
  port: number;
}

/** Handles the requests that precede play: versions, server list, notices and login. */
export class LoginDesk {
  constructor(
    private readonly realms: ReadonlyMap<number, Realm>,
    private readonly accounts: Accounts,
    private readonly clock: ServerClock,
    private readonly tables: StaticTables,
    private readonly version: string,
    private readonly integrityKey: string,
  ) {}

  serverInfo({ host, port }: Address) {
    const here = `http://${host}:${port}`;
    return {
      version: this.version,
      test: here,
      official: here,
      audit: here,
      develop: here,
      isAudit: false,
      wxAdUnitId01: '',
      wxAdUnitId02: '',
    };
  }

  tableVersion() {
    return { version: this.tables.version };
  }

  clientVersion() {
    return { version: this.version, hotUrl: '', hotType: 1, useServerConfig: true, isPass: false };
  }

  notices() {
    return { list: notices };
  }

  serverList({ open_id }: Record<string, unknown>): ServerListReply {
    const account = textOf(open_id);
    // A realm where the account has no character, or a damaged record, gets no entry, since `find`
    // returns `undefined` for both. The list of servers below still names every realm.
    const characters: ServerListReply['userData']['characters'] = {};
    for (const realm of this.realms.values()) {
      const character = realm.find(account)?.character;
      if (!character) continue;
      const { name, level, global } = character;
      characters[realm.listing.id] = { name, level, maxLevel: global.max_level };
    }
    return {
      serverList: [...this.realms.values()].map(({ listing }) => listing),
      userData: { lastServer: this.accounts.lastServer(account), characters },
    };
  }

  logIn(fields: Record<string, unknown>, { host, port }: Address): LoginReply | { error_code: string } {
    // An empty `uid` falls through to `code`. Trimming comes before `isAccount`, so the text that
    // is checked is also the one used from here on.
    const account = textOf(fields.uid || fields.code).trim();
    const page = textOf(fields.page);
    const realm = this.realms.get(Number(textOf(fields.sid)));
    if (fields.sdk !== TYPED_ACCOUNT) return { error_code: 'unknown channel' };
    if (!isAccount(account)) return { error_code: 'no account' };
    if (page.length > LONGEST_PAGE) return { error_code: 'no page' };
    if (!realm) return { error_code: 'query fail' };
    // `createTime` parses to milliseconds while the clock counts seconds: a realm that opens at
    // 1,500,000 ms refuses logins until `now` reaches 1,500.
    if (Date.parse(realm.listing.createTime) > this.clock.now * 1000) return { error_code: 'server stop' };
    // A full realm still lets in an account that already has a player there.
    if (!realm.admits(account)) return { error_code: 'server full' };

    // Comes after the checks above, so a login they refuse never reaches `takeLogin`.
    const isNew = this.accounts.takeLogin(page, Number(textOf(fields.login)));
    if (!isNew) return { error_code: 'late' };

    // `enter` goes first because it throws on a damaged record: `logIn` is then skipped and no
    // token is made.
    const login = unlessDamaged(() => {
      realm.enter(account, TYPED_ACCOUNT);
      return this.accounts.logIn(account, realm.listing.id);
    });
    if (!login) return { error_code: 'record damaged' };
    const { token, registerId, isFirst } = login;
    return {
      token,
      timezone: this.clock.timeZone,
      serverTime: this.clock.now,
      accountId: account,
      registerId,
      isFirst,
      integrityKey: this.integrityKey,
      server: {
        ...realm.listing,
        host,
        port,
        interfacePort: port,
        gmPort: port,
        dlogPort: port,
        gid: '1',
        gmHost: host,
        intranetHost: host,
        statusDetail: '',
        testFlag: 0,
        longHost: host,
        longPort: port,
      },
    };
  }
}
