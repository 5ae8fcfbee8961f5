import type { RequestListener } from 'node:http';
import type { ServerListRecord } from '#main/player/records';
import type { Families } from '#server/Families';

/** Start-up settings of one game server. */
export interface ServerSettings {
  /**
   * The address to listen on; loopback by default. Any other address requires the key in `GameServer.links`.
   */
  host?: string;
  /** 0 picks any free port. */
  port: number;
  /** Where player records are stored. */
  dataFolder: string;
  /** The static data object: rows by table name. */
  tables: Readonly<Record<string, unknown>>;
  /** The latest client version. */
  version: string;
  /** The key that signs battle results, sent to clients at login. Generated and stored if omitted. */
  integrityKey?: string;
  /** The built client's folder, or a handler that serves the client from its sources. */
  client?: string | RequestListener;
  /** Enables the cheat commands and the advanced sample player. */
  developer?: boolean;
  /** Offset from UTC in hours. Defaults to the machine's offset when these records were created. */
  timeZone?: number;
  /** Defaults to the families under `server/commands`. */
  families?: Families;
  servers?: readonly ServerListRecord[];
  /** Returns a random integer in [0, count). */
  chance?: (count: number) => number;
}
