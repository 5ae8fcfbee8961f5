/*
 * Tiles nine backgrounds of 360 by 720 in three columns, each with the same sprites and a wall at
 * a third of its size.
 */
import { defensiveWall } from '#bundles/battle/layout/wall';
import { bare } from '#bundles/kit/Layout';

/**
 * Five names suit the spacing: (i * 3) % 5 gives columns 0, 3, 1, 4 and 2, and a sixth would share
 * the first one's column.
 */
const visitors = ['m_goblin', 'm_bat', 'm_rock-golem', 'm_imp', 'm_werewolf'];

/** The battlefields of the nine chapters, with some monsters to check the contrast. */
export default bare((ui) =>
  ui.node(
    { w: 1080, h: 2160, edges: 'all' },
    ...[0, 1, 2, 3, 4, 5, 6, 7, 8].map((at) =>
      ui.node(
        {
          w: 360,
          h: 720,
          x: (at % 3) * 360 - 360,
          y: 720 - Math.floor(at / 3) * 720,
          picture: `MorvBundle/Sprite/Background/bg0${at + 1}`,
        },
        ...visitors.map((name, i) =>
          ui.sprite(`creature/${name}`, { w: 60, h: 60, x: ((i * 3) % 5) * 48 - 96, y: 190 - i * 70 }),
        ),
        ui.node({ y: -40, scale: 1 / 3 }, defensiveWall(ui, 'wallskin0')),
      ),
    ),
  ),
);
