/*
 * Lists the total attributes, with small icons under each line for the places they come from. The
 * row is a hidden node beside the scroll, which has no rows of its own here, so code has to supply
 * them.
 */
import { bare } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';

/** A gem can sit in every slot, and twice in some. */
const MOST_SOURCES = 8;

export default bare((ui) => {
  // Shared by the gem and equip signs, which lie on the same spot and both start hidden, so one of
  // them is to be shown.
  const mark = { x: -326, y: -38, w: 50, h: 50, active: false };
  // The index gives names pos_1 to pos_8 and a step of 54, so the last icon is centred at -258 +
  // 378 = 120.
  const source = (_: unknown, i: number) =>
    ui.sprite('', { name: `pos_${i + 1}`, x: -258 + i * 54, y: -36, w: 50, h: 50, active: false });
  return popup(
    ui,
    {
      title: 'equipTotals',
      close: true,
      closeName: 'CloseBtn',
      maskName: 'SpriteSplash',
      body: ui.scroll({ name: 'Scroll', flow: { gapY: 14, paddingTop: 8, paddingBottom: 16 } }),
    },
    ui.node(
      { name: 'cellBg', picture: 'kit/panel/row', w: 880, h: 144, active: false },
      ui.sprite('MorvBundle/Equip/knob', { x: -368, y: 2, w: 112, h: 112 }),
      ui.sprite('', { name: 'sign', x: -368, y: 4, w: 84, h: 84 }),
      ui.text('', { name: 'des', x: 70, y: 28, w: 704, h: 76, fontSize: 40, align: 'left', wrap: true }),
      ui.node(
        { name: 'GemstoneItem' },
        ui.sprite('MorvBundle/Equip/tabGems', { name: 'gem', ...mark }),
        ui.sprite('MorvBundle/Equip/sword', { name: 'equip', ...mark }),
        ...Array.from({ length: MOST_SOURCES }, source),
      ),
    ),
  );
});
