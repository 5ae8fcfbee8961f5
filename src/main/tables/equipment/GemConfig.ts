import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** The gems with their values by quality. */
export class GemConfig extends SearchableConfigs<'Gem'> {
  // Nothing calls the members below

  /** Parses the values for a quality, such as "120/35". */
  GetValue(id: string | number, quality: string | number): { X: number; Y: number } {
    const [x, y] = String(this.map[id]?.[`quality${Number(quality)}`] ?? '').split('/');
    return { X: Number(x), Y: Number(y ?? 0) };
  }

  /** Returns the description of a gem family. */
  getDesc2(type8: string | number): string | undefined {
    return this.firstWith('type8', type8)?.desc2;
  }
}
