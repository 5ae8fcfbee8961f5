import type { CodeTexts } from '#main/lang/codeTexts/CodeTexts';
import { Language_ch } from '#main/lang/language_ch';

/** Session-wide values. The code text table follows the language. The legacy login sets the server time. */
export const GlobalData = {
  /** The code texts in the current language. */
  g_currentLanguage: Language_ch as Readonly<CodeTexts>,
  BG_WIDTH: 1920,
  BG_HEIGHT: 1080,
  /** Offset between server time and device time, in seconds. */
  g_server_time_delta: 0,
  /** Seconds east of UTC. */
  g_server_time_zone: 28800,
  fightNodeName: 'FightNode',
  g_pid: undefined as unknown,
};
