import { gameRequest } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';
import { player } from '#main/player/player';

/** The whole player, from which the record is built anew. */
export const HttpGetUserInfo = gameRequest(ProtoCmd.CmdGetCharacter, () => ({ isLogin: true }), {
  update: 'none',
  read: (reply) => player().parsingJsonData(reply),
});
