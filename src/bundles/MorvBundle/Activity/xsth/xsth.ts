/*
 * Lays out a popup of six chained offer cards in two columns, with a heading, a clock and a
 * closing hint around them. The `path` table drives the cards: its order gives each card its
 * number and row, and its entries give the column and the arrow to the next card.
 */
import { panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import { fitted, oneLine } from '#bundles/kit/texts';
import { CARD, GAP, type Onward, offerCard } from '#bundles/screens/smallEvents/offerCard';
import { clock } from '#bundles/screens/smallEvents/pieces';
import { XsthCmpt } from '#game/events/small/XsthCmpt';

/** The chain winds down the panel: each card's side, and the way to the next one. */
const path: readonly (readonly [side: number, onward: Onward])[] = [
  [-1, 'right'],
  [1, 'down'],
  [1, 'left'],
  [-1, 'down'],
  [-1, 'right'],
  [1, undefined],
];

/**
 * Two entries share a row, so the order in `path` matters: indexes 2 and 3 both give row 1, one
 * card height plus a gap below y 210.
 */
export default panel(XsthCmpt, (ui) =>
  popup(
    ui,
    { close: 'doClose', w: 1000, h: 1660, picture: 'MorvBundle/SmallEvents/velvet' },
    ui.sprite('MorvBundle/SmallEvents/giftShop', { y: 630, w: 970, h: 370 }),
    ui.label('offers_title', { x: -130, y: 690, ...oneLine(640, 68), look: 'gold', outlineWidth: 7 }),
    ui.label('offers_note', { x: -130, y: 606, ...fitted(620, 56, 36), wrap: false }),
    clock(ui, { node: 'timeNode', x: -130, y: 516 }, { as: 'timeLabel' }),
    ...path.map(([side, onward], i) =>
      ui.use(offerCard(i + 1, onward), {
        nodeIn: 'listNodes',
        x: (side * (CARD.w + GAP.x)) / 2,
        y: 210 - Math.floor(i / 2) * (CARD.h + GAP.y),
      }),
    ),
    ui.label('点击空白处关闭弹窗', { y: -778, ...oneLine(600, 34) }),
  ),
);
