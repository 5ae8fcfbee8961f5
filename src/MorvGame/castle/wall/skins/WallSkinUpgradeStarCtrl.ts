/*
 * Supplies the part of the star upgrade that is particular to wall skins. The base class checks
 * the price, blocks repeated taps and redraws, and calls back here for the star, the texts, the
 * request and the storing. The star is read from the player's record each time and not cached, so
 * store() is what moves the screen on.
 */
import { describeSkinSkill, skinSkillAt } from '#game/castle/wall/skins/skinRules';
import { WallSkinUpgradeStarModel } from '#game/castle/wall/skins/WallSkinUpgradeStarModel';
import { WallSkinUpgradeStarUI } from '#game/castle/wall/skins/WallSkinUpgradeStarUI';
import { RuneStepCtrl } from '#game/castle/wall/stars/RuneStepCtrl';
import { skinStar } from '#game/castle/wall/wallRules';
import { Core } from '#main/core/Core';
import { EEventName } from '#main/core/events/EEventName';
import { HttpFunction } from '#main/net/http/HttpFunction';
import { SPlayer } from '#main/player/SPlayer';
import { openPopup } from '#main/ui/openPopup';
import { UIID } from '#main/ui/UIID';

/** Raises a wall skin by one star. */
export class WallSkinUpgradeStarCtrl extends RuneStepCtrl {
  protected readonly command = 'wall_skin_level_up';
  private model: WallSkinUpgradeStarModel;

  static open(skinId: string): void {
    openPopup(UIID.WallUpgradeStarUI, WallSkinUpgradeStarUI, (view) => {
      const ctrl = new WallSkinUpgradeStarCtrl();
      // The model goes in before the view, since drawing reads the skin's id from it.
      ctrl.setModel(skinId);
      ctrl.setView(view);
    });
  }

  setModel(skinId: string): void {
    this.model = new WallSkinUpgradeStarModel(skinId);
  }

  override upgradeStar(): void {
    // Set on each tap, even one that the base class then refuses for lack of runes.
    SPlayer.Inst.memoryRedpointData.WallSkinSKillUpgradeStar = true;
    Core.message.dispatchEvent('updateWallBtnActive');
    super.upgradeStar();
  }

  protected get level(): number {
    return skinStar(this.model.skinId);
  }

  protected get icon(): string {
    // Star 0 is read as 1, so the icon comes from the first star's row.
    return `wallSkinSkill/${skinSkillAt(this.model.skinId, Math.max(1, this.level))?.skillID}`;
  }

  protected describe(star: number): string {
    return describeSkinSkill(skinSkillAt(this.model.skinId, star));
  }

  protected send(onSuccess: () => void): void {
    HttpFunction.reqUpgradeWallSkin(this.model.skinId, onSuccess);
  }

  protected store(level: number): void {
    const id = this.model.skinId;
    // The base class reads `level` again right after store(), so the entry must be written before
    // this method returns.
    SPlayer.Inst.hWall.getWallSkinList()[id] = { id, level };
    Core.message.dispatchEvent(EEventName.wall_upgrade_wall_skin);
  }
}
