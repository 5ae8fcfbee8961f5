import { bare } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';

/** A gem can sit in every slot, and twice in some. */
const MOST_SOURCES = 8;

export default bare((ui) => {
  const mark = { x: -380, w: 76, h: 76, active: false };
  const source = (_: unknown, i: number) =>
    ui.sprite('', { name: `pos_${i + 1}`, x: -296 + i * 50, y: -38, w: 44, h: 44, active: false });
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
      ui.text('', { name: 'des', x: 50, y: 26, w: 736, h: 76, fontSize: 36, align: 'left', wrap: true }),
      ui.node(
        { name: 'GemstoneItem' },
        ui.sprite('MorvBundle/Equip/tabGems', { name: 'gem', ...mark }),
        ui.sprite('MorvBundle/Equip/sword', { name: 'equip', ...mark }),
        ...Array.from({ length: MOST_SOURCES }, source),
      ),
    ),
  );
});
