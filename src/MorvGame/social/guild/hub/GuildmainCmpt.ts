/*
 * Runs the guild hub: one panel with five tabs that draws what GuildMgr holds and sends the
 * player's taps back to it. Opening it selects the hall and draws it, and a timer then updates the
 * bargain countdown. Later events lead back to redraw, which closes the hub once there is no guild
 * data. GuildMgr owns the data, while the hub itself keeps just the chosen tab. Replies can arrive
 * after the hub has closed, so callbacks that touch its nodes test isValid first.
 */
import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import { Button } from '#engine/widgets/Button';
import type { Label } from '#engine/widgets/Label';
import type { ProgressBar } from '#engine/widgets/ProgressBar';
import type { Sprite } from '#engine/widgets/Sprite';
import { demandPayment, diamonds } from '#game/city/items/purse';
import { MiniCurrency } from '#game/city/MiniCurrency';
import { skipDoubleTap } from '#game/shop/holdButton';
import { askToPay, diamondsText } from '#game/shop/payInstead';
import { ShopManager } from '#game/shop/ShopManager';
import { GuildMgr } from '#game/social/guild/GuildMgr';
import {
  amountOf,
  BARGAIN_LEVEL,
  bargainTimeText,
  byPresence,
  isBargainPaused,
  nextLevelExp,
  seatsText,
} from '#game/social/guild/guildRules';
import { fillList, runOn, showFlag } from '#game/social/guild/guildViews';
import { GuildRankItemCmpt } from '#game/social/guild/hub/GuildRankItemCmpt';
import { GuildShopItemCmpt } from '#game/social/guild/work/GuildShopItemCmpt';
import { Core } from '#main/core/Core';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { lang } from '#main/lang/Language';
import { stackText } from '#main/lang/stackText';
import { Authority, BUILD_AD } from '#main/net/contracts/guild';
import { isAwaiting } from '#main/net/spendGuard';
import { Item } from '#main/player/items/Item';
import { NativeMgr } from '#main/sdk/NativeMgr';
import { guildDuoDuoConfig, guildShopConfig, guildSystemConfigs, itemConfigs } from '#main/tables/initConfig';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

/**
 * The values are strings because onTapChange receives its tab as a string. They also number the
 * pages: showPage compares them with the position of panel1 to panel5, so a new tab needs a panel
 * at the matching place.
 */
const Tab = { hall: '1', activity: '2', rank: '3', build: '4', shop: '5' } as const;

/**
 * Gives an empty text for an id that the item table doesn't have, so labels built from it never
 * read "undefined".
 */
const itemName = (id: string): string => itemConfigs.GetConfig(id)?.name ?? '';

/** The guild's hub: hall, activities, ranks, building and shop. Its callback runs once the guild is shown. */
export class GuildmainCmpt extends UICmpt {
  panel1: Node;
  panel2: Node;
  panel3: Node;
  panel4: Node;
  panel5: Node;

  guildNameLabel: Label;
  guildLevelLabel: Label;
  guildIdLabel: Label;
  guildNoticeLabel: Label;
  guildMumberCountLabel: Label;
  guildFlagSprite: Sprite;
  progress: ProgressBar;
  progressLabel: Label;
  membersList: Node;
  guildMemberItemPrefab: Prefab;

  /** The padlocks on the officers' buttons, for everybody else. */
  reqLock: Node;
  mgrLock: Node;

  requestRed: Node;
  buildRed: Node;
  taskRed1: Node;
  taskRed2: Node;
  activityTime: Label;
  bargainLock: Node;

  ranksList: Node;
  guildRankItemPrefab: Prefab;
  /** The own guild's row. */
  guildRankItem: Node;

  adNode: Node;
  freeBtn: Button;
  btnFreeLabel: Label;
  costNode: Node;
  btnLabel: Label;
  leftNode: Label;
  guildBuildLabels: Label[] = [];
  /** The diamond counter. */
  PropertyCell01: Node;

  shopList: Node;
  shopItemPrefab: Prefab;
  itemCount: Label;

  /**
   * Set before any reply is awaited. redraw and showPage read it later, so a late reply draws the
   * tab chosen last and not the one that asked.
   */
  private tab: string = Tab.hall;

  private get guilds(): GuildMgr {
    return GuildMgr.Instance;
  }

