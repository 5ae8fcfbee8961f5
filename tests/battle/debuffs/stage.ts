/*
 * Sets up a quiet fight in which debuffs can be tried one by one. The fight has to start first,
 * because the skill is created with the player and combat system it leaves in Combat. Debuffs of
 * that skill then go to Combat.debuffSystem, and dummies serve as their targets. The two readers
 * at the end look into the same shared Combat.
 */
import { vi } from 'vitest';
import type { Point } from '#engine/Matrix';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { CDebuffModel } from '#game/rules/debuffs/CDebuffModel';
import meteor from '#game/skills/meteor/skill';
import { EmBulletType } from '#game/skills/SkillConst';
import { DebuffParam } from '#main/tables/triggers/DebuffParam';
import { type FightOptions, type Spawn, startFight } from '#tests/battle/fight';

export interface Application extends Partial<DebuffParam> {
  on?: CEnemyCtrl;
  at?: Point;
  bullet?: EmBulletType;
  /** Applies the skill's and the target's modifiers. */
  modified?: boolean;
  model?: Partial<CDebuffModel>;
}

/** An empty battlefield, and a skill that does nothing but own debuffs. */
export async function debuffStage(options: FightOptions = {}) {
  const fight = await startFight({ waves: false, armed: false, ...options });
  const skill = meteor.create(1, 1000, Combat.player, Combat.combatSystem);

  function apply(id: number, application: Application = {}): CDebuffModel {
    const {
      on,
      at = { x: 0, y: 0 },
      bullet = EmBulletType.Meteor,
      modified,
      model: extra,
      ...values
    } = application;
    const model = new CDebuffModel(id);
    model.setSkill(skill);
    model.setTarget(on);
    model.setBulletType(bullet);
    model.setBulletPosition(at);
    model.setDebuffParam(Object.assign(new DebuffParam(), { id }, values), !modified);
    if (modified) model.initProperty();
    // The extra fields go in last, so they win over whatever the setters and initProperty worked
    // out.
    Combat.debuffSystem.addDebuff(id, Object.assign(model, extra));
    return model;
  }

  /** Spawns an enemy that stands still, and records the damage of each hit on it. */
  function dummy(spawn: Spawn = {}) {
    const enemy = fight.spawn({ y: 0, ...spawn });
    const hits: number[] = [];
    // The original must be bound before the spy takes its place, or the recorder would call itself
    // without end.
    const beingHit = enemy.beingHit.bind(enemy);
    vi.spyOn(enemy.walk, 'doWalking').mockReturnValue(false);
    vi.spyOn(enemy, 'beingHit').mockImplementation((damage, ...rest) => {
      // Records the damage as it was passed in, before the enemy's own beingHit deals with it.
      hits.push(damage);
      beingHit(damage, ...rest);
    });
    return Object.assign(enemy, { hits });
  }

  return { fight, skill, apply, dummy };
}

export const liveDebuffs = () => Combat.debuffSystem.debuffs.map(({ debuffType }) => debuffType);

/** The nodes of one prefab that are on the battlefield. */
export const shown = (name: string) =>
  [1, 2].flatMap((layer) => Combat.areaCtrl.debuffLayer(layer).children).filter((node) => node.name === name);
