import type { Label } from '#engine/widgets/Label';
import type { RichText } from '#engine/widgets/RichText';
import type { Sprite } from '#engine/widgets/Sprite';
import { UICmpt } from '#main/ui/UICmpt';

/** A notice of an activated skill. The game doesn't open it, and an opener would set the pictures. */
export class WallActivateSucceedCmpt extends UICmpt {
  skillNameLabel: Label;
  kuang: Sprite;
  icon: Sprite;
  attr1: RichText;
  attr2: RichText;
  desc: RichText;

  onShow(skillName: string, attr1: string, attr2: string, desc: string): void {
    this.skillNameLabel.string = skillName;
    this.attr1.string = attr1;
    this.attr2.string = attr2;
    this.desc.string = desc;
  }

  setIcon(): void {}
}
