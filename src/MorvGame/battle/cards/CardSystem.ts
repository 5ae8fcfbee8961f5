import { Combat } from '#game/battle/Combat';
import type { CombatModel } from '#game/battle/CombatModel';
import { CCardCtrl } from '#game/battle/cards/CCardCtrl';
import { CCardModel } from '#game/battle/cards/CCardModel';
import { isSkillCard, MEND_WALL, offerOf, usefulCopies } from '#game/battle/cards/cardRules';
import { chestCandidate, fillChest, withPrerequisites } from '#game/battle/cards/chestDraw';
import { fillUp, guaranteedCards, MOST_SKILLS, mix } from '#game/battle/cards/draws';
import { skillCardOf } from '#game/battle/cards/skillCard';
import type { Tallied } from '#game/battle/tally';
import { EmSkillCard, EmSkillGroup, EmSkillSeries, SKILLS_OF_SERIES } from '#game/skills/SkillConst';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMSkillStrengthen } from '#main/tables/skills/ExcelMSkillStrengthen';
import { ExcelMSkills } from '#main/tables/skills/ExcelMSkills';
import { ExcelMSkillUnlock } from '#main/tables/skills/ExcelMSkillUnlock';

/** Which card the tutorial forces into a three-card draw. */
export enum GuideDraw {
  None = 0,
  NextLesson = 1,
  FireBall = 2,
}

export enum DrawMode {
  Plain = 1,
  /** Offers no more skill cards than there are free skill slots, for picks of several cards. */
  WithinSkillSlots = 2,
}

const MOST_PHANTOM_SKILLS = 3;
const MIDDLE = 1;

/** Records the cards taken in a battle, keeps the pool of those on offer, and draws from it. */
export class CardSystem implements Tallied {
  /** Every skill and card taken, in order and with repeats. */
  _activatedCard: number[] = [];
  _unlockedSkill: number[] = [];
  /** The number of tutorial draws and chest draws so far. */
  guideForceIndex = 0;
  readonly guideForceArr: readonly number[] = [201, 202, 102, 204, 205, 105, 103];

  private _cardPool: number[] = [];
  private _activatedCardCtrl: CCardModel[] = [];
  private _activatedSkill: number[] = [];
  private _numberOfSelections = 0;
  /** By card id, the number of draws since it was taken, counted once for each copy. */
  private readonly _cardActivate = new Map<number, number>();
  private readonly _originalCount: number;

  constructor(private readonly _model: CombatModel) {
    this._originalCount = _model.isPhantom ? MOST_PHANTOM_SKILLS : MOST_SKILLS;
    const cards = ExcelMSkillStrengthen.Inst;
    for (const skill of ExcelMSkills.Inst.getAll()) {
      if (!cards.getDataById(skill.id)) cards.addCard(skillCardOf(skill));
    }
    Combat.cardSystem = this;
  }

  get activatedSkills(): readonly number[] {
    return this._activatedSkill;
  }

  get activatedSkillCount(): number {
    return this._activatedSkill.length;
  }

  get activatedSkillSeries1Count(): number {
    return SKILLS_OF_SERIES[EmSkillSeries.AoShu].filter((id) => this._activatedSkill.includes(id)).length;
  }

  /** The ids on offer, as of the last `createCardPool`. */
  get cardPool(): readonly number[] {
    return this._cardPool;
  }

  /** Returns how many skills and cards of a series are taken. */
  getSkillNumBySeries(series: number): number {
    const skills = SKILLS_OF_SERIES[series];
    if (!skills) return 0;
    let count = 0;
    for (const id of this._activatedCard) if (skills.includes(id)) count++;
    for (const { cardInfo } of this._activatedCardCtrl) {
      if (cardInfo && skills.includes(cardInfo.effectiveSkills[0])) count++;
    }
    return count;
  }

  /** The cards taken are stored with each pick. */
  get tally() {
    return {
      lessons: this.guideForceIndex,
      draws: this._numberOfSelections,
      drawsSinceTaken: [...this._cardActivate],
    };
  }

