/*
 * Lays out one player's row for both raid pop-ups: the head on the left, lines of text in the
 * middle and the buttons on the right. PvpEliteItemCmpt fills the empty texts and gets the taps.
 */
import { panel } from '#bundles/kit/Layout';
import { FROM_LEFT, HIDDEN } from '#bundles/kit/places';
import playerHead from '#bundles/MorvBundle/acom/playerHead';
import { PvpEliteItemCmpt } from '#game/modes/raid/invites/PvpEliteItemCmpt';

/**
 * Spread it before any value that differs: the name line gets its height of 52 only because h
 * follows the spread.
 */
const LINE = { w: 430, h: 44, wrap: false, align: 'left' } as const;

/**
 * friendNode and applyNode share x 314, so show one at a time; applyNode starts hidden. Its
 * buttons clear each other by 10: accept spans y 6 to 86, decline -76 to -4.
 */
export default panel(PvpEliteItemCmpt, (ui) =>
  ui.sprite(
    'kit/panel/row',
    { as: 'bg', w: 880, h: 200 },
    ui.use(playerHead, { as: 'playerHead', x: -346 }),
    ui.column(
      { x: -250, y: 4, w: 430, anchor: FROM_LEFT, align: 'start', gapY: 2 },
      ui.text('', { as: 'playerNameLabel', fontSize: 38, ...LINE, h: 52 }),
      ui.text('', { as: 'playerLevelLabel', look: 'faint', fontSize: 30, ...LINE }),
      ui.text('', { as: 'typeLabel', look: 'bad', fontSize: 32, ...LINE }),
      ui.text('', { as: 'EliteAssistTimesLb', look: 'faint', fontSize: 26, ...LINE, ...HIDDEN }),
    ),
    ui.node(
      { name: 'friendNode', node: 'friendNode', x: 314 },
      ui.text('', { as: 'timeLabel', look: 'faint', fontSize: 48, w: 200, h: 70, wrap: false }),
      ui.button('yq', { node: 'btnNode', tone: 'green', w: 200, h: 96, tap: 'onTapTJP' }),
    ),
    ui.node(
      { node: 'applyNode', x: 314, ...HIDDEN },
      ui.button('raid_accept', { tone: 'green', w: 200, h: 80, y: 46, tap: 'onTapTY' }),
      ui.button('raid_decline', { tone: 'red', w: 200, h: 72, y: -40, tap: 'onTapJJ' }),
    ),
  ),
);
