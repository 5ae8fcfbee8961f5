/*
 * Draws one gain of a skill, locked or reached, and answers taps on the names in its text. One
 * link opens this line's own card. The other sends an effect id to all cells, and the one that
 * shows this effect opens its card, so cells need no reference to each other.
 */
import { widgetOf } from '#engine/layout';
import { RichText } from '#engine/widgets/RichText';
import { type EffectLine, markupOf } from '#game/castle/book/details/effectLines';
import { SkillCard } from '#game/castle/book/details/SkillCard';
import { Core } from '#main/core/Core';
import { replay } from '#main/core/view/replay';
import { textByKey } from '#main/lang/textByKey';
import { EShowSKillAttrType } from '#main/player/skills/EShowSKillAttrType';
import type { SkillModel } from '#main/player/skills/SkillModel';
import { MBaseView } from '#main/ui/MBaseView';
import { RichTextClick } from '#main/ui/RichTextClick';

export const CELL_WIDTH = 835;
export const LOW_CELL = 96;
const HIGH_CELL = 136;
/** The tallest text that fits a low cell. */
const ONE_LINE = 51;

/** One line of what a skill gains along its levels. */
export class SkillCell extends MBaseView {
  private line: EffectLine;
  private skill: SkillModel;

  /** The skill level that brings this gain. */
  get level(): number {
    return this.line.level;
  }

  override onLoad(): void {
    this.listen(Core.message, 'onShowSkillCell', (_event, effectId) => {
      // A card line is left out because its id comes from the card table and could equal an
      // effect's id by chance.
      if (this.line.attrType !== EShowSKillAttrType.UnLockCard && effectId === this.line.effect.id)
        this.showCard();
    });
  }

  init(line: EffectLine, skill: SkillModel): void {
    this.line = line;
    this.skill = skill;
    const isLocked = skill.level < line.level;
    for (const path of ['lock', 'cover']) this.setNodeActive(this.getNode(path), isLocked);
    this.setNodeActive(this.getNode('reached'), !isLocked);
    this.setLabelStr(this.getNode('condition'), textByKey('fashion_tips_9', line.level));

    const text = widgetOf(this.getNode('text')!, RichText);
    text.string = markupOf(line);
    // Comes before the height is read below, which has to be that of the new text.
    text.arrange();
    // A text height of 51 still gives a cell of 96, and 52 gives 136.
    const height = text.node.height > ONE_LINE ? HIGH_CELL : LOW_CELL;
    for (const node of [this.node, this.getNode('cover')!, this.getNode('flash')!])
      node.setSize(CELL_WIDTH, height);

    // A reused cell keeps its component, and just the callbacks are replaced.
    const links = text.node.getComponent(RichTextClick) ?? text.node.addComponent(RichTextClick);
    links.setCallBack(() => this.showCard());
    links.setCallBack1(() => this.showOtherCard());
  }

  /** Celebrates that the skill has reached this line. */
  flash(): void {
    replay(this.getNode('flash')!);
  }

  private showCard(): void {
    SkillCard.open(this.line.effect, this.skill);
  }

  private showOtherCard(): void {
    const { attrType, effect } = this.line;
    if (attrType === EShowSKillAttrType.UnLockCard) return;
    const { additionalSkills, id } = effect;
    // Nothing opens if the list has no cell for that effect.
    if (additionalSkills && additionalSkills !== id)
      Core.message.dispatchEvent('onShowSkillCell', additionalSkills);
  }
}
