import { gameRequest, type Id } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';

/** Claims the reward of a watched video. */
export const HttpLookAD = gameRequest(ProtoCmd.CmdLookAD, (id: Id, isFinish: boolean) => ({ id, isFinish }));
