import { WallSkillUpgradeStarCtrl } from '#game/castle/wall/older/WallSkillUpgradeStarCtrl';
import { Core } from '#main/core/Core';
import { ready } from '#main/lang/TextKey';

/** The level screen takes the same step as the star screen, and confirms it with a toast. */
export class WallSkillUpgradeCtrl extends WallSkillUpgradeStarCtrl {
  protected override store(level: number): void {
    super.store(level);
    Core.gui.toast(ready(`城墙技能升到${level}级`));
  }
}
