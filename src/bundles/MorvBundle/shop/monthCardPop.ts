/*
 * Lays out a popup with two empty parents of month card size, one for each shop card, which
 * MonthCardPopCmpt has to fill.
 */
import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { popup } from '#bundles/kit/popup';
import { MONTH_CARD } from '#bundles/screens/recharge/monthCard';
import { MonthCardPopCmpt } from '#game/recharge/cards/MonthCardPopCmpt';

/**
 * The help icon is placed by edges and passed after the options, so it stays out of the body's
 * stacking.
 */
export default panel(MonthCardPopCmpt, (ui) =>
  popup(
    ui,
    {
      title: 'card_title',
      close: 'doClose',
      picture: 'kit/panel/dark',
      w: 1020,
      body: [
        ui.node({ node: 'shopCard1Parent', ...MONTH_CARD }),
        ui.node({ node: 'shopCard2Parent', ...MONTH_CARD }),
      ],
    },
    ui.tappable({
      name: 'help',
      picture: 'kit/icon/help',
      ...square(72),
      edges: { left: 16, top: -26 },
      tap: 'onHelp',
    }),
  ),
);
