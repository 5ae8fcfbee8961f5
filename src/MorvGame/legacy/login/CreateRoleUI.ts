/*
 * Renames the role as soon as an instance is constructed. A random name goes out as a nick change,
 * and the reply updates the player record before `ChangeNickName` tells the listeners.
 */
import { roleNames } from '#game/legacy/login/roleNames';
import { EventDispatcher } from '#main/core/events/EventDispatcher';
import { EventName } from '#main/core/events/EventName';
import { getRandomNumber } from '#main/core/older/common/CommonFunction';
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import { GlobalData } from '#main/legacy/template/values/GlobalData';
import { sendMessage } from '#main/net/sendMessage';
import { SPlayer } from '#main/player/SPlayer';

const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ';

/** Gives a new role a random name. It has no screen. */
export class CreateRoleUI {
  constructor() {
    this.confirmCallback();
  }

  confirmCallback(): void {
    // Two random capitals follow the list entry, which gives 26 × 26 = 676 endings for each entry.
    const name = pick(roleNames) + pick(LETTERS) + pick(LETTERS);
    GlobalData.g_select_lead_card = 1;
    sendMessage([name], protocol_id.CHANGE_NICK, (reply) => {
      const { base } = SPlayer.Inst;
      GlobalData.g_user_name_1 = name;
      // The nick is taken from the reply, whereas `g_user_name_1` keeps the name that was sent.
      [base.nick] = reply as [string];
      // The response's handler counts it too, so the count rises by two.
      base.changeNickCount += 1;
      EventDispatcher.emit(EventName.ChangeNickName);
    });
  }
}

function pick(choices: ArrayLike<string>): string {
  return choices[getRandomNumber(0, choices.length - 1)];
}

declare module '#main/core/events/EventDispatcher' {
  interface ChannelEvents {
    ChangeNickName: [];
  }
}
