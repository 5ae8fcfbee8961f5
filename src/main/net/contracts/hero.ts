import { contract, reply } from '#main/net/contract';
import { flag, id, listOf, orNone, whole } from '#main/net/shape';
import type { HeroPart, HeroRecord, HeroSlotRecord } from '#main/player/records';

const type = whole(1, 4);

export const heroContracts = {
  hero_list: contract({}, reply<{ hero: HeroPart }>()),
  hero_upgrade: contract({ type, isQuick: flag }, reply<{ typeInfo: HeroSlotRecord }>()),
  hero_played: contract({ type, uid: id }),
  hero_removal: contract({ type }),
  /** `materials` are uids of reserve heroes. Universal items make up for any that are missing. */
  hero_break_quality: contract({ uid: id, materials: listOf(id, 2) }, reply<{ heroInfo: HeroRecord }>()),
  hero_quick_break_quality: contract({}, reply<Pick<HeroPart, 'heroList'>>()),
  /** `type` is given for a fielded hero only. */
  hero_reset_quality: contract({ type: orNone(type), uid: id }, reply<{ heroInfo: HeroRecord }>()),
  hero_reset_level: contract({ type }, reply<Pick<HeroPart, 'typeList'>>()),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof heroContracts> {}
}
