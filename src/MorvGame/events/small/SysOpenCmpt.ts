import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { ScrollView } from '#engine/widgets/ScrollView';
import { PreviewState, previewStateOf, SysOpenItemCmpt } from '#game/events/small/SysOpenItemCmpt';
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
    const features = ORDER.flatMap((state) => all.filter((feature) => previewStateOf(feature) === state));
    if (this.list.children.length > features.length) this.list.destroyAllChildren();
    for (const [i, feature] of features.entries()) {
      const held: Node | undefined = this.list.children[i];
      const row = (held ?? this.ret.create()).getComponent(SysOpenItemCmpt)!;
      row.initParams([feature, this.refresh, this]);
      if (held) row.start();
      else this.list.addChild(row.node);
    }
  }

  private refresh(): void {
    if (!this.isValid) return;
    this.fill();
    this.sortBox.scrollToTop(0.5);
  }
}
