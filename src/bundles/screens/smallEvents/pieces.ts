import type { Common, TextOptions } from '#bundles/kit/options';
import { square } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import type { Ui } from '#bundles/kit/Ui';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';

/** The time left, on dark glass. */
export const clock = <C>(ui: Ui<C>, place: Common<C, Component>, time: TextOptions<C>): Piece =>
  ui.node(
    { w: 400, h: 66, picture: 'kit/pill', ...place },
    ui.sprite('PropIcon/activityIcon/th_shop', { x: -180, y: 4, ...square(76) }),
    ui.text('', { x: 22, ...oneLine(320, 34), ...time }),
  );
