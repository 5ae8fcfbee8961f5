import { enemyBullet, FLAME } from '#bundles/battle/enemies/pieces';

/** The wyvern's shot. */
export default enemyBullet('hellfire', FLAME, 1.9);
