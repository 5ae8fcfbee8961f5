/*
 * Fills a row with a wall level, the text of its skill and one of three buttons. The caller says
 * whether to show the upgrade or the unlock button, and the third appears when neither is wanted.
 */
import { Core } from '#main/core/Core';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { Caption } from '#main/lang/codeTexts/Caption';
import { textByIndex, textByKey } from '#main/lang/textByKey';
import { BaseView } from '#main/ui/BaseView';

export type UpgradeSkill = (levelKey: string, skillId: string) => void;

/** A wall level and the skill that it brings. */
export class WallUpgradeCell extends BaseView {
  initData(
    levelKey: string,
    skillId: string,
    text: string,
    upgrade: UpgradeSkill,
    showsUpgrade: boolean,
    showsUnlock: boolean,
  ): void {
    this.setLabelStr(this.getNode('levelBg/level'), textByKey('castle_workshop_tips_8', levelKey));
    this.setLabelStr(this.getNode('des'), text);
    this.setButton('upgradeBtn', showsUpgrade, () => upgrade(levelKey, skillId));
    this.setButton('unLockBtn', showsUnlock, () => Core.gui.toast(textByIndex(Caption.wallLevelTooLow)));
    // `WallView` asks for neither button when the wall level is reached and the skill stands at
    // `LAST_STAR`, which leaves this one.
    this.setButton('maxBtn', !showsUpgrade && !showsUnlock, () =>
      Core.gui.toast(textByIndex(Caption.highestLevel)),
    );
  }

  private setButton(name: string, isShown: boolean, onTap: () => void): void {
    const button = this.getNode(name)!;
    button.active = isShown;
    BtnUtil.btnClick(button, onTap);
  }
}
