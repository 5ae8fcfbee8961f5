/*
 * Fills the popup for one monster. The view doesn't hold the monster: on start it calls its
 * controller, which calls `init` with the row, so `ctrl` must be set before the view starts. The
 * texts come from the monster's row and from a second table that describes its behaviour.
 */
import type { MonsterDetailCtrl } from '#game/castle/monsters/MonsterDetailCtrl';
import { fightingStyle, showBackground } from '#game/castle/monsters/monsterLook';
import { showFigure } from '#game/castle/monsters/showFigure';
import { GlobalData } from '#main/core/config/GlobalData';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { ExcelMMonsterAttributes } from '#main/tables/monsters/ExcelMMonsterAttributes';
import type { MMonsterExcelData } from '#main/tables/monsters/MMonsterExcelData';
import { MonsterType } from '#main/tables/monsters/MonsterType';
import { MBaseView } from '#main/ui/MBaseView';
import { closePopup } from '#main/ui/openPopup';
import { UIID } from '#main/ui/UIID';

/** A monster's page in the guide: its figure, kind and description. */
export class MonsterDetailView extends MBaseView {
  ctrl: MonsterDetailCtrl;

  override start(): void {
    TweenUtil.commonLayerPop(this.node);
    BtnUtil.btnTween(this.getNode('bg/CloseBtn')!, () => this.close());
    BtnUtil.btnClick(this.getNode('MaskBg')!, () => this.close());
    this.ctrl.viewOnStart();
  }

  init(monster: MMonsterExcelData): void {
    // Looked up by `listId`. The row may be missing, and then the description is `desc1` alone.
    const behaviour = ExcelMMonsterAttributes.Inst.getDataById(monster.listId);
    const stage = this.getNode('bg/MonsterIconBg')!;
    this.setRichTextStr(this.getNode('bg/MonsterName'), nameLine(monster));
    this.setLabelStr(this.getNode('bg/MonsterInfoContent'), joined(monster.desc1, behaviour?.desc2));
    this.setLabelStr(stage.getChildByPath('style/Label'), fightingStyle(monster));
    showBackground(stage, 'stage', monster);
    showFigure(stage, monster);
  }

  override close(): void {
    closePopup(UIID.MonsterDetailUI, this.node);
  }
}

/** English sentences need a space between them; Chinese ones don't. */
function joined(first: string, second = ''): string {
  // "It is slow." and "It hits hard." are joined with a space, as the first ends in a full stop. A
  // first text with a Chinese full stop doesn't match and gets no space, nor does anything when
  // the second is empty.
  return second && /[.!?]$/.test(first) ? `${first} ${second}` : first + second;
}

function nameLine({ name, type }: MMonsterExcelData): string {
  // The suffix depends on the language and the monster's type. A type without one shows the bare
  // name; otherwise elites get a pink suffix and other types a red one.
  const suffix = GlobalData.g_currentLanguage.castle_monster_type[type];
  const kind = suffix ? `<color=${type === MonsterType.Elite ? '#FF3DDD' : '#FF1F1F'}>${suffix}</color>` : '';
  return `<outline color=black width=4><color=#ffffff>${name}</color>${kind}</outline>`;
}
