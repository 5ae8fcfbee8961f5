import { bare } from '#bundles/kit/Layout';

/** The grounds of battles. */
export default bare((ui) =>
  ui.node(
    { w: 1080, h: 2160, edges: 'all' },
    ...[1, 2, 3, 4, 5, 6].map((at) =>
      ui.sprite(`MorvBundle/Sprite/Background/bg0${at}`, {
        w: 356,
        h: 712,
        x: ((at - 1) % 3) * 360 - 360,
        y: at < 4 ? 370 : -370,
      }),
    ),
    ui.sprite('MorvBundle/Sprite/Background/wall', { w: 1080, h: 900, y: -900 }),
  ),
);
