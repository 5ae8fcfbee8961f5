import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** Items by the companion they unlock. */
export class KindredItemConfigs extends SearchableConfigs<'KindredItem'> {
  GetItemIdKindred(kindredId: string | number): string | undefined {
    return this.firstWith('kindredId', kindredId)?._id;
  }
}
