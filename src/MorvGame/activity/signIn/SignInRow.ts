import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { type RewardStack, showStacks } from '#game/activity/tasks/showStacks';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { demandPayment, diamonds } from '#game/city/items/purse';
import { askToPay, diamondsText } from '#game/shop/payInstead';
import { Core } from '#main/core/Core';
import { lang } from '#main/lang/Language';
import type { TextKey } from '#main/lang/TextKey';
import { textByKey } from '#main/lang/textByKey';
import { PRICE_CHANGED, type SignedDay } from '#main/net/contracts/signIn';
import { UICmpt } from '#main/ui/UICmpt';

/** A row of a sign-in table. */
export interface SignInDay {
  _id: string | number;
  freeRewards?: readonly RewardStack[];
  seniorRewards?: readonly RewardStack[];
  /** Diamonds that make up for the day once it is missed. */
  fillCheck?: number;
}

/** The state of the whole sign-in. */
export interface SignInState {
  today: number;
  isPaid: boolean;
  days: Readonly<Record<string, SignedDay | undefined>>;
}

/** Base of one day of a sign-in with a free and a paid lane. `signInRow` lays it out. */
export abstract class SignInRow extends UICmpt {
  declare _params: Pick<SignInDay, '_id'>;
  itemName: Label;
  /** The free and the paid lane, and their ticks. */
  itemlist: Node;
  itemlist1: Node;
  duig: Node;
  duig1: Node;
  lockNode: Node;
  /** The sign button. */
  qdBtn: Node;
  /** The make-up button, its price and its mark. */
  btn: Node;
  btnLabel: Label;
  kbq: Node;
  soldout: Node;
  /** Shown on the days to come. */
  notOpen: Node;
  mask: Node;

  protected abstract get row(): SignInDay | undefined;
  protected abstract get signIn(): SignInState;
  /** Sends the request with the price that the player saw. */
  protected abstract sign(price: number, done: () => void, onRefused: (code: number) => void): void;

  override start(): void {
    this.show();
  }

  show(): void {
    const { row, signIn } = this;
    const day = Number(this._params._id);
    const taken = signIn.days[day];
    const isFuture = day > signIn.today;
    const isSigned = !isFuture && !!taken?.freeRewards;
    this.itemName.string = lang.format(`days${day}` as TextKey);
    this.btnLabel.string = String(row?.fillCheck ?? 0);
    this.lockNode.active = !signIn.isPaid;
    this.soldout.active = this.duig.active = isSigned;
    this.duig1.active = isSigned && (!!taken?.paidRewards || signIn.isPaid);
    this.qdBtn.active = day === signIn.today && !isSigned;
    this.btn.active = this.kbq.active = day < signIn.today && !isSigned;
    this.notOpen.active = this.mask.active = isFuture;
    const options = () => ({ onCreated: () => this.updateItemAnim() });
    showStacks(this.itemlist, row?.freeRewards, options);
    showStacks(this.itemlist1, row?.seniorRewards, options);
  }

  /** The items of today's row wiggle until it is signed. */
  updateItemAnim(): void {
    for (const { item_dd: wiggle } of this.node.getComponentsInChildren(ItemCmpt)) {
      if (this.qdBtn.active) wiggle?.play();
      else wiggle?.stop();
    }
  }

  /** Just after midnight the button may still be yesterday's, for which the server would now charge. */
  onQD(): void {
    if (Number(this._params._id) === this.signIn.today) this.send(0);
    else this.show();
  }

  /** Makes up for a missed day. */
  onUseItem(): void {
    const price = this.row?.fillCheck ?? 0;
    if (!demandPayment(diamonds(price))) return;
    const question = lang.format('task_askMakeUp', { val: diamondsText(price), name: this.itemName.string });
    askToPay(question, 'signIn', () => this.send(price), price);
  }

  private send(price: number): void {
    this.sign(
      price,
      () => this.onSigned(),
      (code) => this.onRefused(code),
    );
  }

  /** A tap in the day's last second may reach the server after midnight, when the day has another price. */
  private onRefused(code: number): void {
    if (code === PRICE_CHANGED) Core.gui.toast(textByKey('new_day'));
    if (this.isValid) this.show();
  }

  private onSigned(): void {
    gameEvents.emit('updateRed');
    if (!this.isValid) return;
    this.show();
    this.fun?.call(this.target);
  }
}
