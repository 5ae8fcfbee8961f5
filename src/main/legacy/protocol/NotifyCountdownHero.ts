/*
 * Re-emits the message of one command as an event whose argument is this handler, not the body.
 */
import { Core } from '#main/core/Core';
import { ProtocolMap } from '#main/legacy/protocol/ProtocolMap';
import { ProtoUtil } from '#main/legacy/protocol/ProtoUtil';
import { protocol_id } from '#main/legacy/protocol/protocol_id';

/** Only forwards the notification. */
export class NotifyCountdownHero {
  parsingData(_body: unknown, id: protocol_id.ACCEPT_GUILD_TASK): void {
    Core.message.dispatchEvent(ProtoUtil.eventName(id), this);
  }
}

// Until this line runs, `ProtocolManager` finds no handler for the command.
ProtocolMap.mapTable.set(protocol_id.ACCEPT_GUILD_TASK, NotifyCountdownHero);
