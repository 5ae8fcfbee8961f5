import { Core } from '#main/core/Core';
import { textByAnyKey } from '#main/lang/textByKey';
import { gameRequest } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';

/** Redeems a gift code. */
export const HttpCDKeyReward = gameRequest(ProtoCmd.CmdCDKeyReward, (code: string) => ({ cdKey: code }), {
  refuse: (code) => {
    Core.gui.toast(textByAnyKey(`cdkey_error${code}`));
    return true;
  },
});
