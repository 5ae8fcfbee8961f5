import type { SpriteOptions } from '#bundles/kit/options';
import { oneLine } from '#bundles/kit/texts';
import { part, type Ui } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';
import { AdSign } from '#game/shop/AdSign';
import { FreeSign } from '#game/shop/FreeSign';

/** The sign of a video on a button. It is hidden where the reward comes without one. */
export const adSign = <C>(ui: Ui<C>, options: SpriteOptions<C>): Piece =>
  ui.sprite('kit/icon/ad', { ...options, with: [part(AdSign)] });

/** Takes the sign's place on a button whose caption doesn't say that it is free. */
export const freeTag = <C>(ui: Ui<C>, options: SpriteOptions<C>): Piece =>
  ui.sprite(
    'kit/mark',
    { w: 140, h: 60, angle: -8, ...options, with: [part(FreeSign)] },
    ui.label('Free', { ...oneLine(120, 36), y: 2 }),
  );
