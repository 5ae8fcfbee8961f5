/*
 * Holds the declared column types of the tables against the data that is delivered. The static
 * data is loaded once, the table objects are built from it, and the tests read rows through them
 * and through the server's tables. Type expectations matter to a type check alone; a plain run
 * compares the values.
 */
import { expect, expectTypeOf, it } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import {
  arenaShopConfig,
  initConfig,
  itemConfigs,
  lineupConfig,
  systemConfigs,
} from '#main/tables/initConfig';
import { CellReader } from '#main/tables/store/CellReader';
import type { TableName, Tables } from '#main/tables/store/Tables';
import { StaticTables } from '#server/StaticTables';
import { load } from '#tests/tables/load';

const data = staticData();
load(data);
initConfig();

it('rows have the types of what is delivered', () => {
  const { _id, name, quality } = itemConfigs.GetConfig(10001)!;
  expectTypeOf({ _id, name, quality }).toEqualTypeOf<{ _id: string; name: string; quality: number }>();
  expect([_id, name, typeof quality]).toEqual(['10001', '钻石', 'number']);
  expectTypeOf(lineupConfig.GetConfig(1)!.value3).toEqualTypeOf<number | undefined>();
  expectTypeOf(systemConfigs.Lineup_open).toEqualTypeOf<number>();
});

it('the compiler rejects a table, column or setting that the data lacks', () => {
  const server = new StaticTables(data);
  // Each directive makes the type check fail once the line below it compiles, so a row type that
  // grows too loose is noticed.
  const misspelt = [
    // @ts-expect-error
    arenaShopConfig.GetArrConfig()[0].prise,
    // @ts-expect-error
    new CellReader('Item', server.rows('Item')[0]).raw('qualty'),
    // @ts-expect-error
    systemConfigs.Shop_Unlok,
    // @ts-expect-error
    server.rows('Arenashop')[0].prise,
    // @ts-expect-error: texts are not delivered in the rows
    server.rows('Item')[0].name,
    // @ts-expect-error
    server.row('ArenaShop', 1),
    // @ts-expect-error
    server.settingValue('Wall_Skill_Unlok'),
  ];
  // While running, each misspelt name has to read as undefined. A cell left over here would mean
  // that the column exists after all.
  expect(misspelt.filter((cell) => cell !== undefined)).toEqual([]);
});

it('no table accepts any column name', () => {
  // A row type with a string index has `string` among its keys and puts its table's name into the
  // union. One such table is enough to keep the union from being `never`.
  type Loose = { [Name in TableName]: string extends keyof Tables[Name] ? Name : never }[TableName];
  expectTypeOf<Loose>().toBeNever();
});
