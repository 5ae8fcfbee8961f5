import { redPoint } from '#bundles/kit/itemCell';
import type { Common } from '#bundles/kit/options';
import { fitted } from '#bundles/kit/texts';
import type { BareUi } from '#bundles/kit/Ui';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';

/** A node "Head" with the sprites "icon" and "frame". */
export const framedHead = (
  ui: BareUi,
  size: number,
  options: Common<Component, Component> = {},
  ...more: Piece[]
): Piece =>
  ui.node(
    { name: 'Head', w: size, h: size, ...options },
    ui.sprite('', { name: 'icon', w: size * 0.92, h: size * 0.92 }),
    ui.sprite('', { name: 'frame', w: size, h: size }),
    ...more,
  );

/** The nodes of a `PlayerInfoView`, for the left of the top bar. */
export const playerHead = (ui: BareUi): Piece =>
  ui.node(
    { name: 'PlayerHead', x: -450, y: -4 },
    ui.node(
      { name: 'content' },
      ui.text('', { name: 'Name', ...fitted(260, 46, 38), align: 'left', x: 214, y: 44 }),
      ui.node(
        { name: 'Power', x: 214, y: -2, w: 260, h: 50 },
        ui.text('', { name: 'lab', ...fitted(260, 42, 32), look: 'gold', align: 'left' }),
      ),
      ui.bar({ name: 'Exp', tone: 'blue', x: 190, y: -48, w: 220, h: 26 }),
      framedHead(ui, 128, {}, redPoint(ui, { x: 54, y: 56 })),
      ui.node(
        { name: 'Level', picture: 'ui/Profile/level', x: 58, y: -48, w: 60, h: 46 },
        ui.text('', { name: 'lab', ...fitted(54, 40, 30), outlineWidth: 3 }),
      ),
    ),
  );
