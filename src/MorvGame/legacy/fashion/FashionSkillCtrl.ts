import { FashionSkillItemCtrl } from '#game/legacy/fashion/FashionSkillItemCtrl';
import type { FashionSkillUI } from '#game/legacy/fashion/FashionSkillUI';
import { outfitIn, SLOTS, type Slot, skillOfOutfit } from '#game/legacy/fashion/outfitSkills';
import { CSEquipFashionSkill } from '#main/legacy/protocol/requests';
import { ExcelDefaultConfig } from '#main/legacy/template/tables/ExcelDefaultConfig';
import { C2S } from '#main/net/C2S';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelFashions } from '#main/tables/older/ExcelFashions';

/** The player levels that open the slots, unless the table sets them. */
const UNLOCK_LEVELS = { 1: 1, 2: 30, 3: 45 } as const;

/** Puts the skills of the player's older outfits into three slots. */
export class FashionSkillCtrl {
  private view: FashionSkillUI | undefined;
  /** The slot whose outfits are listed. */
  private curSlotIndex: Slot | undefined;

  setView(view: FashionSkillUI): void {
    this.view = view;
    view.setCtrl(this);
  }

  viewOnDestroy(): void {
    this.view = undefined;
  }

  refresh(): void {
    const { view } = this;
    const { level } = SPlayer.Inst.base;
    const { equipFashionId } = Morv.myself.fashionData.getEquipFashionSkillData();
    const outfit = ExcelFashions.Inst.getFashionById(equipFashionId);
    if (outfit) view?.showOutfit(`fashionIcon/${outfit.fashionBase.res}`);
    for (const slot of SLOTS) {
      const unlockLevel =
        ExcelDefaultConfig.Inst.getDefault()?.[`fashion_skill_pos${slot}_unlock_level`] ??
        UNLOCK_LEVELS[slot];
      view?.showSlot(slot, skillOfOutfit(outfitIn(slot)), level, unlockLevel);
    }
    if (this.curSlotIndex) this.listOutfits(this.curSlotIndex);
  }

  /** Also for a locked slot. */
  select(slot: Slot): void {
    this.curSlotIndex = slot;
    this.view?.select(slot);
    this.listOutfits(slot);
  }

  /** Lists the owned outfits that aren't in one of the other slots. */
  private listOutfits(slot: Slot): void {
    const taken = SLOTS.filter((each) => each !== slot).map(outfitIn);
    const owned = Array.from(Morv.myself.fashionData.getFashionMap().values()).filter(
      ({ star }) => star >= 0,
    );
    const offered = owned.filter(({ fashionId }) => !taken.includes(fashionId));
    const equip = (fashionId: number) => C2S.c2s(CSEquipFashionSkill.f(slot, fashionId));
    this.view?.showList(offered.map(({ fashionId }) => new FashionSkillItemCtrl(fashionId, equip)));
  }
}
