/*
 * Lays out one gem in a row: description, quality controls and an action button. Both step buttons
 * call `onStep` and differ only in `data`, a string of -1 or 1. The quality controls sit in
 * `qualityNode`, so the component can handle them as a group.
 */
import { panel } from '#bundles/kit/Layout';
import { toolButton, toolField } from '#bundles/MorvBundle/GM/pieces';
import { GmGemItemCmpt } from '#game/gm/GmGemItemCmpt';
import { ready } from '#main/lang/TextKey';

const STEP = { w: 60, h: 60, size: 32 };

/**
 * The paddings, gaps, quality group (364) and button (136) leave 438 for the description. The
 * button's caption is a blank placeholder that the component replaces through `btnLabel`, so one
 * layout can serve different actions.
 */
export default panel(GmGemItemCmpt, (ui) =>
  ui.row(
    { picture: 'kit/panel/row', w: 1004, h: 126, gapX: 12, paddingLeft: 24, paddingRight: 18, grows: false },
    ui.text('', { as: 'desc', grow: 1, h: 112, align: 'left', fontSize: 28 }),
    ui.row(
      { node: 'qualityNode', gapX: 8 },
      ui.text('', { as: 'qualityLabel', w: 150, fontSize: 28, look: 'faint' }),
      toolButton(ui, ready('-'), { ...STEP, tap: 'onStep', data: '-1' }),
      toolField(ui, '', { as: 'edit', w: 70, onEnded: { method: 'onTyped' } }),
      toolButton(ui, ready('+'), { ...STEP, tap: 'onStep', data: '1' }),
    ),
    toolButton(ui, ready(' '), { w: 136, h: 64, tone: 'gold', tap: 'onTap', caption: { as: 'btnLabel' } }),
  ),
);
