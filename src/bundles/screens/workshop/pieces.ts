/** Pieces that the workshop's layouts share. */
import { looping } from '#bundles/battle/wall/motion';
import type { Art } from '#bundles/kit/art';
import type { Common, TextOptions } from '#bundles/kit/options';
import { part, type Ui } from '#bundles/kit/Ui';
import { times } from '#bundles/scenes/backdrop';
import type { Component } from '#engine/Component';
import type { Piece, Place } from '#engine/layout';
import { Mask } from '#engine/widgets/Mask';

export const DIAMOND: Art = 'PropIcon/item/item_10001';

const SHINE_SECONDS = 5;

/** An icon and a number. */
export function price<C>(ui: Ui<C>, icon: Art, count: TextOptions<C>, place: Place = {}): Piece {
  const { fontSize = 36 } = count;
  return ui.row(
    { gapX: 4, ...place },
    ui.sprite(icon, { w: fontSize * 1.3, h: fontSize * 1.3 }),
    ui.text('', { look: 'light', overflow: 'none', fontSize, ...count }),
  );
}

/** A light that sweeps over a button of this size when it is shown, and then every five seconds. */
export function shine<C>(ui: Ui<C>, w: number, h: number, light: Common<C, Component>): Piece {
  const x = [-w, ...times(6, () => w)];
  return ui.node(
    { w: w - 20, h: h - 18, y: 3, with: [part(Mask)] },
    ui.node(
      { ...light, with: [looping(SHINE_SECONDS, { x })] },
      ui.sprite('kit/shade', { w: 34, h: h * 1.6, angle: -20, opacity: 130 }),
    ),
  );
}

/** A picture of a scene, cut to a framed window. The scene is 1080 wide. */
export function framedScene<C>(ui: Ui<C>, height: number, ...scene: Piece[]): Piece {
  const scale = 864 / 1080;
  return ui.sprite(
    'kit/panel/dark',
    { w: 880, h: height * scale + 22 },
    ui.node({ w: 864, h: height * scale, y: 2, with: [part(Mask)] }, ui.node({ scale }, ...scene)),
  );
}

/** The hand that a main task can point with. */
export function pointingHand<C>(ui: Ui<C>, hand: Common<C, Component>): Piece {
  const tapping = looping(0.8, { scale: [1, 0.85, 1] });
  return ui.node(
    { ...hand, floats: true, active: false, with: [tapping] },
    ui.sprite('MorvBundle/guide/art/hand', { w: 150, h: 150 }),
  );
}
