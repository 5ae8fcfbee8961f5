import type { ButtonOptions, LayoutText } from '#bundles/kit/options';
import type { Ui } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';

/** A template button that exists only if the screen provides options for it. Those override `usual`. */
export function optionalButton<C>(
  ui: Ui<C>,
  described: (ButtonOptions<C> & { text: LayoutText }) | undefined,
  usual: ButtonOptions<C>,
): Piece[] {
  if (!described) return [];
  const { text, ...own } = described;
  return [ui.button(text, { ...usual, ...own })];
}
