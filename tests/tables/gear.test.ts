/*
 * Fills the equipment and gem tables with a few rows each and checks how cells are read and rows
 * are found. The tables are shared instances, and each test gives its own rows to `init` before it
 * looks anything up. Names come from the translation loaded before the first test.
 */
import { beforeAll, expect, it } from 'vitest';
import { ExcelEquipAttribute } from '#main/tables/equipment/ExcelEquipAttribute';
import { ExcelEquipment } from '#main/tables/equipment/ExcelEquipment';
import { ExcelEquipUpgrade } from '#main/tables/equipment/ExcelEquipUpgrade';
import { ExcelGemIcon } from '#main/tables/equipment/ExcelGemIcon';
import { ExcelGems } from '#main/tables/equipment/ExcelGems';
import { ConfigManager } from '#main/tables/store/ConfigManager';

beforeAll(() => {
  // The text id joins table, column and the value of the name cell, so the cell "old" leads to
  // this entry.
  const translate = [{ id: 'EquipmentName:name:old', cn: '旧', tw: '', en: 'Old ' }];
  ConfigManager.Instance.loadJson({ translate });
});

it('equipment is found by number and names itself when shown', () => {
  ExcelEquipment.Inst.init([{ _id: '101', quality: '5', icon: 'hat', name1: 'old', name2: 'lost' }]);
  const hat = ExcelEquipment.Inst.getEquipmentDataById(101)!;
  expect(hat.name1?.cn).toBe('旧');
  // The cell has a value, but no text belongs to it.
  expect(hat.name2).toBeUndefined();
  expect([hat.getIconSprite(), hat.getQualityKuangSprite()]).toEqual([
    'equipment/hat',
    'equipmentKuang/equipmentBg_5',
  ]);
  // The id was the text "101" in the row, yet the table is keyed by number, so a text finds
  // nothing.
  expect(ExcelEquipment.Inst.getEquipmentDataById('101' as never)).toBeUndefined();
});

it('the highest slot level does not depend on the order of rows', () => {
  const { Inst } = ExcelEquipUpgrade;
  // This holds only as long as no earlier test in the file has filled the table.
  expect(Inst.levelMax).toBe(0);
  // The highest level stands in the middle, so neither the first nor the last row gives it.
  // Compared as texts, "7" would beat "12".
  Inst.init([{ _id: '3' }, { _id: '12', attackValue: '70' }, { _id: '7' }]);
  expect(Inst.levelMax).toBe(12);
  expect(Inst.getEquipUpgradeDataById(12)?.attack).toBe(70);
});

it('empty attribute cells read as the first quality and no value', () => {
  ExcelEquipAttribute.Inst.init([
    { _id: '3_5', breakCost: 4 },
    { _id: '2011', quality: '', value2: '30' },
  ]);
  expect(ExcelEquipAttribute.Inst.getEquipAttributeDataById('3_5')?.breakCost).toBe(4);
  // An empty quality becomes 1 and a missing value 0.
  expect(ExcelEquipAttribute.Inst.getEquipAttributeDataById('2011')).toMatchObject({
    quality: 1,
    value1: 0,
    value2: 30,
  });
});

it('a gem has a list of values for each quality that it exists at', () => {
  // The slash separates the values of one quality, and they are numbered from 1. In "200/x/8" the
  // part that is no number reads as 0 and keeps its place, so 8 stays the third value.
  ExcelGems.Inst.init([{ _id: '6201', quality1: 80, quality3: '200/x/8', quality4: '' }]);
  const gem = ExcelGems.Inst.getGemstonesDataById('6201')!;
  const values = (quality: number) =>
    [...(gem.getQualityValue(quality) ?? [])].map(([n, { value }]) => [n, value]);
  expect(values(1)).toEqual([[1, 80]]);
  expect(values(3)).toEqual([
    [1, 200],
    [2, 0],
    [3, 8],
  ]);
  // An empty cell gives an empty list, while a quality without a column gives undefined. The
  // quality has to be a number, as "3" finds nothing.
  expect(gem.getQualityValue(4)?.size).toBe(0);
  expect([gem.getQualityValue(9), gem.getQualityValue('3' as never)]).toEqual([undefined, undefined]);
});

it('older data without the eighth gem quality gets its picture', () => {
  // One row is given, and none for quality 8, so the picture has to be filled in by the table.
  ExcelGemIcon.Inst.init([{ _id: '1', gemIcon: 'a' }]);
  expect(ExcelGemIcon.Inst.getGemstonesIconDataById(8)?.getIconSprite()).toBe('gem/Icon_gem8');
  // A row of its own for quality 8 wins over the filled-in picture.
  ExcelGemIcon.Inst.init([1, 2, 3, 4, 5, 6, 7, 8].map((n) => ({ _id: `${n}`, gemIcon: `own${n}` })));
  expect(ExcelGemIcon.Inst.getGemstonesIconDataById(8)?.getIconSprite()).toBe('gem/own8');
});
