import { UICell } from '#main/ui/UICell';

/** A cell of a shop's list, which tells its owner after a purchase. */
export abstract class ShopCell extends UICell {
  /** Keeps the owner's callback; any other `flag` than 0 leaves the earlier one. */
  init(fun: () => void, target: unknown, flag = 0): void {
    if (flag !== 0) return;
    this.fun = fun;
    this.target = target;
  }

  override start(): void {
    this.show();
  }

  abstract show(): void;
}
