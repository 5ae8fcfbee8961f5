/*
 * Opens a screen with one row per skill taken in the battle, and closes it again. The skills are
 * collected when the list is opened, kept as pending options and turned into rows on the next
 * update. The rows report back when they unfold, so that the list can fold the others. Closing
 * takes down the rows before the screen itself.
 */
import { cloneNode } from '#engine/cloneNode';
import { Combat } from '#game/battle/Combat';
import { CardScreen } from '#game/battle/cards/CardScreen';
import { Folding, SkillCellView } from '#game/battle/cards/list/SkillCellView';
import { Core } from '#main/core/Core';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { textByKey } from '#main/lang/textByKey';
import { openScreen } from '#main/ui/openScreen';
import { UIID } from '#main/ui/UIID';

interface SkillListOptions {
  /** The ids of the cards taken for each skill. */
  skills: ReadonlyMap<number, readonly number[]>;
}

/** Closing the list resumes the battle. */
export function openSkillList(): void {
  const skills = Combat.skillSystem.getAllUseSkillAndCard();
  openScreen(UIID.SelectedSkillList, SkillListView, (view) => view.setOptions({ skills }));
}

/** The skills and cards taken in this battle. */
export class SkillListView extends CardScreen {
  private pending: SkillListOptions | undefined;
  private readonly rows: SkillCellView[] = [];

  setOptions(options: SkillListOptions): void {
    this.pending = options;
  }

  override onLoad(): void {
    super.onLoad();
    ViewUtil.setLabelStr(this.child('Container/Title'), textByKey('secret_script_title_02'));
    BtnUtil.btnTween(this.child('Container/BtnClose'), () => this.closeSelf());
    BtnUtil.btnClick(this.child('MaskBg'), () => this.closeSelf());
  }

  override update(): void {
    if (!this.pending) return;
    this.buildSelf(this.pending);
    this.pending = undefined;
  }

  /** Keeps at most one row unfolded. */
  onBtnClick(unfolded: SkillCellView): void {
    // The row that has just unfolded is left out, or it would fold again at once.
    for (const row of this.rows) if (row !== unfolded) row.doFolding(Folding.Folded);
  }

  closeSelf(): void {
    // The close button and the background both lead here, and a second call must not resume the
    // battle twice.
    if (!this.isValid) return;
    // Taking the rows out of the array first leaves no reference to a destroyed row.
    for (const row of this.rows.splice(0)) row.doDestroy();
    this.resumeBattle();
    this.doDestroy();
    Core.gui.remove(UIID.SelectedSkillList);
  }

  private buildSelf({ skills }: SkillListOptions): void {
    const template = this.child('Container/SkillScrollView/view/content/PrefabNode');
    for (const [skillId, cards] of skills) {
      const node = cloneNode(template);
      node.active = true;
      const row = node.addComponent(SkillCellView);
      // The options are in place before the row joins the tree, so its first update there can
      // build it.
      row.setOptions({ skillId, cards, onBtnClick: (unfolded) => this.onBtnClick(unfolded) });
      template.parent!.addChild(node);
      this.rows.push(row);
    }
  }
}
