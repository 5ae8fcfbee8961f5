import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** The older titles, found by their picture, rank or predecessor. */
export class TitleConfigs extends SearchableConfigs {
  /** The ids. */
  GetAll(): string[] {
    return Object.keys(this.map);
  }

  GetAllConfigs(): ConfigRow[] {
    return this.GetArrConfig();
  }

  Getlength(): number {
    return this.Count;
  }

  GetimageTitle(image: string): ConfigRow | undefined {
    return image ? this.lastWith('image', image) : undefined;
  }

  GetReigntitle(value: string | number): ConfigRow | undefined {
    return value ? this.lastWith('hasReign', value) : undefined;
  }

  onOldTitleGetNew(oldTitle: string | number): ConfigRow | undefined {
    return this.lastWith('oldTitle', oldTitle);
  }
}
