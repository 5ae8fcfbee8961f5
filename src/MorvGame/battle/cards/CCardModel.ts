import { Combat } from '#game/battle/Combat';
import { withDrawback } from '#game/battle/cards/withDrawback';
import { cardDrawbackCancelledBy, OriginalSkillIds } from '#game/skills/SkillConst';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { ExcelMSkillStrengthen } from '#main/tables/skills/ExcelMSkillStrengthen';
import type { MSkillStrengthenExcelData } from '#main/tables/skills/MSkillStrengthenExcelData';

/** One card of a battle. It either adds a skill or strengthens one. */
export class CCardModel {
  private _cardInfo: MSkillStrengthenExcelData | undefined;

  constructor(readonly id: number) {
    this._cardInfo = ExcelMSkillStrengthen.Inst.getDataById(id) ?? undefined;
  }

  /** Undefined for an id that the table lacks, and once the battle is over. */
  get cardInfo(): MSkillStrengthenExcelData | undefined {
    return this._cardInfo;
  }

  get skillName(): string {
    return this._cardInfo?.skillName ?? '';
  }

  /** The description, followed by the card's drawback unless an upgrade cancels it. */
  get skillDesc(): string {
    const card = this._cardInfo;
    if (!card) return '';
    const remedy = cardDrawbackCancelledBy.get(this.id);
    if (!remedy || Combat.skillSystem.isSkillUpgradeEffectUnlock(remedy)) return card.skillDescription;
    return withDrawback(card);
  }

  /** Returns parameter 1, 2 or 3. */
  getAttrValue(index: number): number {
    const row = this._cardInfo;
    if (!row) return 0;
    if (index === 1) return row.parameter;
    if (index === 2) return row.parameter2;
    return index === 3 ? row.parameter3 : 0;
  }

  isSkill(): boolean {
    return OriginalSkillIds.includes(this.id);
  }

  isRecommend(): boolean {
    return LogicFormula.skillRecommendArr.includes(this.id);
  }

  doDestroy(): void {
    this._cardInfo = undefined;
  }

  // Nothing calls the members below

  get group(): number {
    return this._cardInfo?.group ?? 0;
  }
}
