// An empty battlefield with an unarmed hero, for the enemies' tests.
import { Label } from '#engine/widgets/Label';
import { Combat } from '#game/battle/Combat';
import { EnemyState } from '#game/battle/CombatConst';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import type { WallHit } from '#game/battle/enemies/events';
import type { CSkillModel } from '#game/skills/CSkillModel';
import { Core } from '#main/core/Core';
import { type Fight, type FightOptions, type Spawn, startFight } from '#tests/battle/fight';

/** It has no affixes, defence or evasion, walks at 66 and attacks every 2 seconds. */
export const GOBLIN = 106;
export const DROPLET = 301;
/** It walks at a slant. */
export const SPIDER = 109;
export const IMP = 110;
export const CHEST = 501;
export const MINOTAUR = 210;

export interface Arena {
  fight: Fight;
  /** Every hit on the wall so far. */
  hits: WallHit[];
  /** Adds a goblin with 1000 HP and 10 attack, and lets it start to walk. */
  spawn(options?: Spawn): CEnemyCtrl;
  /** Like `spawn`, and returns at its first strike. */
  besiege(options?: Spawn): CEnemyCtrl;
  /** Kills an enemy and waits until it has left the battle. */
  kill(enemy: CEnemyCtrl): void;
  /** Returns the points per second that an enemy walks over the next few frames. */
  paceOf(enemy: CEnemyCtrl): number;
}

export async function openArena(options: FightOptions = {}): Promise<Arena> {
  const fight = await startFight({ waves: false, armed: false, ...options });
  Combat.uiRootCtrl.showDebuffNote = () => {};
  const hits: WallHit[] = [];
  Core.message.on('AttackDefensiveWall', (_event, hit) => hits.push(hit));
  const spawn = (options: Spawn = {}) => {
    const enemy = fight.spawn({ id: GOBLIN, hp: 1000, y: 800, ...options });
    fight.frames(4);
    return enemy;
  };
  return {
    fight,
    hits,
    spawn,
    besiege(options) {
      const enemy = spawn({ y: -440, ...options });
      fight.until(() => hits.some((hit) => hit.enemy === enemy.uniqueId), 5);
      return enemy;
    },
    kill(enemy) {
      enemy.beingHit(1e9, false);
      fight.until(() => enemy.state === EnemyState.Destroied, 5);
    },
    paceOf(enemy) {
      const from = enemy.getPosition().y;
      fight.frames(6);
      return (from - enemy.getPosition().y) * 10;
    },
  };
}

/** The part of a skill that enemies look at. */
export const skill = (traits: Partial<CSkillModel> = {}) =>
  ({ id: 101, series: 1, ballisticType: 1, other: false, ...traits }) as CSkillModel;

/** The numbers and words that float on the screen, oldest first. */
export function floatingTexts(): string[] {
  return Core.gui.popup.children
    .filter((node) => node.name === 'FloatingDigital')
    .flatMap((node) => node.getComponentsInChildren(Label))
    .filter(({ node }) => node.isLive && node.name !== 'Crit')
    .map((label) => label.string);
}

export const shows = (enemy: CEnemyCtrl, effect: string): boolean =>
  !!enemy.node.getChildByName(effect)?.isLive;

/** Returns how many of 1000 tries succeed. */
export const perMille = (roll: () => boolean): number =>
  Array.from({ length: 1000 }, roll).filter(Boolean).length;
