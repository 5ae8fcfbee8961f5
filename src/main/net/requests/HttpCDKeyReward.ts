import { Core } from '#main/core/Core';
import { textByAnyKey } from '#main/lang/textByKey';
import { gameRequest } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';

/** Redeems a gift code. A refusal that isn't about the code, such as an expired login, is handled as usual. */
export const HttpCDKeyReward = gameRequest(ProtoCmd.CmdCDKeyReward, (code: string) => ({ cdKey: code }), {
  refuse: (code) => {
    const reason = textByAnyKey(`cdkey_error${code}`);
    if (reason) Core.gui.toast(reason);
    return !!reason;
  },
});
