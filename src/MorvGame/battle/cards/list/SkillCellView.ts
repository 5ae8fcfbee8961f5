/*
 * Shows one skill as a row that grows to list its cards and shrinks back to its icon, name and
 * count. The options are only stored at first, and the next frame's update fills in the icon and
 * clones a line for each card. Folding works at any time after loading, from the row's own button
 * or from the owner, which is told through onBtnClick when the button unfolds the row. Since
 * building appends clones and removes none, a row expects its options once.
 */
import { Component } from '#engine/Component';
import { cloneNode } from '#engine/cloneNode';
import { widgetOf } from '#engine/layout';
import { Tween, tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import { BtnExpandView } from '#game/battle/cards/list/BtnExpandView';
import { SkillDescView } from '#game/battle/cards/list/SkillDescView';
import { cardText } from '#game/battle/cards/withDrawback';
import { showSkillIcon } from '#game/battle_ui/skills/showSkillIcon';
import { features } from '#main/core/features';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { ExcelMSkillStrengthen } from '#main/tables/skills/ExcelMSkillStrengthen';
import { ExcelMSkills } from '#main/tables/skills/ExcelMSkills';

export const FOLDED_HEIGHT = 180;
export const LINE_HEIGHT = 120;

export enum Folding {
  Folded = 1,
  Unfolded = 2,
}

interface SkillCellOptions {
  skillId: number;
  cards: readonly number[];
  /** Called when the row unfolds. */
  onBtnClick(row: SkillCellView): void;
}

/** A taken skill, which unfolds to show its cards. */
export class SkillCellView extends Component {
  private options: SkillCellOptions;
  private isDirty = false;
  private folding = Folding.Folded;
  private expandButton: BtnExpandView;

  setOptions(options: SkillCellOptions): void {
    this.options = options;
    this.isDirty = true;
  }

  override onLoad(): void {
    const allCards = this.child('BtnSecretScript');
    // The handler reads the options at the time of the tap, so they may be set after loading.
    BtnUtil.btnTween(allCards, () => features.specialSkills.openList(this.options.skillId));
    this.expandButton = this.child('BtnExpand').addComponent(BtnExpandView);
    this.expandButton.setOption({
      expand: () => {
        this.doFolding(Folding.Unfolded);
        this.options.onBtnClick(this);
      },
      fold: () => this.doFolding(Folding.Folded),
    });
  }

  override update(): void {
    if (!this.isDirty) return;
    this.isDirty = false;
    this.buildSelf();
  }

  doFolding(folding: Folding): void {
    // Repeated requests end here, so an owner can fold every row without restarting tweens on
    // those already folded.
    if (folding === this.folding) return;
    this.folding = folding;
    if (folding === Folding.Folded) this.expandButton.fold();
    else this.expandButton.expand();
    const isUnfolded = folding === Folding.Unfolded;
    // With three cards the height is 180 + 3 * 120 = 540 unfolded, and 180 folded.
    const height = FOLDED_HEIGHT + (isUnfolded ? this.options.cards.length * LINE_HEIGHT : 0);
    const lines = this.child('ScrollView');
    // The lines must show while the height changes in either direction; when folding, they are
    // hidden only at the end.
    lines.active = true;
    // A quick second tap would otherwise leave two tweens setting the height, and the older one
    // would still set the lines' visibility for its own direction.
    Tween.stopAll(this.node);
    tween(this.node)
      .parallel(...[this.node, this.child('Background')].map((node) => tween(node).to(0.2, { height })))
      .call(() => {
        lines.active = isUnfolded;
      })
      .start();
  }

  doDestroy(): void {
    if (!this.isValid) return;
    BtnUtil.clearEvent(this.child('BtnSecretScript'));
    this.expandButton.doDestroy();
    this.destroy();
  }

  private buildSelf(): void {
    const { skillId, cards } = this.options;
    showSkillIcon(this.child('SkillIcon/Icon/Sprite'), skillId);
    widgetOf(this.child('SkillIcon/Count'), Label).string = String(cards.length);
    widgetOf(this.child('SkillIcon/Name'), Label).string =
      ExcelMSkills.Inst.getSkillById(skillId)?.skillName ?? '';
    const template = this.child('ScrollView/PrefabNode');
    for (const id of cards) {
      // An unknown id still gets a line, with blank texts, because the unfolded height counts
      // every id in cards.
      const card = ExcelMSkillStrengthen.Inst.getDataById(id);
      const line = cloneNode(template);
      line.active = true;
      line
        .addComponent(SkillDescView)
        .setOption({ name: card?.skillName ?? '', desc: card ? cardText(card) : '' });
      template.parent!.addChild(line);
    }
  }

  private child(path: string): Node {
    return this.node.getChildByPath(path)!;
  }
}
