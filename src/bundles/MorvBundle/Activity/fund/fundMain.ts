/*
 * Lays out the fund screen: a banner with title, hint and rebate, a board with two priced track
 * heads above the reward rows, and a sideways bar of fund types. FundMainCmpt fills the rows from
 * fundItem and the bar from fundTypeItem.
 */
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import fundItem from '#bundles/MorvBundle/Activity/fund/fundItem';
import fundTypeItem from '#bundles/MorvBundle/Activity/fund/fundTypeItem';
import { BAR, board, offerScreen, PITCH, TEXT_X, TITLE_PLACE } from '#bundles/screens/pass/page';
import { LIST_WIDTH, trackHeads } from '#bundles/screens/pass/tracks';
import { BANNER } from '#bundles/screens/tasks/banners';
import { FundMainCmpt } from '#game/recharge/funds/FundMainCmpt';

/**
 * Both price texts go into the one `prices` array, so the order of the heads has to agree with
 * onClickCost1 and onClickCost2. The rows have no gap, since fundItem already lays itself out by
 * ROW_PITCH.screen.
 */
export default panel(
  FundMainCmpt,
  (ui) =>
    offerScreen(ui, {
      close: 'doClose',
      scenes: [ui.sprite('ui/Activity/jijing/守卫基金原画', { as: 'picture', ...BANNER })],
      onBanner: [
        ui.sprite('', { as: 'title', ...TITLE_PLACE }),
        ui.text('', { as: 'hint', ...PITCH, y: 24 }),
        ui.rich('', { as: 'rebate', look: 'light', fontSize: 32, w: 480, x: TEXT_X, y: -116 }),
      ],
      pages: [
        board(
          ui,
          {},
          trackHeads(ui, [
            { tap: 'onClickCost1', price: { in: 'prices' } },
            { tap: 'onClickCost2', price: { in: 'prices' } },
          ]),
          ui.scroll({ as: 'rows', list: 'list', w: LIST_WIDTH, flow: { gapY: 0 } }),
          ui.button(
            'task_claim_all',
            { tap: 'onOneClickClaim', w: 440, h: 112 },
            redPoint(ui, { node: 'red', x: 206, y: 46 }),
          ),
        ),
      ],
      bar: ui.scroll({
        name: 'tabScroll',
        as: 'tabScroll',
        list: 'tabs',
        ...BAR,
        horizontal: true,
        flow: { gapX: 10 },
      }),
    }),
  () => ({ rowPrefab: fundItem, tabPrefab: fundTypeItem }),
);
