import { RuneStepView } from '#game/castle/wall/stars/RuneStepView';
import { Caption } from '#main/lang/codeTexts/Caption';
import { textByIndex } from '#main/lang/textByKey';
import { UIID } from '#main/ui/UIID';

/** The level screen of a wall skill. It borrows the layout of the wall's level-up pop-up. */
export class WallSkillUpgradeUI extends RuneStepView {
  protected readonly screen = UIID.WallUpgradeLevelUI;

  showLevel(level: number): void {
    this.setLabelStr(this.getNode('bg/levelNode/oldLabel'), textByIndex(Caption.stars, level));
    this.setLabelStr(this.getNode('bg/levelNode/curLabel'), textByIndex(Caption.stars, level + 1));
  }
}
