/*
 * Lays out the supply station: opening hours and stored amount on top, a scrolling list in the
 * middle and a claim-all button below. The list starts empty, and PhysicalPop2Cmpt gets
 * physicalPop2Item as cellPrefab for its rows.
 */
import { panel } from '#bundles/kit/Layout';
import physicalPop2Item from '#bundles/MorvBundle/shop/physicalPop2Item';
import { greyableButton, shelf } from '#bundles/screens/pass/pieces';
import { velvetPopup } from '#bundles/screens/recharge/pieces';
import { PhysicalPop2Cmpt } from '#game/recharge/stamina/PhysicalPop2Cmpt';

/**
 * Keeps the hours and the texts inside the pill in one style.
 */
const LINE = { look: 'light', fontSize: 36 } as const;

/**
 * Stored amount and maximum are separate texts, so the first can change without rewriting the
 * second.
 */
export default panel(
  PhysicalPop2Cmpt,
  (ui) =>
    velvetPopup(ui, 'violet', {
      title: 'stamina_station',
      close: 'doClose',
      w: 900,
      h: 1500,
      header: [
        shelf(ui, 'station'),
        ui.rich('', { as: 'hours', ...LINE }),
        ui.row(
          { h: 64, picture: 'kit/pill', paddingLeft: 36, paddingRight: 36, gapX: 6 },
          ui.label('cftl', LINE),
          ui.text('', { name: 'stored', as: 'stored', ...LINE }),
          ui.text('', { as: 'most', ...LINE }),
        ),
      ],
      body: ui.scroll({
        name: 'supplies',
        list: 'list',
        flow: { gapY: 14, paddingTop: 6, paddingBottom: 10 },
      }),
      footer: greyableButton(ui, 'task_claim_all', { as: 'claimAll' }, { tap: 'onTap', w: 420, h: 120 }),
    }),
  () => ({ cellPrefab: physicalPop2Item }),
);
