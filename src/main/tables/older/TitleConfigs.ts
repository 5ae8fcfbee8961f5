/*
 * Lists the titles or searches them by one column, asking for the last match.
 */
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** Legacy titles, searchable by picture, rank or predecessor. */
export class TitleConfigs extends SearchableConfigs<'Title'> {
  /** Returns all title ids. */
  GetAll(): string[] {
    return Object.keys(this.map);
  }

  GetAllConfigs(): ConfigRow<'Title'>[] {
    return this.GetArrConfig();
  }

  Getlength(): number {
    return this.Count;
  }

  GetimageTitle(image: string): ConfigRow<'Title'> | undefined {
    // An empty picture name skips the search, so it can't match a row whose own cell is empty.
    return image ? this.lastWith('image', image) : undefined;
  }

  GetReigntitle(value: string | number): ConfigRow<'Title'> | undefined {
    // The number 0 finds nothing, but the string "0" is truthy and is searched for.
    return value ? this.lastWith('hasReign', value) : undefined;
  }

  onOldTitleGetNew(oldTitle: string | number): ConfigRow<'Title'> | undefined {
    return this.lastWith('oldTitle', oldTitle);
  }
}
