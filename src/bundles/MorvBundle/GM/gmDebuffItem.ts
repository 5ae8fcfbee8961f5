/*
 * Lays out one editable debuff: its id, name and apply button in the first row and a grid of its
 * figures below. The id and the figures are all collected in the component's `boxes` under their
 * names, so a name in `FIELDS` has to match the figure the component reads.
 */
import { panel } from '#bundles/kit/Layout';
import { labelledField, toolButton, toolField } from '#bundles/MorvBundle/GM/pieces';
import { GmDebuffItemCmpt } from '#game/gm/GmDebuffItemCmpt';

/** Named after the figures of a debuff. */
const FIELDS = [
  ['time', 'gm_time'],
  ['range', 'gm_radius'],
  ['traction', 'gm_traction'],
  ['tractionForce', 'gm_tractionForce'],
  ['probability', 'gm_probability'],
  ['percentage', 'gm_percentage'],
  ['distance', 'gm_distance'],
  ['interval', 'gm_interval'],
  ['count', 'gm_count'],
  ['magnification', 'gm_magnification'],
  ['damagePercentage', 'gm_damagePercentage'],
  ['lifePercentage', 'gm_lifePercentage'],
] as const;

/**
 * Taking 152 as a whole cell, six cells and five gaps of 10 need 962 of the 964, so the twelve
 * figures fill two rows.
 */
export default panel(GmDebuffItemCmpt, (ui) =>
  ui.column(
    { picture: 'kit/panel/row', w: 1004, paddingTop: 14, paddingBottom: 20, gapY: 8 },
    ui.row(
      { w: 964, gapX: 16 },
      ui.label('gm_debuffId', { fontSize: 28 }),
      toolField(ui, '', { name: 'id', in: 'boxes', w: 160, onEnded: { method: 'onIdTyped' } }),
      ui.text('', { as: 'debuffName', grow: 1, align: 'left', fontSize: 30 }),
      toolButton(ui, 'gm_apply', { tone: 'green', w: 160, tap: 'onTapAdd' }),
    ),
    ui.grid(
      { w: 964, gapX: 10, gapY: 6 },
      ...FIELDS.map(([name, caption]) => labelledField(ui, caption, { name, in: 'boxes', w: 152 })),
    ),
  ),
);
