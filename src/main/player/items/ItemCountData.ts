import { Utils } from '#main/core/util/Utils';

/** How many of one item or title the player has. */
export class ItemCountData {
  id = '';
  count = 0;
  hide = 0;

  /** Copies every field of the record that has a value. */
  Inject(record: object): this {
    Utils.injectProp(this, record);
    return this;
  }
}
