import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** Items by the companion that they bring. */
export class KindredItemConfigs extends SearchableConfigs<'KindredItem'> {
  GetItemIdKindred(kindredId: string | number): string | undefined {
    return this.firstWith('kindredId', kindredId)?._id;
  }
}
