import { BulletEffectView } from '#game/skills/flashes/BulletEffectView';

/** An effect that outlasts its projectile, such as smoke or flying debris. */
export class BulletDisappearView extends BulletEffectView {}
