/*
 * Expands a map from skill to projectile prefab into effect records, whose other names follow from
 * the skill id, as in `Bullet101`. The `Record` type makes the compiler demand a prefab for every
 * `SkillId`.
 */
import type { SkillId } from '#main/player/skills/skillIds';

/** The projectile that each skill fires, and the effects it shows. */
const projectiles: Record<SkillId, string> = {
  101: 'ArcaneMissiles',
  105: 'FireBall',
  110: 'ConeOfCold',
  115: 'LightningStroke',
  121: 'RollingWood',
  127: 'PulsedLaser',
  133: 'FocusingLaser',
  137: 'FrostNova',
  141: 'LightningChain',
  146: 'Meteor',
  149: 'Tornado',
  152: 'ElectromagneticNetwork',
  154: 'Grenade',
  157: 'HurricaneTechnique',
  164: 'SphericalLightning',
};

/**
 * `Object.entries` yields the ids as strings, hence the comparison with '146'.
 */
export default {
  skills: Object.entries(projectiles).map(([id, prefab]) => ({
    id,
    muzzle: `Bullet${id}`,
    collision: `Bullet${id}`,
    disappear: id === '146' ? '' : `Bullet${id}`,
    bullet: { bundle: 'MorvGame', prefab: `prefab/combat/Bullet/${prefab}` },
  })),
};
