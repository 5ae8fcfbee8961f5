/*
 * Builds the server from its settings, listens for HTTP and WebSocket connections, and routes each
 * request to the code that answers it. `start` opens the store, constructs everything around it
 * and then listens; `close` undoes this with the store last. In `answer` a request first passes
 * the gate; then posts are read and dispatched by path, while other methods try the data endpoints
 * and finally the client's files. Failures on that way are thrown and become JSON replies in one
 * place. The realms share one clock, one set of tables and one store, and HTTP and WebSocket
 * traffic share one load count and one set of turns.
 */
import { randomInt } from 'node:crypto';
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { isRecord, textOf } from '#main/net/shape';
import type { ServerListRecord } from '#main/player/records';
import { Accounts } from '#server/Accounts';
import { BadSetting } from '#server/BadSetting';
import { dirtyWordsReply, moderationReply } from '#server/content/wordCheck';
import type { Families } from '#server/Families';
import { findFamilies } from '#server/findFamilies';
import { isLoopback, LOOPBACK, reachableHosts } from '#server/http/addresses';
import { asBrowsersDo, MOST_HEADERS } from '#server/http/asBrowsersDo';
import { Gate } from '#server/http/Gate';
import { HttpFailure } from '#server/http/HttpFailure';
import { Load } from '#server/http/Load';
import { PostReader } from '#server/http/PostReader';
import { StaticFiles } from '#server/http/StaticFiles';
import { Turns } from '#server/http/Turns';
import { keptSettings } from '#server/keptSettings';
import { type Address, LoginDesk } from '#server/LoginDesk';
import { acceptVoucherNotice } from '#server/orders/voucherNotice';
import { Realm } from '#server/Realm';
import { ReplyCode } from '#server/Refusal';
import { ServerClock } from '#server/ServerClock';
import type { ServerSettings } from '#server/ServerSettings';
import { StaticTables } from '#server/StaticTables';
import { SurveyDesk } from '#server/SurveyDesk';
import { serverTexts } from '#server/serverTexts';
import { LongConnection } from '#server/socket/LongConnection';
import { Batch } from '#server/store/Batch';
import { DamagedRecord } from '#server/store/DamagedRecord';
import { DiskFault, logFailure } from '#server/store/DiskFault';
import { unusable } from '#server/store/openRecords';
import { Store } from '#server/store/Store';

/**
 * Used only when the settings leave `servers` undefined; an empty list is kept as it is.
 */
const defaultServers: readonly ServerListRecord[] = [
  { id: 1, name: 'Nightwatch', status: 3, createTime: '2025-01-01T00:00:00.000Z' },
  { id: 2, name: 'Frostkeep', status: 2, createTime: '2025-03-01T00:00:00.000Z' },
];

type Fields = Record<string, unknown>;

/** How often deadlines are checked while the server is idle. */
const DEADLINE_CHECK_MS = 1000;
/** Longer than the pause between heartbeats, or posts would meet connections that are just being closed. */
const KEEP_ALIVE_MS = 65_000;
/** How long a request may take to arrive. Clients give it up much earlier. */
const REQUEST_MS = 60_000;

/** What a request may take beside its body and its answer, for as long as its client doesn't read that. */
const REQUEST_BYTES = 20_000;

/** More than a guild's name, declaration and notice together. */
const LONGEST_CHECKED = 1000;

/** How far behind the file of the records may be while the server runs. */
const CHECKPOINT_MS = 60_000;

/** The local game server: serves the client, its static data and the game's commands at one address. */
export class GameServer {
  readonly clock: ServerClock;
  readonly realms: ReadonlyMap<number, Realm>;
  private readonly host: string;
  private readonly gate: Gate;
  private readonly tables: StaticTables;
  private readonly accounts: Accounts;
  private readonly desk: LoginDesk;
  private readonly surveys: SurveyDesk;
  /**
   * Set only if the `client` setting is a string. A function answers requests itself, and without
   * either there are no files to serve.
   */
  private readonly files?: StaticFiles;
  private readonly load = new Load();
  private readonly turns = new Turns();
  private readonly posts = new PostReader(this.load, this.turns);
  private readonly http: Server;
  private readonly sockets: LongConnection;
  /**
   * Empty until the server listens, so a failed start leaves no timer behind.
   */
  private timers: NodeJS.Timeout[] = [];

