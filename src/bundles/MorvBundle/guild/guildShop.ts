/*
 * Shows the guild shop as a grid, with the player's guild coins counted in the header.
 */
import { panel } from '#bundles/kit/Layout';
import { listPopup } from '#bundles/kit/listPopup';
import { square } from '#bundles/kit/places';
import guildShopItem from '#bundles/MorvBundle/guild/guildShopItem';
import { ROW } from '#bundles/screens/guild/pieces';
import { GuildShopCmpt } from '#game/social/guild/work/GuildShopCmpt';

/**
 * Three cards of 296 already need 888 units before any gaps, hence the popup's extra width.
 * Widening a card or adding a column means revisiting this figure.
 */
export default panel(
  GuildShopCmpt,
  (ui) =>
    listPopup(ui, {
      title: 'guildShop',
      close: 'doClose',
      w: ROW + 40,
      h: 1560,
      header: ui.row(
        { gapX: 14 },
        ui.sprite('PropIcon/item/item_GCoin', square(68)),
        ui.label('guildCoins', { fontSize: 36 }),
        ui.text('', { as: 'itemCount', look: 'gold', fontSize: 42 }),
      ),
      list: 'list',
      columns: 3,
    }),
  () => ({ shopItemPrefab: guildShopItem }),
);
