import { Combat } from '#game/battle/Combat';
import { cardDrawbackCancelledBy, EmSkillCard, OriginalSkillIds } from '#game/skills/SkillConst';
import { lang } from '#main/lang/Language';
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
    const description = this._cardInfo?.skillDescription ?? '';
    const remedy = cardDrawbackCancelledBy.get(this.id);
    if (!remedy || Combat.skillSystem.isSkillUpgradeEffectUnlock(remedy)) return description;
    const percent = this.getAttrValue(2) / 10;
    const attribute = lang.format(this.id === EmSkillCard.Card269 ? 'Duration' : 'dmg0');
    const drawback = percent ? `${lang.format(',')}${attribute}${percent}%` : '';
    return description + drawback + lang.format('。');
  }

  get group(): number {
    return this._cardInfo?.group ?? 0;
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
}
