import { features } from '#main/core/features';

type Callback = (reply: unknown) => void;

declare module '#main/core/features' {
  interface Features {
    /** The legacy socket. The first command loads the legacy layer. */
    commandSocket: { send(command: number, body: unknown, callback?: Callback): void };
  }
}

/** Sends a command over the legacy socket, reconnecting first if needed. */
export function sendMessage(body: unknown, command: number, callback?: Callback): void {
  features.commandSocket.send(command, body, callback);
}
