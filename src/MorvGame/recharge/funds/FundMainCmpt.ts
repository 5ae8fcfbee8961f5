/*
 * Keeps one selected fund in `typeId` and draws the whole screen from it. `start` builds the tabs
 * first because that step also picks the fund that `show` needs. A tapped tab changes the
 * selection and draws again, while purchases, claims and a new day come in through callbacks or
 * events. Those redraw the fund but leave the tabs as they were built.
 */
import type { Prefab } from '#engine/Asset';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { RichText } from '#engine/widgets/RichText';
import type { ScrollView } from '#engine/widgets/ScrollView';
import type { Sprite } from '#engine/widgets/Sprite';
import { Toggle } from '#engine/widgets/Toggle';
import { ToggleGroup } from '#engine/widgets/ToggleGroup';
import { DelayedScroll } from '#game/recharge/DelayedScroll';
import { FundMgr } from '#game/recharge/funds/FundMgr';
import { FundTypeItemCmpt } from '#game/recharge/funds/FundTypeItemCmpt';
import {
  buildFundRows,
  claimWholeFund,
  fundArt,
  fundHint,
  offerTier,
  tierPrice,
} from '#game/recharge/funds/fundViews';
import { ROW_PITCH } from '#game/recharge/offerLists';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { Core } from '#main/core/Core';
import { Caption } from '#main/lang/codeTexts/Caption';
import { lang } from '#main/lang/Language';
import { textByIndex } from '#main/lang/textByKey';
import { foundationTypeConfig } from '#main/tables/initConfig';
import { RES } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

/** The screen x that a tapped tab slides towards. */
const TAB_FOCUS = 480;
/**
 * The time the tab strip takes to slide to a tapped tab.
 */
const SLIDE_SECONDS = 0.3;

/** Shows every fund that is on offer, one to a tab. */
export class FundMainCmpt extends UICmpt {
  title: Sprite;
  picture: Sprite;
  hint: Label;
  rebate: RichText;
  /**
   * In the order of the fund's tiers, `cost1` before `cost2`.
   */
  prices: Label[];
  red: Node;
  rows: ScrollView;
  list: Node;
  tabScroll: ScrollView;
  tabs: Node;
  rowPrefab: Prefab;
  tabPrefab: Prefab;

  /** "" while no fund is offered. */
  private typeId = '';
  private readonly scroll = new DelayedScroll();

  override onEnable(): void {
    this.listen(gameEvents, 'FundMainShow', this.show);
    this.listen(gameEvents, 'newDay', this.show);
    this.listen(gameEvents, 'FundMainShowRed', this.setRed);
    this.listen(Core.message, 'close_activity_layer', this.doClose);
  }

  override start(): void {
    this.buildTabs();
    this.show();
  }

  /**
   * Claims made here can change the funds' badge, so it is worked out again when the screen goes.
   */
  override onDisable(): void {
    redPoint.updateRed(Badge.Funds);
  }

  show(): void {
    const { typeId } = this;
    const fund = foundationTypeConfig.GetConfig(typeId);
    // Without an offered fund the lookup finds nothing, and a claim's callback can come after the
    // screen is destroyed.
    if (!fund || !this.isValid) return;
    // The title image differs by language, while the picture below is the same for all.
    RES.loadImgUiAsync(`${fundArt(typeId)}标题_${lang.currentLanguage}`, this.title);
    RES.loadImgUiAsync(`${fundArt(typeId)}原画`, this.picture);
    this.hint.string = fundHint(typeId);
    this.rebate.string = textByIndex(Caption.fundReturn, fund.RebateRate);
    for (const [i, tier] of [fund.cost1, fund.cost2].entries()) this.prices[i].string = tierPrice(tier);
    this.setRed();
    const target = buildFundRows(this.list, this.rowPrefab, typeId);
    // `target` counts rows, so the offset is that many row pitches: row 3 lies three pitches down.
    this.scroll.request(this, this.rows, () => ROW_PITCH.screen * target);
  }

  /**
   * Also called alone through `FundMainShowRed`, which spares rebuilding the rows.
   */
  setRed(): void {
    this.red.active = FundMgr.Instance.hasCanReceiveType(this.typeId);
  }

  onChangeType(tab: FundTypeItemCmpt): void {
    // With the strip scrolled by 200 and the tab at 700, the new offset is 200 + 700 - 480 = 420.
    // The strip moves on by 220, which brings the tab to 480.
    const x = this.tabScroll.getScrollOffset().x + tab.node.worldPosition.x - TAB_FOCUS;
    this.tabScroll.scrollToOffset({ x }, SLIDE_SECONDS);
    // Has to be set before `show`, which reads the selection from here.
    this.typeId = tab.getTypeId();
    this.show();
  }

  onClickCost1(): void {
    offerTier(this, this.typeId, foundationTypeConfig.GetCostId(this.typeId, 1));
  }

  onClickCost2(): void {
    offerTier(this, this.typeId, foundationTypeConfig.GetCostId(this.typeId, 2));
  }

  /**
   * The reply redraws whichever fund is selected by then, which may not be the one claimed.
   */
  onOneClickClaim(): void {
    claimWholeFund(this.typeId, () => this.show());
  }

  override doClose(): void {
    super.doClose();
    gameEvents.emit('updateFight');
  }

  private buildTabs(): void {
    const funds = FundMgr.Instance;
    // Funds whose rewards are all claimed get no tab. `filter` returns a new array, so sorting it
    // leaves the table's own order alone.
    const offered = foundationTypeConfig
      .GetArrConfig()
      .filter(({ _id }) => funds.isOffered(_id) && !funds.isReceiveAll(_id))
      .sort((a, b) => a.order - b.order);
    // An existing selection is kept; otherwise the fund with the lowest `order` is chosen.
    this.typeId ||= offered[0]?._id ?? '';
    this.tabs.destroyAllChildren();
    this.tabs.addComponent(ToggleGroup);
    for (const fund of offered) {
      const tab = this.tabPrefab.create();
      // The tab gets its fund and the tap callback before it joins the strip, so both are in place
      // once it is live.
      tab.getComponent(FundTypeItemCmpt)!.initParams([fund, this.onChangeType, this]);
      // Marks the selected tab without reporting a change, as `onChangeType` would scroll and draw
      // in the middle of building.
      tab.getComponent(Toggle)!.setSilently(fund._id === this.typeId);
      this.tabs.addChild(tab);
    }
  }
}
