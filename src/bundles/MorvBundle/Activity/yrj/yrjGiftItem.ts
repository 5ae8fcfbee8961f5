/*
 * Binds the shared event gift row to this event's gift component, with its own picture.
 */
import { panel } from '#bundles/kit/Layout';
import { eventGiftRow } from '#bundles/screens/fairs/offers';
import { ShopYrjItemNewCmpt } from '#game/events/darkmoon/ShopYrjItemNewCmpt';

export default panel(ShopYrjItemNewCmpt, (ui) => eventGiftRow(ui, 'MorvBundle/Tasks/pack2'));
