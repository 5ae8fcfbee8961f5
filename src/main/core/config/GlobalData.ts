import { Language_ch } from '#main/lang/language_ch';

/** Values of the whole run. Only the table of code texts ever changes. */
export const GlobalData = {
  /** The code texts of the run's language. */
  g_currentLanguage: Language_ch as Readonly<Record<string, unknown>>,
  BG_WIDTH: 1920,
  BG_HEIGHT: 1080,
  /** Seconds between the server's clock and the device's. */
  g_server_time_delta: 0,
  /** Seconds east of UTC. */
  g_server_time_zone: 28800,
  g_open_sever_day: 0,
  fightNodeName: 'FightNode',
  g_items_source_tbl: {} as Record<string, unknown>,
  g_pid: undefined as unknown,
};
