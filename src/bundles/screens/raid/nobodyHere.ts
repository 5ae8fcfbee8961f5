import type { FieldFor, LayoutText } from '#bundles/kit/options';
import { HIDDEN, square } from '#bundles/kit/places';
import type { Ui } from '#bundles/kit/Ui';
import { raidArt } from '#bundles/screens/raid/pictures';
import type { Piece } from '#engine/layout';
import type { Node } from '#engine/Node';

/** Fills an empty list of players. */
export const nobodyHere = <C>(ui: Ui<C>, node: FieldFor<C, Node>, text: LayoutText): Piece =>
  ui.column(
    { node, w: 720, y: 20, gapY: 20, ...HIDDEN },
    ui.sprite(raidArt('friends'), { ...square(240), opacity: 170 }),
    ui.label(text, { look: 'faint', fontSize: 36 }),
  );
