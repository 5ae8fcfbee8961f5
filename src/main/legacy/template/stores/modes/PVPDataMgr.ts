/*
 * Holds the lists of the arena screen, which start empty and have no method that fills them. The
 * sync methods drop their data, and `set_view` alone stores something, namely the layer it is
 * given.
 */
import { nothing, withAccessors, withAnswers } from '#main/legacy/template/stores/methods';

class Fields {
  readonly client_data: readonly unknown[] = [];
  readonly server_data: readonly unknown[] = [];
  readonly server_daily_challenger_models: readonly unknown[] = [];
  readonly server_live_challenger_models: readonly unknown[] = [];
  readonly server_player_model: readonly unknown[] = [];
  pvp_layer?: unknown;
  history_model?: unknown;
}

/** The data of the older template's arena screen, which stays empty. */
export default class PVPDataMgr extends withAnswers(
  withAccessors(Fields, (store) => store, { pvp_layer: 'set_view' }),
  [
    nothing,
    'pvp_sync_ranking_data pvp_sync_live_ranking_data pvp_sync_history_data sync_server_data_to_client',
  ],
) {}
