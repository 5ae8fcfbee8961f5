/*
 * Builds a row 880 wide in which the 400 wide label clears each rule by 10, so a title has to fit
 * that width on one line.
 */
import type { LayoutText } from '#bundles/kit/options';
import type { Ui } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';

/** A section's title between two rules, on parchment. */
export function heading<C>(ui: Ui<C>, text: LayoutText, name?: string): Piece {
  const rule = (x: number) => ui.sprite('kit/shade', { x, w: 220, h: 4, color: '#c9a872' });
  return ui.node(
    { name, w: 880, h: 56 },
    rule(-320),
    ui.label(text, { name: 'Label', w: 400, h: 56, fontSize: 40, wrap: false }),
    rule(320),
  );
}
