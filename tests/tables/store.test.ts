/*
 * Follows raw tables on their way to the lookups of the game. ConfigManager holds the loaded data,
 * ConfigsBase and the typed readers make rows of it, and initConfig sets up the readers exported
 * by initConfig. Tests of the start therefore load first, then call initConfig, and only then
 * look. Bad input is expected to end in defaults and log messages, not in an exception.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import { JsonAsset } from '#engine/assets';
import { ExcelMLevel } from '#main/tables/campaign/ExcelMLevel';
import { ExcelFactory } from '#main/tables/ExcelFactory';
import * as tables from '#main/tables/initConfig';
import { ConfigManager } from '#main/tables/store/ConfigManager';
import { ConfigsBase } from '#main/tables/store/ConfigsBase';
import { ExcelTranslate } from '#main/tables/store/ExcelTranslate';
import { expectError, logged } from '#tests/log';
import { load } from '#tests/tables/load';

/**
 * vi.mock is moved above the imports, so the object it hands out must be hoisted as well. The
 * mocked module is this same object, which lets speak change the language in the middle of a test.
 */
const run = vi.hoisted(() => ({ languageCode: 'cn' }));
vi.mock('#main/lang/languageCode', () => run);
const speak = (language: string) => {
  run.languageCode = language;
};

// The language outlives a test, so it is set back to Chinese.
afterEach(() => {
  speak('cn');
});

describe('the static data store', () => {
  it('takes over new tables and keeps the old ones where the update has no rows', () => {
    load({ version: { version: 3 }, Gift: [{ _id: '1' }], Magazine: [{ _id: '1' }] });
    // Gift has rows and is replaced, Magazine is empty and keeps its old row, and version is not a
    // list of rows and stays at 3.
    ConfigManager.Instance.updateJson({ Gift: [{ _id: '2' }], Magazine: [], version: { version: 4 } });
    expect(ConfigManager.Instance.configJson).toMatchObject({
      Gift: [{ _id: '2' }],
      Magazine: [{ _id: '1' }],
      version: { version: 3 },
    });
  });

  it('leaves out what is no row, says so once, and reads the rest', () => {
    load({ Levels: [{ _id: '901', map: 2 }, null, 'text', { map: 3 }] });
    expect(ExcelMLevel.Inst.getDataById(901)?.map).toBe(2);
    expect(new ConfigsBase('Levels').Count).toBe(1);
    // Two readers have gone over the table by now, yet the message may appear only once. It counts
    // null, the text and the object without an id.
    expectError('table "Levels" has 3 rows without "_id"', 1);
  });

  it('names table, row and column of a cell that cannot be read, and uses the default', () => {
    load({ Levels: [{ _id: '902', map: 'two', rewardBase: 'gold', monstersPos: [null, { x: '5' }] }] });
    // Each column falls back by itself: a word is no number and gives 0, a text is no list and
    // gives an empty one. In the list of positions null is dropped, "5" is read as 5 and the
    // missing y becomes 0.
    expect(ExcelMLevel.Inst.getDataById(902)).toMatchObject({
      map: 0,
      rewardBase: [],
      monstersPos: [{ x: 5, y: 0 }],
    });
    for (const column of ['map', 'rewardBase', 'monstersPos']) {
      expectError(`table "Levels", row "902", column "${column}"`);
    }
  });
});

