import type { Prefab } from '#engine/assets';
import type { Color } from '#engine/color';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { RichText } from '#engine/widgets/RichText';
import { UICmpt } from '#main/ui/UICmpt';

/** A line of a box's odds. The guarantee's line has only a title. */
export class ShopRewardBoxTipCmpt extends UICmpt {
  titleLabel: RichText;
  /** The rate. */
  bl?: Label;
  x1?: Label;

  static addTo(list: Node, prefab: Prefab): ShopRewardBoxTipCmpt {
    const node = prefab.create();
    list.addChild(node);
    return node.getComponent(ShopRewardBoxTipCmpt)!;
  }

  /** `weight` is in hundredths of a percent. */
  showRate(name: string, weight: number, color: Color): void {
    this.titleLabel.string = `<color=${color}>${name}</color>`;
    this.bl!.string = `${Math.round(weight) / 100}%`;
    this.bl!.color = this.x1!.color = color;
  }
}
