import { gameRequest } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';
import { player } from '#main/player/player';

/** Fetches the full character and rebuilds the player record from it. */
export const HttpGetUserInfo = gameRequest(ProtoCmd.CmdGetCharacter, () => ({ isLogin: true }), {
  update: 'none',
  read: (reply) => player().parsingJsonData(reply),
});