  override onEnable(): void {
    // Comes before the first drawing, so that the level label and the progress bar already start
    // from the raised level.
    this.raiseLevel();
    this.listen(Dispatcher, 'GUILD_ADD_NEW', this.redraw);
    this.listen(gameEvents, 'newDay', this.redraw);
    this.listen(gameEvents, 'guildOutdated', this.refetch);
    this.listen(gameEvents, 'OnGuildChangeSuccess', this.OnGuildChange);
    this.listen(gameEvents, 'showTaskRed', this.showTaskRed);
    this.listen(Core.message, 'close_activity_layer', this.doClose);
  }

  override start(): void {
    this.onTapChange(null, Tab.hall);
    this.redraw();
    // The bargain data may come after the first tick of the timer below, so the reply draws the
    // time at once instead of leaving it to the next second.
    this.guilds.sendGetPDD(() => this.isValid && this.showBargainTime());
    this.schedule(this.showBargainTime, 1);
    // The counter gets its component just once, even if the node already carries one from the
    // prefab.
    if (!this.PropertyCell01.getComponent(MiniCurrency)) {
      this.PropertyCell01.addComponent(MiniCurrency).itemId = Item.diamonds;
    }
  }

  /**
   * Ranks must be fetched, so the old page stays visible until they arrive. The other tabs are
   * drawn from data already at hand and switch at once. If the player taps another tab during the
   * fetch, the reply still fills the ranks, but showPage then shows the newer tab.
   */
  onTapChange(_event: unknown, tab: string): void {
    this.tab = tab;
    if (tab === Tab.rank) {
      this.guilds.getRank((isFresh) => {
        if (!this.isValid) return;
        this.showRanks(isFresh);
        this.showPage();
      });
      return;
    }
    this.raiseLevel();
    this.showLevel();
    if (tab === Tab.build) this.showBuild();
    if (tab === Tab.shop) this.showShop();
    this.showPage();
  }

  // Hall

  show(): void {
    // Nothing is drawn without guild data, and the callback doesn't run either. Telling the player
    // and closing the hub is left to redraw.
    const guild = this.guilds.guildData;
    if (!guild) return;
    this.guildNameLabel.string = guild.name;
    this.guildMumberCountLabel.string = lang.format('ghcy', seatsText(guild));
    this.guildIdLabel.string = lang.format('guildGid', guild.id);
    this.guildNoticeLabel.string = runOn(guild.notice);
    this.showLevel();
    // The callback waits for the flag, so a panel that closes itself through it stays until the
    // hub is drawn. It runs after each show, not just the first: redraw, a build and saved
    // settings all come through here, so it has to bear repeated calls.
    showFlag(this.guildFlagSprite, guild.flag).then(() => this.fun?.call(this.target));
  }

  showMembers(): void {
    // sort works in place, so the array that GuildMgr hands out is reordered too. Code that keeps
    // an index into the members must not expect it to hold after this.
    fillList(this.membersList, this.guildMemberItemPrefab, this.guilds.members.sort(byPresence));
  }

  onTapLevelInfo(): void {
    openPanel(UIe.Prefab.guildLevelInfo);
  }

  onTapCopy(): void {
    NativeMgr.Inst.copy(String(this.guilds.guildData?.id ?? ''));
  }

  onTapDT(): void {
    this.guilds.sendGetDT(() => {
      if (this.guilds.GuildDynamic.length > 0) openPanel(UIe.Prefab.guildDT);
      else TipsMgr.show('zwdt');
    });
  }

  onTapMgr(): void {
    // A smaller Authority value means a higher office, so "greater than" reads as "ranks below".
    // The padlocks in redraw use the same comparisons and have to change together with these.
    if (this.guilds.getJobSelf() > Authority.president) TipsMgr.show('qxbz');
    else openPanel(UIe.Prefab.guildChange, null, { onDone: this.show, owner: this });
  }

  onTapReq(): void {
    if (this.guilds.getJobSelf() > Authority.vice) TipsMgr.show('qxbz');
    else openPanel(UIe.Prefab.guildReqList);
  }

  onTapQuit(): void {
    const leave = () => this.guilds.sendQuit(() => this.doClose());
    // The last member gets a different question. In both cases the request to quit goes out only
    // after the confirmation, and the hub closes only after the reply.
    const isLast = this.guilds.members.length === 1;
    const question = lang.format(isLast ? 'guildLeaveLast' : 'guildtc2');
    TipsMgr.show4(lang.format('guildtc'), question, undefined, leave);
  }

  // Activities

  showTaskRed(): void {
    this.taskRed1.active = this.taskRed2.active = this.guilds.getTaskRed();
    this.requestRed.active = this.guilds.getRequestRed();
    this.buildRed.active = this.guilds.getBuildRed();
  }

