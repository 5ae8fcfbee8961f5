/*
 * Loads small settings tables and checks what the settings classes make of them: which cell of a
 * row wins, what happens without a row, and how cells are converted. SystemConfigs,
 * GuildSystemConfigs and SystemChannelConfigs are built with new after the load, while
 * ExcelMConfig is asked through its shared Inst.
 */
import { beforeEach, expect, it } from 'vitest';
import { Constants } from '#main/tables/settings/Constants';
import { ExcelMConfig } from '#main/tables/settings/ExcelMConfig';
import { GuildSystemConfigs } from '#main/tables/settings/GuildSystemConfigs';
import { MConfigKeys } from '#main/tables/settings/MConfigKeys';
import { SystemChannelConfigs } from '#main/tables/settings/SystemChannelConfigs';
import { SystemConfigs } from '#main/tables/settings/SystemConfigs';
import { load } from '#tests/tables/load';

/**
 * The rows must be loaded before the object is built from them. The one translation is there for a
 * row Friend_give, which then needs no value of its own.
 */
const settingsWith = (...Config: { _id: string; [column: string]: unknown }[]) => {
  load({
    Config,
    translate: [{ id: 'Config:translateValue:Friend_give', cn: '十' }],
  });
  return new SystemConfigs();
};

// The loaded tables are shared state; without this, rows of one test would reach the next.
beforeEach(() => load({}));

// The cases fix the order of the columns: a list, even an empty one, and numberValue both go
// before integerValue. An integerValue of 0 counts as not set, while the text "0" counts as a
// value.
it.each([
  ['a number', { integerValue: 50 }, 50],
  ['the first column that is set', { numberValue: 2, integerValue: 3 }, 2],
  ['a list before a number', { jsonValue: [1, 2], integerValue: 3 }, [1, 2]],
  ['an empty list', { jsonValue: [], integerValue: 3 }, []],
  ['the text "0"', { integerValue: 0, stringValue: '0' }, '0'],
  ['nothing for 0, not even the default', { integerValue: 0 }, undefined],
])('a setting takes %s', (_, cells, value) => {
  expect(settingsWith({ _id: 'Friend_max', ...cells }).Friend_max).toEqual(value);
});

it('settings keep their defaults without a row, and every row becomes one', () => {
  const settings = settingsWith({ _id: 'Bag_Sort_First', jsonValue: ['7'] }, { _id: 'Friend_give' });
  expect(settings).toMatchObject({ Friend_max: 99, Bag_Sort_First: ['7'], Friend_give: '十' });
});

it('the slot levels are gathered, the merge limits set, and two gates stay where they are', () => {
  const settings = settingsWith(
    { _id: 'BootSlot_Unlock', integerValue: 12 },
    { _id: 'Gem_Synthetic_Num', jsonValue: [3, 4] },
    { _id: 'Gem_System_Unlock', integerValue: 17 },
    { _id: 'AlchemyWorkshop_Unlock', integerValue: 17 },
  );
  // Only the boot slot has a row, so 12 replaces the third level and the other five keep their
  // defaults.
  expect(settings.SLOT_UNLOCK).toEqual([30, 35, 12, 45, 50, 55]);
  expect(settings).toMatchObject({ Gem_System_Unlock: 5, AlchemyWorkshop_Unlock: 6 });
  expect([Constants.MinMergerNumber, Constants.MaxGemstoneQuality]).toEqual([4, 8]);
  // The row itself still says 17; only the value in SystemConfigs is held at 5.
  expect(ExcelMConfig.Inst.getDataByKey(MConfigKeys.Gem_System_Unlock)?.integerValue).toBe(17);
});

it('typed settings convert their cells and hold the rows of the last table only', () => {
  load({ Config: [{ _id: 'Heartbeat_Time', integerValue: 9 }] });
  // The second load replaces the table, so Heartbeat_Time from the first must be gone at the end.
  load({
    Config: [
      { _id: 'phatom_open', integerValue: '15' },
      { _id: 'CDMax', integerValue: '', jsonValue: { a: 1 } },
    ],
  });
  const row = (key: string) => ExcelMConfig.Inst.getDataByKey(key);
  expect(row(MConfigKeys.Phatom_Open)?.integerValue).toBe(15);
  // An empty number cell becomes 0 and a missing text becomes an empty one, while the object in
  // jsonValue is kept as it is.
  expect(row(MConfigKeys.CDMax)).toEqual({
    id: 'CDMax',
    integerValue: 0,
    stringValue: '',
    jsonValue: { a: 1 },
  });
  expect(row(MConfigKeys.Heartbeat_Time)).toBeUndefined();
});

it('without their tables the guild never opens and customer service stays hidden', () => {
  expect(new SystemChannelConfigs().Qdl_Customer_Service_Info[0].on_off).toBe(0);
  expect(new GuildSystemConfigs().Guild_Open).toBeUndefined();
  load({
    GuildConfig: [{ _id: 'Guild_Open', integerValue: 12 }],
    ChannelConfig: [{ _id: 'Qdl_Customer_Service_Info', jsonValue: [{ on_off: 1 }] }],
  });
  expect(new GuildSystemConfigs().Guild_Open).toBe(12);
  expect(new SystemChannelConfigs().Qdl_Customer_Service_Info[0].on_off).toBe(1);
});
