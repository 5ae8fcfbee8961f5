/*
 * Lays out a shared bargain: the offer with its old and current price, a log of the cuts made so
 * far, and the purchase in the footer. GuildPDDCmpt fills the blank labels, the reward row and the
 * list, whose rows come from guildPDDItem. A button beside the log heading opens the way to a
 * separate list through onTapNot.
 */
import { panel } from '#bundles/kit/Layout';
import { scrollList } from '#bundles/kit/listPopup';
import { HIDDEN, square } from '#bundles/kit/places';
import { popup } from '#bundles/kit/popup';
import { withChildren } from '#bundles/kit/slots';
import guildPDDItem from '#bundles/MorvBundle/guild/guildPDDItem';
import { inBox, lineAt, sceneWindow } from '#bundles/screens/guild/pieces';
import { haggling } from '#bundles/screens/guild/scenes';
import { emptyNote } from '#bundles/screens/social/pieces';
import { GuildPDDCmpt } from '#game/social/guild/bargain/GuildPDDCmpt';

/**
 * The old price is struck out by a thin shade, 120 by 4 and turned 12 degrees, that comes after
 * the text so as to lie over it. Its width is fixed and doesn't follow the digits, so a longer
 * price needs a longer bar, and moving one means moving the other. In the footer, btnNode and ygm
 * are both 124 high; ygm starts hidden, and swapping it for the button leaves the footer's height
 * as it was.
 */
export default panel(
  GuildPDDCmpt,
  (ui) =>
    popup(ui, {
      title: 'guildpdd',
      close: 'doClose',
      h: 1800,
      header: [
        sceneWindow(ui, haggling(), { h: 400, y: 14 }),
        ui.node(
          { name: 'offer', picture: 'kit/panel/dark', w: 880, h: 280 },
          ui.row({ name: 'rewardList', node: 'rewardList', x: -210, y: 36, gapX: 20 }),
          ui.label('yuanjia', { look: 'light', ...lineAt(10, 88, 180, 30) }),
          ui.text('', { as: 'priceOld', look: 'light', ...inBox(150, 48), x: 330, y: 88 }),
          ui.sprite('kit/shade', { color: '#ff4f5e', x: 330, y: 86, w: 120, h: 4, angle: 12 }),
          ui.label('guildPriceNow', { look: 'gold', ...lineAt(10, 8, 160, 34) }),
          ui.sprite('PropIcon/item/item_10001', { ...square(68), x: 210, y: 8 }),
          ui.text('', { name: 'priceNow', as: 'priceNow', look: 'gold', ...inBox(160, 68), x: 330, y: 8 }),
          ui.text('', { as: 'kjLabel', look: 'light', ...inBox(400, 30), x: -210, y: -92 }),
          ui.text('', { as: 'kjLabel2', look: 'light', ...inBox(400, 30), x: 210, y: -92 }),
        ),
        ui.node(
          { name: 'log', w: 880, h: 72 },
          ui.label('kjrz', lineAt(-430, 0, 330, 36)),
          ui.button('guildpddnot', { tap: 'onTapNot', tone: 'blue', x: 220, w: 440, h: 76, size: 30 }),
        ),
      ],
      body: withChildren(
        scrollList(ui, { list: 'list', gap: 10 }),
        emptyNote(ui, 21, 'guildNoCuts', { node: 'emptyNode', floats: true, y: -30 }),
      ),
      footer: [
        ui.button('', { node: 'btnNode', tap: 'onTap', w: 440, h: 124, caption: { as: 'btnLabel' } }),
        ui.row(
          { name: 'ygm', node: 'ygm', h: 124, gapX: 14, ...HIDDEN },
          ui.sprite('kit/stamp/done', square(90)),
          ui.label('Purchased', { look: 'good', fontSize: 48 }),
        ),
      ],
    }),
  () => ({ itemPrefab: guildPDDItem }),
);
