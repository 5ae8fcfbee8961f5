import { CURSE, enemyBullet } from '#bundles/battle/enemies/pieces';

/** The witch's shot. */
export default enemyBullet('hex', CURSE);
