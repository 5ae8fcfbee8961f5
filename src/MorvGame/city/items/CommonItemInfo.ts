/*
 * Fills a card from `describeItem`, places it and links it to the item's sources. `showItem` has
 * to run before `start`, because it creates the link button that `start` attaches to the card;
 * `place`, if used, must be set by then too. A tap on the root node closes the card with an
 * animation, while the link removes it directly and opens the list of sources.
 */
import type { Point } from '#engine/Matrix';
import type { Node } from '#engine/Node';
import { framePath, showPicture } from '#game/city/cells/cellParts';
import { describeItem } from '#game/city/items/describeItem';
import { ItemSourceGotoBtn } from '#game/city/items/ItemSourceGotoBtn';
import { ItemSourceHelper } from '#game/city/items/ItemSourceHelper';
import { placeOnScreen } from '#game/city/tips/placement';
import { Core } from '#main/core/Core';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { Caption } from '#main/lang/codeTexts/Caption';
import { textByIndex } from '#main/lang/textByKey';
import { MBaseView } from '#main/ui/MBaseView';
import { UIID } from '#main/ui/UIID';

/** A card that says what an item is, how many the player owns and where to get more. */
export class CommonItemInfo extends MBaseView {
  itemName: Node;
  itemCount: Node;
  itemInfo: Node;
  qualityBg: Node;
  infoBg: Node;
  propItem: Node;
  effect: Node;
  effect_des: Node;
  from: Node;
  from_des: Node;
  /** Returns the card's position for its height, which is known only once it is on screen. */
  place: ((height: number) => Point) | undefined;

  private itemId = '';
  private gotoButton: Node | undefined;

  override start(): void {
    BtnUtil.btnClick(this.node, () => this.close());
    const card = this.node.getChildByName('bg')!;
    // Without `place` the card's own x and y go in, so it is positioned from where it already
    // stands.
    const { x, y } = this.place?.(card.height) ?? card;
    placeOnScreen(card, x, y);
    if (this.gotoButton) ItemSourceGotoBtn.placeBottomRight(this.gotoButton, card);
  }

  showItem(itemId: string | number, count?: number | null): void {
    this.itemId = String(itemId);
    // A null count becomes undefined, which makes an item show the owned amount. A count of 0 is
    // kept as 0.
    const item = describeItem(this.itemId, count ?? undefined);
    if (!item) return;
    this.setLabelStr(this.itemName, item.name);
    this.setLabelStr(this.itemCount, textByIndex(Caption.quantity, item.count));
    this.setLabelStr(this.itemInfo, item.desc);
    this.effect.active = !!item.effect;
    this.setRichTextStr(this.effect_des, item.effect ?? '');
    this.showSources(item.source);
    showPicture(this.propItem, 'PropsIcon', item.icon);
    showPicture(this.propItem, '', framePath(item.quality));
    // Quality 0 falls back to the first background: 0 gives "ItemQualityBg_1", 3 gives
    // "ItemQualityBg_3".
    showPicture(this.qualityBg, '', `ItemQualityBg/ItemQualityBg_${item.quality || 1}`);
    showPicture(this.infoBg, '', `ItemQualityBg/itemInfoBg_${item.quality || 1}`);
  }

  override close(): void {
    TweenUtil.commonLayerClose(this.node, () => Core.gui.remove(UIID.CommonItemInfo));
  }

  private showSources(ownText: string | undefined): void {
    const sources = ItemSourceHelper.getSources(this.itemId);
    // The item's own text wins. If it is missing or empty, the names of the sources stand in, one
    // per line.
    const text = ownText || sources.map(({ name }) => name).join('\n');
    this.from.active = !!text;
    this.setLabelStr(this.from_des, text);
    // The list of sources is a pop-up, so an open dialog would cover it.
    const canGo = sources.length > 0 && !Core.gui.dialog.current;
    // Created at most once and then kept, so a later item that has nowhere to go hides the button.
    if (canGo) this.gotoButton ??= ItemSourceGotoBtn.create('gotoSource', () => this.gotoSources());
    if (this.gotoButton) this.gotoButton.active = canGo;
  }

  private gotoSources(): void {
    Core.gui.remove(UIID.CommonItemInfo);
    ItemSourceHelper.showSources(this.itemId);
  }
}
