/*
 * Lays a dimming curtain over the whole area and lets a panel spring up on it, slightly past full
 * size and back. Text, owl and arrow are children of the panel, so they grow and move with it.
 */
import { looping, once } from '#bundles/battle/wall/motion';
import { square, WHOLE } from '#bundles/kit/places';
import type { Ui } from '#bundles/kit/Ui';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';

/** The messenger's speech panel over a curtain. Further pieces stand on the panel. */
export function speech(ui: Ui<Component>, panel: { name: string; y: number }, ...more: Piece[]): Piece {
  // The label starts empty and spans -180 to 430, beginning just where the owl's box ends (-350 +
  // 170). Both loops start and end on the same value, so they repeat without a jump.
  return ui.node(
    WHOLE,
    ui.sprite('kit/dim', { name: 'Curtain', ...WHOLE, opacity: 110 }),
    ui.sprite(
      'kit/panel',
      { ...panel, w: 940, h: 250, with: [once(0.25, { scale: [0.8, 1.04, 1] })] },
      ui.text('', { name: 'Label', x: 125, w: 610, h: 180, fontSize: 46, wrap: true, overflow: 'shrink' }),
      ui.node(
        { name: 'Messenger', x: -350, y: 112 },
        ui.sprite('MorvBundle/guide/art/messenger', {
          ...square(340),
          with: [looping(1.6, { y: [0, 5, 8, 5, 0], angle: [0, 2, 0, -2, 0] })],
        }),
      ),
      ui.node(
        { name: '下一步', x: 400, y: -130 },
        ui.sprite('MorvBundle/guide/art/next', {
          ...square(60),
          with: [looping(1.6, { y: [0, 7, 10, 7, 0, -7, -10, -7, 0] })],
        }),
      ),
      ...more,
    ),
  );
}
