import type { Common, SpriteOptions, TextOptions } from '#bundles/kit/options';
import type { Ui } from '#bundles/kit/Ui';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';

export interface PlayerRowOptions<C> extends Common<C, Component> {
  /** The rank; without it the avatar moves to the edge. */
  rank?: TextOptions<C>;
  head?: Common<C, Component>;
  icon?: SpriteOptions<C>;
  playerName?: TextOptions<C>;
  level?: TextOptions<C>;
  /** A second line, such as the combat power or the last visit. */
  note?: TextOptions<C>;
}

/** A player row with avatar, name and level. `actions` are placed on the right. */
export function playerRow<C>(ui: Ui<C>, options: PlayerRowOptions<C>, ...actions: Piece[]): Piece {
  const { w = 880, h = 170, rank, head, icon, playerName, level, note, ...rest } = options;
  const left = (rank ? 120 : 24) - w / 2;
  const room = { w: w * 0.42, h: 50, overflow: 'shrink', wrap: false } as const;
  const line = { x: left + 150, anchor: [0, 0.5], align: 'left', ...room } as const;
  return ui.node(
    { picture: 'kit/panel/row', ...rest, w, h },
    ...(rank ? [ui.text('', { name: 'rank', x: 66 - w / 2, fontSize: 48, ...rank })] : []),
    ui.node(
      { name: 'head', x: left + 64, w: 124, h: 124, picture: 'kit/frame/7', ...head },
      ui.sprite('', { name: 'icon', w: 100, h: 100, y: 2, ...icon }),
      ui.text('', { name: 'level', look: 'light', fontSize: 30, x: 54, y: -44, anchor: [1, 0.5], ...level }),
    ),
    ui.text('', { name: 'name', ...line, y: 28, fontSize: 36, ...playerName }),
    ui.text('', { name: 'note', ...line, y: -28, fontSize: 30, look: 'faint', ...note }),
    ...actions,
  );
}
