/*
 * Draws one group of the lineup: a head with a title plate and a drag hint, over a grid of four
 * columns made from lineupSkillItem.
 */
import { frameAt } from '#bundles/kit/art';
import { panel } from '#bundles/kit/Layout';
import { oneLine } from '#bundles/kit/texts';
import lineupSkillItem from '#bundles/MorvBundle/lineup/lineupSkillItem';
import { LineupGroupItemCmpt } from '#game/hero/glyphs/LineupGroupItemCmpt';

const WIDTH = 940;

/**
 * The title plate starts without a picture, and two frames are passed along for the component to
 * choose from. In the 940 wide head the plate spans -470 to -170 and the hint -130 to 470, so they
 * meet both edges without touching.
 */
export default panel(
  LineupGroupItemCmpt,
  (ui) =>
    ui.column(
      { w: WIDTH, gapY: 4 },
      ui.node(
        { name: 'head', w: WIDTH, h: 50 },
        ui.sprite(
          '',
          { name: 'titleBg', as: 'titleBg', x: -320, w: 300, h: 48 },
          ui.text('', { ...oneLine(270, 32), name: 'title', as: 'title', y: 2, outlineWidth: 0 }),
        ),
        ui.label('glyphDragHint', { ...oneLine(600, 28), x: 170, align: 'right', color: '#d9d2ff' }),
      ),
      ui.grid({ name: 'list', node: 'list', w: WIDTH, columns: 4, spread: true, gapY: 12 }),
    ),
  () => ({
    itemPrefab: lineupSkillItem,
    titleBg1: frameAt('MorvBundle/lineup/title1'),
    titleBg2: frameAt('MorvBundle/lineup/title2'),
  }),
);
