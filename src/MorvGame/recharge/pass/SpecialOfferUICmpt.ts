/*
 * Drives a four-page screen from one number, `page`: the opening parameter or a tab tap sets it,
 * and `show` then draws the banner, switches the page nodes, fills the visible one and refreshes
 * the red points. Both funds share one page node and differ by the fund type looked up from
 * `page`. Events and the pop-ups opened from here come back through the same `show`, so it has to
 * work from whatever page is current. The `time` label is shared as well: the pass page runs a
 * countdown in it, while the funds write a fixed text.
 */
import type { Prefab } from '#engine/Asset';
import type { SpriteFrame } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { ScrollView } from '#engine/widgets/ScrollView';
import type { Sprite } from '#engine/widgets/Sprite';
import type { Toggle } from '#engine/widgets/Toggle';
import { DelayedScroll } from '#game/recharge/DelayedScroll';
import { FundMgr } from '#game/recharge/funds/FundMgr';
import { buildFundRows, claimWholeFund, offerTier, tierPrice } from '#game/recharge/funds/fundViews';
import { ROW_PITCH } from '#game/recharge/offerLists';
import { FUND_OF_PAGE, isOfferPageOpen, OfferPage } from '#game/recharge/pass/offerPages';
import { PassPanel } from '#game/recharge/pass/PassPanel';
import { currentPass, isBought, PAID_TRACKS, priceRow, resetState } from '#game/recharge/pass/passState';
import type { TwoFormButton } from '#game/recharge/TwoFormButton';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { GameMgr } from '#game/social/GameMgr';
import { Core } from '#main/core/Core';
import { GameTime } from '#main/core/time/GameTime';
import { Caption } from '#main/lang/codeTexts/Caption';
import { joinWords } from '#main/lang/joinWords';
import { lang } from '#main/lang/Language';
import { textByIndex } from '#main/lang/textByKey';
import { levelsToTop } from '#main/player/progress/battlePass';
import {
  battlePassConfig,
  foundationLevelConfig,
  foundationTypeConfig,
  systemConfigs,
} from '#main/tables/initConfig';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

/**
 * The values keep their declared order, so index 0 is page 1. `scenes`, `tabs` and `badges` are
 * read by this index and must be filled in the same order.
 */
const PAGES = Object.values(OfferPage);
/** Each language has two banners: for the cards and the pass, and for the funds. */
const FIRST_BANNER: Readonly<Record<string, number | undefined>> = { cn: 0, en: 2 };

/** The offers that run for a long time, on four pages: month cards, battle pass and two funds. */
export class SpecialOfferUICmpt extends PassPanel {
  /** The page to open. */
  declare _params: number | null | undefined;
  banner: Sprite;
  banners: SpriteFrame[];
  clock: Node;
  time: Label;
  /** One for each page. */
  scenes: Node[];
  tabs: Toggle[];
  badges: Node[];

  cardPage: Node;
  cardList: Node;
  cardPrefabs: Prefab[];

  passPage: Node;
  passBuyButtons: TwoFormButton[];
  passRebates: Label[];
  passClaimAll: TwoFormButton;
  boostCaption: Label;
  resetButton: Node;

  fundPage: Node;
  fundRows: ScrollView;
  fundList: Node;
  fundRowPrefab: Prefab;
  fundRebate: Label;
  fundBuyButtons: TwoFormButton[];
  fundPrices: Label[];
  fundRebates: Label[];
  fundClaimAll: TwoFormButton;

  protected readonly rowPitch = ROW_PITCH.page;
  private page: number = OfferPage.cards;
  /** The fund row to scroll to. */
  private fundTarget = 0;
  private readonly fundScroll = new DelayedScroll();

  /** "" on a page without a fund. */
  private get fundType(): string {
    return FUND_OF_PAGE[this.page] ?? '';
  }

  override onEnable(): void {
    super.onEnable();
    this.listen(gameEvents, 'FundMainShow', this.show);
    this.listen(gameEvents, 'FundMainShowRed', this.setRed);
    for (const event of ['updateRed', 'buyMetchard', 'FundTypeRed'] as const)
      this.listen(gameEvents, event, this.updateRed);
  }

  override start(): void {
    // Both null and undefined end up as the cards page, since `Number` turns them into 0 and NaN.
    // The tabs and the banner below read `page`, so it is set before them.
    this.page = Number(this._params) || OfferPage.cards;
    this.refetch();
    // Other screens lead here, too, and the entry button's dot ends all the same.
    redPoint.markOpened(Badge.SpecialOffers);
    for (const [i, page] of PAGES.entries()) {
      redPoint.addRed(Badge.SpecialOffers, this.badges[i], false, page);
      this.tabs[i].node.active = isOfferPageOpen(page);
      this.tabs[i].setSilently(page === this.page);
    }
    this.showBanner();
  }

  show(): void {
    // Events and closing pop-ups call this, too, and can do so after the screen is gone.
    if (!this.isValid) return;
    this.showBanner();
    this.cardPage.active = this.page === OfferPage.cards;
    this.passPage.active = this.page === OfferPage.pass;
    this.fundPage.active = !!this.fundType;
    if (this.cardPage.active) this.listArr1();
    else if (this.passPage.active) this.listArr2();
    else this.listArr3();
    this.updateRed();
  }

  onTap(_event: unknown, data: string): void {
    // A tap on the current tab would just rebuild the same page.
    if (Number(data) === this.page) return;
    this.page = Number(data);
    this.show();
  }

