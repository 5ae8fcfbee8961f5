/*
 * Lays out a tool panel for gems with two lists that share one item layout. The upper list is
 * rendered by `onRenderActive`, the lower by `onRenderOffered`, and a row of tabs above the lower
 * one chooses a gem family. The form for adding a gem by id and quality sits in `panelAdd`, which
 * starts hidden.
 */
import { panel } from '#bundles/kit/Layout';
import { HIDDEN, square } from '#bundles/kit/places';
import item from '#bundles/MorvBundle/GM/gmGemItem';
import { buttonGrid, labelledField, toolButton, toolPanel } from '#bundles/MorvBundle/GM/pieces';
import { GmGemCmpt } from '#game/gm/GmGemCmpt';

/**
 * Ten tabs of 88 with nine gaps of 10 take 970 of the 1004 available, so there is no room for
 * another at this size.
 */
const TAB = { w: 88, h: 76 };
/**
 * Each number is the tab's `data` and part of its picture's path, so a new family needs a picture
 * too. The tab for all gems sends `'0'`, which must stay unused here.
 */
const FAMILIES = [1, 2, 3, 4, 5, 6, 7, 8, 9];

export default panel(GmGemCmpt, (ui) => {
  // The id and quality boxes share one handler, since either may change the gem described beside
  // them.
  const onEnded = { method: 'onTyped' } as const;
  // A family tab brings its own `Checkmark`, placed before the family picture so that the picture
  // stays in front.
  return toolPanel(
    ui,
    { title: 'gm_gemList', close: 'doClose', h: 1880 },
    ui.list({ as: 'list', gapY: 8, onRender: { method: 'onRenderActive' } }, item),
    buttonGrid(
      ui,
      toolButton(ui, 'gm_addGem', { w: 250, tap: 'onTapAdd' }),
      toolButton(ui, 'gm_resetGems', { w: 250, tone: 'violet', tap: 'loadGems' }),
      toolButton(ui, 'gm_clearGems', { w: 250, tone: 'red', tap: 'clearGems' }),
    ),
    ui.row(
      { node: 'panelAdd', w: 1004, gapX: 14, ...HIDDEN },
      labelledField(ui, 'gm_gemId', { as: 'edit1', w: 150, onEnded }),
      labelledField(ui, 'gm_quality', { as: 'edit2', w: 110, onEnded }),
      ui.column(
        { grow: 1, align: 'start' },
        ui.label('gm_qualityRange', { as: 'qualityLabel', param: '1-7', fontSize: 28, look: 'faint' }),
        ui.text('', { as: 'desc', h: 74, align: 'left', fontSize: 28 }),
      ),
      toolButton(ui, 'gm_add', { w: 130, tone: 'green', tap: 'createGem' }),
    ),
    ui.toggleGroup(
      { w: 1004, h: TAB.h, gap: 10 },
      ui.toggle('gm_allGems', { ...TAB, tap: 'onTapToggle', data: '0', checked: true }),
      ...FAMILIES.map((family) =>
        ui.toggle(
          '',
          { ...TAB, tap: 'onTapToggle', data: `${family}` },
          ui.sprite('kit/button/gold', { name: 'Checkmark', ...TAB }),
          ui.sprite(`PropIcon/gemFamily/${family}`, { ...square(52), y: 4 }),
        ),
      ),
    ),
    ui.list({ as: 'list2', gapY: 8, onRender: { method: 'onRenderOffered' } }, item),
  );
});
