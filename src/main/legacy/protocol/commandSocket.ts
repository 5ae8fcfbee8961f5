import { Neighbours } from '#main/core/Neighbours';
import '#main/legacy/protocol/NotifyCountdownHero';
import { ReConnect, sendFrame } from '#main/legacy/protocol/ReConnect';
import { WSSend } from '#main/legacy/protocol/WSSend';

/** The older socket as the shared functions use it. */
Neighbours.socket = {
  get isOpen() {
    return WSSend.getInstance().getState();
  },
  send: sendFrame,
  sendLater(command, body, callback) {
    ReConnect.saveMsg(command, body, callback);
    ReConnect.connect();
  },
};
