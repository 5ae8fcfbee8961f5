/*
 * Draws a piece and the amount held of one item, and plays a hammer blow on demand. showPiece and
 * showPurse fill separate widgets and can be called in either order. strike moves the hammer and
 * calls onBlow when the swing ends, so that sound, sparks and the swelling icon coincide with the
 * hit.
 */
import { Component } from '#engine/Component';
import type { Particles } from '#engine/motion/Particles';
import { Tween, tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { owned } from '#game/city/items/purse';
import { equipIconPath } from '#game/equip/cells/equipRules';
import { pulse } from '#game/equip/page/pulse';
import { qualityTextColor } from '#game/equip/upgrade/qualityTexts';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { Utils } from '#main/core/util/Utils';
import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { RES } from '#main/ui/RES';

/**
 * The hammer jumps to this angle without a tween, then swings from -50 to 35 in 0.07 s, rests for
 * 0.08 s and settles at 0 in 0.3 s, about 0.45 s in all.
 */
const RAISED_ANGLE = -50;
const STRUCK_ANGLE = 35;

/** The forge at the top of the upgrade panel: the piece on its anvil, and the purse. */
export class Anvil extends Component {
  pieceName: Label;
  icon: Sprite;
  aura: Sprite;
  hammer: Node;
  sparks: Particles;
  purseIcon: Sprite;
  purse: Label;

  showPiece(piece: EquipBackpack): void {
    this.pieceName.string = piece.name;
    this.pieceName.color = qualityTextColor(piece.quality);
    this.aura.color = qualityTextColor(piece.quality);
    RES.loadImgAsyncIcon(equipIconPath(piece), this.icon);
  }

  showPurse(itemId: string): void {
    RES.loadImgAsyncIcon(`item/item_${itemId}`, this.purseIcon);
    this.purse.string = Utils.propertyNumberToString(owned(itemId));
  }

  /** Celebrates a success with a blow of the hammer. */
  strike(): void {
    const { hammer } = this;
    // Ends a blow that is still playing; otherwise two tweens would pull at the same angle when
    // successes follow quickly.
    Tween.stopAll(hammer);
    hammer.angle = RAISED_ANGLE;
    tween(hammer)
      .to(0.07, { angle: STRUCK_ANGLE })
      .call(() => this.onBlow())
      .delay(0.08)
      .to(0.3, { angle: 0 }, { easing: 'backOut' })
      .start();
  }

  private onBlow(): void {
    playEffect('S25');
    this.sparks.play();
    pulse(this.icon.node);
  }
}
