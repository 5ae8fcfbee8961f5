import type { Node } from '#engine/Node';
import { Button } from '#engine/widgets/Button';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { holdButton } from '#game/shop/holdButton';
import { RowCell } from '#game/shop/RowCell';

/** The parts that all cells of gift packs have. */
export abstract class GiftCell<Row> extends RowCell<Row> {
  bg: Sprite;
  itemName: Label;
  itemlist: Node;
  limitNum: Label;
  limitNumbg?: Node;
  btn_Buy: Node;
  /** Covers the button's face while the gift is free. */
  freeFace: Node;
  buyPrice: Label;
  /** The price's currency. */
  itemIcon: Sprite;
  soldout: Sprite;
  /** The countdown, and its text. */
  limitNode: Node;
  limitTime: Label;
  red: Node;
  /** A discount badge that these cells keep hidden. */
  zk?: Node;

  /** When the countdown ends. */
  cdTime = 0;

  protected showPrice(price: string, inDiamonds: boolean, isFree = false): void {
    this.freeFace.active = isFree;
    this.buyPrice.string = price;
    this.itemIcon.node.active = inDiamonds;
  }

  /** Shows the stamp, or else the buy button and the limit. */
  protected showStock(isSoldOut: boolean, limitText: string): void {
    this.soldout.node.active = isSoldOut;
    this.btn_Buy.active = !isSoldOut;
    this.limitNum.node.active = !isSoldOut && !!limitText;
    this.limitNum.string = limitText;
    if (this.zk) this.zk.active = false;
  }

  protected holdBuyButton(): () => void {
    return holdButton(this.btn_Buy.getComponent(Button)!);
  }
}
