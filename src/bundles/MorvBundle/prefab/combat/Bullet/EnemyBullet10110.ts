import { enemyBullet, FLAME } from '#bundles/battle/enemies/pieces';

/** The imp's shot. */
export default enemyBullet('fireball', FLAME);
