// What the wall casts by itself while it is attacked: the worn skin's skill, and the like of two assist skills.
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { Debuff } from '#game/rules/debuffs/Debuff';
import { always, Hook } from '#game/rules/triggers/Hook';
import { addDebuff, debuffParam, directDebuffOn, helperSkill } from '#game/rules/triggers/hooks/actions';
import type { Trigger } from '#game/rules/triggers/Trigger';
import type { CSkillCtrl } from '#game/skills/CSkillCtrl';
import { EmBulletType, EmSkillGroup } from '#game/skills/SkillConst';
import type { DebuffParam } from '#main/tables/triggers/DebuffParam';
import type { ExcelWallSkinSkillData } from '#main/tables/wall/ExcelWallSkinSkillData';

interface WallCast {
  skill: EmSkillGroup;
  type: EmBulletType;
  /** Wall skills and raids send out the same projectile, which a worn skin must not weaken. */
  keepsDamage?: true;
  /** What the debuff of a hit has besides its time. */
  inflicts?(figures: Figures): Partial<DebuffParam>;
}

interface Figures {
  count: number;
  /** Seconds between two casts. */
  cooldown: number;
  /** The share of the skill's damage. */
  rate: number;
  debuff: Debuff;
  /** Of the debuff. */
  seconds: number;
  strength: number;
  /** How many enemies a whirlwind passes; 1 by default. */
  pierces?: number;
}

const casts: Readonly<Record<number, WallCast>> = {
  1153: {
    skill: EmSkillGroup.PulsedLaser,
    type: EmBulletType.XRayScanningWallSkinSkill,
    inflicts: ({ strength }) => ({ percentage: 10 * strength }),
  },
  1154: {
    skill: EmSkillGroup.RollingWood,
    type: EmBulletType.SuperTankWallSkinSkill,
    inflicts: ({ rate }) => ({ percentage: 1000 * rate }),
  },
  1155: {
    skill: EmSkillGroup.IceConeTechnique,
    type: EmBulletType.IceConeWallSkinSkill,
    inflicts: ({ strength }) => ({ distance: 20 * strength }),
  },
  1156: {
    skill: EmSkillGroup.ElectromagneticNetwork,
    type: EmBulletType.ElectromagneticNetworkWallSkinSkill,
    keepsDamage: true,
  },
  1157: { skill: EmSkillGroup.Grenade, type: EmBulletType.GrenadeWallSkinSkill },
  1158: {
    skill: EmSkillGroup.HurricaneTechnique,
    type: EmBulletType.HurricaneTechniqueWallSkinSkill,
    inflicts: ({ strength }) => ({ percentage: strength / 100 }),
  },
};

/** Whirlwinds that end at their first enemy would be gone at once, because the crowd stands at the wall. */
const SKIN_PIERCES = 4;

const ofSkin = (row: ExcelWallSkinSkillData): Figures => ({
  count: row.val1,
  cooldown: row.cd,
  rate: row.dmgVal / 100,
  debuff: Number(row.specialEffects),
  seconds: row.val3,
  strength: row.val2,
  pierces: SKIN_PIERCES,
});

/** The assist skills have their figures in the trigger's values. */
const ofAssistSkill: Readonly<Record<number, (t: Trigger) => Figures>> = {
  1153: (t) => ({
    count: t.value() || 2,
    cooldown: t.value(5) || 10,
    rate: t.value(4),
    debuff: Debuff.exposure,
    seconds: t.value(2) || 3,
    strength: 100 * (t.value(3) || 0.2),
  }),
  1158: (t) => ({
    count: t.value() || 1,
    cooldown: t.value(6) || 10,
    rate: 1,
    debuff: Debuff.weakness,
    seconds: t.value(2) || 3,
    strength: 100 * (t.value(3) || 0.2),
    pierces: t.value(5),
  }),
};

const figuresOf = (t: Trigger): Figures | undefined =>
  t.wallSkinSkill ? ofSkin(t.wallSkinSkill) : ofAssistSkill[t.id]?.(t);

const triggerIds = Object.keys(casts).map(Number);

/** Casts and returns the seconds until the next cast. */
export const timedCast = new Hook<number>(
  always(triggerIds, (t) => {
    const figures = figuresOf(t);
    if (!figures) return Number.POSITIVE_INFINITY;
    const { skill, type } = casts[t.id];
    helperSkill(skill)?.castSkillByTrigger(type, figures.count, undefined, figures.pierces || 1);
    return figures.cooldown;
  }),
);

export const castHit = new Hook<void, CSkillCtrl, EmBulletType, CEnemyCtrl>(
  always(triggerIds, (t, skill, type, enemy) => {
    const cast = casts[t.id];
    const figures = type === cast.type ? figuresOf(t) : undefined;
    if (!figures) return;
    const param = debuffParam(figures.debuff, figures.seconds, cast.inflicts?.(figures));
    const debuff = directDebuffOn(skill, param, enemy);
    debuff.setBulletType(type);
    addDebuff(debuff);
  }),
);

/** The share of the skill's damage, for projectiles of the cast; 0 leaves the damage whole. */
export const castRate = new Hook<number, EmBulletType>(
  always(triggerIds, (t, type) => {
    const cast = casts[t.id];
    return type === cast.type && !cast.keepsDamage ? (figuresOf(t)?.rate ?? 0) : 0;
  }),
);
