import { describeSkinSkill, skinSkillAt, skinSkillId } from '#game/castle/wall/skins/skinRules';
import type { WallSkinSkillItemUI } from '#game/castle/wall/skins/WallSkinSkillItemUI';
import { SPlayer } from '#main/player/SPlayer';

export interface SkinAtStar {
  id: string;
  /** 0 for a skin that the player lacks: its cell previews the first star. */
  level: number;
}

type Equip = (skillId: string, isRemoval?: true) => void;

/** A skin's skill in a list. The owner sends the requests; the cell only flips its buttons. */
export class WallSkinSkillItemCtrl {
  private view: WallSkinSkillItemUI | undefined;
  private data: SkinAtStar;
  private callback: Equip;

  setView(view: WallSkinSkillItemUI): void {
    this.view = view;
    view.setCtrl(this);
  }

  /** Redraws a cell that is on screen already. */
  setData(data: SkinAtStar, callback: Equip): void {
    this.data = data;
    this.callback = callback;
    if (this.view?.isRunning) this.viewOnStart();
  }

  viewOnStart(): void {
    const { id, level } = this.data;
    const row = skinSkillAt(id, Math.max(1, level));
    this.view?.showSkill(`wallSkinSkill/${this.skillId}`, describeSkinSkill(row));
    if (level > 0) this.view?.showEquipped(this.isEquipped);
    else this.view?.hideButtons();
  }

  viewOnDestroy(): void {
    this.view = undefined;
  }

  equip(): void {
    this.callback(this.skillId);
    this.view?.showEquipped(true);
  }

  unEquip(): void {
    this.callback(this.skillId, true);
    this.view?.showEquipped(false);
  }

  private get skillId(): string {
    return skinSkillId(this.data.id);
  }

  /** A skill is in use in a slot of the current plan, or by its skin being worn. */
  private get isEquipped(): boolean {
    const { hWall } = SPlayer.Inst;
    const plan = hWall.getWallUseSkillMap()[hWall.getWallSkillPlanId() ?? ''] ?? {};
    const isInPlan = Object.values(plan).some(({ skillId }) => skillId === this.skillId);
    return isInPlan || hWall.getWallUseSkinId() === this.data.id;
  }
}
