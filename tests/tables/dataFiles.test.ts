/*
 * Feeds small hand-written JSON files to the tables that have a file of their own and checks what
 * comes out. Cells arrive as texts, single entries or lists, and leave as numbers, lists and
 * default values. Triggers, prefabs and guides go through the factory into shared `Inst` tables,
 * while targets and effects are constructed directly from their cells.
 */
import { expect, it } from 'vitest';
import { JsonAsset } from '#engine/assets';
import { ExcelFactory } from '#main/tables/ExcelFactory';
import { ExcelGuide } from '#main/tables/guide/ExcelGuide';
import { ExcelSkillPrefabs } from '#main/tables/skills/ExcelSkillPrefabs';
import { ExcelTriggers } from '#main/tables/triggers/ExcelTriggers';
import { TargetData } from '#main/tables/triggers/TargetData';
import { TriggerEffectData } from '#main/tables/triggers/TriggerEffectData';
import { expectError } from '#tests/log';

/**
 * The factory gets no table name, so the asset carries it. The rows end up in the shared tables,
 * where the tests then look them up.
 */
function read(name: string, json: unknown): void {
  const asset = new JsonAsset('excel', `config/${name}`);
  asset.json = json;
  ExcelFactory.excelConfigFactory(asset);
}

// A bar splits the value: "2|700" becomes type 2 and value 700. Without a bar the type is 1, so
// "101" becomes 1 and 101. A missing value cell leaves the value undefined, whereas a target
// without any cells gets a pair of zeros.
it.each([
  [{ type: '1002', value: '101' }, 1002, [1, 101]],
  [{ type: '113201', value: '2|700' }, 113201, [2, 700]],
  [{ type: '1101' }, 1101, undefined],
  [{}, 0, undefined],
  [undefined, 0, [0, 0]],
])('the trigger target %j aims at %i', (cells, type, value) => {
  const target = new TargetData(cells);
  expect(target.type).toBe(type);
  expect(target.value && [target.value.type, target.value.value]).toEqual(value);
});

it('a trigger effect reads single entries as lists and fills what is missing', () => {
  const entry = { index: '1', type: '3030', attr: '1401', value: '2|150' };
  const effect = new TriggerEffectData({
    target: { type: '3002', target: { type: '1101' } },
    effect: entry,
    debuff: { type: '401', value: '2|20' },
  });
  // The inner target was given as one object, not as a list, and still has to come out as a list
  // of one.
  expect(effect.target.values.map((target) => target.type)).toEqual([1101]);
  expect(effect.effect.values).toMatchObject([{ index: 1, type: 3030, attr: 1401 }]);
  // Of "2|20" a debuff keeps the number before the bar.
  expect(effect.debuff).toEqual({ type: 401, value: 2 });
  // Missing parts differ: a skill change is filled with zeros, but a probability keeps its value
  // undefined.
  expect(effect.skillChange).toEqual({ type: 0, value: 0 });
  expect(effect.probability.value).toBeUndefined();
  expect(new TriggerEffectData({ effect: [entry, entry] }).effect.values).toHaveLength(2);
  expect(new TriggerEffectData({}).effect.values).toEqual([]);
});

it('triggers are found by id, conditions included', () => {
  const record = { id: '1005', name: 'a', desc: '', effective_timing: '100', effects: [] };
  const operation = { type: '200602', value: '2|1' };
  read('trigger', {
    triggers: {
      index: [
        { ...record, target: { type: '1001' }, conditions: [] },
        {
          ...record,
          target: [{ index: '1', type: '1113101' }],
          conditions: [{ target: { type: '2006', attr: '1002', operation } }, {}],
        },
      ],
    },
  });
  const trigger = ExcelTriggers.Inst.getDataById(1005);
  // Both records have the id 1005, and the two conditions below show that the later one is found.
  // Its target is a list, which gives type 0 here, not 1113101.
  expect(trigger?.target.type).toBe(0);
  // An empty condition keeps its place in the list, just without an operation.
  expect(trigger?.conditions.map((condition) => condition.action?.operation?.type)).toEqual([
    200602,
    undefined,
  ]);
  expect(ExcelTriggers.Inst.getDataById(1)).toBeUndefined();
});

it('a repeated skill prefab is told and wins', () => {
  const skill = (prefab: string) => ({ id: '105', muzzle: 'Bullet105', bullet: { bundle: 'b', prefab } });
  read('skill_prefab', { skills: [skill('old'), skill('new')] });
  expectError('重复的Id: 105', 1);
  // The repeated row is still counted among all data; the lookup by id is what the later row wins.
  expect(ExcelSkillPrefabs.Inst.getAllData()).toHaveLength(2);
  expect(ExcelSkillPrefabs.Inst.getDataById(105)?.prefab).toBe('new');
});

it('guides come sorted by number, with their parameters as text and number', () => {
  const guide = (id: string, param?: { value: string | number }) => ({
    id,
    desc: '',
    condition: [{ type: '2003', param }],
  });
  read('guide', {
    guide: { index: [guide('40021', { value: 1 }), guide('5007', { value: '101' }), guide('1001')] },
  });
  const guides = ExcelGuide.Inst.getAllGuides();
  // The ids are compared as numbers. Sorted as text, 40021 would come before 5007. A guide without
  // a parameter reads as an empty text and 0.
  expect(guides.map(({ id, condition: [{ param }] }) => [id, param.value, param.valueInt])).toEqual([
    [1001, '', 0],
    [5007, '101', 101],
    [40021, '1', 1],
  ]);
  expect(guides[0]).toMatchObject({ type: 0, rotation: false, action: [] });
});
