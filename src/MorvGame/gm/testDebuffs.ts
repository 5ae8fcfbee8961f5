import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { CSkillCtrl } from '#game/skills/CSkillCtrl';
import { CSkillModel } from '#game/skills/CSkillModel';
import { EmSkillGroup } from '#game/skills/SkillConst';
import { GameTime } from '#main/core/time/GameTime';
import { DebuffParam } from '#main/tables/triggers/DebuffParam';

/** The figures of a debuff, as typed into the panel. */
export type TypedDebuff = Pick<DebuffParam, 'id'> & Partial<DebuffParam>;

interface Pending {
  readonly param: DebuffParam;
  /** In server time. */
  readonly end: number;
  readonly reached: WeakSet<CEnemyCtrl>;
}

const DEFAULTS = { time: 1, probability: 1000 };

let pending: Pending[] = [];

class TestSkillModel extends CSkillModel {
  protected override calcOriginalValue(): void {
    this._damage = 100;
  }
}

/** Deals the damage of test debuffs. It hits everybody and reacts to nothing. */
class TestSkill extends CSkillCtrl {
  constructor() {
    super(new TestSkillModel(EmSkillGroup.ArcaneMissiles, 0, 1), Combat.player, Combat.combatSystem);
  }

  afflictWith(param: DebuffParam, enemy: CEnemyCtrl): void {
    this.createExactDebuff(param, enemy, enemy.getPosition());
  }

  override castOnceSkill(): void {}
  override debuffHitTarget(): void {}

  override canAttackTheEnemy(): boolean {
    return true;
  }
}

/** Offers a debuff to every enemy for as long as it lasts. A figure of 0 takes its default. */
export function offerDebuff(typed: TypedDebuff): void {
  const given = Object.fromEntries(Object.entries(typed).filter(([, value]) => value));
  const param = new DebuffParam();
  param.parsingData01({ ...DEFAULTS, ...given });
  const now = GameTime.Now;
  pending = pending.filter(({ end }) => end >= now);
  pending.push({ param, end: now + (typed.time ?? 0), reached: new WeakSet() });
}

export function createDebuff(enemy: CEnemyCtrl): void {
  for (const { param, end, reached } of pending) {
    if (end < GameTime.Now || reached.has(enemy)) continue;
    reached.add(enemy);
    new TestSkill().afflictWith(param, enemy);
  }
}
