import type { Art } from '#bundles/kit/art';
import { type LabelOptions, part, type Ui } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';
import type { MethodOf } from '#engine/widgets/Handler';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';

export interface PopupOptions<C> {
  /** Key of the title; without one there is no ribbon. */
  title?: string;
  /** More about the title's label, such as the field that takes it when code sets the title. */
  titleLabel?: LabelOptions<C>;
  /** Called by a tap on the cross; `true` leaves that to code, and without it there is no cross. */
  close?: MethodOf<C> | true;
  /** Whether a tap beside the panel closes too. */
  closeOutside?: boolean;
  /** Size of the panel, and how far it stands above the middle. */
  w?: number;
  h?: number;
  y?: number;
  picture?: Art;
  /** Names of the nodes, for code that looks for them. */
  name?: string;
  closeName?: string;
  maskName?: string;
}

/** A panel over a darkened screen. The content lies in "bg", which grows and shrinks as it opens and closes. */
export function popup<C>(ui: Ui<C>, options: PopupOptions<C>, ...content: Piece[]): Piece {
  const { title, close, w = 960, h = 1200, y, name, closeName = 'BtnClose', maskName = 'maskBg' } = options;
  const tap = close === true ? undefined : close;
  const cross = ui.tappable({
    picture: 'kit/close',
    name: closeName,
    w: 92,
    h: 92,
    x: w / 2 - 20,
    y: h / 2 - 10,
    tap,
  });
  return ui.node(
    { name, w: 1080, h: 2160, edges: 'all' },
    ui.tappable({
      name: maskName,
      picture: 'kit/dim',
      edges: 'all',
      w: 1080,
      h: 2160,
      tap: options.closeOutside ? tap : undefined,
    }),
    ui.node(
      { name: 'bg', w, h, y, picture: options.picture ?? 'kit/panel', with: [part(TouchBlocker)] },
      ...content,
      ...(title === undefined
        ? []
        : [ribbon(ui, title, h / 2 - 4, Math.min(560, w - 240), options.titleLabel)]),
      ...(close ? [cross] : []),
    ),
  );
}

/** A title on the upper edge of a panel. */
export function ribbon<C>(ui: Ui<C>, title: string, y: number, w = 540, label: LabelOptions<C> = {}): Piece {
  return ui.node(
    { name: 'title', w, h: 106, y, picture: 'kit/panel/title' },
    ui.label(title, {
      name: 'Label',
      look: 'title',
      fontSize: 54,
      w: w - 50,
      h: 96,
      y: 5,
      overflow: 'shrink',
      wrap: false,
      ...label,
    }),
  );
}
