// A fight with one skill against placed monsters.
import { skills } from '#bundles/excel/skills/index';
import { seed } from '#engine/random';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import type { CBulletCtrl } from '#game/skills/CBulletCtrl';
import type { CSkillCtrl } from '#game/skills/CSkillCtrl';
import { type EmBulletType, EmSkillGroup } from '#game/skills/SkillConst';
import { ExcelMSkills } from '#main/tables/skills/ExcelMSkills';
import { type Fight, type FightOptions, type Spawn, startFight } from '#tests/battle/fight';
import { HeadlessGame } from '#tools/battle/HeadlessGame';

// Launching takes seconds, which would count against the first test's time limit.
await HeadlessGame.open();

export interface ArenaOptions extends Pick<FightOptions, 'pool' | 'seed' | 'build'> {
  /** The skill's level; 1 has no upgrade effects. */
  level?: number;
  /** Cards, and the ids of further skills. */
  cards?: readonly number[];
  /** They stand still unless `walks` is set. */
  monsters?: readonly Placed[];
  /** Keeps the ranges of the tables. By default skills reach the whole field, so tuning can't break a test. */
  tunedReach?: boolean;
}

export interface Placed extends Spawn {
  walks?: boolean;
}

export interface Arena<Ctrl extends CSkillCtrl = CSkillCtrl> {
  fight: Fight;
  skill: Ctrl;
  monsters: CEnemyCtrl[];
  /** Every batch of projectiles handed to the skill system so far. */
  batches: (readonly CBulletCtrl[])[];
  /** Every projectile of a type so far. */
  launched(type: EmBulletType): CBulletCtrl[];
}

/** A monster without abilities. */
const PLAIN_MONSTER = 106;
const WHOLE_FIELD = 1500;

/** Starts a fight in which the hero has only this skill. It first casts on the next skill update. */
export async function startArena<Ctrl extends CSkillCtrl = CSkillCtrl>(
  skillId: number,
  { level = 1, cards = [], monsters = [], tunedReach, build, ...options }: ArenaOptions = {},
): Promise<Arena<Ctrl>> {
  setReach(tunedReach);
  const fight = await startFight({
    ...options,
    waves: false,
    armed: false,
    build(player, world) {
      player.character.skills.list[skillId] = { id: String(skillId), level };
      build?.(player, world);
    },
  });
  const placed = monsters.map((monster) => fight.spawn({ id: PLAIN_MONSTER, attack: 1, ...monster }));
  fight.frames(4);
  monsters.forEach(({ x = 0, y = 0, walks }, i) => {
    placed[i].setPosition({ x, y });
    if (!walks) placed[i].model.setSpeed(0);
  });

  const batches: Arena['batches'] = [];
  const system = Combat.skillSystem;
  const addBullet = system.addBullet.bind(system);
  system.addBullet = (batch) => {
    batches.push(batch);
    addBullet(batch);
  };

  const skill = system.createSkill(skillId) as Ctrl;
  fight.take(...cards);
  seed(options.seed ?? 1);
  const launched = (type: EmBulletType) => batches.flat().filter((bullet) => bullet.bulletType === type);
  return { fight, skill, monsters: placed, batches, launched };
}

function setReach(isTuned = false): void {
  for (const { id, reach } of skills) {
    // The net can't be thrown farther than it is long.
    const keeps = isTuned || id === EmSkillGroup.ElectromagneticNetwork;
    ExcelMSkills.Inst.getSkillById(id)!.range = keeps ? reach : WHOLE_FIELD;
  }
}

export const damageTo = ({ model }: CEnemyCtrl): number => model.maxHP - model.currHP;

/** The angle by which a projectile's flight is turned from its aim, in whole degrees. */
export function turnOf({ model }: CBulletCtrl, from: { x: number; y: number }): number {
  const aim = Math.atan2(model.targetPosition.y - from.y, model.targetPosition.x - from.x);
  const turn = model.rotationTo - (aim * 180) / Math.PI;
  return Math.round(((turn + 540) % 360) - 180) + 0;
}
