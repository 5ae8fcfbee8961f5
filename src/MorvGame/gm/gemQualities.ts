/*
 * Reads the gem table: whether a gem exists, its text at a quality, and the lowest quality with
 * values.
 */
import { gemText } from '#main/player/equipment/attributeDisplay';
import { ExcelGems } from '#main/tables/equipment/ExcelGems';

export const isGem = (id: string): boolean => !!ExcelGems.Inst.getGemstonesDataById(id);

function valuesOf(gemId: string, quality: number): number[] {
  const values = ExcelGems.Inst.getGemstonesDataById(gemId)?.getQualityValue(quality)?.values() ?? [];
  return Array.from(values, ({ value }) => value);
}

export function describeGem(gemId: string, quality: number): string {
  const template = ExcelGems.Inst.getGemstonesDataById(gemId)?.desc?.cn ?? '';
  return gemText(gemId, template, valuesOf(gemId, quality));
}

/** Returns the lowest quality from which the gem exists up to `highest`. */
export function lowestQuality(gemId: string, highest = 7): number {
  // Starts one above `highest`, so a gem without values there gives 8 by default. Values at 7, 6
  // and 5 but not 4 give 5.
  let quality = highest + 1;
  while (quality > 1 && valuesOf(gemId, quality - 1).length) quality--;
  return quality;
}
