/*
 * Shows a skill's figures in edit boxes and writes typed numbers back to its model. A box's node
 * name picks the `skillFigures` entry that reads and writes it. `start` fills the boxes; `gmTap`
 * writes one figure and runs `start` again.
 */
import type { Touch } from '#engine/Touch';
import type { EditBox } from '#engine/widgets/EditBox';
import type { Label } from '#engine/widgets/Label';
import { numberIn } from '#game/gm/numberIn';
import { type FigureName, skillFigures } from '#game/gm/skills/skillFigures';
import type { CSkillModel } from '#game/skills/CSkillModel';
import { lang } from '#main/lang/Language';
import { UICmpt } from '#main/ui/UICmpt';

/**
 * Rounds to two decimals without padding: 1.239 gives "1.24" and 2.5 stays "2.5".
 */
const shortened = (value: number) => String(Math.round(value * 100) / 100);

/** One skill of the battle. Its layout decides which of the figures it shows. */
export class GmSkillItemCmpt extends UICmpt {
  declare _params: CSkillModel;
  nameLabel: Label;
  /** Named after their figures. */
  figures: EditBox[] = [];

  override start(): void {
    const { skillUnlockData, level } = this._params;
    this.nameLabel.string = lang.format('gmskill_name', { name: skillUnlockData.skillName, level });
    for (const box of this.figures)
      box.string = shortened(skillFigures[box.node.name as FigureName].read(this._params));
  }

  gmTap(_touch: Touch, name: string): void {
    const box = this.figures.find(({ node }) => node.name === name)!;
    skillFigures[name as FigureName].write(this._params, numberIn(box));
    // Reads all figures back from the model, so text typed into another box but not yet applied is
    // lost.
    this.start();
  }

  cardPool(): void {
    this.fun!.call(this.target, this._params.id);
  }
}
