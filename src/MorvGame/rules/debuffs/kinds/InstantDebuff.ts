/*
 * Maps debuff numbers to one-off actions and runs them through a single controller class. The
 * controller takes its row from the table, passes through the idle and working states, and hands
 * itself to the row's action, which reads what it needs from the model. Most of the work lands on
 * the target enemy, on the marks drawn over it, or on the skill system that casts a follow-up.
 */
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { CDebuffCtrl } from '#game/rules/debuffs/CDebuffCtrl';
import type { CDebuffModel } from '#game/rules/debuffs/CDebuffModel';
import { Debuff } from '#game/rules/debuffs/Debuff';
import { Burst, Mark } from '#game/rules/debuffs/debuffPrefabs';
import { EmStateType } from '#game/rules/debuffs/EmStateType';
import { pull, slow } from '#game/rules/debuffs/kinds/hindrances';
import { hitByNovaCentre } from '#game/rules/debuffs/kinds/novaCentre';
import { EmBulletType, EmSkillCard, EmSkillGroup } from '#game/skills/SkillConst';

interface Instant {
  /** Acts in its second update instead of its first. */
  delayed?: boolean;
  act(debuff: CDebuffCtrl): void;
}

const KNOCK_BACK_MARK_SECONDS = 0.4;
const BLOW_RADIUS = 55;
/** A chained strike looks this many times its range for its next enemy. */
const CHAIN_REACH = 4;

/** An action that needs a living target. */
const onTarget =
  (act: (target: CEnemyCtrl, model: CDebuffModel, debuff: CDebuffCtrl) => void): Instant['act'] =>
  (debuff) => {
    const { model } = debuff;
    // A delayed action can find that its target died since the first update; it is then skipped,
    // and the debuff still ends.
    if (model.target && !model.target.isDead()) act(model.target, model, debuff);
  };

/**
 * This only draws. The state itself is set by a separate call, so both need the same seconds to
 * end together.
 */
const mark = (prefab: Mark, target: CEnemyCtrl, seconds: number) =>
  Combat.debuffSystem.marks.show(prefab, target, seconds);

/** Has another skill of the debuff's side cast. */
const castAt = ({ skill }: CDebuffModel, target: CEnemyCtrl, id: EmSkillGroup, bulletType: EmBulletType) =>
  skill.ownSkillSystem.castSkillByDebuff(id, target.getPosition(), target, bulletType);

/**
 * The rows call onTarget while this table is being built, so that constant must stand above it;
 * chainStrike is a hoisted function and may stand below.
 */
export const instants: Readonly<Record<number, Instant>> = {
  [Debuff.leapingLightning]: { delayed: true, act: chainStrike },
  [Debuff.blow]: {
    delayed: true,
    act: onTarget((target, _model, debuff) => {
      Combat.debuffSystem.marks.burst(Burst.Blow, target.getWeaknessPointPosition(), BLOW_RADIUS);
      debuff.hurt(target);
    }),
  },
  [Debuff.arcaneMissiles]: {
    delayed: true,
    act: onTarget((target, model) =>
      castAt(model, target, EmSkillGroup.ArcaneMissiles, EmBulletType.AdditionalArcaneMissiles),
    ),
  },
  [Debuff.greatTornado]: {
    delayed: true,
    act({ model }) {
      // Without onTarget, a target that has died still draws the cast to its position; only a
      // missing one cancels it.
      if (model.target) castAt(model, model.target, EmSkillGroup.Tornado, EmBulletType.BigTornado);
    },
  },
  [Debuff.weakness]: {
    delayed: true,
    act: onTarget((target, { time, percentage }) => {
      target.doWeak(time, percentage);
      mark(Mark.Weakened, target, time);
    }),
  },
  [Debuff.knockBack]: {
    delayed: true,
    act: onTarget((target, { distance }) => {
      target.doRepel(distance);
      // The knock-back takes a distance and no time, so its mark has a fixed length.
      mark(Mark.KnockedBack, target, KNOCK_BACK_MARK_SECONDS);
    }),
  },
  [Debuff.slow]: {
    act: onTarget((target, { time, percentage }) => slow(target, time, percentage / 1000)),
  },
  [Debuff.exposure]: {
    act: onTarget((target, { time, percentage, superposition }) => {
      target.doIncreasedDamage(time, percentage, superposition);
      mark(Mark.Exposed, target, time);
    }),
  },
  [Debuff.brittleness]: {
    act: onTarget((target, { time, percentage, superposition, skill }) => {
      // The extra damage is tied to this skill's id and to the frozen state.
      target.doIncreasedDamageByCondition(
        time,
        percentage,
        superposition,
        skill.model.id,
        EmStateType.Frozen,
      );
      mark(Mark.Exposed, target, time);
    }),
  },
  [Debuff.freeze]: {
    act: onTarget((target, model) =>
      target.doFrozen(hitByNovaCentre(model, EmSkillCard.Card300) ? 2 * model.time : model.time),
    ),
  },
  [Debuff.pull]: {
    act: onTarget((target, { position, tractionForce }) => pull(target, position, tractionForce)),
  },
};

/** Acts once, without a view: it puts a state on its target, strikes it or casts a skill. */
export class InstantDebuff extends CDebuffCtrl {
  constructor(private readonly row: Instant) {
    super();
  }

  protected override doStateIdle(): void {
    this.startWorking(this.model.time);
    // Running the working step here makes the action take effect within the first update.
    if (!this.row.delayed) this.doStateWorking();
  }

  protected override doStateWorking(): void {
    // The debuff is set to dead before the action runs, so it ends even when the action does
    // nothing.
    this.setToDead();
    this.row.act(this);
  }
}

function chainStrike({ model: { position, range, skill, target } }: CDebuffCtrl): void {
  // The enemy just struck is excluded, or the chain could pick it again.
  const others = target ? [target] : [];
  // With a range of 50 the search reaches 200 from the debuff's position.
  const next = Combat.enemySystem.getEnemiesWithinAttackRange01(position, skill, CHAIN_REACH * range, others);
  // When no other enemy is found, the strike is still cast, at the debuff's own position and with
  // the old target.
  skill.ownSkillSystem.castSkillByDebuff(
    EmSkillGroup.LightningStroke,
    next?.getPosition() ?? position,
    next ?? target,
    EmBulletType.SingleLightningStrike,
  );
}
