import { ConfigsBase } from '#main/tables/store/ConfigsBase';

/** The bonuses of an equipment slot's breakthroughs, by slot level. */
export class EquipBreakConfig extends ConfigsBase<'EquipBreak'> {
  /** Returns the slot's bonus from the highest breakthrough its level has reached. */
  GetAddByType(level: string | number, n: number): { attr: string | null; value: number } {
    const reached = this.GetArrConfig()
      .filter(({ _id }) => Number(_id) <= Number(level))
      .at(-1);
    if (!reached) return { attr: null, value: 0 };
    return {
      attr: reached[`AttributesType${n}`] ?? null,
      value: Number(reached[`AttributesTypeValue${n}`] ?? 0),
    };
  }
}
