import type { GameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import { storage } from '#engine/system';
import { Label } from '#engine/widgets/Label';
import { WelfareBadge } from '#game/activity/welfare/badges';
import { OfferPage } from '#game/recharge/pass/offerPages';
import { type BadgeRule, BadgeRules } from '#game/redpoint/BadgeRules';
import { announcements, Badge, type BadgeId, INSIDE, litUntilOpened } from '#game/redpoint/badges';
import { dressBadge } from '#game/redpoint/dressBadge';
import { RedPointEventName } from '#game/redpoint/RedPointConst';
import { Core } from '#main/core/Core';
import { ModuleBase } from '#main/core/ModuleBase';
import { ADID } from '#main/player/progress/ADID';
import { SPlayer } from '#main/player/SPlayer';

/**
 * Shows the badges of `badges.ts`: plain nodes that are visible while their rule holds. Unlike the tree's, they
 * have no counts and no parents. Features add the rules, and screens add the nodes.
 */
export class RedPointActivityMgr extends ModuleBase {
  private readonly reds = new Map<string, Node>();
  private readonly rules = new BadgeRules();

  static get Instance(): RedPointActivityMgr {
    return ModuleBase.instanceOf(RedPointActivityMgr);
  }

  /** The listeners are active from `start` to `stop`. */
  override init(): void {
    const refreshes: [keyof GameEvents, () => void][] = [
      ['SHOP_MODIFIED', this.updateBag6],
      ['ACTIVITY_MODIFIED', this.updateBag11],
      ['TG_GIFT_MODIFIED', this.updateBag13],
      ['LiIMIT_ACTIVITY', this.update21],
      ['SEVENT_ACTIVITY', this.update24],
      ['inviteRedUpdate', this.updateInviteRed],
      ['surveyRedUpdate', this.updateSurveyRed],
      ['WEAPON_GIFT', this.updateBag27],
    ];
    for (const [event, refresh] of refreshes) this.registerEvent(null, event, refresh, this);
  }

  // Rules

  /** A badge with several rules is lit if any holds. A rule with a sub id also lights sub id 0. */
  addRule(id: BadgeId, rule: BadgeRule, sub?: number): void {
    this.rules.add(id, rule, sub);
  }

  /** Adds a rule for all ids that begin with this badge's. It receives the rest of the id. */
  addPrefixRule(prefix: Badge, rule: (rest: string) => boolean): void {
    this.rules.addPrefix(prefix, rule);
  }

  /** A badge without a rule is never lit. */
  check(id: BadgeId, sub = 0): boolean | number {
    return this.rules.check(id, sub);
  }

  // Nodes

  /** Each badge and sub id has one node; a second one replaces the first. */
  addRed(id: BadgeId, node: Node | null | undefined, showNumber = false, sub = 0): void {
    if (!node) return;
    this.reds.set(`${id}_${sub}`, node);
    this.updateRed(id, showNumber, sub);
  }

  updateRed(id: BadgeId, showNumber = false, sub = 0): void {
    const key = `${id}_${sub}`;
    const node = this.reds.get(key);
    if (!node?.isValid) {
      this.reds.delete(key);
      return;
    }
    const value = this.check(id, sub);
    const isNew = !value && !sub && litUntilOpened.has(id) && !this.isOpened(id);
    node.active = !!value || isNew;
    dressBadge(node, isNew || announcements.has(id));
    const label = node.getChildByName('Number')?.getComponent(Label);
    if (label) label.string = showNumber && typeof value === 'number' ? String(value) : '';
  }

  isOpened(id: BadgeId): boolean {
    return storage.getItem(firstOpenKey(id)) === '1';
  }

  /** Stores that the player has opened the feature, and refreshes its badge. */
  markOpened(id: BadgeId): void {
    storage.setItem(firstOpenKey(id), '1');
    this.updateRed(id);
  }

  // Named checks

  getShopShowRed(key: string): boolean {
    return (key === Badge.FreePack || key === Badge.FreeCoins) && !!this.check(key);
  }

  dailyTaskRed(): boolean {
    return !!this.check(Badge.DailyTasks);
  }

  /** The weekly tasks. */
  dailyTask2Red(): boolean {
    return !!this.check(Badge.WeeklyTasks);
  }

  rechargeRewardGiftRed(): boolean {
    return !!this.check(Badge.RechargeRewards);
  }

  rechargeRewardGift2Red(): boolean {
    return !!this.check(Badge.SecondRechargeRewards);
  }

  // Refreshes

  updateBag6(): void {
    this.updateAll(Badge.Shop, Badge.FirstRecharge, Badge.ValuePacks);
    Core.message.dispatchEvent(RedPointEventName.ShopBtn);
  }

  updateBag11(): void {
    for (const tab of [0, WelfareBadge.packs, WelfareBadge.gifts, WelfareBadge.signIn]) {
      this.updateRed(Badge.Welfare, false, tab);
    }
    this.updateRed(Badge.Tasks, false, INSIDE);
  }

  updateBag13(): void {
    this.updateRed(Badge.LevelPacks);
  }

  update14(): void {
    this.updateRed(Badge.BattlePass);
    this.updateRed(Badge.BattlePass, false, INSIDE);
    this.updateRed(Badge.SpecialOffers, false, OfferPage.pass);
  }

  update21(): void {
    this.updateRed(Badge.SkillContest);
  }

  update24(): void {
    this.updateRed(Badge.SevenDays);
  }

  updateBag27(): void {
    this.updateRed(Badge.WeaponOffer);
  }

  update38(): void {
    this.updateRed(Badge.FourteenDays);
  }

  updateInviteRed(): void {
    this.updateRed(Badge.Invites);
  }

  updateSurveyRed(): void {
    this.updateAll(Badge.Survey, Badge.SecondSurvey);
  }

  updateXSTH(): void {
    this.updateAll(Badge.NewcomerOffers, Badge.FreeNewcomerOffer);
  }

  updateGuild(): void {
    this.updateRed(Badge.Guild);
  }

  private updateAll(...ids: BadgeId[]): void {
    for (const id of ids) this.updateRed(id);
  }

  // Nothing calls the members below

  /** The pages of the special offers, by `OfferPage`. */
  getThShowRed(page: number): boolean {
    return page > 0 && !!this.check(Badge.SpecialOffers, page);
  }

  getLimitShowRed(): boolean {
    return !!this.check(Badge.SkillContest);
  }

  getnewYear_NaFu_ShowRed(): boolean {
    return !!this.check(Badge.NewYear);
  }

  getLantern_ShowRed(): boolean {
    return !!this.check(Badge.Lanterns);
  }

  /** Whether the secret research's video is still unwatched today. */
  getMyRed(): boolean {
    return SPlayer.Inst.hGlobal.adList.getAdCount(ADID.MiYan) < 1;
  }

  /** The tabs of the welfare screen, by `WelfareBadge`. */
  getShopGiftShowRed(tab: number): boolean {
    return tab > 0 && !!this.check(Badge.Welfare, tab);
  }
}

const firstOpenKey = (id: BadgeId) => `firstOpenActivityRed_${SPlayer.Inst.id}_${id}`;

/** The badges of `badges.ts`. The tree's are in `Core.redPoint`. */
export const redPoint = RedPointActivityMgr.Instance;
