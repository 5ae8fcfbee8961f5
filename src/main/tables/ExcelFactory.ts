import type { JsonAsset } from '#engine/assets';
import { ExcelMConfig } from '#main/tables/ExcelMConfig';
import type { TableRow } from '#main/tables/TableRow';

type RowReader = (rows: readonly TableRow[]) => void;

/** Hands each table of the static data, and each data file of the "excel" bundle, to the reader that owns it. */
export class ExcelFactory {
  /** Tables with a typed reader, by name. */
  private static readonly readers: Readonly<Record<string, RowReader>> = {
    Config: (rows) => ExcelMConfig.Inst.parsingJsonData(rows),
  };

  private static readonly fileReaders: Readonly<Record<string, (asset: JsonAsset) => void>> = {};

  static get tableNames(): string[] {
    return Object.keys(ExcelFactory.readers);
  }

  /** A name without a typed reader is left alone: untyped tables read the store themselves. */
  static jsonToClassFactory(name: string, rows: unknown): void {
    if (Object.hasOwn(ExcelFactory.readers, name) && Array.isArray(rows)) ExcelFactory.readers[name](rows);
  }

  static excelConfigFactory(asset: JsonAsset): void {
    const read = Object.hasOwn(ExcelFactory.fileReaders, asset.name)
      ? ExcelFactory.fileReaders[asset.name]
      : undefined;
    if (read) read(asset);
    else console.error(`未解析的配置表: ${asset.name}!`);
  }
}
