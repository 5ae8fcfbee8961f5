/*
 * Fills a popup with the raised skill's icon and its old and new level, both taken from the
 * arguments of `init`. Closing works from the button and from the background.
 */
import { showSkillIcon } from '#game/battle_ui/skills/showSkillIcon';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { textByKey } from '#main/lang/textByKey';
import { MBaseView } from '#main/ui/MBaseView';
import { closePopup } from '#main/ui/openPopup';
import { UIID } from '#main/ui/UIID';

/** Shows which skill secret research has raised. */
export class SkillLevelUpSuccess extends MBaseView {
  init(skillId: number | string, level: number): void {
    this.setLabelStr(this.getNode('bg/title/Label'), textByKey('castle_book_tips_13'));
    // `level` is the level after the research and each research adds one, so for level 5 the old
    // level is shown as 4.
    this.setLabelStr(this.getNode('bg/lastLv'), textByKey('castle_book_tips_3', level - 1));
    for (const path of ['bg/curLv', 'bg/item/skillLV'])
      this.setLabelStr(this.getNode(path), textByKey('castle_book_tips_3', level));
    showSkillIcon(this.getNode('bg/item/skillIcon')!, skillId);
  }

  override start(): void {
    TweenUtil.commonLayerPop(this.node);
    for (const path of ['bg/closeBtn', 'BackGround'])
      this.setBtnCallBack(this, this.getNode(path)!, () => this.close());
  }

  override close(): void {
    closePopup(UIID.SkillLevelUpSuccess, this.node);
  }
}
