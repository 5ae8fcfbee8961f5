/*
 * Builds the popup with the star levels of a dress: a scroll list, the price and a button. The
 * list starts empty, and texts are filled through node names.
 */
import { bare } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import { fitted } from '#bundles/kit/texts';

/**
 * Shared by the row and its mask so that the mask covers the row exactly.
 */
const ROW = { w: 860, h: 140 };

/**
 * `cell` is an inactive pattern for the list rows. Its mask comes last, dimming star and text
 * while the lock on it shows. The list ends at 104 - 395 = -291, above the price pill, whose top
 * is at -312.
 */
export default bare((ui) =>
  popup(
    ui,
    { title: '', close: true, h: 1180 },
    ui.scroll({ name: 'scroll', w: 880, h: 790, y: 104, flow: { paddingTop: 8 } }),
    ui.node(
      { name: 'cell', picture: 'kit/panel/row', ...ROW, active: false },
      ui.sprite('kit/star', { x: -360, w: 100, h: 100 }),
      ui.text('', { name: 'level', ...fitted(60, 56, 42), x: -360, y: -4 }),
      ui.text('', { name: 'lab', w: 620, h: 110, fontSize: 32, wrap: true, align: 'left', x: 20 }),
      ui.sprite(
        'ui/Dress/cardShade',
        { name: 'mask', ...ROW, opacity: 110 },
        ui.sprite('kit/icon/lock', { x: 380, w: 60, h: 60 }),
      ),
    ),
    ui.node(
      { name: 'currencyNode', picture: 'kit/pill', y: -350, w: 330, h: 76 },
      ui.sprite('', { name: 'currency', x: -118, y: 4, w: 88, h: 88 }),
      ui.rich('', { name: 'txt', x: 36, w: 220, fontSize: 42 }),
    ),
    ui.button('', { name: 'BtnStarUp', tone: 'green', y: -476, w: 420, h: 120, caption: {} }),
  ),
);
