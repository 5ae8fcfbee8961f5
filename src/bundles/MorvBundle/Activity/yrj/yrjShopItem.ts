/*
 * Binds the shared exchange card to this event's shop component, with the event's tray picture.
 */
import { panel } from '#bundles/kit/Layout';
import { eventExchangeCard } from '#bundles/screens/fairs/offers';
import { ShopYrjItemCmpt } from '#game/events/darkmoon/ShopYrjItemCmpt';

export default panel(ShopYrjItemCmpt, (ui) => eventExchangeCard(ui, 'MorvBundle/Fairs/darkmoon/tray'));
