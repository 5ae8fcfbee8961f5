import { enemyBullet, FLAME } from '#bundles/battle/enemies/pieces';

/** The shot of the imps' captain. */
export default enemyBullet('fireball', FLAME, 1.3);
