/*
 * Builds the preview popup for SysOpenCmpt, with a picture header above a scrolling list.
 */
import { panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import { fitted } from '#bundles/kit/texts';
import sysOpenItem from '#bundles/MorvBundle/sysOpen/sysOpenItem';
import { SysOpenCmpt } from '#game/events/small/SysOpenCmpt';

/**
 * The list starts empty, and ret is the row layout for it. The note spans -410 to 70, which keeps
 * it on the left part of the 880 wide header.
 */
export default panel(
  SysOpenCmpt,
  (ui) =>
    popup(ui, {
      title: 'preview_title',
      close: 'onTap',
      h: 1600,
      header: ui.sprite(
        'MorvBundle/SmallEvents/road',
        { w: 880, h: 260 },
        ui.label('preview_note', { x: -170, y: 56, ...fitted(480, 110, 38), wrap: true }),
      ),
      body: ui.scroll({ as: 'sortBox', list: 'list', flow: { gapY: 14, paddingTop: 8, paddingBottom: 16 } }),
    }),
  () => ({ ret: sysOpenItem }),
);
