/*
 * Draws one rune as a card and reports a tap on it to the owner, passing the rune along. Name,
 * icon and look are set once in `start`, while the marks that depend on the player's items and
 * circle are redrawn by `showMarks`. That happens on enabling, and again when items or the circle
 * change or a new day begins.
 */
import { gameEvents } from '#engine/EventBus';
import type { FrameAnimation } from '#engine/motion/FrameAnimation';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { Sprite } from '#engine/widgets/Sprite';
import { CircleMgr } from '#game/hero/circle/CircleMgr';
import { canRaise, type Rune, starOf } from '#game/hero/circle/circleRules';
import { lightMarks } from '#game/hero/circle/circleViews';
import { playLook } from '#game/hero/circle/playLook';
import { showItemIcon } from '#game/hero/growthViews';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { UICmpt } from '#main/ui/UICmpt';

export const CARD_WIDTH = 496;

/** A rune in the row of looks. */
export class CircleCardCmpt extends UICmpt {
  /**
   * Must be set before the card is enabled, since `showMarks` reads it straight away.
   */
  declare _params: Rune;
  nameLabel: Label;
  look: FrameAnimation;
  icon: Sprite;
  bg: Sprite;
  stars: Node[];
  /** Shown while the card is the chosen one. */
  checkMark: Node;
  red: Node;
  worn: Node;
  lock: Node;

  override onEnable(): void {
    this.listen(Dispatcher, EventNames.ITEM_MODIFIED, this.showMarks);
    this.listen(Dispatcher, EventNames.CIRCLE_UPDATE, this.showMarks);
    this.listen(gameEvents, 'newDay', this.showMarks);
    this.showMarks();
  }

  override start(): void {
    const { id, Cname } = this._params;
    this.nameLabel.string = Cname;
    showItemIcon(this.icon, id);
    playLook(this.look, id);
  }

  onTap(): void {
    this.fun?.call(this.target, this._params);
  }

  private showMarks(): void {
    const rune = this._params;
    const { circle, planId } = CircleMgr.Instance;
    // Zero stars means the rune is locked. That one value drives the lock, the gray name and the
    // gray sprites, so they can't disagree.
    const isLocked = starOf(rune) === 0;
    this.red.active = canRaise(rune);
    // Compares with the rune shown in the current plan. Without circle data the left side is
    // undefined and the mark stays off.
    this.worn.active = circle?.showRunes?.[planId] === rune.id;
    this.lock.active = isLocked;
    this.nameLabel.color = isLocked ? '#969696' : '#ffffff';
    // The look's sprite is fetched from the animation's own node, as the card has no field for it.
    for (const sprite of [this.bg, this.icon, this.look.getComponent(Sprite)!]) sprite.grayscale = isLocked;
    lightMarks(this.stars, starOf(rune));
  }
}
