/*
 * Fills in the deck summary for the screens that extend it, from the cards that they pass.
 */
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { showSkillIcon } from '#game/battle_ui/skills/showSkillIcon';
import { SkillSelectMgr } from '#game/modes/morv/SkillSelectMgr';
import { lang } from '#main/lang/Language';
import { idOf, isBaseCard } from '#main/player/skills/morvDeck';
import { UICmpt } from '#main/ui/UICmpt';

/** A screen that sums up a deck: how full it is, and its skills. */
export class DeckPanel extends UICmpt {
  label: Label;
  skillIcon: Sprite[] = [];

  protected showDeck(cards: readonly string[]): void {
    this.label.string = lang.format('yixuan', `${cards.length}/${SkillSelectMgr.Instance.maxNum}`);
    // The ids become numbers before the sort, since as strings 10 would come before 9.
    const skills = cards
      .filter(isBaseCard)
      .map(idOf)
      .map(Number)
      .sort((a, b) => a - b);
    for (const [i, icon] of this.skillIcon.entries()) {
      // With 3 skills and 5 icons, the last 2 icons are hidden. Skills beyond the number of icons
      // aren't shown.
      icon.node.active = i < skills.length;
      if (icon.node.active) showSkillIcon(icon, skills[i]);
    }
  }
}
