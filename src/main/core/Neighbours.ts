/** What the shared functions ask about the player. */
export interface PlayerFacts {
  readonly uin: number;
  /** Unix seconds. */
  readonly createRoleTime: number;
  readonly level: number;
  /** Seconds by which the server's clock is ahead of the device's. */
  readonly serverTimeOffset: number;
  itemCount(id: string | number): number;
  skills(): ReadonlyMap<number, { readonly level: number }>;
}

/** The older socket, which packs each command into one frame. */
export interface CommandSocket {
  readonly isOpen: boolean;
  send(command: number, body: unknown, callback?: (reply: unknown) => void): void;
  /** Keeps the command for the next connection, and connects. */
  sendLater(command: number, body: unknown, callback?: (reply: unknown) => void): void;
}

/** Services of modules that themselves build on the core. Each puts its own here when it loads. */
export class Neighbours {
  static player: PlayerFacts;
  static socket: CommandSocket;
}
