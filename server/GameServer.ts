import { randomBytes, randomInt } from 'node:crypto';
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import type { ServerListRecord } from '#main/player/records';
import { Accounts } from '#server/Accounts';
import { Announcements } from '#server/Announcements';
import { claimFolder } from '#server/claimFolder';
import { bodyFields, readBody } from '#server/http/body';
import { HttpFailure } from '#server/http/HttpFailure';
import { isFromHere } from '#server/http/localOnly';
import { StaticFiles } from '#server/http/StaticFiles';
import { type Address, LoginDesk } from '#server/LoginDesk';
import { Realm } from '#server/Realm';
import { RecordStore } from '#server/RecordStore';
import { ReplyCode } from '#server/Refusal';
import { ServerClock } from '#server/ServerClock';
import type { ServerSettings } from '#server/ServerSettings';
import { StaticTables } from '#server/StaticTables';
import { serverTexts } from '#server/serverTexts';
import { isRecord, textOf } from '#server/shape';
import { LongConnection } from '#server/socket/LongConnection';

/** Nobody else's machine reaches the server. */
const LOOPBACK = '127.0.0.1';

const defaultServers: readonly ServerListRecord[] = [
  { id: 1, name: 'Nightwatch', status: 3, createTime: '2025-01-01T00:00:00.000Z' },
  { id: 2, name: 'Frostkeep', status: 2, createTime: '2025-03-01T00:00:00.000Z' },
];

type Fields = Record<string, unknown>;

/** The local game server: the client, its static data and the game's commands at one address. */
export class GameServer {
  readonly clock: ServerClock;
  readonly realms: ReadonlyMap<number, Realm>;
  private readonly tables: StaticTables;
  private readonly accounts: Accounts;
  private readonly desk: LoginDesk;
  private readonly files?: StaticFiles;
  private readonly http: Server;
  private readonly sockets: LongConnection;

  /** Resolves when the server answers. */
  static async start(settings: ServerSettings): Promise<GameServer> {
    const claim = await claimFolder(settings.dataFolder);
    try {
      const server = new GameServer(settings);
      await new Promise<void>((resolve, reject) => {
        server.http.once('error', reject);
        server.http.listen(settings.port, LOOPBACK, resolve);
      });
      server.http.once('close', () => claim.close());
      return server;
    } catch (error) {
      claim.close();
      throw error;
    }
  }

  private constructor(private readonly settings: ServerSettings) {
    const { dataFolder, developer = false, client, servers = defaultServers } = settings;
    const store = (name: string) => new RecordStore(join(dataFolder, name));
    const integrityKey = settings.integrityKey ?? keptKey(store('server'));
    this.clock = new ServerClock(settings.timeZone ?? -new Date().getTimezoneOffset() / 60);
    this.tables = new StaticTables(withServerTexts(settings.tables));
    const { clock, tables } = this;
    const chance = settings.chance ?? ((count: number) => randomInt(count));
    this.realms = new Map(
      servers.map((listing) => {
        const world = {
          server: listing.id,
          clock,
          tables,
          chance,
          integrityKey,
          announcements: new Announcements(),
        };
        return [listing.id, new Realm(listing, world, store(`players-${listing.id}`), developer)];
      }),
    );
    this.accounts = new Accounts(store('accounts'));
    this.desk = new LoginDesk(this.realms, this.accounts, clock, tables, settings.version, integrityKey);
    if (typeof client === 'string') this.files = new StaticFiles(client);
    this.http = createServer((request, response) => void this.answer(request, response));
    this.sockets = new LongConnection(this.http, this.realms, this.accounts);
  }

  get port(): number {
    return (this.http.address() as AddressInfo).port;
  }

  get url(): string {
    return `http://${LOOPBACK}:${this.port}`;
  }

  close(): Promise<void> {
    return new Promise((resolve) => {
      this.sockets.close();
      this.http.close(() => resolve());
      this.http.closeAllConnections();
    });
  }

