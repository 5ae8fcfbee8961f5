/*
 * Lists the possible wash terms in a popup, one starred line of text per row.
 */
import { bare } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';

/**
 * The row's text shrinks to fit 750 by 104, so a long term keeps the fixed row height of 124.
 */
export default bare((ui) =>
  popup(ui, {
    title: 'wash_terms',
    close: true,
    closeName: 'CloseBtn',
    maskName: 'SpriteSplash',
    h: 1010,
    body: ui.list(
      { name: 'Scroll', gapY: 12, margin: 8 },
      ui.node(
        { name: 'cellBg', picture: 'kit/panel/row', w: 872, h: 124 },
        ui.sprite('kit/star', { x: -384, w: 48, h: 48 }),
        ui.text('', { name: 'des', x: 36, w: 750, h: 104, fontSize: 34, align: 'left', overflow: 'shrink' }),
      ),
    ),
  }),
);
