import { bare } from '#bundles/kit/Layout';

/** The battlefields of the nine chapters, each behind the wall. */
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
        ui.sprite('MorvBundle/Sprite/Background/wall', { w: 360, h: 190, y: -265 }),
      ),
    ),
  ),
);
