/*
 * Keeps the objects, positions and animations of the running battle in static fields, so that
 * battle code can reach them without passing references around. As there is one set of fields,
 * only one battle can run at a time. Objects fill their slots as the battle is set up, pools are
 * noted through `setPrefabKey`, and `clearAll` ends it by emptying the battle slots and the noted
 * pools. The fields that `clearAll` doesn't touch keep their last value until they are written
 * again.
 */
import type { Point } from '#engine/Matrix';
import type { FrameAnimation } from '#engine/motion/FrameAnimation';
import type { Node } from '#engine/Node';
import type { CombatAreaCtrl } from '#game/battle/area/CombatAreaCtrl';
import type { CombatCtrl } from '#game/battle/CombatCtrl';
import type { CombatModel } from '#game/battle/CombatModel';
import type { CombatSystem } from '#game/battle/CombatSystem';
import type { AbyssCardSelectCtrl } from '#game/battle/cards/abyss/AbyssCardSelectCtrl';
import type { AffixCardShowCtrl } from '#game/battle/cards/abyss/AffixCardShowCtrl';
import type { CardSystem } from '#game/battle/cards/CardSystem';
import { FloatingDigitalSystem } from '#game/battle/effects/FloatingDigitalSystem';
import type { EnemySystem } from '#game/battle/enemies/EnemySystem';
import type { CPlayerCtrl } from '#game/battle/hero/CPlayerCtrl';
import type { CombatWall } from '#game/battle/wall/CombatWall';
import type { CombatUICtrl } from '#game/battle_ui/CombatUICtrl';
import type { EnemyAffixCtrl } from '#game/battle_ui/enemies/EnemyAffixCtrl';
import type { EnemyListCtrl } from '#game/battle_ui/enemies/EnemyListCtrl';
import type { CombatUIRightCtrl } from '#game/battle_ui/skills/CombatUIRightCtrl';
import type { SkillListCtrl } from '#game/battle_ui/skills/SkillListCtrl';
import type { CombatUITopCtrl } from '#game/battle_ui/top/CombatUITopCtrl';
import type { DebuffSystem } from '#game/rules/debuffs/DebuffSystem';
import type { TriggerSystem } from '#game/rules/triggers/TriggerSystem';
import type { CSkillSystem } from '#game/skills/CSkillSystem';
import { PoolSystem } from '#main/core/assets/PoolSystem';

const FLOATING_DIGITAL = 'MorvBundle_Widget/FloatingDigital';

/** The slots that are empty between battles. */
const BATTLE_SLOTS = [
  'combatCtrl',
  'model',
  'player',
  'combatSystem',
  'cardSystem',
  'debuffSystem',
  'enemySystem',
  'skillSystem',
  'triggerSystem',
  'uiRootCtrl',
  'uiRightCtrl',
  'uiTopCtrl',
  'enemyAffixCtrl',
  'enemyListCtrl',
  'skillListCtrl',
  'affixCardShowCtrl',
  'abyssCardSelectCtrl',
  'areaCtrl',
  'combatWall',
  'wallSkillBtns',
  'bgMask',
] as const;

/**
 * Creates a new point at each call. With one shared object, moving one position would move them
 * all.
 */
const origin = (): Point => ({ x: 0, y: 0 });
const phantomSpawnPoint = (): Point => ({ x: 540, y: 510 });

/**
 * The locator of the running battle: each battle object registers itself here and finds its peers here.
 * The slots are typed as filled, so a callback that can outlive its battle must check `Combat.model` first.
 */
export class Combat {
  /**
   * A set, so a pool registered many times in a battle is emptied once.
   */
  static readonly prefabKeys = new Set<string>();

  static combatCtrl: CombatCtrl;
  static model: CombatModel;
  static player: CPlayerCtrl;
  static combatSystem: CombatSystem;
  static cardSystem: CardSystem;
  static debuffSystem: DebuffSystem;
  static enemySystem: EnemySystem;
  static skillSystem: CSkillSystem;
  static triggerSystem: TriggerSystem;
  static uiRootCtrl: CombatUICtrl;
  static uiRightCtrl: CombatUIRightCtrl;
  static uiTopCtrl: CombatUITopCtrl;
  static enemyAffixCtrl: EnemyAffixCtrl;
  static enemyListCtrl: EnemyListCtrl;
  static skillListCtrl: SkillListCtrl;
  static affixCardShowCtrl: AffixCardShowCtrl;
  static abyssCardSelectCtrl: AbyssCardSelectCtrl;
  static areaCtrl: CombatAreaCtrl;
  static combatWall: CombatWall;
  static wallSkillBtns: Node;
  static bgMask: Node;
  static skinSkillBtns: Node;

