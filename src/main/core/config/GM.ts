import type { Node } from '#engine/Node';

/** Developer overrides that battles read. All are off in normal play, and no battle resets them. */
export class GM {
  /** Enemies stand still. */
  static STOP = false;
  /** Every enemy counts as dead. */
  static REMOVE = false;
  /** Queued enemies don't enter the field. */
  static STOPCREATE = false;
  /** Skill effects and debuffs show their reach. */
  static SHOWSKILLRANGE = false;
  /** The next tap on a skill slot removes that skill. */
  static SKILLFORGET = false;
  /** Enemies get the debuffs of the debuff panel. */
  static OPENDEBUFF = false;
  /** The wall keeps its health, also against healing. */
  static invincible = false;

  /** The attack of the player and of a raid partner. */
  static E1: number | undefined;
  /** Critical chance, per mille. */
  static E2: number | undefined;
  /** Cooldown reduction of two triggers, per mille. Unlike the others, it counts when it is 0. */
  static E3: number | undefined;
  /** Critical damage, per mille. */
  static E4: number | undefined;

  /** The health, speed and attack of every new enemy. */
  static monsterHP: number | undefined;
  static monsterSpeed: number | undefined;
  static monsterDamage: number | undefined;

  /** The affixes and the first layer's monsters of a new abyss run. */
  static AbyssBuffArr: number[] | undefined;
  static AbyssMonsterArr: number[] | undefined;

  /** What two of the flags do. The battle panel sets it, since ordinary players never load that code. */
  static tools: BattleTools | undefined;
}

export interface BattleTools {
  /** Circles an effect's reach, blue by default, for as long as its node is in the scene. */
  createRange(parent: Node, radius: number, color?: string): void;
  /** Applies the pending test debuffs to an enemy, each once. */
  createDebuff(enemy: object): void;
}
