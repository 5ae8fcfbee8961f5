import { GlobalData as live } from '#main/core/config/GlobalData';

const GAME_FRAME = 60;

/** The game's session-wide values, with those that only the older template uses. */
export const GlobalData = Object.assign(live, {
  // Player and login
  g_user_name_1: undefined as string | undefined,
  g_server_name: undefined as string | undefined,
  g_select_lead_card: 1,
  /** Days since the server opened. */
  g_open_sever_day: 0,
  /** The server's hour at which the day's counts start anew. */
  g_refresh_day_hour: 0,
  g_CherryTeamList: {} as object,
  g_items_source_tbl: {} as Record<string, unknown>,
  /** Hero ids. */
  myTeam: [0] as number[],
  userAccount: undefined as string | undefined,
  userPW: undefined as string | undefined,
  needLogin: undefined as boolean | undefined,
  resetLogin: undefined as boolean | undefined,
  resetUserName: undefined as boolean | undefined,
  g_chatChannel: { world: 0, guild: 1, private: 2, team: 3 },

  // Fonts
  DEFAULT_FONT: 'SourceHanSansCN-Normal',
  DEFAULT_FONT2: 'SourceHanSansCN-Heavy',
  DEFAULT_FONT3: 'MYingHeiPRC-W9',
  DEFAULT_FONT_NEW: 'SourceHanSansCN-Normal',
  BUTTON_NAME_FONT: 'SourceHanSansCN-Heavy',
  DEFAULT_FONT_ITALIC: 'SourceHanSansCN-Normal',

  // Bundles, scenes and the layers of its fights, from back to front
  bundleNames: [
    'FightBundle',
    'ui_main',
    'CommonRes',
    'images',
    'resources',
    'GameStage',
    'effects',
    'SaveRoad',
    'data',
    'BattleReady',
    'sound',
    'Pass',
    'Prefabs',
  ],
  sceneNames: ['LoginScene', 'MainScene', 'FightScene'],
  FightZIndex: [
    'diciNode',
    'stoneNode',
    'enemyNode',
    'roleNode',
    'bossNode',
    'playerSkillNode',
    'enemySkillNode',
  ],

  // Frames and fights
  GAME_FRAME,
  GAME_AUTO_FRAME: 120,
  GAME_RATE: 60 / GAME_FRAME,
  pvpSweepLevel: 55,
  speedSweepLevel: 30,
  openAutoLevelID: 27,
  backstageWaitTime: 300,
  restartTime: 600,
  cmdWaitTime: 150,
});
