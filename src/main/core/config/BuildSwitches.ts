const turnedOn = String(import.meta.env?.VITE_SWITCHES).split(',');

/** Flags enabled at build time: the comma-separated names in the VITE_SWITCHES variable. */
export const BuildSwitches = {
  IS_DEBUGGING: turnedOn.includes('IS_DEBUGGING'),
  IS_PRINT_PROTOCOL: turnedOn.includes('IS_PRINT_PROTOCOL'),
  IS_SHOW_PROFILER: turnedOn.includes('IS_SHOW_PROFILER'),
  IS_DEBUG_SKILL: turnedOn.includes('IS_DEBUG_SKILL'),
  IS_DEBUG_CARD: turnedOn.includes('IS_DEBUG_CARD'),
  IS_FORCE_CARD_REFRESH: turnedOn.includes('IS_FORCE_CARD_REFRESH'),
  IS_ENEMY_IGNORE_DAMAGE: turnedOn.includes('IS_ENEMY_IGNORE_DAMAGE'),
  IS_SKILL_ONE_SHOT: turnedOn.includes('IS_SKILL_ONE_SHOT'),
  IS_ENEMY_ATTACK_INEFFECTIVE: turnedOn.includes('IS_ENEMY_ATTACK_INEFFECTIVE'),
  IS_WOODEN_STAKES_TEST: turnedOn.includes('IS_WOODEN_STAKES_TEST'),
  IS_USE_LOCAL_CONFIG_TABLE: turnedOn.includes('IS_USE_LOCAL_CONFIG_TABLE'),
  IS_MUTE: turnedOn.includes('IS_MUTE'),
  IS_SHOW_GM: turnedOn.includes('IS_SHOW_GM'),
  IS_SHOW_SKILL_ASSISTANCE: turnedOn.includes('IS_SHOW_SKILL_ASSISTANCE'),
  /** Ten taps on the name in the player's card open the debug dialog. Always on in development. */
  IS_DEBUG_DIALOG: turnedOn.includes('IS_DEBUG_DIALOG') || !!import.meta.env?.DEV,
};
