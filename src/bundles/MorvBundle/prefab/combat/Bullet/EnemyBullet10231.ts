import { CURSE, enemyBullet } from '#bundles/battle/enemies/pieces';

/** The shot of the witches' captain. */
export default enemyBullet('hex', CURSE, 1.3);