  private async answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    try {
      if (!isFromHere(request)) throw new HttpFailure(403, 'This server plays with its own machine only');
      const url = this.urlOf(request);
      // Pages from elsewhere were turned away above.
      response.setHeader('Access-Control-Allow-Origin', '*');
      if (request.method === 'POST') {
        const fields = bodyFields(await readBody(request));
        sendJson(
          response,
          this.post(pathOf(url), url.searchParams.get('cmd'), fields, this.addressFor(request)),
        );
      } else if (!this.sendData(pathOf(url), url, request, response)) {
        await this.sendClient(url, request, response);
      }
    } catch (error) {
      if (request.destroyed && !request.complete) return; // The client went away in the middle.
      const status = error instanceof HttpFailure ? error.status : 500;
      if (status === 500) console.error('Request failed:', error);
      if (response.headersSent) return void response.destroy();
      request.resume(); // The client hears the answer only after all that it sends is read.
      sendJson(
        response,
        { r: status, msg: status === 500 ? 'The server failed' : (error as Error).message },
        status,
      );
    }
  }

  private post(path: string, command: string | null, fields: Fields, address: Address): object {
    switch (path) {
      case '/login':
        return this.desk.logIn(fields, address);
      case '/getAllServerList':
        return this.desk.serverList(fields);
      case '/resVersion2':
        return this.desk.clientVersion();
      case '/get-notice':
        return this.desk.notices();
      case '/ddreport':
        return { r: ReplyCode.Good };
      case '/':
      case '/interface':
        return this.play(command ?? textOf(fields.cmd), fields);
      default:
        throw new HttpFailure(404, `Nothing answers at ${path}`);
    }
  }

  private play(command: string, { sid, open_id, token, data }: Fields): object {
    const account = textOf(open_id);
    const realm = this.realms.get(Number(textOf(sid)));
    if (!realm) return { r: ReplyCode.Malformed, msg: 'There is no such server' };
    if (!this.accounts.isLoggedIn(account, textOf(token))) {
      return { r: ReplyCode.LoggedInElsewhere, msg: 'Log in again' };
    }
    return realm.run(account, command, data);
  }

  /** What clients get before the login. */
  private sendData(path: string, url: URL, request: IncomingMessage, response: ServerResponse): boolean {
    switch (path) {
      case '/getServerInfo':
        sendJson(response, this.desk.serverInfo(this.addressFor(request)));
        return true;
      case '/config-version':
        sendJson(response, this.desk.tableVersion());
        return true;
      case '/all-config-compressed': {
        // Clients ask by the version before the current one, so an address always means the same archive.
        const isCurrent = Number(url.searchParams.get('version')) === this.tables.version - 1;
        response.setHeader('Cache-Control', isCurrent ? 'max-age=31536000, immutable' : 'no-cache');
        response.setHeader('Content-Type', 'application/zip');
        response.end(this.tables.archive);
        return true;
      }
      case '/conf-hot-update':
        sendJson(response, {});
        return true;
      default:
        return false;
    }
  }

  private async sendClient(url: URL, request: IncomingMessage, response: ServerResponse): Promise<void> {
    const { client } = this.settings;
    if (typeof client === 'function') return client(request, response);
    if (!(await this.files?.serve(decodePath(url), request, response))) {
      throw new HttpFailure(404, `There is nothing at ${url.pathname}`);
    }
  }

  private urlOf({ url = '/' }: IncomingMessage): URL {
    if (!URL.canParse(url, this.url)) throw unreadable();
    return new URL(url, this.url);
  }

  /** The address under which this client reached the server. */
  private addressFor({ headers }: IncomingMessage): Address {
    return { host: new URL(`http://${headers.host}`).hostname, port: this.port };
  }
}

const unreadable = () => new HttpFailure(400, 'The address is not readable');

/** Clients put a "/" before the query. */
const pathOf = ({ pathname }: URL): string => pathname.replace(/(?<=.)\/+$/, '');

function decodePath({ pathname }: URL): string {
  try {
    return decodeURIComponent(pathname);
  } catch {
    throw unreadable();
  }
}

function sendJson(response: ServerResponse, body: object, status = 200): void {
  response.writeHead(status, {
    'Content-Type': 'application/json; charset=utf-8',
    'Cache-Control': 'no-store',
  });
  response.end(JSON.stringify(body));
}

/** Results of battles that began before a restart stay valid after it. */
function keptKey(store: RecordStore): string {
  const kept = store.get('integrityKey');
  if (kept) return JSON.parse(kept);
  const key = randomBytes(16).toString('hex');
  store.put('integrityKey', JSON.stringify(key));
  return key;
}

function withServerTexts(tables: ServerSettings['tables']): ServerSettings['tables'] {
  const { translate } = tables;
  return {
    ...tables,
    translate: [...(Array.isArray(translate) ? translate.filter(isRecord) : []), ...serverTexts()],
  };
}
