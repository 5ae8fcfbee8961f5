/*
 * Lays out one card in a chain of offers and ties it to an `XsthItemCmpt`. The `node`, `as` and
 * `in` options name the component's fields that receive the pieces, and the second function
 * supplies the frames for its arrows and its button. The buy button and the claimed one share a
 * place, and the claimed one starts hidden.
 */
import { looping } from '#bundles/battle/wall/motion';
import { frameAt } from '#bundles/kit/art';
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { HIDDEN, square } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { cellRow } from '#bundles/screens/tasks/rows';
import { XsthItemCmpt } from '#game/events/small/XsthItemCmpt';
import { ready } from '#main/lang/TextKey';

/**
 * The card's origin is its centre, so its edges lie at half of these sizes; the step's seal sits
 * at -178, 148, near the upper left corner.
 */
export const CARD = { w: 384, h: 316 };
/**
 * The arrows rely on cards standing this far apart. To the right, (384 + 104) / 2 = 244 is the
 * middle of the gap, where an arrow of 62 leaves 21 free on each side. A grid with other gaps
 * would put them off centre.
 */
export const GAP = { x: 104, y: 74 };

const BUTTON = { y: -94, w: 280, h: 88 };

/** Where the arrow to the next card stands. */
const arrows = {
  right: { x: (CARD.w + GAP.x) / 2, angle: -90 },
  left: { x: -(CARD.w + GAP.x) / 2, angle: 90 },
  down: { y: -(CARD.h + GAP.y) / 2 - 2, angle: 180 },
};

/**
 * A card without a next one passes `undefined` explicitly, and then nothing is added to
 * `jtSprites`.
 */
export type Onward = keyof typeof arrows | undefined;

/** A card of the newcomer's chain of offers. */
export const offerCard = (number: number, onward: Onward) =>
  panel(
    XsthItemCmpt,
    (ui) =>
      ui.node(
        { name: `offer${number}`, ...CARD },
        ui.sprite('kit/select', {
          node: 'glow',
          w: CARD.w + 26,
          h: CARD.h + 26,
          with: [looping(1.4, { opacity: [255, 130, 255] })],
        }),
        ui.sprite('kit/panel', CARD),
        cellRow(ui, { node: 'list', y: 46, scale: 1 }),
        ui.tappable(
          { node: 'buyBtn', tap: 'onTap', ...BUTTON },
          ui.sprite('', { as: 'btnbgSprite', w: BUTTON.w, h: BUTTON.h }),
          ui.text('', { as: 'btnLabel', y: 4, ...oneLine(170, 42), outlineWidth: 5 }),
          ui.sprite('kit/icon/lock', { node: 'lockNode', x: -108, y: 6, ...square(54) }),
          redPoint(ui, { name: 'redNode', node: 'redNode', x: 130, y: 36 }),
        ),
        ui.node(
          { name: 'solveBtn', node: 'solveBtn', picture: 'kit/button/grey', ...BUTTON, ...HIDDEN },
          ui.sprite('kit/stamp/done', { x: -104, y: 8, ...square(70) }),
          ui.label('Claimed', { x: 22, y: 4, ...oneLine(180, 38) }),
        ),
        ui.node(
          {
            name: 'step',
            x: 14 - CARD.w / 2,
            y: CARD.h / 2 - 10,
            picture: 'MorvBundle/SmallEvents/seal',
            ...square(78),
          },
          ui.label(ready(String(number)), oneLine(50, 38)),
        ),
        ...(onward ? [ui.sprite('', { in: 'jtSprites', ...square(62), ...arrows[onward] })] : []),
      ),
    () => ({
      jtSpriteFrames: [frameAt('MorvBundle/SmallEvents/arrowLit'), frameAt('MorvBundle/SmallEvents/arrow')],
      btnbgSpriteFrames: [frameAt('kit/button/gold'), frameAt('kit/button/green')],
    }),
  );
