/*
 * Lays out the stone merging popup: the recipe on top, then the stones to be used up, the
 * products, the notes and the merge button.
 */
import { bare } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import { recipe, tray } from '#bundles/screens/gems/workbench';

/**
 * Labels without a name are fixed wording. Those that code has to reach, such as upgrades, carry
 * one.
 */
export default bare((ui) =>
  popup(ui, {
    title: 'merge_title',
    close: true,
    closeName: 'CloseBtn',
    maskName: 'SpriteSplash',
    h: 1380,
    header: [recipe(ui), ui.text('', { name: 'rolu', fontSize: 32 })],
    body: [
      ui.label('merge_consumes', { look: 'faint', fontSize: 30, align: 'left' }),
      tray(ui, { name: 'Scroll' }),
      ui.text('', { name: 'products', fontSize: 34 }),
      ui.label('merge_upgrades', { name: 'upgrades', look: 'bad', fontSize: 30 }),
      ui.label('merge_keeps', { look: 'faint', fontSize: 30 }),
      ui.button('merge_go', { name: 'mergerBtn', tone: 'green', w: 400, h: 120 }),
    ],
  }),
);
