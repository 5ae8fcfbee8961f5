import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Touch } from '#engine/Touch';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { canPay, demandPayment, diamonds } from '#game/city/items/purse';
import { showItemIcon } from '#game/events/shared/EventExchangeCell';
import { timeLeftText } from '#game/events/shared/timeLeftText';
import { payInstead } from '#game/shop/payInstead';
import { Core } from '#main/core/Core';
import { GameTime } from '#main/core/time/GameTime';
import type { CommandName } from '#main/net/contract';
import type { EventRecord } from '#main/net/contracts/calendar';
import type { DrawPrice } from '#main/net/contracts/darkmoon';
import { isAwaiting } from '#main/net/spendGuard';
import { Item } from '#main/player/items/Item';
import { ItemManager } from '#main/player/items/ItemManager';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

type FairRecord = EventRecord & { endTime?: number };

/**
 * Base of the fairs' screens: four pages, a countdown, and a draw that is paid with keys or diamonds. The screen
 * redraws when the events are filed anew and closes once its run is gone, but never in the middle of a draw.
 */
export abstract class FairScreen<R extends FairRecord> extends UICmpt {
  /** For each tab, its page and the banner that goes with it, if it has one of its own. */
  panels: Node[] = [];
  banners: Node[] = [];
  timeLabels: Label[] = [];
  /** The keys that the player holds, and the shop's currency. */
  item1Num: Label;
  item2Num: Label;
  red1: Node;
  red2: Node;
  red3: Node;
  red4: Node;
  red5: Node;

  /** A draw's request or its animation is under way. */
  isDraw = false;
  limitTime = 0;

  protected abstract readonly keyItem: string;
  protected abstract readonly currency: string;
  private known: R;
  private isBehind = false;

  /** The record that the manager holds now, of whatever run. */
  protected abstract get filed(): R | undefined;
  /** Draws all pages. */
  abstract show(): void;
  abstract updateItems(): void;
  /** Fetches what the server has counted since the record was filed. */
  protected abstract refresh(): void;

  /** The record of the run that the screen opened on. It is the last one seen once that run is gone. */
  protected get record(): R {
    if (this.isRunFiled) this.known = this.filed!;
    return this.known;
  }

  private get isRunFiled(): boolean {
    return this.filed?.start === this.known.start;
  }

  override start(): void {
    if (!this.filed) {
      this.closeAsOver();
      return;
    }
    this.known = this.filed;
    this.limitTime = this.known.endTime || this.known.finish;
    this.listen(gameEvents, 'ITEM_MODIFIED', this.onItemsChanged);
    this.listen(gameEvents, 'customActivitiesFiled', this.follow);
    this.listen(Core.message, 'shop_update_postion1', this.doClose);
    this.listen(Core.message, 'close_activity_layer', this.doClose);
    this.changePanel(null, '1');
    this.show();
    this.schedule(this.onLimitTime, 1);
    this.onLimitTime();
    this.refresh();
  }

  changePanel(_touch: Touch | null, page: string): void {
    for (const nodes of [this.panels, this.banners]) {
      for (const [i, node] of nodes.entries()) node.active = i + 1 === Number(page);
    }
  }

  onLimitTime(): void {
    const left = this.limitTime - GameTime.Now;
    const text = timeLeftText(left);
    for (const label of this.timeLabels) label.string = text;
    if (left <= 0) this.unschedule(this.onLimitTime);
  }

  /** Brings the screen in line with the manager's record. */
  protected follow(): void {
    if (!this.isValid) return;
    this.isBehind = this.isDraw;
    if (this.isDraw) return;
    if (this.isRunFiled) this.show();
    else this.closeAsOver();
  }

  /** Sets `isDraw` and runs `send` if the player can pay: with keys, or else with diamonds after a question. */
  protected beginDraw(command: CommandName, price: DrawPrice, send: () => void): void {
    const isBusy = () => this.isDraw || isAwaiting(command);
    if (isBusy()) return;
    const begin = () => {
      // The record may have gone stale while the question was open.
      if (!this.isValid || isBusy()) return;
      this.isDraw = true;
      send();
    };
    if (this.hasKeys(price)) begin();
    else if (demandPayment(diamonds(price.diamonds), () => this.doClose()))
      payInstead({ id: this.keyItem, count: price.keys }, diamonds(price.diamonds), begin);
  }

  protected endDraw(): void {
    this.isDraw = false;
    if (this.isBehind) this.follow();
  }

  /** Shows the item that will pay for a draw, and returns how many of it. */
  protected showPayment(icon: Sprite, price: DrawPrice): number {
    const hasKeys = this.hasKeys(price);
    showItemIcon(icon, hasKeys ? this.keyItem : Item.diamonds);
    return hasKeys ? price.keys : price.diamonds;
  }

  protected showHoldings(): void {
    this.item1Num.string = ItemManager.Instance.GetItemCountString(this.keyItem);
    this.item2Num.string = ItemManager.Instance.GetItemCountString(this.currency);
  }

  protected openRule(id: string): void {
    openPanel(UIe.Prefab.rule, id);
  }

  /** During a draw the counts would give its result away. */
  private onItemsChanged(): void {
    if (!this.isDraw) this.updateItems();
  }

  private hasKeys({ keys }: DrawPrice): boolean {
    return canPay({ id: this.keyItem, count: keys });
  }

  private closeAsOver(): void {
    TipsMgr.show('Eventover');
    this.doClose();
  }
}