  resumeTally({ lessons, draws, drawsSinceTaken }: CardSystem['tally']): void {
    this.guideForceIndex = lessons;
    this._numberOfSelections = draws;
    for (const [id, count] of drawsSinceTaken) this._cardActivate.set(id, count);
  }

  setUnlockedSkill(ids: Iterable<number>): void {
    this._unlockedSkill.push(...ids);
  }

  setActivatedSkill(id: number): void {
    if (!this._activatedSkill.includes(id)) this._activatedSkill.push(id);
    if (!this.isTaken(id)) this._activatedCard.push(id);
  }

  addActivatedCard(card: CCardModel): void {
    this._activatedCard.push(card.id);
    this._activatedCardCtrl.push(card);
  }

  /** Returns the strengthen cards taken, in order. */
  getActivatedCards(): readonly CCardModel[] {
    return this._activatedCardCtrl;
  }

  createCardPool(): void {
    this._cardPool = DebugSwitch.isDebugCard
      ? [...DebugSwitch.debugCards]
      : [...this.createOriginalCardPool(), ...this.createExtraCard()];
  }

  doUpdate(_dt: number): void {}

  getThreeCards(guide = GuideDraw.None): CCardCtrl[] {
    this._numberOfSelections++;
    return guide === GuideDraw.None
      ? this.randomlySelectCards(3)
      : this.guideSelectCards(3, this.forcedBy(guide));
  }

  /** Draws three cards in place of a hand. Cards of that hand return only if there are too few others. */
  getOtherThreeCards(hand: readonly number[]): CCardCtrl[] {
    this._numberOfSelections++;
    const others = new Set(this._cardPool.filter((id) => !hand.includes(id)));
    return this.randomlySelectCards(3, false, hand.slice(Math.max(0, 3 - others.size)));
  }

  /** Returns how many more copies of a card would do anything for the hero. */
  usefulCopies(id: number): number {
    const row = ExcelMSkillStrengthen.Inst.getDataById(id);
    return row ? usefulCopies(row, this._activatedCard) : 0;
  }

  getEightCardForCardWheel(): CCardCtrl[] {
    return this.randomlySelectCards(8, true, [MEND_WALL]);
  }

  getFourCardForAbyssChallenge(): CCardCtrl[] {
    this._numberOfSelections++;
    return this.randomlySelectCards(4, false, [MEND_WALL], DrawMode.WithinSkillSlots);
  }

  /** Draws with the forced card in the middle, where the tutorial points. */
  guideSelectCards(count: number, forced?: number): CCardCtrl[] {
    this.guideForceIndex++;
    const cards = this.randomlySelectCards(count, false, [], DrawMode.Plain, forced);
    const at = cards.findIndex(({ id }) => id === forced);
    if (at >= 0 && cards.length > MIDDLE) [cards[at], cards[MIDDLE]] = [cards[MIDDLE], cards[at]];
    return cards;
  }

  /** Repeats cards if there are fewer candidates than `count`. */
  randomlySelectCards(
    count: number,
    withoutSkills = false,
    excluded: readonly number[] = [],
    mode = DrawMode.Plain,
    forced?: number,
  ): CCardCtrl[] {
    const candidates = [...new Set(this._cardPool)].filter(
      (id) => !excluded.includes(id) && !(withoutSkills && isSkillCard(id)),
    );
    if (candidates.length === 0) return [];

    const chosen = forced ? [forced] : [];
    if (!withoutSkills) this.offerNewSkills(chosen, count);
    const strengthenCards = candidates.filter((id) => !isSkillCard(id) && !chosen.includes(id));
    if (count === 3) chosen.push(...guaranteedCards(strengthenCards, this.activatedSkillCount));
    this.countDraw();
    const lacksFollowUp = this.isFollowUpDue() && ![...chosen, ...excluded].includes(EmSkillCard.Card203);
    if (chosen.length < count && lacksFollowUp) chosen.push(EmSkillCard.Card203);
    this.fillUp(chosen, candidates, count, mode);
    return controllersOf(mix(chosen));
  }

