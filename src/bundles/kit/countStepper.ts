/*
 * Lays out a number field between minus and plus buttons, with minimum and maximum buttons at the
 * ends only when their options are given. It keeps no number itself, so changing and limiting the
 * value is up to the handlers that callers pass. Caller options are spread after the defaults of
 * each part.
 */
import type { ButtonOptions, Common, Fields, MethodFor } from '#bundles/kit/options';
import type { Ui } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';
import type { EditBox } from '#engine/widgets/EditBox';
import type { Flow } from '#engine/widgets/Flow';
import { ready } from '#main/lang/TextKey';

export interface CountStepperOptions<C> extends Common<C, Flow> {
  /** The input field for the number. */
  field?: Common<C, EditBox> & Fields<EditBox>;
  typed?: MethodFor<C, [box: EditBox, data: string]>;
  less?: ButtonOptions<C>;
  more?: ButtonOptions<C>;
  least?: ButtonOptions<C>;
  most?: ButtonOptions<C>;
}

/** A number input with minus, plus, minimum and maximum buttons. */
export function countStepper<C>(ui: Ui<C>, options: CountStepperOptions<C>): Piece {
  const { w = 760, h = 100, field, typed, less, more, least, most, ...rest } = options;
  const step = { w: 100, h: 92, tone: 'blue', size: 46 } as const;
  // With both end buttons the parts take 126 + 100 + 200 + 100 + 126 = 652, and four gaps of 16
  // make 716 of the default 760.
  const end = { ...step, w: 126, size: 32, tone: 'tan' } as const;
  // `field` is spread after this handler, so an `onEnded` given there replaces `typed`.
  const onEnded = typed && { method: typed };
  return ui.row(
    { name: 'stepper', w, h, gapX: 16, grows: false, fromStart: false, ...rest },
    ...(least ? [ui.button('count_least', { name: 'min', ...end, ...least })] : []),
    ui.button(ready('-'), { name: 'minus', ...step, ...less }),
    ui.editBox('', {
      name: 'EditBox',
      w: 200,
      h: 80,
      align: 'center',
      inputMode: 'number',
      onEnded,
      ...field,
    }),
    ui.button(ready('+'), { name: 'plus', ...step, ...more }),
    ...(most ? [ui.button('count_most', { name: 'max', ...end, ...most })] : []),
  );
}
