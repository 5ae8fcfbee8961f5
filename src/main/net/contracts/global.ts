import { contract, reply } from '#main/net/contract';
import { id, idOrNone, ignored, optional, text, whole } from '#main/net/shape';
import type { CharacterRecord, HeadInfo, NoticeRecord } from '#main/player/records';

/** A player's id is their server's id, times this, plus a number of their own. */
export const IDS_A_SERVER = 1_000_000_000;

export const MAX_BOXES_AT_ONCE = 1000;

export const globalContracts = {
  /** `newestMail` is the id of the mail that arrived last. */
  global_heartbeat: contract(
    {},
    reply<{ serverTime: number; notice_list: NoticeRecord[]; newestMail?: string }>(),
  ),
  global_get_character: contract({ isLogin: ignored }, reply<{ character: CharacterRecord }>()),
  global_set_character: contract({ name: optional(text(32)), avatar: idOrNone, frame: idOrNone }),
  global_get_headInfo: contract({}, reply<{ headInfo: HeadInfo }>()),
  global_cdkey_reward: contract({ cdKey: text() }),
  global_useItem: contract({ itemId: id, count: whole(1, MAX_BOXES_AT_ONCE), customId: idOrNone }),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof globalContracts> {}
}
