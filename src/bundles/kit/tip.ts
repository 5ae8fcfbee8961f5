import { optionalButton } from '#bundles/kit/optionalButton';
import type { ButtonOptions, Common, LayoutText, ToggleOptions } from '#bundles/kit/options';
import { type PopupOptions, popup } from '#bundles/kit/popup';
import { piecesOf } from '#bundles/kit/slots';
import type { Ui } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';
import type { RichText } from '#engine/widgets/RichText';

export interface TipOptions<C> extends Omit<PopupOptions<C>, 'footer'> {
  /** Rich text and its field binding. `body` follows it or replaces it. */
  text?: string;
  info?: Common<C, RichText>;
  /** The left button. */
  cancel?: ButtonOptions<C> & { text: LayoutText };
  /** The right button, or the only one. */
  confirm?: ButtonOptions<C> & { text: LayoutText };
  /** A checkbox such as "don't ask again today". */
  again?: ToggleOptions<C> & { text: LayoutText };
}

/** A short question or notice with one or two buttons. It is as high as its text needs. */
export function tip<C>(ui: Ui<C>, options: TipOptions<C>, ...placed: Piece[]): Piece {
  const { w = 860, text, info, body, cancel, confirm, again } = options;
  const { text: againText = '', ...box } = again ?? {};
  const message = ui.column(
    { name: 'message', padding: 30, gapY: 36 },
    ...(text || info ? [ui.rich(text ?? '', { name: 'info', fontSize: 38, ...info })] : []),
    ...piecesOf(body),
    ...(again ? [ui.checkbox(againText, { name: 'Toggle', look: 'faint', ...box })] : []),
  );
  const footer = [
    ...optionalButton(ui, cancel, { name: 'cancel', w: 320, tone: 'blue' }),
    ...optionalButton(ui, confirm, { name: 'confirm', w: 320, tone: 'gold' }),
  ];
  return popup(ui, { closeOutside: false, ...options, w, body: message, footer }, ...placed);
}
