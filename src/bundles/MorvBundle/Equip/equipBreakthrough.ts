/*
 * Lays out the older quality screen: the piece, its current and next quality, a space for
 * attribute rows, and two priced actions. Bindings with "as" and "node" tie the pieces to fields
 * of EquipBreakthroughCmpt, which also receives the taps. The pattern for an attribute row and the
 * success picture are in the tree from the start but inactive.
 */
import { RISEN } from '#bundles/kit/colors';
import { panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import { fitted } from '#bundles/kit/texts';
import { nextArrow } from '#bundles/screens/equip/pieces';
// biome-ignore lint/style/noRestrictedImports: this is that older screen's own layout
import { EquipBreakthroughCmpt } from '#game/equip/upgrade/older/EquipBreakthroughCmpt';

export default panel(EquipBreakthroughCmpt, (ui) => {
  // The parameter admits only the two cost fields, so a mistyped binding fails at compile time.
  // Both prices show the same shard icon.
  const price = (as: 'lab_costBreakthrough' | 'lab_costRandom') =>
    ui.row({ gapX: 10 }, ui.sprite('PropIcon/item/item_EqptShard', { w: 60, h: 60 }), ui.text('', { as }));
  // The quality line, the attribute space and the hidden attribute row all take their size from
  // here, so they stay equal. The const assertion keeps the picture's path a literal type instead
  // of widening it to string.
  const row = { picture: 'MorvBundle/Equip/slate', w: 880, h: 96 } as const;
  // The texts in attrUpItemNode have plain names, not component fields, so they are found from the
  // row they belong to. The success node follows the dialog's content and has no position of its
  // own, which leaves it centred over the popup.
  return popup(
    ui,
    {
      title: 'forgeQuality',
      close: 'doClose',
      body: [
        ui.sprite(
          '',
          { as: 'spr_panelBg', w: 220, h: 220 },
          ui.sprite('', { as: 'equipIcon', w: 180, h: 180 }),
        ),
        ui.text('', { as: 'equipName', fontSize: 44 }),
        ui.node(
          row,
          ui.text('', { as: 'lab_curQuality', ...fitted(340, 70, 42), x: -220 }),
          nextArrow(ui, { node: 'nextQualityNode' }),
          ui.text('', { as: 'lab_nextQuality', ...fitted(340, 70, 42), x: 220 }),
        ),
        ui.node({ node: 'basicContent', w: row.w, h: row.h }),
      ],
      footer: [
        ui.column(
          { node: 'ranDomNode', w: 340, gapY: 10 },
          price('lab_costRandom'),
          ui.button('forgeGoWash', { node: 'randomButton', tap: 'onTapRandom', tone: 'blue' }),
        ),
        ui.column(
          { node: 'breakNode', w: 340, gapY: 10 },
          price('lab_costBreakthrough'),
          ui.button('forgeQuality', { node: 'breakButton', tap: 'onTapBreakthrough', tone: 'green' }),
        ),
      ],
    },
    ui.node(
      { node: 'attrUpItemNode', ...row, active: false },
      ui.text('', { name: 'quality1', ...fitted(340, 70, 38), x: -220 }),
      nextArrow(ui, { name: '上箭头' }),
      ui.text('', { name: 'quality2', ...fitted(340, 70, 38), x: 220, color: RISEN }),
    ),
    ui.node(
      { name: 'success', active: false },
      ui.sprite('kit/rays', { as: 'spr_breakSuccess', w: 900, h: 900 }),
      ui.label('btSuccess', { ...fitted(760, 110, 72), look: 'title' }),
    ),
  );
});
