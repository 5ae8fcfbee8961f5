/*
 * Lays out one level of the research track: a level mark on the left, then a free lane and a paid
 * lane. Reward cells, labels and price are blank until SkillResearchItemCmpt fills them, and the
 * states of a lane overlap in one place.
 */
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { art, dealBadge, stamp } from '#bundles/screens/research/pieces';
import { cellRow } from '#bundles/screens/tasks/rows';
import { SkillResearchItemCmpt } from '#game/events/research/SkillResearchItemCmpt';

const HEIGHT = 196;
const TRACK_X = -430;
const BUTTON = { w: 190, h: 92 } as const;

/** A half of the track, filling downwards. */
const half = { x: TRACK_X, w: HEIGHT / 2 + 10, h: 30, angle: -90, tone: 'gold' } as const;
/**
 * Used for both the plain and the reached mark, so lvLabels holds two texts and both need the
 * level number.
 */
const level = { in: 'lvLabels', ...oneLine(80, 46), look: 'title' } as const;

/**
 * The bars are centred 49 above and below the middle and are 108 long, so they overlap by 10 at
 * the mark and reach 5 past the row's edges, joining neighbouring rows. The reached mark covers
 * the plain one. In paidBtn, w follows the BUTTON spread so that 210 replaces 190.
 */
export default panel(SkillResearchItemCmpt, (ui) =>
  ui.node(
    { w: 1000, h: HEIGHT },
    ui.bar({ as: 'progress1', y: HEIGHT / 4, ...half }),
    ui.bar({ as: 'progress2', y: -HEIGHT / 4, ...half }),
    ui.node({ x: TRACK_X, picture: art('mark'), ...square(116) }, ui.text('', level)),
    ui.node({ node: 'reached', x: TRACK_X, picture: art('markReached'), ...square(116) }, ui.text('', level)),
    ui.node(
      { name: 'free', x: -160, w: 400, h: 172, picture: art('freeLane') },
      cellRow(ui, { node: 'freeList', x: -108, scale: 0.86 }),
      ui.button(
        'Claim',
        { node: 'freeBtn', tap: 'onTapFree', tone: 'green', x: 84, ...BUTTON },
        redPoint(ui, { x: 86, y: 38, active: true }),
      ),
      ui.sprite('kit/icon/lock', { node: 'freeLock', x: 84, ...square(72) }),
      stamp(ui, 'task_claimed', { node: 'claimed', x: 84 }),
    ),
    ui.node(
      { name: 'paid', x: 274, w: 436, h: 172, picture: art('paidLane') },
      cellRow(ui, { node: 'paidList', x: -126, scale: 0.86 }),
      ui.button(
        '',
        { name: 'paidBtn', as: 'paidBtn', tap: 'onTapPaid', x: 72, y: -10, ...BUTTON, w: 210 },
        ui.sprite('PropIcon/item/item_10001', { x: -60, y: 4, ...square(56) }),
        ui.text('', { as: 'costLabel', x: 28, y: 4, ...oneLine(116, 38), look: 'title' }),
      ),
      stamp(ui, 'research_bought', { node: 'bought', x: 72 }),
      dealBadge(ui, 96, { node: 'dealNode', x: 178, y: 52 }, { as: 'dealLabel' }),
    ),
  ),
);