  onTapTask(): void {
    openPanel(UIe.Prefab.guildTask);
  }

  onTapHDD(): void {
    if (isBargainPaused()) {
      TipsMgr.show('notopen');
      return;
    }
    // The offer is fetched again before the panel opens, and its id is then looked up in the
    // table. Without a matching row the player is told the level that bargaining needs.
    this.guilds.sendGetPDD(() => {
      if (!this.isValid) return;
      this.showBargainTime();
      if (guildDuoDuoConfig.GetConfig(this.guilds.pddData?.id ?? '')) openPanel(UIe.Prefab.guildPDD);
      else TipsMgr.show(lang.format('ghjs', BARGAIN_LEVEL));
    });
  }

  // Ranks

  showRanks(isFresh: boolean): void {
    // Rows are kept when the ranks haven't changed since they were built. An empty list is filled
    // in any case, or the first visit could show nothing.
    if (!isFresh && this.ranksList.children.length > 0) return;
    const { rankList } = this.guilds;
    // The place in the list is the rank, counted from 1. It is written into the shared guild
    // records before the rows are built from them.
    for (const [i, guild] of rankList.entries()) guild.rank = i + 1;
    fillList(this.ranksList, this.guildRankItemPrefab, rankList);
  }

  OnGuildChange(): void {
    const { guildData, rankMine } = this.guilds;
    if (!guildData) return;
    this.guilds.changeFlag(guildData.flag);
    // rankMine counts from 1 and children from 0, so rank 3 is children[2]. A guild outside the
    // list, or a list not built yet, yields undefined, which the optional calls below skip.
    for (const row of [this.guildRankItem, this.ranksList.children[rankMine - 1]]) {
      row?.getComponent(GuildRankItemCmpt)?.show();
    }
  }

  // Building

  showBuild(): void {
    const { Guild_Build_Cost, Guild_Build_Times_Free, Guild_Build_Rewards } = guildSystemConfigs;
    const { count, isFreeUsed, left } = this.builds;
    const hasAds = ShopManager.Instance.advOpen;
    this.btnLabel.string = String(Guild_Build_Cost);
    this.leftNode.string = lang.format('buildTimes', left);
    this.btnFreeLabel.string = lang.format('buildTimesFree');
    // The free button and the node around its label go by the same condition: both are off as soon
    // as today's free build is used.
    this.btnFreeLabel.node.parent!.active = this.freeBtn.interactable = !isFreeUsed;
    this.costNode.getComponent(Button)!.interactable = left > 0;
    // Decides which buttons appear. Take one free build a day: with ads and nothing built, only
    // the ad button shows. Without ads, only the paid one does. Once a build is counted, both
    // nodes show, and the free button inside is disabled if the free build was the one used.
    this.costNode.active = count >= Guild_Build_Times_Free || isFreeUsed || !hasAds;
    this.adNode.active = count >= Guild_Build_Times_Free || hasAds;
    for (const [i, label] of this.guildBuildLabels.entries()) {
      const reward = Guild_Build_Rewards[i];
      label.string = reward ? stackText(itemName(reward.id), reward.count) : '';
    }
  }

  onTapBuildCost(): void {
    // While a build request is awaited, another tap does nothing. The limit is tested before the
    // payment, so a player with no builds left isn't asked for diamonds.
    if (isAwaiting('guild_build')) return;
    const cost = guildSystemConfigs.Guild_Build_Cost;
    if (this.builds.left <= 0) TipsMgr.show('buildsx');
    else if (demandPayment(diamonds(cost))) {
      const question = lang.format('guildBuildAsk', { val: diamondsText(cost) });
      askToPay(question, 'guildBuilds', () => this.build({ isFree: false }));
    }
  }

  /** An ad may have been counted already, while its build was lost. */
  onTapBuildAd(): void {
    // Waits for both a running build and a running ad. After that there are three cases: the free
    // build is used, an ad is already counted and the build goes out directly, or an ad has to be
    // watched first.
    if (isAwaiting('guild_build', 'global_watch_ad')) return;
    if (this.builds.isFreeUsed) TipsMgr.show('buildsx');
    else if (this.guilds.getBuildData().adData?.count) this.build({ isFree: true });
    else ShopManager.Instance.adPickFree(BUILD_AD, () => this.build({ isFree: true }), true);
  }

  // Shop

