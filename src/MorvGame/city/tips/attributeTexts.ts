import { equipDivisor, formatAttribute } from '#main/player/equipment/attributeDisplay';
import { ExcelEquipAttribute } from '#main/tables/equipment/ExcelEquipAttribute';
import { ExcelEquipment } from '#main/tables/equipment/ExcelEquipment';
import { ExcelGems } from '#main/tables/equipment/ExcelGems';
import type { GemstonesExcelData } from '#main/tables/equipment/GemstonesExcelData';

/** Returns the attributes that a piece can roll, in ascending order, each with the ends of its range. */
export function attributeRanges(equipment: {
  id: number;
  quality: number;
}): Map<number, string[] | undefined> {
  const row = ExcelEquipment.Inst.getEquipmentDataById(equipment.id);
  const ids = [...(row?.attribute1 ?? []), ...(row?.attribute2 ?? [])].map(Number).sort((a, b) => a - b);
  const ranges = [...ExcelEquipAttribute.Inst.getAllEquipAttributeData().values()];
  const rangeOf = (id: number) => {
    const range = ranges.find(({ quality, attribute }) => quality === equipment.quality && attribute === id);
    if (!range) return undefined;
    const ends = range.value2 ? [range.value1, range.value2] : [range.value1];
    return ends.map((value) => formatAttribute(value, equipDivisor(id)));
  };
  return new Map(ids.map((id) => [id, rangeOf(id)]));
}

/** Returns, by id, the gems that exist for the slot and quality of the given one. */
export function gemsLike(gem: { equipPos: number; quality: number }): Map<string, GemstonesExcelData> {
  const column = `type_${gem.equipPos}` as keyof GemstonesExcelData;
  const rows = [...ExcelGems.Inst.getAllGemstonesExcelData()];
  return new Map(rows.filter(([, row]) => row[column] && row.getQualityValue(gem.quality)?.size));
}
