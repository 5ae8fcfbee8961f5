/*
 * Lays out a popup with a rule text, a three-column scroll of books, an ad button and an upgrade
 * button with its price. Nodes are found by name, and the inactive `BookNode` is the pattern for
 * the scroll's entries.
 */
import { adSign } from '#bundles/kit/adSign';
import { redPoint } from '#bundles/kit/itemCell';
import { bare } from '#bundles/kit/Layout';
import { FROM_LEFT } from '#bundles/kit/places';
import { popup } from '#bundles/kit/popup';
import book from '#bundles/MorvBundle/Castle/BookNode';

/**
 * The empty `caption` asks for a caption with default settings.
 */
const BUTTON = { w: 400, h: 120, caption: {} };
/**
 * Puts the buttons' top edge at -360, below the scroll's lower edge at -262.
 */
const BUTTONS_Y = -420;

/**
 * Price and start button share `upgradeNode`, so they can be moved or hidden as one. The price
 * text is anchored at its left end and grows away from the item icon.
 */
export default bare((ui) =>
  popup(
    ui,
    { title: '', close: true, closeOutside: true, closeName: 'CloseBtn', maskName: 'BackGround', h: 1160 },
    ui.text('', { name: 'rule', fontSize: 34, w: 860, h: 84, y: 470, wrap: true }),
    ui.scroll({
      name: 'scroll',
      picture: 'kit/panel/dark',
      w: 880,
      h: 680,
      y: 78,
      columns: 3,
      flow: { gapX: 0, gapY: 0, paddingTop: 24 },
    }),
    ui.button(
      '',
      { name: 'adBtn', tone: 'blue', ...BUTTON, x: -235, y: BUTTONS_Y },
      adSign(ui, { w: 64, h: 64, x: -176, y: 56 }),
      redPoint(ui, { x: 186, y: 50 }),
    ),
    ui.node(
      { name: 'upgradeNode', y: BUTTONS_Y },
      ui.sprite('PropIcon/item/item_200001', { w: 72, h: 72, x: -70, y: 108 }),
      ui.rich('', { name: 'RLab', fontSize: 42, x: -24, y: 108, anchor: FROM_LEFT }),
      ui.button('', { name: 'startBtn', tone: 'green', ...BUTTON }),
    ),
    ui.use(book, { name: 'BookNode', active: false }),
  ),
);