  /** Resolves once the server is listening. Rejects with a `BadSetting` if a setting prevents that. */
  static async start(settings: ServerSettings): Promise<GameServer> {
    // Checked before the store is opened, so there is nothing to close yet. A missing host counts
    // as loopback, the same default that the constructor applies.
    if (settings.developer && !isLoopback(settings.host ?? LOOPBACK)) {
      throw new BadSetting('host', `Developer mode needs a loopback address, not ${settings.host}`);
    }
    const families = settings.families ?? (await findFamilies());
    const store = new Store(settings.dataFolder);
    try {
      const server = new GameServer(settings, store, families);
      await server.listen();
      return server;
    } catch (error) {
      // Covers failures of the constructor and of `listen` alike. Without it the store would stay
      // open after a failed start, since the caller gets no server to close.
      store.close();
      if (error instanceof DamagedRecord) throw unusable(error.message);
      // A disk fault is reported as a problem with the data folder. An error that is neither this
      // nor a damaged record passes unchanged, including the `BadSetting` from `listen`.
      throw error instanceof DiskFault ? new BadSetting('dataFolder', error.message) : error;
    }
  }

  private constructor(
    private readonly settings: ServerSettings,
    private readonly store: Store,
    families: Families,
  ) {
    const { host = LOOPBACK, developer = false, client, servers = defaultServers } = settings;
    const newBatch = () => new Batch(store, 'server');
    const kept = keptSettings(newBatch());
    // The stored values stand in only where the settings leave these undefined.
    const { integrityKey = kept.integrityKey, timeZone = kept.timeZone } = settings;
    const clock = new ServerClock(timeZone);
    const tables = new StaticTables(withServerTexts(settings.tables, families));
    const chance = settings.chance ?? ((count: number) => randomInt(count));
    // Only `server` differs between the worlds; the other members are the same objects for every
    // realm. The map is keyed by the listing's id, so ids must be unique, or a later realm would
    // take the place of an earlier one.
    this.realms = new Map(
      servers.map((listing) => {
        const world = { server: listing.id, clock, tables, chance, integrityKey, families, developer };
        return [listing.id, new Realm(listing, world, store)];
      }),
    );
    this.clock = clock;
    this.tables = tables;
    this.host = host;
    this.gate = new Gate(host);
    this.accounts = new Accounts(newBatch);
    this.desk = new LoginDesk(this.realms, this.accounts, clock, tables, settings.version, integrityKey);
    this.surveys = new SurveyDesk(newBatch, clock);
    if (typeof client === 'string') this.files = new StaticFiles(client);
    this.http = createServer(
      { keepAliveTimeout: KEEP_ALIVE_MS, requestTimeout: REQUEST_MS },
      asBrowsersDo((request, response) => void this.answer(request, response)),
    );
    // Further headers would take memory while a request arrives. One too many is enough to refuse it.
    this.http.maxHeadersCount = MOST_HEADERS + 1;
    // WebSockets start as HTTP connections, so they pass through here too.
    this.http.on('connection', (socket) => {
      this.load.open(socket);
      socket.once('close', () => this.turns.leave(socket));
    });
    this.sockets = new LongConnection(
      this.http,
      this.gate,
      this.realms,
      this.accounts,
      this.load,
      this.turns,
    );
  }

  get port(): number {
    // Asks the socket instead of the settings, because with port 0 the system picks a free one.
    // Valid only while the server listens: before that `address()` returns null.
    return (this.http.address() as AddressInfo).port;
  }

  get url(): string {
    return `http://${reachableHosts(this.host)[0]}:${this.port}`;
  }

  /** The links that open the game, one for each address the server listens on. */
  get links(): string[] {
    return reachableHosts(this.host).map((host) => `http://${host}:${this.port}${this.gate.entrance}`);
  }

  async close(): Promise<void> {
    // The timers go first, as their callbacks use the store, which is closed last.
    for (const timer of this.timers) clearInterval(timer);
    // `closeAllConnections` doesn't reach connections that were upgraded to WebSockets, so these
    // are closed separately.
    this.sockets.close();
    await new Promise((resolve) => {
      this.http.close(resolve);
      // `close` only stops accepting and then waits for open connections. Ending them here keeps a
      // slow request from delaying the shutdown.
      this.http.closeAllConnections();
    });
    this.store.close();
  }

  private async listen(): Promise<void> {
    const { port } = this.settings;
    await new Promise<void>((resolve, reject) => {
      // A port or address that can't be used is reported by an event, not by an exception from
      // `listen`, so the listener has to be in place first.
      this.http.once('error', (error) => reject(listenFailure(error, this.host, port)));
      this.http.listen(port, this.host, resolve);
    });
    const settleDeadlines = () => {
      for (const realm of this.realms.values()) realm.settleDeadlines();
    };
    // `unref` keeps the timers from holding the process alive by themselves.
    this.timers = [
      setInterval(settleDeadlines, DEADLINE_CHECK_MS).unref(),
      setInterval(() => this.store.checkpoint(), CHECKPOINT_MS).unref(),
    ];
  }

