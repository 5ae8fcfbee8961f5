import type { RequestListener } from 'node:http';
import type { ServerListRecord } from '#main/player/records';
import type { Families } from '#server/Families';

/** All that one game server needs to know to start. */
export interface ServerSettings {
  /** The address to listen on: this machine alone without it. Any other needs the key in `GameServer.links`. */
  host?: string;
  /** 0 takes any free port. */
  port: number;
  /** Where the players' records live. */
  dataFolder: string;
  /** The static data object: rows by table name. */
  tables: Readonly<Record<string, unknown>>;
  /** The newest client version. */
  version: string;
  /** The text that seals battle results, shared with clients at the login; made up and kept without it. */
  integrityKey?: string;
  /** The built client's folder, or a handler that serves the client from its sources. */
  client?: string | RequestListener;
  /** Allows commands that hand out things, and the advanced sample player. */
  developer?: boolean;
  /** Hours from universal time; without it, the machine's own at the first start with these records. */
  timeZone?: number;
  /** Those under `server/commands` without it. */
  families?: Families;
  servers?: readonly ServerListRecord[];
  /** A whole number from 0 up to but not including `count`. */
  chance?: (count: number) => number;
}
