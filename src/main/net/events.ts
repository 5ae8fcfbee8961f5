/*
 * Adds the network's messages to the types of the two event channels, so that senders and
 * listeners agree on the arguments.
 */
import type { MainTaskType } from '#main/net/contracts/tasks';
import type { CommandEvents } from '#main/net/http/commandEvents';
import type { HPVE } from '#main/player/progress/HPVE';

/**
 * Each command's name is also a message, which `HttpBase` dispatches with the request itself after
 * a success. The tuple holds the listener's arguments.
 */
type CommandMessages = { [C in keyof CommandEvents]: [request: CommandEvents[C]] };

declare module '#main/core/events/MessageManager' {
  interface Messages extends CommandMessages {
    /** Advances the main tasks of this type. */
    OnTaskMgrSetMainTaskDate: [progress: { type: MainTaskType; count?: number }];
    HttpCombatOverResponse: [level: NonNullable<ReturnType<HPVE['updateOneLevel']>>];
  }
}

declare module '#engine/EventBus' {
  interface GameEvents {
    /** Emitted when the socket connection opens. */
    connect: [code: 0];
    showloading: [];
    hideloading: [];
    updateLong: [];
    request_time_out: [requests: { names: string[] }];
  }
}