  /**
   * Answers one request from start to end. Handlers either send the response or throw; an
   * `HttpFailure` carries the status to send, and any other error becomes a 500.
   */
  private async answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    // A connection's own weight covers one request. The answers to those behind it have no socket yet.
    if (!response.socket) this.load.addAnswer(response, REQUEST_BYTES);
    // A post has its turn once it has arrived.
    if (request.method !== 'POST') await this.turns.next(request.socket);
    try {
      const url = urlOf(request);
      // True means that the gate has already answered, so nothing more may be sent. The same goes
      // for `turnAway` below.
      if (this.gate.welcome(url, request, response)) return;
      if (!this.gate.admits(request)) {
        if (this.gate.turnAway(request, response)) return;
        throw this.gate.refusal();
      }
      // Requests from foreign origins were rejected above.
      response.setHeader('Access-Control-Allow-Origin', '*');
      if (request.method === 'POST') {
        const fields = await this.posts.read(request);
        // `post` is synchronous, so once the body has been read a command runs through to its
        // result without another request coming in between.
        this.sendJson(response, this.post(url, fields, this.addressFor(request)));
      } else if (!this.sendData(pathOf(url), url, request, response)) {
        await this.sendClient(url, request, response);
      }
    } catch (error) {
      if (request.destroyed && !request.complete) return; // The client disconnected mid-request.
      const status = error instanceof HttpFailure ? error.status : 500;
      // Unexpected errors keep their message in the log, and the client gets a general one. A
      // `DiskFault` also has status 500 and is logged, but its message is sent.
      const isTold = status !== 500 || error instanceof DiskFault;
      if (status === 500) logFailure('Request failed', error);
      // The status can't be changed once the headers are out. Cutting the connection lets the
      // client notice that the answer is incomplete.
      if (response.headersSent) return void response.destroy();
      request.resume(); // Drain the request, or the client never reads the response.
      this.sendJson(
        response,
        { r: status, msg: isTold ? (error as Error).message : 'The server failed' },
        status,
      );
    }
  }

  /**
   * Maps a path to its handler and returns the body of the reply. Refusals that belong to the game
   * come back as an object with a code in `r`, sent with status 200; thrown failures get an HTTP
   * status of their own.
   */
  private post(url: URL, fields: Fields, address: Address): object {
    const path = pathOf(url);
    switch (path) {
      case '/login':
        return this.desk.logIn(fields, address);
      case '/getAllServerList':
        return this.desk.serverList(fields);
      case '/resVersion2':
        return this.desk.clientVersion();
      case '/get-notice':
        return this.desk.notices();
      case '/DirtyWords':
        return dirtyWordsReply(checkedText(fields.words));
      case '/content-moderation':
        return moderationReply(checkedText(fields.text));
      case '/survey':
        return this.surveys.take(fields);
      case '/ddreport':
        return { r: ReplyCode.Good };
      case '/test_recharge':
        // An unknown `server_id` passes undefined on as the realm.
        return acceptVoucherNotice(this.realms.get(Number(textOf(fields.server_id))), fields);
      case '/':
      case '/interface':
        return this.play(url.searchParams, fields);
      default:
        throw new HttpFailure(404, `No endpoint at ${path}`);
    }
  }

  private play(query: URLSearchParams, { sid, open_id, token, cmd, data }: Fields): object {
    const account = textOf(open_id);
    const realm = this.realms.get(Number(textOf(sid)));
    if (!realm) return { r: ReplyCode.Malformed, msg: 'There is no such server' };
    if (!this.accounts.isLoggedIn(account, textOf(token))) {
      return { r: ReplyCode.LoggedInElsewhere, msg: 'Log in again' };
    }
    // Must follow the token check, because it records the number under the account: a post with an
    // outdated token could otherwise raise it and make the player's own posts fail. After number
    // 7, another 7 or a 6 gets a 409. Without `seq` the number is 0, which is let through.
    if (!this.accounts.takePost(account, Number(query.get('seq')))) {
      throw new HttpFailure(409, 'A later post has arrived before this one');
    }
    // A command in the query takes precedence over one in the body.
    return realm.run(account, query.get('cmd') ?? textOf(cmd), data);
  }

  /** Serves the data that clients fetch before login. */
  private sendData(path: string, url: URL, request: IncomingMessage, response: ServerResponse): boolean {
    switch (path) {
      case '/getServerInfo':
        this.sendJson(response, this.desk.serverInfo(this.addressFor(request)));
        return true;
      case '/config-version':
        this.sendJson(response, this.desk.tableVersion());
        return true;
      case '/all-config-compressed': {
        // Clients request the current version minus one, so that URL always maps to the same archive.
        const isCurrent = Number(url.searchParams.get('version')) === this.tables.version - 1;
        // The current archive is sent whatever version was asked for; only the caching differs. At
        // version 12, a request for 11 may be cached for a year, while one for 10 has to be
        // checked again each time.
        response.setHeader('Cache-Control', isCurrent ? 'max-age=31536000, immutable' : 'no-cache');
        response.setHeader('Content-Type', 'application/zip');
        response.end(this.tables.archive);
        return true;
      }
      case '/conf-hot-update':
        this.sendJson(response, {});
        return true;
      default:
        return false;
    }
  }

  private async sendClient(url: URL, request: IncomingMessage, response: ServerResponse): Promise<void> {
    const { client } = this.settings;
    // The function takes over the whole response, so the 404 below doesn't apply to it.
    if (typeof client === 'function') return client(request, response);
    if (!(await this.files?.serve(decodePath(url), request, response))) {
      throw new HttpFailure(404, `There is nothing at ${url.pathname}`);
    }
  }

  private sendJson(response: ServerResponse, body: object, status = 200): void {
    // Encoded first because `Content-Length` counts bytes, not characters: "é" is one character
    // but two bytes.
    const text = Buffer.from(JSON.stringify(body));
    this.load.addAnswer(response, text.length);
    response.writeHead(status, {
      'Content-Type': 'application/json; charset=utf-8',
      'Content-Length': text.length,
      'Cache-Control': 'no-store',
    });
    response.end(text);
  }

  /** The address this client used to reach the server. */
  private addressFor({ headers }: IncomingMessage): Address {
    // Parsing the header as a URL separates the name from the port, so "localhost:8080" gives
    // "localhost". The port is taken from the listening socket instead.
    return { host: new URL(`http://${headers.host}`).hostname, port: this.port };
  }
}

