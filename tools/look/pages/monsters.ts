/*
 * Draws the roster twice in order of size, first as figures and then as portraits in ten columns.
 * Small figures fill six columns from the top, bosses four columns further down.
 */
import { enemyPrefab } from '#bundles/creature/enemyPrefab';
import { roster } from '#bundles/creature/roster';
import { bare } from '#bundles/kit/Layout';

const bySize = [...roster.values()].sort((a, b) => (a.kind.size ?? 1) - (b.kind.size ?? 1));
/**
 * A figure without a size counts as 1 and lands here, while one of exactly 1.5 is a boss.
 */
const small = bySize.filter(({ kind }) => (kind.size ?? 1) < 1.5);
/**
 * Relies on the ascending order: the small figures are the first entries of `bySize`, so the rest
 * begins at their count.
 */
const bosses = bySize.slice(small.length);

/** Every monster and boss, then their portraits. */
export default bare((ui) =>
  ui.node(
    { w: 1080, h: 2160, edges: 'all', picture: 'MorvBundle/Sprite/Background/bg01' },
    ...small.map((figure, i) =>
      ui.use(enemyPrefab(figure), { x: -445 + (i % 6) * 178, y: 890 - Math.floor(i / 6) * 190, scale: 0.9 }),
    ),
    ...bosses.map((figure, i) =>
      ui.use(enemyPrefab(figure), { x: -390 + (i % 4) * 264, y: 60 - Math.floor(i / 4) * 240 }),
    ),
    ...bySize.map(({ name }, i) =>
      ui.sprite(`creature/portrait/${name}`, {
        x: -477 + (i % 10) * 106,
        y: -730 - Math.floor(i / 10) * 98,
        w: 96,
        h: 96,
      }),
    ),
  ),
);
