/*
 * Builds one gift pack row of the treasure event from the shared event gift layout.
 */
import { panel } from '#bundles/kit/Layout';
import { eventGiftRow } from '#bundles/screens/fairs/offers';
import { ShopLabourDayItemNewCmpt } from '#game/events/treasure/ShopLabourDayItemNewCmpt';

export default panel(ShopLabourDayItemNewCmpt, (ui) => eventGiftRow(ui, 'MorvBundle/Tasks/pack0'));
