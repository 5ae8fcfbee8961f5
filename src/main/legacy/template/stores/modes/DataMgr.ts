/*
 * Gives each store its own mailbox and answers the challenge and model getters with null. The many
 * sync and set methods accept data and drop it, so calling them changes no field.
 */
import { always } from '#main/core/older/always';
import { nothing, withAccessors, withAnswers } from '#main/legacy/template/stores/methods';
import { MailDataMgr } from '#main/player/older/MailDataMgr';

class Fields {
  readonly mail_data_mgr = new MailDataMgr();
  readonly WuShenAllInfo = {};
  readonly WuShenModels = {};
  readonly WuShenLayer = null;
  readonly PlayLevelUpFlag = false;
  /**
   * Read through `get_challenge_data`. It is readonly and no setter is listed for it, so the
   * answer stays null.
   */
  readonly _GetChallengeUIInfoRsp = null;
}

/** The older template's mailbox, and its challenges, which stay empty. */
export default class DataMgr extends withAnswers(
  withAccessors(Fields, (store) => store, { _GetChallengeUIInfoRsp: 'get_challenge_data' }),
  [always(null), 'get_wushen_model'],
  [
    nothing,
    'pvp_sync_ranking_data pvp_sync_live_ranking_data pvp_sync_history_data challenge_sync_data',
    'set_challenge_left_times set_pvp_cd_times sync_peiyang_cishu sync_remove_in_fight_data',
    'sync_setin_fight_data sync_fast_open_data sync_open_data sync_peiyang_data sync_recycle',
    'sync_wushen_data',
  ],
) {}
