import type { Node } from '#engine/Node';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';

/** Developer overrides that battles read. All are off in normal play, and no battle resets them. */
export class GM {
  /** Enemies stand still. */
  static STOP = false;
  /** Every enemy counts as dead. */
  static REMOVE = false;
  /** Queued enemies don't enter the field. */
  static STOPCREATE = false;
  static SHOWSKILLRANGE = false;
  /** The next tap on a skill slot removes that skill. */
  static SKILLFORGET = false;
  /** Enemies get the debuffs of the debuff panel. */
  static OPENDEBUFF = false;
  static invincible = false;

  /** Critical chance, per mille. */
  static E2: number | undefined;
  /** Cooldown reduction of two triggers. */
  static E3: number | undefined;
  /** Critical damage, per mille. */
  static E4: number | undefined;

  static monsterHP: number | undefined;
  static monsterSpeed: number | undefined;
  static monsterDamage: number | undefined;
  static monsterCount: number | undefined;

  /** The affixes and the first layer's monsters of a new abyss run. */
  static AbyssBuffArr: number[] | undefined;
  static AbyssMonsterArr: number[] | undefined;
}

declare module '#main/core/features' {
  interface Features {
    /** Operations of the developer panels, called only while their flag is on. */
    gmTools?: {
      createRange(parent: Node, radius: number, color?: string): void;
      createDebuff(enemy: CEnemyCtrl): void;
    };
  }
}
