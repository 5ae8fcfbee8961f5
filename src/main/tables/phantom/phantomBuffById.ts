import { ExcelMPhantomBuff } from '#main/tables/phantom/ExcelMPhantomBuff';
import { ExcelMPhantomBuff2 } from '#main/tables/phantom/ExcelMPhantomBuff2';
import { ExcelMPhantomDebuff } from '#main/tables/phantom/ExcelMPhantomDebuff';
import type { MPhantomBuff } from '#main/tables/phantom/MPhantomBuff';

/** Returns the row of the first of the three buff tables that has the id. */
export function phantomBuffById(id: string): MPhantomBuff | undefined {
  return (
    ExcelMPhantomBuff.Inst.getDataById(id) ??
    ExcelMPhantomBuff2.Inst.getDataById(id) ??
    ExcelMPhantomDebuff.Inst.getDataById(id)
  );
}
