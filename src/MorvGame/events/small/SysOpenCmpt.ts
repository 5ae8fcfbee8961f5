/*
 * Fills a list with the features that the player can unlock, sorted by what can be done with them.
 * Each cell gets its feature along with this screen's refresh callback, which it calls after a
 * claim, so the list is rebuilt in its new order.
 */
import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { ScrollView } from '#engine/widgets/ScrollView';
import { PreviewState, previewStateOf, SysOpenItemCmpt } from '#game/events/small/SysOpenItemCmpt';
import { fillCells } from '#game/shop/RowCell';
import { functionConfigs } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

const ORDER = [PreviewState.reached, PreviewState.locked, PreviewState.claimed];

/** Lists the features that open as the player progresses, each with its reward. */
export class SysOpenCmpt extends UICmpt {
  list: Node;
  sortBox: ScrollView;
  ret: Prefab;

  override start(): void {
    this.fill();
  }

  override onDisable(): void {
    gameEvents.emit('updateGift');
  }

  onTap(): void {
    this.doClose();
    this.fun?.call(this.target);
  }

  private fill(): void {
    const all = functionConfigs.GetArrConfig();
    // Within a state the config's order is kept: A claimed, B locked and C reached are listed as
    // C, B, A.
    const features = ORDER.flatMap((state) => all.filter((feature) => previewStateOf(feature) === state));
    const params = features.map((feature) => [feature, this.refresh, this]);
    fillCells(this.list, params, [this.ret, SysOpenItemCmpt]);
  }

  private refresh(): void {
    // A claim's reply can arrive after the screen has closed.
    if (!this.isValid) return;
    this.fill();
    this.sortBox.scrollToTop(0.5);
  }
}