  showShop(): void {
    const rows = this.shopList.children;
    // Rows are created on the first visit and only refreshed later. Each new row gets showCoins
    // with this hub as its target, so that it can update the coin count above the list.
    if (rows.length > 0) for (const row of rows) row.getComponent(GuildShopItemCmpt)!.show();
    else {
      const params = guildShopConfig.GetArrConfig().map((row) => [row, this.showCoins, this]);
      fillList(this.shopList, this.shopItemPrefab, params);
    }
    this.showCoins();
  }

  private showCoins(): void {
    this.itemCount.string = `${itemName(Item.guildCoins)} ${this.guilds.getSelf()?.GCoin ?? 0}`;
  }

  /** Today's builds, and the paid ones left. */
  private get builds(): { count: number; isFreeUsed: boolean; left: number } {
    // Paid builds have their own allowance. With 10 builds in total, 1 of them free, and 3 done
    // today including the free one, left is 10 - 1 - 3 + 1 = 7: nine paid builds allowed, two
    // used. Adding free back keeps the free build from using up a paid one.
    const { Guild_Build_Times_Total, Guild_Build_Times_Free } = guildSystemConfigs;
    const { count, free } = this.guilds.getBuildData();
    return {
      count,
      isFreeUsed: free > 0,
      left: Guild_Build_Times_Total - Guild_Build_Times_Free - count + free,
    };
  }

  /**
   * Sends the guild experience and guild coins found in the reward table along with the request.
   * On success the reward panel opens before the isValid test, so the player sees the reward even
   * if the hub was closed meanwhile.
   */
  private build({ isFree }: { isFree: boolean }): void {
    const { guilds } = this;
    if (!guilds.guildData) return;
    const items = guildSystemConfigs.Guild_Build_Rewards;
    guilds.sendBuild(
      guilds.guildData.id,
      isFree,
      amountOf(items, Item.guildExp),
      amountOf(items, Item.guildCoins),
      () => {
        openPanel(UIe.Prefab.rewardPopOld, { items });
        if (!this.isValid) return;
        this.show();
        this.showBuild();
        // The paid build has moved partly under the finger.
        if (isFree) skipDoubleTap(this.costNode.getComponent(Button)!);
      },
    );
  }

  private refetch(): void {
    this.guilds.refresh();
  }

  private redraw(): void {
    // The guild can vanish while the hub is open, for instance when a refresh finds none. The
    // player is told, and the return keeps the steps below from reading a missing guild.
    if (!this.guilds.guildData) {
      TipsMgr.show5(lang.format('guildInfo'), lang.format('guildGone'));
      this.doClose();
      return;
    }
    this.show();
    this.showMembers();
    this.showTaskRed();
    this.reqLock.active = this.guilds.getJobSelf() > Authority.vice;
    this.mgrLock.active = this.guilds.getJobSelf() > Authority.president;
    // Only the build and shop tabs need their own redraw here. The hall was drawn above, and the
    // ranks are drawn when their tab is tapped.
    if (this.tab === Tab.build) this.showBuild();
    if (this.tab === Tab.shop) this.showShop();
  }

  private showPage(): void {
    const pages = [this.panel1, this.panel2, this.panel3, this.panel4, this.panel5];
    // Exactly the page whose number equals the tab is active: tab "4" turns on panel4 and turns
    // the other four off. The diamond counter accompanies the build page alone.
    for (const [i, page] of pages.entries()) page.active = this.tab === String(i + 1);
    this.PropertyCell01.active = this.tab === Tab.build;
  }

  /** Experience that the player has just earned may have raised the guild since it was fetched. */
  private raiseLevel(): void {
    const guild = this.guilds.guildData;
    const needed = guild && nextLevelExp(guild);
    // Raises by one level per call and leaves exp as it is. An undefined requirement means that
    // there is no further level, so the guild stays where it is. The level is written back as a
    // string, which is why readers convert it with Number.
    if (guild && needed !== undefined && guild.exp >= needed) guild.level = String(Number(guild.level) + 1);
  }

  private showLevel(): void {
    const guild = this.guilds.guildData;
    if (!guild) return;
    const needed = nextLevelExp(guild);
    this.guildLevelLabel.string = String(guild.level);
    this.bargainLock.active = Number(guild.level) < BARGAIN_LEVEL;
    // With 1500 of 2000 experience the bar stands at 0.75 and the label reads 1500/2000. Without a
    // next level the bar is full and the label says MAX, which also avoids dividing by a missing
    // number.
    this.progress.progress = needed ? guild.exp / needed : 1;
    this.progressLabel.string = needed ? `${guild.exp}/${needed}` : 'MAX';
  }

  private showBargainTime(): void {
    this.activityTime.string = bargainTimeText(this.guilds.pddData);
  }
}
