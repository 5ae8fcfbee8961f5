import { randomInt } from '#engine/random';
import { Combat } from '#game/battle/Combat';
import type { CCardCtrl } from '#game/battle/cards/CCardCtrl';
import { resumeOffer } from '#game/battle/cards/offers';
import type { CardWheelView } from '#game/battle/cards/wheel/CardWheelView';
import { drawSlots, drawWinCount, SLOTS } from '#game/battle/cards/wheel/spin';
import { noteWheelSpun } from '#game/battle/owedPicks';
import { Core } from '#main/core/Core';
import { ExcelMConfig } from '#main/tables/settings/ExcelMConfig';
import { MConfigKeys } from '#main/tables/settings/MConfigKeys';
import { UIID } from '#main/ui/UIID';

/** Stocks the wheel and hands the cards that were won to the battle. */
export class CardWheelCtrl {
  /** By slot. */
  private _cards: CCardCtrl[] = [];

  constructor(private readonly view: CardWheelView) {}

  viewOnLoad(): void {
    const cards = resumeOffer('CombatWheelOffer', stockWheel);
    if (cards.length === 0) {
      this.doDestroy();
      return;
    }
    this._cards = cards;
    this.view.setCardIcons(cards);
  }

  viewStart(): void {
    if (Combat.combatSystem.isGameEnd()) this.close();
  }

  /** Returns the slots that win, in order. They are drawn before the first spin, and a reload doesn't change them. */
  drawWins(): readonly number[] {
    const left = Core.storage.getJson<number[]>('CombatWheelWins', []);
    if (left.length) return left;
    const wins = this.drawUsefulSlots(this.drawCardCount());
    Core.storage.setSoon('CombatWheelWins', wins);
    return wins;
  }

  /** A card that lies in several slots is won only as often as the hero can use it. */
  private drawUsefulSlots(count: number): number[] {
    const wins: number[] = [];
    for (const slot of drawSlots(SLOTS)) {
      const { id } = this.getCCardCtrl(slot);
      const copies = wins.filter((won) => this.getCCardCtrl(won).id === id).length;
      if (wins.length < count && copies < Combat.cardSystem.usefulCopies(id)) wins.push(slot);
    }
    return wins.length ? wins : drawSlots(1);
  }

  /** Without its row the wheel gives one card; `systemConfigs` has a default instead. */
  drawCardCount(): number {
    const weights = ExcelMConfig.Inst.getDataByKey(MConfigKeys.Level_Boss_Turntable_Num)?.jsonValue ?? {};
    return drawWinCount(Object.values(weights).map(Number));
  }

  getCCardCtrl(slot: number): CCardCtrl {
    return this._cards[slot] ?? this._cards[0];
  }

  doFinished(cards: readonly CCardCtrl[]): void {
    for (const card of cards) card.beSelected();
    this.doDestroy();
  }

  doDestroy(): void {
    noteWheelSpun();
    this.view.resumeBattle();
    this.close();
    Combat.uiRootCtrl.showCardSelectUI2();
  }

  private close(): void {
    this.view.doDestroy();
    this._cards = [];
    Core.gui.remove(UIID.CombatCardWheel);
  }
}

/** Repeats cards if there are fewer than slots. */
function stockWheel(): CCardCtrl[] {
  const cards = Combat.cardSystem.getEightCardForCardWheel();
  while (cards.length && cards.length < SLOTS) cards.push(cards[randomInt(0, cards.length)]);
  return cards;
}
