/*
 * Draws one attribute with its icon, name, number and next change, and remembers the number so
 * that a later redraw can tell whether it has moved.
 */
import { type AttributeValue, withUnit } from '#game/castle/book/details/SkillAttributes';
import { punch } from '#main/core/view/punch';
import { ViewUtil } from '#main/core/view/ViewUtil';
import type { SkillAttributeName } from '#main/lang/codeTexts/CodeTexts';
import { MBaseView } from '#main/ui/MBaseView';

/** One attribute in a skill's details. */
export class SkillBaseAttr extends MBaseView {
  private shown: number | undefined;

  init({ des, attr }: SkillAttributeName, { totalValue, nextUpgradeValue }: AttributeValue): void {
    ViewUtil.setSprite(this.getNode('icon')!, 'ui', `Skill/${attr}`);
    this.setLabelStr(this.getNode('name'), des);
    this.setLabelStr(this.getNode('numbers/value'), withUnit(attr, totalValue));
    this.setLabelStr(this.getNode('numbers/next'), nextUpgradeValue ?? '');
    for (const path of ['numbers/next', 'bg']) this.setNodeActive(this.getNode(path), !!nextUpgradeValue);
    // The first fill has nothing to compare with and stays still; after that only a different
    // number makes the row bounce.
    if (this.shown !== undefined && this.shown !== totalValue) punch(this.getNode('numbers')!, 1.35);
    this.shown = totalValue;
  }
}
