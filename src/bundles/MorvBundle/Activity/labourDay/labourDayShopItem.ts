/*
 * Builds one card of the treasure exchange popup from the shared event exchange layout.
 */
import { panel } from '#bundles/kit/Layout';
import { eventExchangeCard } from '#bundles/screens/fairs/offers';
import { ShopLabourDayItemCmpt } from '#game/events/treasure/ShopLabourDayItemCmpt';

export default panel(ShopLabourDayItemCmpt, (ui) => eventExchangeCard(ui, 'MorvBundle/Fairs/treasure/tray'));
