import { UICmpt } from '#main/ui/UICmpt';

/** Base of the cells in a page that stays open. "CLOSEPREFAB" would otherwise leave holes in that page. */
export class UICell extends UICmpt {
  override doClose(): void {}
}
