import type { GameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import { storage } from '#engine/system';
import { Label } from '#engine/widgets/Label';
import { type BadgeId, type BadgeRule, BadgeRules } from '#game/redpoint/BadgeRules';
import { RedPointEventName } from '#game/redpoint/RedPointConst';
import { Core } from '#main/core/Core';
import { ModuleBase } from '#main/core/ModuleBase';
import { ADID } from '#main/player/progress/ADID';
import { SPlayer } from '#main/player/SPlayer';

/** These badges are also lit until the player first opens their feature. */
const FIRST_OPEN_IDS = new Set([
  8, 14, 11, 17, 30, 31, 32, 33, 34, 35, 24, 13, 27, 12, 21, 40, 42, 43, 45, 111,
]);

/**
 * Numeric badges: plain nodes that are shown while the rule of their id holds. Unlike the tree's, they have
 * no counts and no parents. Features add the rules, and screens add the nodes.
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

  /** Adds a rule for all ids that begin with the prefix. It receives the rest of the id. */
  addPrefixRule(prefix: string, rule: (rest: string) => boolean): void {
    this.rules.addPrefix(prefix, rule);
  }

  /** An id without a rule is never lit. */
  check(id: BadgeId, sub = 0): boolean | number {
    return this.rules.check(id, sub);
  }

  // Nodes

  /** Each id and sub id has one node; a second one replaces the first. */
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
    const value = this.check(id, sub) || (FIRST_OPEN_IDS.has(Number(id)) && !this.isOpened(id));
    node.active = !!value;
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

  /** The tabs of the activity screen, 1 to 4. */
  getShopGiftShowRed(tab: number): boolean {
    return tab > 0 && !!this.check(11, tab);
  }

  /** The tabs of the special offers, 1 to 4. */
  getThShowRed(tab: number): boolean {
    return tab > 0 && !!this.check(30, tab);
  }

  getShopShowRed(key: string): boolean {
    return (key === '1001_0' || key === '2004') && !!this.check(key);
  }

  getLimitShowRed(): boolean {
    return !!this.check(21);
  }

  getnewYear_NaFu_ShowRed(): boolean {
    return !!this.check(22);
  }

  getLantern_ShowRed(): boolean {
    return !!this.check(23);
  }

  dailyTaskRed(): boolean {
    return !!this.check('dailyTask');
  }

  /** The weekly tasks. */
  dailyTask2Red(): boolean {
    return !!this.check('weeklyTask');
  }

  rechargeRewardGiftRed(): boolean {
    return !!this.check('rechargeRewardGift');
  }

  rechargeRewardGift2Red(): boolean {
    return !!this.check('rechargeRewardGift2');
  }

  /** Whether the secret research's video is still unwatched today. */
  getMyRed(): boolean {
    return SPlayer.Inst.hGlobal.adList.getAdCount(ADID.MiYan) < 1;
  }

  // Refreshes

  updateBag6(): void {
    this.updateAll(6, 12, 26);
    Core.message.dispatchEvent(RedPointEventName.ShopBtn);
  }

  updateBag11(): void {
    for (const sub of [0, 1, 2, 3]) this.updateRed(11, false, sub);
    this.updateRed(111, false, 1);
  }

  updateBag13(): void {
    this.updateRed(13);
  }

  update14(): void {
    this.updateRed(14);
    this.updateRed(14, false, 1);
    this.updateRed(30, false, 2);
  }

  update21(): void {
    this.updateRed(21);
  }

  update24(): void {
    this.updateRed(24);
  }

  updateBag27(): void {
    this.updateRed(27);
  }

  update38(): void {
    this.updateRed(38);
  }

  updateInviteRed(): void {
    this.updateRed(41);
  }

  updateSurveyRed(): void {
    this.updateAll(42, 43);
  }

  updateXSTH(): void {
    this.updateRed(47);
  }

  updateGuild(): void {
    this.updateAll(3000, 3001, 3002, 3003, 3004);
  }

  private updateAll(...ids: BadgeId[]): void {
    for (const id of ids) this.updateRed(id);
  }
}

const firstOpenKey = (id: BadgeId) => `firstOpenActivityRed_${SPlayer.Inst.id}_${id}`;

/** The numeric badges. The tree is `Core.redPoint`. */
export const redPoint = RedPointActivityMgr.Instance;
