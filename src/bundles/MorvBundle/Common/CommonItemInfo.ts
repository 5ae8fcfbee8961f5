/*
 * Lays out the item information card: a quality strip with icon, name and count, then the
 * description and two titled sections for effect and sources. The texts and sections are bound as
 * nodes of CommonItemInfo, which fills them.
 */
import { CELL } from '#bundles/kit/cellEffects';
import { panel } from '#bundles/kit/Layout';
import type { FieldFor, LayoutText } from '#bundles/kit/options';
import type { Ui } from '#bundles/kit/Ui';
import { tipCard, tipSheet } from '#bundles/screens/items/pieces';
import type { Piece } from '#engine/layout';
import type { Node } from '#engine/Node';
import { CommonItemInfo } from '#game/city/items/CommonItemInfo';

const BODY = { color: '#f1ebff', fontSize: 34 } as const;

/**
 * The divider and the title lie inside the bound column, so hiding the section node removes them
 * together with the text. The type of `node` admits just those fields of CommonItemInfo that hold
 * a Node.
 */
function section(
  ui: Ui<CommonItemInfo>,
  node: FieldFor<CommonItemInfo, Node>,
  title: LayoutText,
  text: Piece,
): Piece {
  return ui.column(
    { node, align: 'start', gapY: 8, paddingTop: 10 },
    ui.sprite('kit/shade', { w: 628, h: 3, opacity: 40 }),
    ui.label(title, { look: 'gold', fontSize: 32 }),
    text,
  );
}

export default panel(CommonItemInfo, (ui) => {
  // The left anchor keeps name and count flush at x -130. They end at -130 + 430 = 300, inside the
  // strip's edge at 314.
  const line = { x: -130, anchor: [0, 0.5], w: 430 } as const;
  return tipSheet(
    ui,
    tipCard(
      ui,
      { node: 'infoBg', w: 700 },
      ui.sprite(
        '',
        { node: 'qualityBg', w: 628, h: 186 },
        ui.sprite(
          'kit/frame/1',
          { node: 'propItem', ...CELL, x: -222, y: 3 },
          ui.sprite('', { name: 'PropsIcon', w: 120, h: 120, y: 4 }),
        ),
        ui.text('', { node: 'itemName', look: 'title', fontSize: 46, y: 34, ...line }),
        ui.text('', { node: 'itemCount', look: 'light', fontSize: 32, y: -30, ...line }),
      ),
      ui.node({ h: 0 }),
      ui.text('', { node: 'itemInfo', ...BODY }),
      section(ui, 'effect', 'item_effect', ui.rich('', { node: 'effect_des', ...BODY, color: '#a5ec85' })),
      section(ui, 'from', 'item_sources', ui.text('', { node: 'from_des', ...BODY, w: 440 })),
    ),
  );
});
