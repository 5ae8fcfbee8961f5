import { gameRequest } from '#main/net/gameRequest';
import { player } from '#main/net/neighbours';
import { ProtoCmd } from '#main/net/ProtoCmd';
import type { CharacterReply } from '#main/player/records';

/** The whole player, from which the record is built anew. */
export const HttpGetUserInfo = gameRequest<[], CharacterReply>(
  ProtoCmd.CmdGetCharacter,
  () => ({ isLogin: true }),
  { update: 'none', read: (reply) => player().parsingJsonData(reply) },
);
