/*
 * Shows the pieces of one fixed config row, marks those already bought, and offers whichever
 * button suits the player's purchases so far. `start` draws everything once and then checks the
 * offer's end each second, closing the panel when it has passed. `onTap` orders the row and
 * redraws on success. The state is read afresh at each redraw from `ShopManager`, local storage
 * and the player's record, so the panel keeps no copy of it.
 */
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import { storage } from '#engine/system';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { passesGate } from '#game/city/gates/passesGate';
import { ShopSection } from '#game/city/shopSections';
import { EShowEquipType } from '#game/equip/cells/EquipItemCtrl';
import { addPieceCell, type GiftEntry, idOf } from '#game/recharge/gifts/giftCells';
import { priceText } from '#game/recharge/prices';
import { recharge } from '#game/recharge/RechargeManager';
import { ShopManager } from '#game/shop/ShopManager';
import { showClaimedStamp } from '#game/shop/wordArt';
import { Core } from '#main/core/Core';
import { GameTime } from '#main/core/time/GameTime';
import { lang } from '#main/lang/Language';
import { ProductType } from '#main/net/contracts/orders';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { firstGiftConfig, systemConfigs } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

/**
 * Merges the field into the shared record type. It is optional, and `showTime` hides the clock
 * while it is missing or 0.
 */
declare module '#main/player/records' {
  interface GlobalPart {
    firstRechargeEndTime?: number;
  }
}

const ALL_BOUGHT = 3;
const CLOSE_DELAY = 0.5;

/** The older first-recharge panel, which sells a single tier of up to three pieces. */
export class FirstGiftCmpt extends UICmpt {
  buyPrice: Label;
  btn_Buy: Node;
  btn_lq: Node;
  /** Leads to the shop. */
  btn_cz: Node;
  /** Has a place for each piece. */
  itemList: Node;
  /** The bought marks of the pieces, and their stamps. */
  gmList: Node[] = [];
  stamps: Sprite[] = [];
  time: Label;

  readonly startId = '1001';

  override start(): void {
    // Scheduled before the direct call to `showTime`, so that an offer that is already over finds
    // a timer to cancel there.
    this.schedule(this.showTime, 1);
    this.show();
    this.showTime();
  }

  show(): void {
    const row: { items?: GiftEntry[]; items1?: GiftEntry[] } = this.row;
    // `items` is used whenever it is present, even if empty. Only without it are the entries of
    // `items1` used, and of those just the ones with a first attribute.
    const pieces = row.items ?? row.items1?.filter(({ att1 }) => att1) ?? [];
    for (const stamp of this.stamps) showClaimedStamp(stamp);
    for (const [i, place] of this.itemList.children.entries())
      this.showPiece(place, this.gmList[i], pieces.at(i));
    this.showButtons();
    this.buyPrice.string = priceText(this.row);
  }

  onTap(): void {
    recharge.CreateOrder(this.startId, ProductType.FirstGift, () => {
      gameEvents.emit('updateGift');
      if (!this.isValid) return;
      this.show();
      // `show` has just set the buttons from the new sales count, so this has to come after it to
      // keep both hidden until the next redraw.
      this.btn_Buy.active = this.btn_lq.active = false;
    });
  }

  oncz(): void {
    // The panel closes before the gate is tested, so it is gone even when the shop is still
    // locked.
    this.doClose();
    if (passesGate(systemConfigs.Shop_Unlock)) Morv.mainUICtrl.onBtnShopClick(ShopSection.Resources);
  }

  private get row() {
    return firstGiftConfig.GetConfig(this.startId)!;
  }

  private showPiece(place: Node, mark: Node, piece: GiftEntry | undefined): void {
    const cell = place.getChildByName('cell')!;
    cell.destroyAllChildren();
    place.active = !!piece;
    if (!piece) return;
    addPieceCell(cell, piece, EShowEquipType.DisplayFund);
    // Sales are keyed by id and both attributes. A missing attribute leaves an empty part: id 7
    // with `att1` "a" and no `att2` gives "7_a_".
    mark.active = !!ShopManager.Instance.getFirstGiftSales([idOf(piece), piece.att1, piece.att2].join('_'));
  }

  private showButtons(): void {
    const bought = ShopManager.Instance.getFirstGiftSalesCount();
    const isBoughtToday = Number(storage.getItem(`firstGift_${SPlayer.Inst.id}`)) === GameTime.TodayZeroSec;
    const hasPaid = SPlayer.Inst.recharge.value >= 1;
    // At most one of the three buttons shows. With nothing bought it is `btn_lq` for a player who
    // has paid and `btn_cz` for one who has not. With 1 or 2 bought it is `btn_Buy`, unless
    // today's mark is stored, and from 3 on there is none.
    this.btn_Buy.active = bought > 0 && bought < ALL_BOUGHT && !isBoughtToday;
    this.btn_lq.active = bought === 0 && hasPaid;
    this.btn_cz.active = bought === 0 && !hasPaid;
  }

  private showTime(): void {
    const end = SPlayer.Inst.playerInfo.global.firstRechargeEndTime;
    this.time.node.active = !!end;
    if (!end) return;
    if (end >= GameTime.Now) {
      this.time.string = GameTime.GetResidueTime1(end - GameTime.Now, true);
      return;
    }
    this.time.string = lang.format('Eventover');
    Core.gui.toast(lang.format('Eventover'));
    // Stops the ticks, so that the toast and the closing are not triggered again during the delay.
    this.unschedule(this.showTime);
    this.scheduleOnce(this.doClose, CLOSE_DELAY);
  }
}
