import { BuildSwitches } from '#main/core/config/BuildSwitches';

/** Developer flags. The build sets the defaults; the debug dialog overrides them until restart. */
export class DebugSwitch {
  /** Extra console traces. */
  static isDebugging = BuildSwitches.IS_DEBUGGING;
  /** Logs requests and responses to the console. */
  static isPrintProtocol = BuildSwitches.IS_PRINT_PROTOCOL;
  static isShowProfiler = BuildSwitches.IS_SHOW_PROFILER;
  /** Battles start with the skill `debugSkillId`. */
  static isDebugSkill = BuildSwitches.IS_DEBUG_SKILL;
  static debugSkillId = 0;
  /** Battles offer exactly the cards of `debugCards`. */
  static isDebugCard = BuildSwitches.IS_DEBUG_CARD;
  static debugCards: number[] = [];
  /** Tapping the battle level opens the card selection. */
  static isForceCardRefresh = BuildSwitches.IS_FORCE_CARD_REFRESH;
  static isEnemyIgnoreDamage = BuildSwitches.IS_ENEMY_IGNORE_DAMAGE;
  /** Every hit kills. Overrides `isEnemyIgnoreDamage`. */
  static isSkillOneShot = BuildSwitches.IS_SKILL_ONE_SHOT;
  static isEnemyAttackIneffective = BuildSwitches.IS_ENEMY_ATTACK_INEFFECTIVE;
  /** Enemies stand still as target dummies, one at a time. */
  static isWoodenStakes = BuildSwitches.IS_WOODEN_STAKES_TEST;
  /** Loads static data from the packaged copy instead of the server. */
  static isUseLocalConfig = BuildSwitches.IS_USE_LOCAL_CONFIG_TABLE;
  static isMute = BuildSwitches.IS_MUTE;
  static isShowGM = BuildSwitches.IS_SHOW_GM;
  /** Battle views draw their ranges. */
  static isShowSkillAssistance = BuildSwitches.IS_SHOW_SKILL_ASSISTANCE;

  /** The dialog is imported lazily, so that any module can import this one without an import cycle. */
  static async openDebugSwitchDialog(): Promise<void> {
    const { openDebugSwitchDialog } = await import('#main/core/config/openDebugSwitchDialog');
    openDebugSwitchDialog();
  }
}
