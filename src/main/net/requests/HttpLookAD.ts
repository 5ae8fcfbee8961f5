/*
 * Sends a video's id and whether it was finished; when the reply is read, only a finished one is
 * counted.
 */
import { gameRequest, type Id } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';
import { player } from '#main/player/player';

/** Claims the reward of a watched video. */
export const HttpLookAD = gameRequest(ProtoCmd.CmdLookAD, (id: Id, isFinish: boolean) => ({ id, isFinish }), {
  read: (_reply, id, isFinish) => {
    if (isFinish) player().hGlobal.countAd(Number(id));
  },
});
