import type { ButtonOptions } from '#bundles/kit/options';
import type { Ui } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';

/** A template's button that is there only when the screen describes it; what the screen says goes over `usual`. */
export function optionalButton<C>(
  ui: Ui<C>,
  described: (ButtonOptions<C> & { text: string }) | undefined,
  usual: ButtonOptions<C>,
): Piece[] {
  if (!described) return [];
  const { text, ...own } = described;
  return [ui.button(text, { ...usual, ...own })];
}
