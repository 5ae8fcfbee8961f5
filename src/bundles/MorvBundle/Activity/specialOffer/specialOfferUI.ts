/*
 * Builds the special offers screen, where four tabs lead to cards, a pass and two funds. PAGES
 * drives both the tabs and the scenes, while the page bodies are built separately: one card list,
 * one pass page and one fund page, which leaves the two funds a single page to share. Repeated
 * pieces register in arrays on SpecialOfferUICmpt, so their order here is the order it indexes.
 */
import { frameAt } from '#bundles/kit/art';
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { HIDDEN, square } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import type { Ui } from '#bundles/kit/Ui';
import fundItemNew from '#bundles/MorvBundle/Activity/fund/fundItemNew';
import passwordItemNew from '#bundles/MorvBundle/Activity/password/passwordItemNew';
import shopCardItem1 from '#bundles/MorvBundle/shop/shopCardItem1';
import shopCardItem2 from '#bundles/MorvBundle/shop/shopCardItem2';
import {
  BAR,
  board,
  clock,
  helpButton,
  offerScreen,
  passList,
  passProgress,
  pitch,
  scene,
  TITLE_PLACE,
} from '#bundles/screens/pass/page';
import { greyableButton, passArt } from '#bundles/screens/pass/pieces';
import { LIST_WIDTH, MEDAL_X, trackHeads } from '#bundles/screens/pass/tracks';
import { seal } from '#bundles/screens/recharge/pieces';
import { SpecialOfferUICmpt } from '#game/recharge/pass/SpecialOfferUICmpt';

type OffersUi = Ui<SpecialOfferUICmpt>;

/**
 * The name selects the scene, the tab icon and the tab label, and the second value is the scene's
 * pitch. Reordering shifts tabs, scenes and badges together, along with the number sent to onTap.
 */
const PAGES = [
  ['cards', 'offers_cardsPitch'],
  ['pass', 'offers_passPitch'],
  ['guardFund', 'fundtip2'],
  ['mageFund', 'fundtip1'],
] as const;

/**
 * Turned into the banners frames in this order, so funds_en is index 3. The cn pair comes first
 * and the en pair follows two places later.
 */
const BANNERS = ['offers_cn', 'funds_cn', 'offers_en', 'funds_en'];
const CLAIM_ALL = { w: 440, h: 112 } as const;

/**
 * The data is the index plus one, as a string: pass, at index 1, sends "2". The arrays tabs and
 * badges still count from 0.
 */
const tabs = (ui: OffersUi) =>
  ui.toggleGroup(
    { name: 'tabs', ...BAR, gap: 10 },
    ...PAGES.map(([name], i) =>
      ui.toggle(
        '',
        {
          name: `tab${i + 1}`,
          in: 'tabs',
          w: 212,
          h: BAR.h,
          picture: 'kit/button/dark',
          tap: 'onTap',
          data: `${i + 1}`,
          checked: i === 0,
        },
        ui.sprite(passArt(`icon_${name}`), { ...square(92), y: 28 }),
        ui.label(`offers_${name}`, { y: -34, ...oneLine(196, 32) }),
        redPoint(ui, { nodeIn: 'badges', x: 92, y: 56 }),
      ),
    ),
  );

function passPage(ui: OffersUi) {
  // Called once per paid track; the data string tells onTapPassBuy which was tapped. The handles
  // land in passPrices, passBuyButtons and passRebates in call order, so track "1" is at index 0.
  const sale = (data: string) =>
    ({
      tap: 'onTapPassBuy',
      data,
      price: { in: 'passPrices' },
      forms: { in: 'passBuyButtons' },
      rebate: { in: 'passRebates' },
    }) as const;
  return board(
    ui,
    { node: 'passPage', ...HIDDEN },
    passProgress(
      ui,
      270,
      ui.button('gmdj', { tap: 'onTapLevelUp', tone: 'blue', x: 336, w: 246, h: 92, size: 34 }),
    ),
    trackHeads(
      ui,
      [sale('1'), { ...sale('2'), perk: { as: 'boostCaption' } }],
      ui.button('pass_reset', {
        node: 'resetButton',
        tap: 'onTapReset',
        tone: 'red',
        x: MEDAL_X,
        w: 150,
        h: 84,
        ...HIDDEN,
      }),
    ),
    passList(ui, passwordItemNew),
    greyableButton(ui, 'task_claim_all', { as: 'passClaimAll' }, { tap: 'onTapOneKey', ...CLAIM_ALL }),
  );
}

/**
 * Unlike the pass page, the two purchases have separate handlers and no data, so the rest of the
 * sale options can be one shared object.
 */
function fundPage(ui: OffersUi) {
  const sale = {
    price: { in: 'fundPrices' },
    forms: { in: 'fundBuyButtons' },
    rebate: { in: 'fundRebates' },
  } as const;
  // Passed twice to greyableButton, once merged with the size and once alone as the last argument.
  // Keeping it here gives both the same handler.
  const claim = { tap: 'onOneClickClaim' } as const;
  return board(
    ui,
    { node: 'fundPage', ...HIDDEN },
    trackHeads(
      ui,
      [
        { tap: 'onClickCost1', ...sale },
        { tap: 'onClickCost2', ...sale },
      ],
      // It stands on the banner, since it tells the worth of the whole fund.
      seal(ui, { x: 424, y: 510, scale: 0.9 }, { as: 'fundRebate' }, 'fanli'),
    ),
    ui.scroll({ name: 'fundRows', as: 'fundRows', list: 'fundList', w: LIST_WIDTH, flow: { gapY: 0 } }),
    greyableButton(ui, 'task_claim_all', { as: 'fundClaimAll' }, { ...claim, ...CLAIM_ALL }, claim),
  );
}

/**
 * Scenes and pages all start hidden although the first tab starts checked, so the component must
 * show the opening page itself. The conditional spread adds the help button to the pass scene
 * alone.
 */
export default panel(
  SpecialOfferUICmpt,
  (ui) =>
    offerScreen(ui, {
      close: 'doClose',
      scenes: PAGES.map(([name, text]) =>
        scene(
          ui,
          name,
          { nodeIn: 'scenes', ...HIDDEN },
          pitch(ui, text),
          ...(name === 'pass' ? [helpButton(ui, 'onHelp')] : []),
        ),
      ),
      onBanner: [
        ui.sprite('', { as: 'banner', ...TITLE_PLACE }),
        clock(ui, { node: 'clock' }, ui.text('', { as: 'time', ...oneLine(450, 30) })),
      ],
      pages: [
        ui.scroll({
          node: 'cardPage',
          list: 'cardList',
          w: 1000,
          flow: { gapY: 12, paddingTop: 4 },
          ...HIDDEN,
        }),
        passPage(ui),
        fundPage(ui),
      ],
      bar: tabs(ui),
    }),
  () => ({
    banners: BANNERS.map((name) => frameAt(passArt(`title_${name}`))),
    cardPrefabs: [shopCardItem1, shopCardItem2],
    fundRowPrefab: fundItemNew,
  }),
);
