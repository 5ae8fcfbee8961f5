/*
 * Joins one outfit of the skill list to its row. On start it fills the row from the outfit's skill
 * and from what the slots hold; later it passes equip and unequip requests to `onEquip` and
 * updates the row's mark.
 */
import type { WallSkinSkillItemUI } from '#game/castle/wall/skins/WallSkinSkillItemUI';
import { outfitIn, SLOTS, skillOfOutfit } from '#game/legacy/fashion/outfitSkills';

/** An outfit's skill in the list. `equip` is called with 0 to empty the slot. */
export class FashionSkillItemCtrl {
  private view: WallSkinSkillItemUI | undefined;

  constructor(
    private readonly fashionId: number,
    private readonly onEquip: (fashionId: number) => void,
  ) {}

  setView(view: WallSkinSkillItemUI): void {
    this.view = view;
    view.setCtrl(this);
  }

  viewOnStart(): void {
    const { view } = this;
    const skill = skillOfOutfit(this.fashionId);
    if (skill) view?.showSkill(skill.icon, skill.description);
    view?.setLabelStr(view.getNode('SkillIcon/SkillNum/NumLabel'), skill?.level ?? '');
    view?.showEquipped(SLOTS.some((slot) => outfitIn(slot) === this.fashionId));
  }

  viewOnDestroy(): void {
    this.view = undefined;
  }

  /**
   * The mark changes at once, without waiting for the slot data to change.
   */
  equip(): void {
    this.onEquip(this.fashionId);
    this.view?.showEquipped(true);
  }

  unEquip(): void {
    this.onEquip(0);
    this.view?.showEquipped(false);
  }
}
