/*
 * Builds a panel with four override fields on top, then two lists and a grid of buttons that call
 * the component's tap methods. The lists start empty; the second function hands the component the
 * row, item and card list layouts to fill them with.
 */
import { panel } from '#bundles/kit/Layout';
import { HIDDEN } from '#bundles/kit/places';
import cardList from '#bundles/MorvBundle/GM/gmCardList';
import item from '#bundles/MorvBundle/GM/gmSkillItem';
import row from '#bundles/MorvBundle/GM/gmSkillRow';
import { buttonGrid, labelledField, toolButton, toolPanel } from '#bundles/MorvBundle/GM/pieces';
import { GmSkillCmpt } from '#game/gm/skills/GmSkillCmpt';
import type { TextKey } from '#main/lang/TextKey';

/**
 * Each key serves twice: it names the field within `overrides`, and it's the data that the button
 * beside it passes to setData. So a field and its button can't drift apart.
 */
const OVERRIDES = {
  E1: 'gmskill_attack',
  E2: 'gmskill_critical',
  E3: 'gmskill_haste',
  E4: 'gmskill_criticalDamage',
} satisfies Record<string, TextKey>;

/**
 * The four pairs fill the panel's inner width exactly: 4 × (156 + 6 + 74) + 3 × 20 = 1004, which
 * is 1060 less the paddings of 28.
 */
export default panel(
  GmSkillCmpt,
  (ui) =>
    toolPanel(
      ui,
      { title: 'gmskill_title', close: 'doClose' },
      ui.row(
        { gapX: 20 },
        ...Object.entries(OVERRIDES).map(([name, text]) =>
          ui.row(
            { gapX: 6, align: 'end' },
            labelledField(ui, text, { name, in: 'overrides', w: 156 }),
            toolButton(ui, 'gmskill_ok', { w: 74, h: 60, tone: 'green', tap: 'setData', data: name }),
          ),
        ),
      ),
      ui.column({ node: 'list', gapY: 8 }),
      ui.scroll({ node: 'detailView', list: 'details', w: 1004, h: 900, flow: { gapY: 24 }, ...HIDDEN }),
      buttonGrid(
        ui,
        toolButton(ui, 'gmskill_all', { w: 240, tap: 'onTapAllSkills' }),
        toolButton(ui, 'gmskill_taken', { w: 240, tap: 'onTapTaken' }),
        toolButton(ui, 'gmskill_details', { w: 240, tone: 'violet', tap: 'onTapDetails' }),
      ),
    ),
  () => ({ rowPrefab: row, itemPrefab: item, cardListPrefab: cardList }),
);