describe('declared tables', () => {
  it('walk in ascending order of whole-number ids, then in table order', () => {
    // "007" is not the plain form of a whole number, so it keeps its table order after "a1". The
    // second "10" replaces the first, which leaves four rows and place 4.
    const ids = ['10', '2', 'a1', '007', '10'];
    load({ Gift: ids.map((_id, place) => ({ _id, place })) });
    const gifts = new ConfigsBase('Gift');
    expect(gifts.GetArrConfig().map((row) => row._id)).toEqual(['2', '10', 'a1', '007']);
    expect([...gifts.getALL().keys()]).toEqual(['2', '10', 'a1', '007']);
    expect(gifts.Count).toBe(4);
    expect(gifts.GetConfig('10')).toMatchObject({ place: 4 });
    expect(gifts.GetConfig(10)).toBe(gifts.GetConfig('10'));
  });

  it('show texts from the translations alone, Chinese where the language has none', () => {
    speak('en');
    load({
      Item: [
        { _id: '1', name: 'for designers' },
        { _id: '2', name: 'for designers' },
      ],
      translate: [{ id: 'Item:name:1', cn: '金币', tw: '', en: '' }],
    });
    const items = new ConfigsBase('Item', ['name']);
    // Row 1 has no English text and falls back to Chinese. Row 2 has no translation, and its name
    // becomes undefined instead of showing the designers' note.
    expect(items.GetArrConfig().map((row) => row.name)).toEqual(['金币', undefined]);
    // The raw table keeps its cell, so a reader must not write its texts back into the loaded
    // data.
    expect(ConfigManager.Instance.GetConfigByName('Item')?.[0].name).toBe('for designers');
  });

  it('fill an empty product id with the id of the row', () => {
    load({
      GoldShop: [
        { _id: '1', androidId: '', iosId: 'com.shop.1' },
        { _id: '2', androidId: null },
      ],
    });
    // Only an empty text is filled with the id. The null cell counts as not there; toEqual makes
    // no difference between undefined and a missing column.
    expect(new ConfigsBase('GoldShop').GetArrConfig()).toEqual([
      { _id: '1', androidId: '1', iosId: 'com.shop.1' },
      { _id: '2' },
    ]);
  });

  it('are there under their names after the start, empty where the data has no table', () => {
    // Holds only while no earlier test in the file has called initConfig with items.
    expect(tables.itemConfigs.Count).toBe(0);
    load({ Item: [{ _id: '10001' }], Magazine: [] });
    tables.initConfig();
    expect(tables.itemConfigs.GetConfig('10001')).toBeDefined();
    expect(tables.naFuRard1Config.GetArrConfig()).toEqual([]);
    expect(tables.naFuRard1Config.GetConfig('1')).toBeUndefined();
    // The space and the comma around the name keep a longer table name from matching. Magazine is
    // loaded but empty, and that does not count as missing.
    expect(logged('warn')[0]).toContain(' NaFuRard1,');
    expect(logged('warn')[0]).not.toMatch(/ (Item|Magazine),/);
  });

  it("start without a warning on the game's own data, and name the one table that it lacks", () => {
    const { Levels, ...rest } = staticData();
    load({ Levels, ...rest });
    tables.initConfig();
    expect(logged('warn')).toEqual([]);
    load(rest);
    tables.initConfig();
    expect(logged('warn')).toEqual(['Static data: missing tables Levels; their lookups find nothing.']);
  });

  it('forget the rows, settings and caches of earlier data', () => {
    const slots = { monster1: 1, monster2: 1, monster3: 1 };
    load({ AbyssLevels: [{ _id: '1', ...slots }], Config: [{ _id: 'Patrol_hour_limit', integerValue: 9 }] });
    tables.initConfig();
    // A function, so that both calls read the exported readers anew, after each initConfig.
    const state = () => [
      tables.abyssLevelsConfig.getMonsterPools().length,
      tables.systemConfigs.Patrol_hour_limit,
    ];
    expect(state()).toEqual([3, 9]);
    load({});
    tables.initConfig();
    expect(state()).toEqual([0, undefined]);
  });
});

it('texts read when shown follow the language and never borrow from another', () => {
  ExcelTranslate.Inst.init([{ id: 'EquipmentName:name:1', cn: '木杖', en: '' }]);
  // The entry is fetched once and its cn field is read twice: it follows the current language, and
  // the empty English text stays empty instead of falling back to Chinese.
  const entry = ExcelTranslate.Inst.getTranslateDataById('EquipmentName:name:1');
  expect(entry?.cn).toBe('木杖');
  speak('en');
  expect(entry?.cn).toBe('');
  expect(entry?.getText('kr')).toBe('');
});

it('a data file that nobody reads is told, a table that nobody reads is not', () => {
  // "toString" exists on every plain object, so a careless lookup by name would find a function
  // there. It has to be treated as an unknown table and passed over in silence.
  ExcelFactory.jsonToClassFactory('toString', [{ _id: '1' }]);
  ExcelFactory.jsonToClassFactory('version', { version: 1 });
  ExcelFactory.excelConfigFactory(new JsonAsset('excel', 'config/readme'));
  expectError('未解析的配置表: readme!', 1);
});

describe('the start', () => {
  const start = (data: Record<string, unknown>) => {
    load(data);
    tables.initConfig();
  };

  it.each([[null], [0], ['x'], [[null]], [{}]])('gets past %j in every cell of every table', (cell) => {
    expectError(/^Static data: |^技能|^参数/);
    const spoil = (row: object) => Object.fromEntries(Object.keys(row).map((column) => [column, cell]));
    const data = Object.entries(staticData()).map(([name, rows]) => {
      // The first row of a table serves as the pattern for its columns; data without rows is
      // passed on as undefined.
      const [row] = Array.isArray(rows) ? rows : [];
      // The ids are set after the spoiling, so the row is still accepted as one and its bad cells
      // are really read. The id "a:b:1" has the three parts of a translation key.
      return [name, row && [{ ...spoil(row), _id: 1, id: 'a:b:1' }]];
    });
    expect(() => start(Object.fromEntries(data))).not.toThrow();
  });

  it('gets past something else in the place of a table', () => {
    expect(() => start({ translate: {}, Gift: { _id: '1' }, Levels: 'lost' })).not.toThrow();
    expect(tables.giftConfigs.Count).toBe(0);
  });
});
