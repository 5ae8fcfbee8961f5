/*
 * Serves the character's basic requests: heartbeat, loading, name and looks, gift codes and
 * opening items. What changes with time, such as stamina, the workshop and borrowed frames, is
 * brought up to date when a request reads it, so the reply reflects the present moment. Codes and
 * items pass their checks before anything is granted, and redeemed codes are remembered on the
 * player.
 */
import { globalContracts } from '#main/net/contracts/global';
import { BoxOpens } from '#main/player/items/BoxOpens';
import { Item } from '#main/player/items/Item';
import { type Call, implement } from '#server/commands/command';
import { giftCodes } from '#server/content/giftCodes';
import { visible } from '#server/content/wordCheck';
import { family } from '#server/family';
import { ownRecord } from '#server/guild/views';
import { demandLevel } from '#server/player/guards';
import { dropExpiredFrames, PLAIN_FRAME } from '#server/player/heads';
import { grant, pay, recoverStamina } from '#server/player/items';
import { isExpired } from '#server/player/mail';
import { checkName } from '#server/player/names';
import { characterOf } from '#server/player/PlayerState';
import { runWorkshop } from '#server/player/studio';
import { demand, Refusal, ReplyCode } from '#server/Refusal';
import { numberOf, type Stack } from '#server/StaticTables';

const CodeRefusal = { invalid: 1, badReward: 3, usedBefore: 4, usedKindBefore: 5 } as const;

function checkHead(call: Call, list: 'avatarList' | 'frameList', head: string, free: string): void {
  // An end time of 0 or less means that the head never runs out; otherwise it must lie in the
  // future. The `free` head needs no entry in the list.
  const held = call.player.character.global.headerInfo[list][head];
  const runs = held && (held.endTime <= 0 || held.endTime > call.clock.now);
  demand(head === free || runs, ReplyCode.NotOwned, `Head ${head} is not owned`);
}

/** Rolls the content of one box. */
function openBox({ chance }: Call, kind: number, content: Stack[], chosen: string): Stack[] {
  if (kind === BoxOpens.chosen) {
    const choice = content.find((stack) => stack.id === chosen);
    demand(choice, ReplyCode.NotPossible, 'The box needs a choice');
    return [choice];
  }
  const isDrawn = kind === BoxOpens.oneAtOnce || kind === BoxOpens.random;
  // The drawn kinds give one stack, picked by its position without regard to any weights. Other
  // kinds give the whole content, and empty content comes back empty.
  return isDrawn && content.length > 0 ? [content[chance(content.length)]] : content;
}

export const globalCommands = implement(globalContracts, {
  global_heartbeat: (_, call) => {
    recoverStamina(call);
    return {
      serverTime: call.clock.now,
      notice_list: call.announcements.unheard(call.player.account),
      newestMail: call.player.mails.findLast((mail) => !isExpired(mail, call))?.id,
    };
  },

  global_get_character: (_, call) => {
    // Stamina and workshop come first, because the record is built from the player's state right
    // after.
    recoverStamina(call);
    runWorkshop(call.player, call);
    return { character: { ...characterOf(call.player), guild: ownRecord(call) } };
  },

  global_set_character: ({ name, avatar, frame }, call) => {
    const { character } = call.player;
    // The three parts are independent, and an empty one means that it stays as it is.
    if (name) {
      demand(visible(name).trim(), ReplyCode.NotPossible, 'The name is blank');
      checkName(name);
      character.name = name.trim();
    }
    if (avatar) {
      checkHead(call, 'avatarList', avatar, '1000');
      character.avatar = avatar;
      // The avatar is stored in two places, which must change together.
      character.global.avatar = avatar;
    }
    if (frame) {
      checkHead(call, 'frameList', frame, PLAIN_FRAME);
      character.global.frame = frame;
    }
  },

  global_get_headInfo: (_, call) => {
    dropExpiredFrames(call.player, call);
    return { headInfo: call.player.character.global.headerInfo };
  },

  global_cdkey_reward: ({ cdKey }, call) => {
    demandLevel(call, call.tables.setting('RedemptionCode_Unlock', 0));
    const { usedCodes } = call.player;
    // Typed codes are compared in upper case and without outer spaces, so a code in the list only
    // matches if it is written that way.
    const code = cdKey.trim().toUpperCase();
    const gift = giftCodes.find((row) => row.code === code);
    if (!gift) throw new Refusal(CodeRefusal.invalid, 'There is no such code');
    // Must come before the test for the kind: a used code is of its own kind too, so the other way
    // round the player would be told the wrong reason.
    if (usedCodes.includes(code)) throw new Refusal(CodeRefusal.usedBefore, 'This code was redeemed before');
    if (giftCodes.some((row) => row.kind === gift.kind && usedCodes.includes(row.code))) {
      throw new Refusal(CodeRefusal.usedKindBefore, 'A code of this kind was redeemed before');
    }
    // Checked before the code is noted as used, so a gift with an unknown item doesn't cost the
    // player the code.
    if (gift.reward.some((stack) => !call.tables.row('Item', stack.id))) {
      throw new Refusal(CodeRefusal.badReward, 'The code names an unknown item');
    }
    usedCodes.push(code);
    grant(call, gift.reward);
  },

  /** Opens boxes, or spends chest keys, whose only effect is in battle. */
  global_useItem: ({ itemId, count, customId }, call) => {
    const row = call.tables.row('Item', itemId);
    const content = call.tables.stacks(row, 'itemReward');
    // Chest keys have no content of their own but may still be spent, in which case the grant
    // below can be empty.
    demand(
      content.length > 0 || itemId === Item.chestKeys,
      ReplyCode.NotPossible,
      `Item ${itemId} can not be used`,
    );
    pay(call, [{ id: itemId, count }]);
    const kind = numberOf(row?.itemType);
    // Each box is rolled on its own, so three boxes of a random kind can give three different
    // stacks. A chosen reward applies to all boxes of the request.
    grant(call, Array.from({ length: count }, () => openBox(call, kind, content, customId)).flat());
  },
});

declare module '#server/player/PlayerState' {
  interface PlayerState {
    usedCodes: string[];
  }
}

export default family({
  commands: globalCommands,
  blank: {
    usedCodes: [],
    character: {
      avatar: '1000',
      global: {
        frame: PLAIN_FRAME,
        avatar: '1000',
        headerInfo: { avatarList: {}, frameList: {} },
      },
    },
  },
  newDay(player, world) {
    const { global } = player.character;
    dropExpiredFrames(player, world);
    // Runs after the expired frames are dropped, so a worn frame that has just run out is
    // replaced. The plain frame needs no entry, as it would only be replaced by itself.
    if (!global.headerInfo.frameList[global.frame]) global.frame = PLAIN_FRAME;
  },
});
