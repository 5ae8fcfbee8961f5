/*
 * Gives out four tables that start empty, through one getter each, while the matching setters do
 * nothing.
 */
import { nothing, withAccessors, withAnswers } from '#main/legacy/template/stores/methods';

class Fields {
  readonly rank_tab = {};
  readonly hitPot_tab = {};
  readonly log_tab = {};
  readonly luck_tab = {};
  /**
   * Has no getter among the accessors and is read as a plain field.
   */
  readonly pot_level = 0;
}

/** The older template's magic pot, which stays empty. */
export default class LuckMagicPotData extends withAnswers(
  withAccessors(Fields, (store) => store, {
    luck_tab: 'getLuckData',
    log_tab: 'getLogData',
    rank_tab: 'getRankData',
    hitPot_tab: 'getHitData',
  }),
  [nothing, 'setLuckData setLogData setRankData setHitData'],
) {}
