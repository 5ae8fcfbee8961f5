import type { Point } from '#engine/Matrix';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { heroConfig, itemConfigs } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

export const TIPS_SIZE = { width: 620, height: 120 };

/** Returns the name and description of a hero or of a universal hero item. */
export function describeHero(id: string): { name: string; desc: string } {
  const row = heroConfig.GetConfig(id) ?? itemConfigs.GetConfig(id);
  return { name: row?.name ?? '', desc: row?.desc ?? '' };
}

/** A bubble that names a hero. Any tap closes it. */
export class HeroTipsInfoCmpt extends UICmpt {
  declare _params: [id: string, unused: 0, offset: Point, quality: string];
  bubble: Node;
  nameLabel: Label;
  desc: Label;

  override start(): void {
    const [id, , { x, y }] = this._params;
    const { name, desc } = describeHero(id);
    this.bubble.setPosition(x, y);
    this.nameLabel.string = name;
    this.desc.string = desc;
  }
}
