import type { Art } from '#bundles/kit/art';
import type { Bare, Ui } from '#bundles/kit/Ui';
import type { MethodOf, Piece } from '#engine/layout';
import { TouchBlocker } from '#engine/TouchBlocker';

export interface PopupOptions<C> {
  /** Key of the title; without one there is no ribbon. */
  title?: string;
  /** The method that a tap on the cross calls; without one there is no cross. */
  close?: MethodOf<C>;
  /** Whether a tap beside the panel closes too. */
  closeOutside?: boolean;
  /** Size of the panel. */
  w?: number;
  h?: number;
  y?: number;
  /** Names that code looks for. */
  name?: string;
  closeName?: string;
  maskName?: string;
  art?: Art;
}

/** A panel over a darkened screen. Its content lies in the child "bg", which grows and shrinks as it opens and closes. */
export function popup<C>(ui: Ui<C>, options: PopupOptions<C>, ...content: Piece[]): Piece {
  const { title, close, w = 960, h = 1200 } = options;
  const screen: Bare<C> = { name: options.name, w: 1080, h: 2160, edges: FULL };
  const outside = close && options.closeOutside ? { tap: close } : {};
  return ui.node(
    screen,
    ui.tappable('shade', {
      name: options.maskName ?? 'maskBg',
      w: 1080,
      h: 2160,
      edges: FULL,
      color: '#0d0820b8',
      with: [{ type: TouchBlocker }],
      ...outside,
    }),
    ui.sprite(
      options.art ?? 'panel',
      { name: 'bg', w, h, y: options.y, with: [{ type: TouchBlocker }] },
      ...content,
      ...(title === undefined ? [] : [ribbon(ui, title, Math.min(560, w - 220), h / 2)]),
      ...(close
        ? [
            ui.tappable('close', {
              name: options.closeName ?? 'BtnClose',
              x: w / 2 - 18,
              y: h / 2 - 8,
              tap: close,
            }),
          ]
        : []),
    ),
  );
}

const FULL = { left: 0, right: 0, top: 0, bottom: 0 };

/** The title on the upper edge of a panel. */
export function ribbon<C>(ui: Ui<C>, title: string, w: number, y: number): Piece {
  return ui.sprite(
    'panel/title',
    { name: 'title', w, h: 104, y },
    ui.label(title, { name: 'Label', look: 'title', size: 54, w: w - 50, h: 90, y: 4, overflow: 'shrink' }),
  );
}
