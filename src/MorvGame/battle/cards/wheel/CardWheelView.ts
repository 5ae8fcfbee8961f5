/*
 * Plays the wheel from its opening to the last card won. Loading gathers the nodes and has the
 * controller stock the slots; start gets the winning slots, which are settled before anything
 * turns. Each round then runs from spin to flyToCard to revealCard, which starts the next round or
 * shows the closing note. The button can cut this short and win the rest at once. The slots won,
 * their cards and the card nodes share one index, and win is the only place that adds to them.
 */
import { widgetOf } from '#engine/layout';
import { Tween, tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import { Sprite } from '#engine/widgets/Sprite';
import { CardScreen } from '#game/battle/cards/CardScreen';
import type { CCardCtrl } from '#game/battle/cards/CCardCtrl';
import { CCardView } from '#game/battle/cards/CCardView';
import { showPlate, worthOf } from '#game/battle/cards/cardLook';
import { CardWheelCtrl } from '#game/battle/cards/wheel/CardWheelCtrl';
import { SLOT_ANGLE, SLOTS, slotAt, spinLength } from '#game/battle/cards/wheel/spin';
import { showSkillIcon } from '#game/battle_ui/skills/showSkillIcon';
import { EmSoundConfig } from '#main/core/audio/EmSoundConfig';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { BtnUtil } from '#main/core/view/BtnUtil';

/**
 * The wheel, the cards and the distance between cards are sized independently, so a new card scale
 * may call for a new pitch.
 */
const WHEEL_SCALE = 1.1;
const CARD_SCALE = 0.7;
const CARD_PITCH = 280;
/** A row that isn't full has room for larger cards. */
const SHORT_ROW_SCALE = 1.25;
const SECONDS_PER_TURN = 0.35;
/** Faster ticks would blur, and use up the budget for sounds. */
const TICK_MS = 110;

const scaled = (scale: number) => ({ scaleX: scale, scaleY: scale });

/** The wheel of fortune after a boss or an elite: one spin for each card won. */
export class CardWheelView extends CardScreen {
  readonly ctrl = new CardWheelCtrl(this);

  /**
   * Runs parallel to the slots won, and its length decides how the row is centred.
   */
  private _cardCtrls: CCardCtrl[] = [];
  /** The slots won, in order. */
  private _hasSelected: number[] = [];
  /** The slots to win, in order. */
  private wins: readonly number[] = [];
  /** The slot under the pointer. */
  private _currentIdx = -1;
  private lastTick = 0;
  /**
   * Cards can be collected only once this is set, and the button no longer does anything then.
   */
  private isSettled = false;
  private highlights: Node[];
  private icons: Node[];
  private cardNodes: readonly Node[];
  private pointer: Node;
  private flyIcon: Node;

  override onLoad(): void {
    super.onLoad();
    const ring = (name: string) =>
      Array.from({ length: SLOTS }, (_, i) => this.child(`Wheel/${name}_${i + 1}`));
    this.highlights = ring('Select');
    this.icons = ring('SkillIcon');
    this.cardNodes = this.child('CardItems').children;
    this.pointer = this.child('Wheel/Pointer');
    this.flyIcon = this.child('FlyIcon');
    this.child('Wheel/MainBg').setScale(0.01);
    BtnUtil.btnTween(this.child('BtnSure'), () => this.doFinishCardSelect());
    // This comes last because the controller calls setCardIcons, which needs the icons gathered
    // above, or closes the screen if there are no cards.
    this.ctrl.viewOnLoad();
  }

  override start(): void {
    // The wins depend on the cards in the slots, which the controller has stocked during loading.
    this.wins = this.ctrl.drawWins();
    if (this.wins.length < this.cardNodes.length) this.child('CardItems').setScale(SHORT_ROW_SCALE);
    this.open();
    this.ctrl.viewStart();
  }

  setCardIcons(cards: readonly CCardCtrl[]): void {
    for (const [i, slot] of this.icons.entries()) {
      // Each slot has a card, as the controller repeats cards to fill the wheel before it calls
      // this.
      const row = cards[i].model.cardInfo!;
      showSkillIcon(slot.getChildByName('Icon')!, row.icon);
      showPlate(slot.getChildByName('Plate')!, worthOf(row));
    }
  }

  /** Skips the spinning and wins the remaining cards at once. */
  doFinishCardSelect(): void {
    if (!this.isValid || this.isSettled) return;
    // Stopping the pointer also cancels the step at the end of its spin, which would win a card a
    // second time.
    for (const node of [this.pointer, this.flyIcon, ...this.cardNodes]) Tween.stopAll(node);
    this.flyIcon.active = false;
    // A card caught while growing gets its final size here; those won below start small again.
    for (const node of this.cardNodes) node.setScale(CARD_SCALE);
    // With wins 4, 1, 6 and only slot 4 won so far, this goes through 1 and 6. The slice is a copy
    // taken before win adds to the slots won.
    for (const slot of this.wins.slice(this._hasSelected.length)) {
      tween(this.win(slot)).to(0.15, scaled(CARD_SCALE)).start();
    }
    this.centreCards();
    // There is a last slot, because the controller draws at least one win.
    this._currentIdx = this._hasSelected.at(-1)!;
    // The angle falls as slots go up, in the direction of the spin: slot 2 lies at minus two slot
    // angles.
    this.pointer.angle = -SLOT_ANGLE * this._currentIdx;
    this.showHighlights();
    this.burstAt(this.child('CardItems'));
    this.showCloseNote();
  }

  /** Takes the cards and closes, once all of them are won. */
  collect(): void {
    // The controller gets the live array and selects the cards in it before it closes this screen,
    // which empties it.
    if (this.isValid && this.isSettled) this.ctrl.doFinished(this._cardCtrls);
  }

  /** Every tween of the wheel targets one of its nodes, and so ends with the screen. */
  override doDestroy(): void {
    for (const card of this._cardCtrls.splice(0)) card.removeView();
    super.doDestroy();
  }

  private open(): void {
    playEffect(EmSoundConfig.S26);
    tween(this.child('Wheel/MainBg')).to(0.2, scaled(WHEEL_SCALE), { easing: 'backOut' }).start();
    // A single chain on the pointer times the whole reveal: the first icon comes after 0.2
    // seconds, the next ones 0.1 seconds apart, and the first spin starts with the last icon.
    const reveal = tween(this.pointer).delay(0.2);
    for (const [i, icon] of this.icons.entries()) {
      if (i > 0) reveal.delay(0.1);
      reveal.call(() => {
        this.pointer.active = true;
        icon.active = true;
        icon.setScale(0.2);
        tween(icon).to(0.2, scaled(1), { easing: 'backOut' }).start();
      });
    }
    reveal.call(() => this.spin()).start();
  }

  private spin(): void {
    // The button appears only now, so skipping can't interrupt the reveal of the icons.
    this.child('BtnSure').active = true;
    // No slot matches -1, so the first update sets the highlight even if the pointer is still in
    // the slot of the last win.
    this._currentIdx = -1;
    const from = this.pointer.angle;
    // The number of cards won is also the index of the next win.
    const length = spinLength(from, this.wins[this._hasSelected.length]);
    // The remainder keeps the angle within one turn: 810 degrees from 0 end at -810 % 360 = -90.
    const onUpdate = (_: Node, progress: number) => this.turnTo((from - length * progress) % 360);
    tween(this.pointer)
      .to((length / 360) * SECONDS_PER_TURN, {}, { easing: 'circInOut', onUpdate })
      .call(() => this.flyToCard(this._currentIdx))
      .start();
  }

  private turnTo(angle: number): void {
    this.pointer.angle = angle;
    const slot = slotAt(angle);
    // Within a slot nothing changes, so highlights and ticks follow only when a border is crossed.
    if (slot === this._currentIdx) return;
    this._currentIdx = slot;
    this.showHighlights();
    // Only the sound is held back; the highlight has already moved.
    if (performance.now() - this.lastTick < TICK_MS) return;
    this.lastTick = performance.now();
    playEffect(EmSoundConfig.S33);
  }

  private flyToCard(slot: number): void {
    const { flyIcon } = this;
    // Winning comes first because it puts the card node in its place in the row, and the goal is
    // measured there. centreCards then moves the older cards and leaves this one where it is.
    const card = this.win(slot);
    const goal = this.positionOf(card);
    const icon = this.icons[slot];
    const { x, y } = this.positionOf(icon);
    // The flying icon borrows the slot's picture, so the icon on the wheel stays where it is.
    widgetOf(flyIcon, Sprite).frame = widgetOf(icon.getChildByName('Icon')!, Sprite).frame;
    flyIcon.setPosition(x, y);
    flyIcon.setScale(1);
    flyIcon.active = true;
    this.burstAt(icon);
    this.centreCards();
    tween(flyIcon)
      .to(0.2, scaled(1.7), { easing: 'backOut' })
      .to(0.4, { ...goal, ...scaled(0.1) }, { easing: 'sineIn' })
      .call(() => this.revealCard(card))
      .start();
  }

  private revealCard(card: Node): void {
    this.flyIcon.active = false;
    tween(card)
      .to(0.25, scaled(CARD_SCALE), { easing: 'backOut' })
      .call(() => {
        this.burstAt(card);
        // The slot was added when the card was won, so this is false after the last one.
        if (this._hasSelected.length < this.wins.length) this.spin();
        else this.showCloseNote();
      })
      .start();
  }

  /** Returns the node of the slot's card, still too small to see. */
  private win(slot: number): Node {
    const card = this.ctrl.getCCardCtrl(slot);
    // Read before the slot is added: with two cards won, the third node is next.
    const node = this.cardNodes[this._hasSelected.length];
    this._hasSelected.push(slot);
    this._cardCtrls.push(card);
    node.active = true;
    CCardView.show(node, card, false);
    card.refreshView();
    node.setScale(0.001);
    // Both arrays have grown by now, so the new card goes to the right end of the longer row.
    node.x = this.placeOf(this._cardCtrls.length - 1);
    playEffect(EmSoundConfig.S24);
    return node;
  }

  private centreCards(): void {
    for (let i = 0; i < this._cardCtrls.length; i++) {
      // Each new card shifts the middle of the row, so the cards won before slide to the left.
      tween(this.cardNodes[i])
        .to(0.15, { x: this.placeOf(i) }, { easing: 'sineOut' })
        .start();
    }
  }

  /** Returns the x of a card in the row of those won so far. */
  private placeOf(index: number): number {
    // Centred on 0: two cards lie at -140 and 140, three at -280, 0 and 280.
    return (index - (this._cardCtrls.length - 1) / 2) * CARD_PITCH;
  }

  private showHighlights(): void {
    for (let slot = 0; slot < SLOTS; slot++) {
      // Slots already won stay lit while the pointer moves on.
      this.highlights[slot].active = slot === this._currentIdx || this._hasSelected.includes(slot);
    }
  }

  private showCloseNote(): void {
    this.isSettled = true;
    this.child('BtnSure').active = false;
    this.child('CloseNote').active = true;
    // Connected only now, so a tap on the background during the spins doesn't close the wheel.
    BtnUtil.btnClick(this.child('MaskBg'), () => this.collect());
  }

  private burstAt(node: Node): void {
    const burst = this.child('Burst');
    const { x, y } = this.positionOf(node);
    // Switching it off and on activates it anew, even if the previous burst is still active.
    burst.active = false;
    burst.setPosition(x, y);
    burst.active = true;
  }

  private positionOf(node: Node) {
    const { x, y } = node.worldPosition;
    // Icons and cards have different parents, so their positions are converted to the screen's own
    // coordinates, which FlyIcon and Burst use.
    return this.node.toLocal(x, y);
  }

  // Nothing calls the members below

  /** The cards won so far. */
  get wonCards(): readonly CCardCtrl[] {
    return this._cardCtrls;
  }
}
