/*
 * Sends changes to the player's profile and, when the reply is read, copies the sent values into
 * the player's record.
 */
import { Core } from '#main/core/Core';
import { lang } from '#main/lang/Language';
import { gameRequest } from '#main/net/http/gameRequest';
import { REFUSED_WORD } from '#main/net/http/replyCodes';
import { ProtoCmd } from '#main/net/ProtoCmd';
import { player } from '#main/player/player';

/** Updates the name, avatar and frame. Empty or omitted fields are left unchanged. */
export const HttpSetCharacter = gameRequest(
  ProtoCmd.CmdSetCharacter,
  (name?: string, avatar?: string, frame?: string) => ({ name, avatar, frame }),
  {
    // The values come from the request's arguments; the reply isn't used.
    read: (_, name, avatar, frame) => {
      if (name) player().name.setNewData(name);
      if (avatar) player().avatarId.setNewData(avatar);
      if (frame) player().frameId.setNewData(frame);
    },
    // Returns true just for the code whose toast it shows.
    refuse: (code) => {
      if (code === REFUSED_WORD) Core.gui.toast(lang.format('checkWordNo'));
      return code === REFUSED_WORD;
    },
  },
);
