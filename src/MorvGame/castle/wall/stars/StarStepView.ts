/*
 * Draws the star screen with the current star on the left and the next one on the right. The base
 * class handles the buttons and the controller; this class adds the fixed captions, the icons and
 * the star rows.
 */
import { Sprite } from '#engine/widgets/Sprite';
import { RuneStepView } from '#game/castle/wall/stars/RuneStepView';
import { lightStars } from '#game/castle/wall/wallMarkup';
import { LAST_STAR } from '#game/castle/wall/wallRules';
import { showIcon } from '#game/city/cells/cellParts';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { Caption } from '#main/lang/codeTexts/Caption';
import { textByIndex, textByKey } from '#main/lang/textByKey';
import { UIID } from '#main/ui/UIID';

/**
 * The order matters: showLevel() adds a side's index to the level, so the left is the current step
 * and the right the next.
 */
const SIDES = ['bg/left', 'bg/right'];

const FIXED_TEXTS = {
  'bg/title/Label': 'fashion_tips_3',
  'bg/BtnStarUp/Label': 'fashion_tips_3',
  'bg/moneyNode/title': 'fashion_tips_10',
  'confirm/title': 'morv_common_tips_6',
  'confirm/text': 'fashion_tips_13',
} as const;

/** Shows both steps as an icon over five stars. */
export class StarStepView extends RuneStepView {
  /**
   * The same id that WallSkinUpgradeStarCtrl.open() uses.
   */
  protected readonly screen = UIID.WallUpgradeStarUI;

  override start(): void {
    super.start();
    for (const [path, key] of Object.entries(FIXED_TEXTS))
      this.setLabelStr(this.getNode(path), textByKey(key));
    const confirm = this.getNode('confirm')!;
    BtnUtil.btnClick(confirm.getChildByName('closeConfirm')!, () => this.setNodeActive(confirm, false));
  }

  override showIcon(path: string): void {
    // Both sides get the same icon; only stars and texts tell them apart.
    for (const side of SIDES) showIcon(this.getNode(`${side}/Skill`)!.getComponent(Sprite), path);
  }

  showLevel(level: number): void {
    for (const [step, side] of SIDES.entries()) {
      // Level 2 gives 2 and 3 stars; at level 5 the right side would be 6 and is held at 5.
      const stars = Math.min(level + step, LAST_STAR);
      lightStars(this.getNode(`${side}/stars`)!, stars);
      this.setLabelStr(this.getNode(`${side}/LevelNum`), textByIndex(Caption.stars, stars));
    }
  }
}
