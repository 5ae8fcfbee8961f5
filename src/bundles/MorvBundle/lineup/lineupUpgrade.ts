/*
 * Builds the popup that shows one glyph's current and next level, its effect at the various
 * levels, and the cost of an upgrade. The showcase is the header, rows of `lineupUpgradeItem` fill
 * the list, and two buttons lead to `onTapUse` and `onTapUpgrade`. Title, captions and texts start
 * empty and are bound to `LineupUpgradeCmpt`.
 */
import { panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import { oneLine } from '#bundles/kit/texts';
import { turningRays } from '#bundles/kit/turningRays';
import type { Ui } from '#bundles/kit/Ui';
import lineupUpgradeItem from '#bundles/MorvBundle/lineup/lineupUpgradeItem';
import { glyphFrames, levelStars, sparks } from '#bundles/screens/glyphs/pieces';
import { LineupUpgradeCmpt, ROW_PITCH } from '#game/hero/glyphs/LineupUpgradeCmpt';

/**
 * Must equal the height of `lineupUpgradeItem`, because the list's gap is `ROW_PITCH` less this
 * value. That puts the rows exactly one pitch apart.
 */
const ROW_HEIGHT = 138;

/**
 * The pills `stars` and `starsUnlock` share the place left of the arrow. With one of them hidden
 * the row takes 290 + 20 + 56 + 20 + 290 = 676 of the 880 available; with both it would need 986.
 * The prefixes `star1` and `star2` keep the two sets of stars apart.
 */
const showcase = (ui: Ui<LineupUpgradeCmpt>) =>
  ui.node(
    { name: 'showcase', w: 880, h: 430, picture: 'MorvBundle/lineup/bar' },
    turningRays(ui, 400, { y: 80, speed: 12 }),
    ui.sprite(
      '',
      { name: 'fg', as: 'fg', y: 80, w: 236, h: 236 },
      ui.sprite('', { name: 'skillIcon', as: 'skillIcon', w: 158, h: 158 }),
    ),
    ui.text('', { ...oneLine(700, 48), name: 'name', as: 'nameLabel', y: -72 }),
    ui.row(
      { name: 'levels', y: -148, h: 68, gapX: 20 },
      ui.sprite(
        'kit/pill',
        { node: 'stars', w: 290, h: 68 },
        levelStars(ui, 'star1', 50, { node: 'stars1' }),
      ),
      ui.sprite(
        'kit/pill',
        { node: 'starsUnlock', w: 290, h: 68 },
        ui.label('glyphLocked', { ...oneLine(250, 34), color: '#bdb6dd' }),
      ),
      ui.sprite('MorvBundle/lineup/next', { node: 'sharp', w: 56, h: 56 }),
      ui.sprite('kit/pill', { node: 'stars2', w: 290, h: 68 }, levelStars(ui, 'star2', 50)),
    ),
    sparks(ui, 'sparks', 0, 80),
  );

/**
 * The list is four pitches high, so it shows about four rows before it has to scroll.
 */
export default panel(
  LineupUpgradeCmpt,
  (ui) =>
    popup(ui, {
      title: '',
      titleLabel: { as: 'title' },
      close: 'doClose',
      header: showcase(ui),
      body: [
        ui.scroll({
          name: 'ScrollView',
          as: 'scroll',
          list: 'list',
          w: 880,
          h: 4 * ROW_PITCH,
          flow: { gapY: ROW_PITCH - ROW_HEIGHT, paddingTop: 4, paddingBottom: 8 },
        }),
        ui.row(
          { name: 'cost', h: 90, gapX: 14 },
          ui.sprite('', { name: 'consumIcon', as: 'consumIcon', w: 90, h: 90 }),
          ui.text('', {
            name: 'consumLabel',
            as: 'consumLabel',
            look: 'light',
            fontSize: 44,
            overflow: 'none',
          }),
        ),
      ],
      footer: [
        ui.button('', {
          node: 'btn2Node',
          tone: 'blue',
          w: 340,
          tap: 'onTapUse',
          caption: { as: 'btn2Label' },
        }),
        ui.button('', {
          node: 'btn1Node',
          tone: 'green',
          w: 340,
          tap: 'onTapUpgrade',
          caption: { as: 'btn1Label' },
        }),
      ],
    }),
  () => ({ ...glyphFrames(), itemPrefab: lineupUpgradeItem }),
);
