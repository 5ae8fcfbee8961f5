/*
 * Asks the older protocol layer for an outfit over a socket that the caller opens. It needs the
 * server list, the group and `openSocket` set before the first send.
 */
import { Core } from '#main/core/Core';
import { sendMessage } from '#main/net/sendMessage';
import { FashionData } from '#main/player/older/FashionData';
import '#game/legacy/feature';

/** Sends a command over the legacy socket, and returns the outfit that is pushed in return. */
export async function receiveOutfit(openSocket: () => WebSocket) {
  const [{ WSSend }, { Game_AccountDataMgr }, { ServerConfig }] = await Promise.all([
    import('#main/legacy/protocol/WSSend'),
    import('#main/legacy/template/account/Game_AccountDataMgr'),
    import('#main/legacy/template/account/ServerConfig'),
  ]);
  ServerConfig.getInstance().serverList = { server_list: [{ id: 1, name: 'Old', host: 'old.example' }] };
  Game_AccountDataMgr.getInstance().setGroupId(1);
  WSSend.openSocket = openSocket;

  const data = new FashionData();
  // The promise's body runs at once, so the listener stands before the command goes out and can't
  // miss a quick push.
  const pushed = new Promise((resolve) => Core.message.on('Protocol_10277', resolve));
  sendMessage([], 10001);
  await pushed;
  WSSend.getInstance().closeSocket();
  return data.getFashionByID(3);
}