const unreadable = () => new HttpFailure(400, 'Malformed URL');

/** Only the path and the query of the result are meaningful. */
function urlOf({ url = '/' }: IncomingMessage): URL {
  const base = `http://${LOOPBACK}`;
  // Tested first so that a malformed URL gets a 400; the constructor's own exception would end as
  // a 500.
  if (!URL.canParse(url, base)) throw unreadable();
  return new URL(url, base);
}

/** Clients put a "/" before the query. */
function pathOf({ pathname }: URL): string {
  let end = pathname.length;
  // Stops at one character, so "/" stays as it is, while "/login//" becomes "/login".
  while (end > 1 && pathname[end - 1] === '/') end--;
  return pathname.slice(0, end);
}

function decodePath({ pathname }: URL): string {
  try {
    // Throws on a broken escape such as "%zz", which is the client's mistake and so becomes a 400.
    return decodeURIComponent(pathname);
  } catch {
    throw unreadable();
  }
}

/** The answer to a long text could be several times as long. */
function checkedText(field: unknown): string {
  const text = textOf(field);
  // Exactly 1000 UTF-16 units still pass; 1001 are refused.
  if (text.length > LONGEST_CHECKED) throw new HttpFailure(413, 'The text is too long');
  return text;
}

function listenFailure({ code }: NodeJS.ErrnoException, host: string, port: number): BadSetting {
  if (code === 'EADDRINUSE') return new BadSetting('port', `Port ${port} is taken`);
  if (code === 'EACCES') return new BadSetting('port', `This user may not listen on port ${port}`);
  // Every code not handled above is put down to the host, so the code is part of the message.
  return new BadSetting('host', `"${host}" is not an address of this machine (${code})`);
}

/**
 * Returns a copy with the server's own texts after the rows of `translate`, leaving the settings
 * unchanged. A `translate` that isn't an array counts as empty, and rows that aren't records are
 * dropped.
 */
function withServerTexts(tables: ServerSettings['tables'], { commands }: Families): ServerSettings['tables'] {
  const { translate } = tables;
  return {
    ...tables,
    translate: [
      ...(Array.isArray(translate) ? translate.filter(isRecord) : []),
      ...serverTexts(commands.keys()),
    ],
  };
}
