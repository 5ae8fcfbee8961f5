import { BulletEffectView } from '#game/skills/flashes/BulletEffectView';

/** The flash on an enemy that a projectile hits. */
export class BulletCollisionView extends BulletEffectView {}
