import { gemText } from '#main/player/equipment/attributeDisplay';
import type { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';
import { ExcelGems } from '#main/tables/equipment/ExcelGems';

/** Clauses about a penalty that has shrunk to nothing. */
const ZERO_PENALTIES = ['，其傷害-0%', '，傷害-0%', '，其伤害-0%', '，伤害-0%', ', DMG -0%', ' and DMG -0%'];

export function gemRollText(gem: NewGemstoneModel): string {
  return ZERO_PENALTIES.reduce((text, clause) => text.replace(clause, ''), gem.desc);
}

/** Describes every gem that washing this one can give: those of its slot, at its quality. */
export function possibleGemTexts({ equipPos, quality }: NewGemstoneModel): string[] {
  return [...ExcelGems.Inst.getAllGemstonesExcelData().values()].flatMap((row) => {
    const values = Array.from(row.getQualityValue(quality)?.values() ?? [], ({ value }) => value);
    const exists = values.some(Boolean) || (values.length > 0 && row.id.includes('_'));
    return row[`type_${equipPos}` as 'type_1'] && exists ? gemText(row.id, row.desc?.cn ?? '', values) : [];
  });
}
