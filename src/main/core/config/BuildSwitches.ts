/** What a build turns on from the start. The build step may write other values. */
export const BuildSwitches = {
  IS_DEBUGGING: false,
  IS_PRINT_PROTOCOL: false,
  IS_SHOW_PROFILER: false,
  IS_DEBUG_SKILL: false,
  IS_DEBUG_CARD: false,
  IS_FORCE_CARD_REFRESH: false,
  IS_ENEMY_IGNORE_DAMAGE: false,
  IS_SKILL_ONE_SHOT: false,
  IS_ENEMY_ATTACK_INEFFECTIVE: false,
  IS_WOODEN_STAKES_TEST: false,
  IS_USE_LOCAL_CONFIG_TABLE: false,
  IS_MUTE: false,
  IS_SHOW_GM: false,
  IS_SHOW_SKILL_ASSISTANCE: false,
};