  /** Favours the player's strongest skills. May return fewer than `count` cards. */
  boxSelectCards(count = 3, excluded: readonly number[] = [], forced?: number): CCardCtrl[] {
    this.guideForceIndex++;
    const chosen = forced ? withPrerequisites(forced, this._activatedCard, excluded) : [];
    const candidates = this._cardPool
      .filter((id) => !isSkillCard(id) && !excluded.includes(id))
      .map(chestCandidate);
    if (candidates.length === 0 && chosen.length === 0) return [];

    this.countDraw();
    fillChest(chosen, count, candidates, this._activatedCard);
    // Cards are applied in order, and a skill must exist before its cards.
    return controllersOf(chosen.some(isSkillCard) ? chosen : mix(chosen));
  }

  removeAllCards(): void {
    for (const card of this._activatedCardCtrl) card.doDestroy();
    this._activatedCardCtrl = [];
    this._cardPool = [];
    this._activatedCard = [];
    this._unlockedSkill = [];
    this._activatedSkill = [];
    this._cardActivate.clear();
  }

  private fillUp(
    chosen: number[],
    candidates: readonly number[],
    count: number,
    mode = DrawMode.Plain,
  ): void {
    fillUp(chosen, candidates, {
      count,
      avoidsAllSkills: this._numberOfSelections !== 1,
      skillAllowance: mode === DrawMode.WithinSkillSlots ? MOST_SKILLS - this.activatedSkillCount : count,
    });
  }

  private createOriginalCardPool(): number[] {
    const taken = this.activatedSkillCount;
    if (taken >= this._originalCount || (taken === 4 && Combat.triggerSystem.cardSelectLimit())) return [];
    return this._unlockedSkill.filter((id) => !this._activatedSkill.includes(id));
  }

  private createExtraCard(): number[] {
    return ExcelMSkillStrengthen.Inst.getAllCards().flatMap((card) => {
      if (isSkillCard(card.id)) return [];
      if (card.id !== MEND_WALL) return offerOf(card, this._activatedCard) ?? [];
      return this._model.isDefensiveWallRemainingHPFlag(1) && !this.isTaken(MEND_WALL) ? MEND_WALL : [];
    });
  }

  /** A lesson that a chest has already given makes way for the next one. */
  private forcedBy(guide: GuideDraw): number | undefined {
    const lessons =
      guide === GuideDraw.NextLesson
        ? this.guideForceArr.slice(this.guideForceIndex)
        : [EmSkillGroup.FireBall];
    return lessons.find((id) => this.usefulCopies(id) > 0);
  }

  /** Offers the skills that the player's latest level unlocked, once. */
  private offerNewSkills(chosen: number[], count: number): void {
    if (!this._model.newSkill) return;
    for (const { level, unlockSkills: id } of ExcelMSkillUnlock.Inst.getAllData()) {
      if (level !== SPlayer.Inst.level.value || !this._cardPool.includes(id)) continue;
      if (chosen.length >= count || chosen.includes(id)) continue;
      chosen.push(id);
      this._model.setNewSkill(false);
    }
  }

  private countDraw(): void {
    for (const id of this._activatedCard) this._cardActivate.set(id, (this._cardActivate.get(id) ?? 0) + 1);
  }

  /** Card 203 follows card 102 in the next two draws. */
  private isFollowUpDue(): boolean {
    const draws = this._cardActivate.get(EmSkillCard.Card102);
    return draws !== undefined && draws < 3 && !this.isTaken(EmSkillCard.Card203);
  }

  private isTaken(id: number): boolean {
    return this._activatedCard.includes(id);
  }
}

function controllersOf(ids: readonly number[]): CCardCtrl[] {
  return ids.map((id) => new CCardCtrl(new CCardModel(id)));
}
