import { optionalButton } from '#bundles/kit/optionalButton';
import { type PopupOptions, popup } from '#bundles/kit/popup';
import type { ButtonOptions, Common, ToggleOptions, Ui } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';
import type { RichText } from '#engine/widgets/RichText';

export interface TipOptions<C> extends PopupOptions<C> {
  /** The text, and the field that takes it. */
  text?: string;
  info?: Common<C, RichText>;
  /** Left button, for staying as it is. */
  cancel?: ButtonOptions<C> & { text: string };
  /** Right button, or the only one. */
  confirm?: ButtonOptions<C> & { text: string };
  /** A box such as "don't ask again today". */
  again?: ToggleOptions<C> & { text: string };
}

/** A short question or notice with one or two buttons. */
export function tip<C>(ui: Ui<C>, options: TipOptions<C>, ...content: Piece[]): Piece {
  const { w = 860, h = 640, text = '', info, cancel, confirm, again } = options;
  const { text: againText = '', ...box } = again ?? {};
  const buttonY = 110 - h / 2;
  const x = cancel && confirm ? 190 : 0;
  return popup(
    ui,
    { ...options, w, h },
    ui.rich(text, {
      name: 'info',
      y: again ? 60 : 40,
      fontSize: 38,
      maxWidth: w - 140,
      align: 'center',
      ...info,
    }),
    ...(again ? [ui.checkbox(againText, { name: 'Toggle', x: -130, y: buttonY + 110, ...box })] : []),
    ...optionalButton(ui, cancel, { name: 'cancel', x: -x, y: buttonY, tone: 'blue' }),
    ...optionalButton(ui, confirm, { name: 'confirm', x, y: buttonY, tone: 'gold' }),
    ...content,
  );
}
