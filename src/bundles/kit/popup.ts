import type { Art } from '#bundles/kit/art';
import type { Common, LabelOptions, LayoutText, TapMethod } from '#bundles/kit/options';
import { square, WHOLE } from '#bundles/kit/places';
import { fillsHeight, floating } from '#bundles/kit/sizing';
import { piecesOf, type Slots, stack } from '#bundles/kit/slots';
import { fitted } from '#bundles/kit/texts';
import { part, type Ui } from '#bundles/kit/Ui';
import type { Component } from '#engine/Component';
import type { Piece, Place } from '#engine/layout';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';

export interface PopupOptions<C> extends Slots {
  /** Key of the title; without one there is no ribbon. */
  title?: LayoutText;
  /** Options for the title's label, such as its field binding when code sets the title. */
  titleLabel?: LabelOptions<C>;
  /** Handler of the close button. With `true`, code attaches the handler; if omitted there is no button. */
  close?: TapMethod<C> | true;
  /**
   * Whether tapping outside the panel also closes it, as it does by default if `close` names a method. Switch it off
   * where typed text or a choice would be lost, or name a method that decides.
   */
  closeOutside?: boolean | TapMethod<C>;
  /** The slots are 80 narrower than the panel: 880 by default, the width of the kit's rows. */
  w?: number;
  /** By default the panel fits its slots, or is 1400 high if they contain a list. */
  h?: number;
  /** The panel's offset above the centre. */
  y?: number;
  picture?: Art;
  /** Node names, for code that looks them up. */
  name?: string;
  closeName?: string;
  maskName?: string;
}

/**
 * A panel over a dimmed screen. The slots go in "bg", which scales on open and close. `placed` pieces go in
 * "bg" too, at their own x and y.
 */
export function popup<C>(ui: Ui<C>, options: PopupOptions<C>, ...placed: Piece[]): Piece {
  const {
    title,
    close,
    closeOutside = typeof close === 'string',
    w = 960,
    name,
    closeName = 'BtnClose',
    maskName = 'maskBg',
  } = options;
  const tap = close === true ? undefined : close;
  const tapOutside = closeOutside === true ? tap : closeOutside;
  const top = { edges: { top: -49 }, w: Math.min(560, w - 240) };
  const corner = { edges: { right: -26, top: -36 }, w: 92, h: 92 };
  const mask = { name: maskName, picture: 'kit/dim', edges: 'all', w: 1080, h: 2160 } as const;
  return ui.node(
    { name, ...WHOLE },
    closeOutside
      ? ui.tappable({ ...mask, tap: tapOutside || undefined })
      : ui.node({ ...mask, with: [part(TouchBlocker)] }),
    background(ui, { ...options, w }, [
      ...placed,
      ...(title === undefined ? [] : [ribbon(ui, title, top, options.titleLabel)]),
      ...(close ? [ui.tappable({ name: closeName, picture: 'kit/close', ...corner, tap })] : []),
    ]),
  );
}

function background<C>(ui: Ui<C>, options: PopupOptions<C>, placed: Piece[]): Piece {
  const { w, y, picture = 'kit/panel', title, header, body, footer } = options;
  const place = { name: 'bg', w, y, picture, with: [part(TouchBlocker)] };
  if (!header && !body && !footer) return ui.node({ ...place, h: options.h ?? 1200 }, ...placed);
  const h = options.h ?? ([header, body].flatMap(piecesOf).some(fillsHeight) ? 1400 : undefined);
  const padding = {
    paddingLeft: 40,
    paddingRight: 40,
    paddingTop: title === undefined ? 56 : 92,
    paddingBottom: 52,
  };
  return ui.column(
    { ...place, h, ...padding, gapY: 24 },
    ...stack(ui, options, h !== undefined),
    ...placed.map(floating),
  );
}

/** A title on a ribbon, for the upper edge of a panel. */
export function ribbon<C>(
  ui: Ui<C>,
  title: LayoutText,
  { w = 540, ...place }: Common<C, Component> = {},
  label: LabelOptions<C> = {},
): Piece {
  return ui.node(
    { name: 'title', w, h: 106, picture: 'kit/panel/title', ...place },
    ui.label(title, { name: 'Label', look: 'title', fontSize: 54, w: w - 50, y: 5, ...label }),
  );
}

/** The cross that closes a whole screen. */
export const closeButton = <C>(ui: Ui<C>, tap: TapMethod<C> | undefined, place: Place = {}): Piece =>
  ui.tappable({ name: 'BtnClose', picture: 'kit/close', ...square(100), tap, ...place });

/** Says that a tap beside the panel closes it, on a pill that hides the screen behind it. */
export const closeHint = <C>(ui: Ui<C>, place: Common<C, Component>): Piece =>
  ui.node(
    { name: 'closeHint', picture: 'kit/pill', w: 620, h: 84, ...place },
    ui.label('点击空白处关闭弹窗', fitted(560, 60, 36)),
  );