  /** Sub id 0 is the city's entry button. */
  updateRed(): void {
    for (const sub of [0, ...PAGES]) redPoint.updateRed(Badge.SpecialOffers, false, sub);
  }

  override doClose(): void {
    // A second call during closing stops here, so "GameResume" isn't dispatched again.
    if (this.isClosing) return;
    this.updateRed();
    super.doClose();
    Core.message.dispatchEvent('GameResume');
  }

  // Month cards

  listArr1(): void {
    // The cards are created on the first visit and kept, so later calls of `show` leave them as
    // they are.
    if (this.cardList.children.length > 0) return;
    for (const card of this.cardPrefabs) this.cardList.addChild(card.create());
  }

  // Battle pass

  listArr2(): void {
    const pass = currentPass();
    // Without a pass record the page stays as it was until `show` runs again.
    if (!pass) return;
    this.updateSendDayTime();
    this.schedule(this.updateSendDayTime, 1);
    // Levels without free rewards, whether the list is missing or empty, get no row.
    const levels = battlePassConfig.GetArrConfig().filter(({ freeRewards }) => freeRewards?.length);
    this.showPass(
      pass,
      levels.map(({ _id }) => _id),
    );
    // Buttons and rebates follow the order of `PAID_TRACKS`: index 0 is track "1", index 1 is
    // track "2".
    for (const [i, track] of PAID_TRACKS.entries()) {
      this.passBuyButtons[i].setUsable(!isBought(track));
      this.passRebates[i].string = `${priceRow(track)?.drValue}%`;
    }
    this.passClaimAll.setUsable(GameMgr.Instance.getCanReceive());
    this.boostCaption.string = lang.format('zsdj', { val: systemConfigs.War_Order_Add_levels });
    // The button appears while experience is still accumulating, not just once the reset is ready.
    this.resetButton.active = resetState(pass) !== 'none';
  }

  updateSendDayTime(): void {
    const pass = currentPass();
    // The timer can still fire after a switch to another tab. Without the page check it would
    // overwrite the text that a fund page puts in the same label.
    if (!pass || this.page !== OfferPage.pass) return;
    // The clamp keeps the countdown at zero when the season's end has passed.
    const left = GameTime.GetResidueTime2(Math.max(0, pass.endTime - GameTime.Now), true);
    this.time.string = joinWords(left, textByIndex(Caption.untilRefresh));
  }

  onTapLevelUp(): void {
    const pass = currentPass();
    if (!pass) return;
    // At the top level there is nothing left to buy, so a toast takes the place of the purchase
    // panel. Otherwise `show` redraws the page when the panel is done.
    if (levelsToTop(pass) <= 0) Core.gui.toast(textByIndex(Caption.highestLevel));
    else openPanel(UIe.Prefab.passLevelbuy, null, { onDone: this.show, owner: this });
  }

  /** The reset is on the pass's own screen. */
  onTapReset(): void {
    openPanel(UIe.Prefab.password, null, { onDone: this.show, owner: this });
  }

  /**
   * Redraws of the claims don't pass through `listArr2`, so the claim-all button is recomputed
   * here as well.
   */
  protected override showClaims(): void {
    super.showClaims();
    this.passClaimAll.setUsable(GameMgr.Instance.getCanReceive());
  }

  // Funds

  listArr3(): void {
    const funds = FundMgr.Instance;
    const fund = foundationTypeConfig.GetConfig(this.fundType);
    if (!fund) return;
    funds.isFinishIndex = false;
    this.time.string = textByIndex(Caption.permanent);
    this.fundRebate.string = `${fund.RebateRate}%`;
    // `cost1` and `cost2` are ids of tiers, not amounts. They fill index 0 and 1 of the buttons,
    // prices and rebates.
    for (const [i, tier] of [fund.cost1, fund.cost2].entries()) {
      this.fundBuyButtons[i].setUsable(!funds.isBuyFund(tier));
      this.fundPrices[i].string = tierPrice(tier);
      this.fundRebates[i].string = `${foundationLevelConfig.GetConfig(tier)?.drValue}%`;
    }
    this.setRed();
    this.fundTarget = buildFundRows(this.fundList, this.fundRowPrefab, this.fundType);
    // The offset is worked out when the scroll asks for it, from `fundTarget` as it is by then. A
    // target of 3 gives three row pitches.
    this.fundScroll.request(this, this.fundRows, () => ROW_PITCH.page * this.fundTarget);
  }

  setRed(): void {
    this.fundClaimAll.setUsable(FundMgr.Instance.hasCanReceiveType(this.fundType));
  }

  onClickCost1(): void {
    // The tier's id is looked up at the tap, so the same button serves whichever fund page is
    // open.
    offerTier(this, this.fundType, foundationTypeConfig.GetCostId(this.fundType, 1), this.show);
  }

  onClickCost2(): void {
    offerTier(this, this.fundType, foundationTypeConfig.GetCostId(this.fundType, 2), this.show);
  }

  onOneClickClaim(): void {
    claimWholeFund(this.fundType, () => this.show());
  }

  private showBanner(): void {
    const first = FIRST_BANNER[lang.currentLanguage];
    // Chinese uses banners 0 and 1, English 2 and 3; a fund page in English takes 2 + 1 = 3. The
    // test against undefined matters because Chinese starts at 0, which is falsy. Other languages
    // get no frame.
    this.banner.frame = (first !== undefined && this.banners[first + Number(!!this.fundType)]) || null;
    this.clock.active = this.page !== OfferPage.cards;
    for (const [i, page] of PAGES.entries()) this.scenes[i].active = page === this.page;
  }
}
