import { type Call, command } from '#server/commands/command';
import { giftCodes } from '#server/content/giftCodes';
import { refusedWords } from '#server/content/refusedWords';
import { grant, recoverStamina } from '#server/player/items';
import { characterOf } from '#server/player/PlayerState';
import { Refusal } from '#server/Refusal';
import { flag, id, idOrNone, optional, text } from '#server/shape';

const REFUSED_WORD = 502;
const NOT_OWNED = 1;

/** Ads that double what the last won battle gave. */
const DOUBLE_BONUS = '11';

const CodeRefusal = { invalid: 1, badReward: 3, usedBefore: 4, usedKindBefore: 5 } as const;

/** Other players see the name, and clients put it into marked-up texts. */
function checkName(name: string): void {
  const plain = name.toLowerCase();
  if (/[<>\p{Cc}]/u.test(name) || refusedWords.some((word) => plain.includes(word))) {
    throw new Refusal(REFUSED_WORD, 'This name is not allowed');
  }
}

function checkHead(call: Call, list: 'avatarList' | 'frameList', head: string, free: string): void {
  const held = call.player.character.global.headerInfo[list][head];
  const runs = held && (held.endTime <= 0 || held.endTime > call.clock.now);
  if (head !== free && !runs) throw new Refusal(NOT_OWNED, `Head ${head} is not owned`);
}

export const globalCommands = {
  global_heartbeat: command({}, (_, call) => {
    const items = recoverStamina(call.player, call);
    return {
      serverTime: call.clock.now,
      notice_list: call.announcements.unheard(call.player.account),
      ...(Object.keys(items).length > 0 && { items }),
    };
  }),

  global_get_character: command({}, (_, call) => {
    recoverStamina(call.player, call);
    return { character: characterOf(call.player) };
  }),

  global_set_character: command(
    { name: optional(text(32)), avatar: idOrNone, frame: idOrNone },
    ({ name, avatar, frame }, call) => {
      const { character } = call.player;
      if (name) {
        checkName(name);
        character.name = name;
      }
      if (avatar) {
        checkHead(call, 'avatarList', avatar, '1000');
        character.avatar = avatar;
        character.global.avatar = avatar;
      }
      if (frame) {
        checkHead(call, 'frameList', frame, '2000');
        character.global.frame = frame;
      }
    },
  ),

  global_get_headInfo: command({}, (_, { player }) => ({ headInfo: player.character.global.headerInfo })),

  global_cdkey_reward: command({ cdKey: text(40) }, ({ cdKey }, call) => {
    const { usedCodes } = call.player;
    const code = cdKey.trim().toUpperCase();
    const gift = giftCodes.find((row) => row.code === code);
    if (!gift) throw new Refusal(CodeRefusal.invalid, 'There is no such code');
    if (usedCodes.includes(code)) throw new Refusal(CodeRefusal.usedBefore, 'This code was redeemed before');
    if (giftCodes.some((row) => row.kind === gift.kind && usedCodes.includes(row.code))) {
      throw new Refusal(CodeRefusal.usedKindBefore, 'A code of this kind was redeemed before');
    }
    if (gift.reward.some((stack) => !call.tables.row('Item', stack.id))) {
      throw new Refusal(CodeRefusal.badReward, 'The code names an unknown item');
    }
    usedCodes.push(code);
    return grant(call.player, call, gift.reward);
  }),

  global_watch_ad: command({ id, isFinish: flag }, ({ id: ad, isFinish }, call) => {
    if (!isFinish) return;
    const { player, tables } = call;
    const { global } = player.character;
    const row = tables.row('Ad', ad);
    const count = (global.adList[ad]?.count ?? 0) + 1;
    if (row?.limit !== undefined && count > Number(row.limit)) {
      throw new Refusal(1, 'No more ads of this kind today');
    }
    global.adList[ad] = { count };
    global.watchAdCount++;
    const reward = ad === DOUBLE_BONUS ? player.doubleable : tables.stacks(row, 'Reward');
    if (ad === DOUBLE_BONUS) player.doubleable = [];
    return grant(player, call, reward);
  }),
};
