/*
 * Draws one wall skin as a row and sends the requests that unlock it, wear it or take it off. The
 * row stores nothing about the skin's progress: show() reads the star and the worn skin from
 * SPlayer each time, so a reply must be written to hWall before the redraw. The skill cell hands
 * its taps back through the callback given to setData(). Redraws go out through the list's
 * callback, because wearing one skin also changes the row of the skin worn before.
 */
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { canUnlock } from '#game/castle/wall/skins/skinRules';
import { WallSkinSkillItemCtrl } from '#game/castle/wall/skins/WallSkinSkillItemCtrl';
import { WallSkinSkillItemUI } from '#game/castle/wall/skins/WallSkinSkillItemUI';
import { WallSkinUpgradeStarCtrl } from '#game/castle/wall/skins/WallSkinUpgradeStarCtrl';
import { lightStars } from '#game/castle/wall/wallMarkup';
import { LAST_STAR, skinStar } from '#game/castle/wall/wallRules';
import { showIcon } from '#game/city/cells/cellParts';
import { ItemSourceHelper } from '#game/city/items/ItemSourceHelper';
import { EmSoundConfig } from '#main/core/audio/EmSoundConfig';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { Core } from '#main/core/Core';
import { EEventName } from '#main/core/events/EEventName';
import { lang } from '#main/lang/Language';
import { C2S } from '#main/net/C2S';
import { HttpFunction } from '#main/net/http/HttpFunction';
import { HttpChangeWallSkin, HttpRemoveWallSkin } from '#main/net/requests/HttpWallPart';
import { isAwaiting } from '#main/net/spendGuard';
import { SPlayer } from '#main/player/SPlayer';
import type { ExcelWallSkinData } from '#main/tables/wall/ExcelWallSkinData';
import { UICell } from '#main/ui/UICell';

/** A skin in the list. Equipping its skill wears the skin. The callback redraws all rows. */
export class WallSkinRowCmpt extends UICell {
  declare _params: ExcelWallSkinData;
  picture: Sprite;
  nameLabel: Label;
  stars: Node;
  worn: Node;
  skillCell: Node;
  btnStar: Node;
  btnUnlock: Node;
  unlockBadge: Node;
  lock: Node;
  lockLabel: Label;
  burst: Node;

  private readonly skill = new WallSkinSkillItemCtrl();

  override start(): void {
    // The view goes in before the data: setData() draws only a running view, and a view that
    // starts later draws itself from the stored data.
    this.skill.setView(this.skillCell.addComponent(WallSkinSkillItemUI));
    this.nameLabel.string = this._params.name;
    showIcon(this.picture, `wallSkin/${this._params.wallItem}`);
    this.show();
  }

  show(): void {
    const { id } = this._params;
    const star = skinStar(id);
    lightStars(this.stars, star);
    this.worn.active = SPlayer.Inst.hWall.getWallUseSkinId() === id;
    // Star 0 has nothing to raise yet and star 5 is the last, so the button shows for stars 1 to
    // 4.
    this.btnStar.active = star > 0 && star < LAST_STAR;
    this.btnUnlock.active = this.lock.active = star === 0;
    this.unlockBadge.active = canUnlock(this._params);
    this.lockLabel.string = lang.format(this.unlockBadge.active ? 'wall_skinFound' : 'wall_skinMissing');
    // The cell passes true for a removal and nothing for equipping, so `!isRemoval` turns
    // undefined into wear(true). The skill id is ignored because the requests take the skin's id.
    this.skill.setData({ id, level: star }, (_skillId, isRemoval) => this.wear(!isRemoval));
  }

  onUnlock(): void {
    if (isAwaiting('wall_skin_unlock')) return;
    if (!canUnlock(this._params)) {
      ItemSourceHelper.showItemLack(this._params.wallItem);
      return;
    }
    HttpFunction.reqUnLockWallSkin(this._params.id, ({ skinList }) => {
      // The list is stored before the events go out, so that listeners and the redraw read the new
      // star.
      SPlayer.Inst.hWall.updateSkinList(skinList);
      Core.message.dispatchEvent(EEventName.wall_unlock_wall_skin);
      Core.message.dispatchEvent('updateWallBtnActive');
      playEffect(EmSoundConfig.S25);
      // The reply can come after the row is gone, so its node is touched only while the row is
      // valid.
      if (this.isValid) this.burst.active = true;
      this.redrawAll();
    });
  }

  onStar(): void {
    WallSkinUpgradeStarCtrl.open(this._params.id);
  }

  /** The cell flips its button at once, so a failure redraws too. */
  private wear(isOn: boolean): void {
    // Wearing and removing block each other, since both change the one worn skin.
    if (isAwaiting('wall_skin_change', 'wall_skin_unload')) return;
    const request = isOn ? HttpChangeWallSkin : HttpRemoveWallSkin;
    const event = isOn ? EEventName.wall_change_wall_skin : EEventName.wall_remove_wall_skin;
    const post = request.f(
      this._params.id,
      ({ jsonData }) => {
        // The worn skin is taken from the reply, not assumed from the tapped row.
        SPlayer.Inst.hWall.updateUseWallSkinId(jsonData.useSkinId);
        Core.message.dispatchEvent(event);
        this.redrawAll();
      },
      () => this.redrawAll(),
    );
    C2S.c2h(post);
  }

  private redrawAll(): void {
    this.fun?.call(this.target);
  }
}
