/*
 * Describes in one interface the reports on roles, accounts, items, payments and rewarded videos.
 * It contains no logic, so batching and delivery are left to the implementation.
 */
import type { RoleInfo, RoleInfoKind } from '#main/sdk/ISDK';

/** Analytics events reported by the channel layer. */
export interface Analytics {
  start(): void;
  roleInfo(kind: RoleInfoKind, info: RoleInfo): void;
  accountLogin(): void;
  createCharacter(roleId: number): void;
  itemDelta(id: string, delta: number, scene: string): void;
  logout(): void;
  /** Reports the id of the guide that is showing, or 0 for none. */
  setStoryChapterTask(guideId: number): void;
  event(name: string, properties?: object): void;
  payOrder(orderId: string, productId: string, productName: string, price: number, discount?: number): void;
  /**
   * Takes its values as one object, unlike `payOrder` and `payFail`, which take them by position.
   */
  paySuccess(pay: { order_id: string; product_id: string; pay_amount: number; price?: number }): void;
  payFail(orderId: string, productId: string, reason: string): void;
  adId(): string;
  adName(): string;
  adClick(id: string, type: string): void;
  adShow(id: string, name: string, type: string): void;
  /**
   * `rewardCount` must be a number, so a count held as text has to be converted first.
   */
  adComplete(id: string, type: string, rewardType: string, rewardCount: number): void;
  adFail(id: string, type: string, code: string, reason: string): void;
}