  /** Meaningful only in a team battle. */
  static playerOther: CPlayerCtrl;
  /**
   * Keeps its value after `clearAll`, like `playerOther`, so a filled slot doesn't prove that a
   * team battle is running.
   */
  static skillSystemOther: CSkillSystem;

  /** The wave in which the treasure chest joins; 0 for none. */
  static boxNum = 0;
  static adWatchCount = 0;
  static isDrag = false;
  /** Suppresses muzzle effects. */
  static frameLow = false;

  // In the space of the battlefield area.
  static playerPosition = origin();
  static playerPositionOther = origin();
  static skillShootPosition01 = origin();
  static skillShootPosition02 = origin();
  static skillShootPosition03 = origin();
  static skillShootPosition01Other = origin();
  static skillShootPosition02Other = origin();
  static skillShootPosition03Other = origin();
  static phantomMonsterPostion = phantomSpawnPoint();

  static skinAnim: FrameAnimation | undefined;
  static circle: FrameAnimation | undefined;
  static circleId: string | undefined;
  static circleOther: FrameAnimation | undefined;
  static circleIdOther: string | undefined;

  /** Returns launch point 1, 2 or 3 of a hero; any other index gives point 1. */
  static getShootPosition(index: number, other = false): Readonly<Point> {
    const point = index === 2 || index === 3 ? index : 1;
    // The field's name is built from the index: 2 with `other` reads `skillShootPosition02Other`,
    // while 0 or 7 reads `skillShootPosition01`. It returns the live point, not a copy, so callers
    // who keep it see later changes made to that object.
    return Combat[`skillShootPosition0${point}${other ? 'Other' : ''}`];
  }

  /** Returns the skills of the player's side, or those of the team partner. */
  static getSkillSystem(other = false): CSkillSystem {
    return other ? Combat.skillSystemOther : Combat.skillSystem;
  }

  static playSkinAnim(clip: string | undefined): void {
    play(Combat.skinAnim, clip);
  }

  static playCircle(id = Combat.circleId): void {
    // With the id 'a' this plays 'a_attack', and `finishCircle` goes back to the clip 'a'. Without
    // an id the name matches no real clip, and `play` skips it.
    play(Combat.circle, `${id}_attack`);
  }

  static finishCircle(): void {
    play(Combat.circle, Combat.circleId);
  }

  static finishCircleOther(): void {
    play(Combat.circleOther, Combat.circleIdOther);
  }

  /** Registers a pool that is emptied when the battle ends. */
  static setPrefabKey(key: string): void {
    Combat.prefabKeys.add(key);
  }

  static clearAll(): void {
    // `Object.assign` gets around the slot types, which don't allow undefined. `model` is emptied
    // here too, which is what late callbacks check for.
    for (const slot of BATTLE_SLOTS) Object.assign(Combat, { [slot]: undefined });
    // The pool of the floating numbers is emptied after every battle, without having to be
    // registered.
    for (const key of [...Combat.prefabKeys, FLOATING_DIGITAL]) PoolSystem.Inst.clearPrefab(key);
    // Only after the loop, which still needs the keys. The next battle then starts with an empty
    // set.
    Combat.prefabKeys.clear();
    FloatingDigitalSystem.Inst.forgetTexts();
    Combat.adWatchCount = 0;
    // A new point at (540, 510), so a change made during the battle doesn't carry over into the
    // next.
    Combat.phantomMonsterPostion = phantomSpawnPoint();
  }

  // Nothing calls the members below

  static playCircleOther(id = Combat.circleIdOther): void {
    play(Combat.circleOther, `${id}_attack`);
  }
}

/**
 * Does nothing without a clip name, without a live animation, or when the animation doesn't know
 * the clip, so callers needn't check. `isValid` matters because the static fields can still hold
 * an animation that was destroyed with its battle.
 */
function play(animation: FrameAnimation | undefined, clip: string | undefined): void {
  if (clip && animation?.isValid && animation.getState(clip)) animation.play(clip);
}
