import '#main/legacy/protocol/replies/tasks';
import { ReConnect, sendFrame } from '#main/legacy/protocol/ReConnect';
import { WSSend } from '#main/legacy/protocol/WSSend';

/** The legacy socket, which packs each command into one frame. */
export interface CommandSocket {
  readonly isOpen: boolean;
  send(command: number, body: unknown, callback?: (reply: unknown) => void): void;
  /** Queues the command and reconnects. */
  sendLater(command: number, body: unknown, callback?: (reply: unknown) => void): void;
}

export const commandSocket: CommandSocket = {
  get isOpen() {
    return WSSend.getInstance().getState();
  },
  send: sendFrame,
  sendLater(command, body, callback) {
    ReConnect.saveMsg(command, body, callback);
    ReConnect.connect();
  },
};
