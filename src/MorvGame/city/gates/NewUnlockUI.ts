/*
 * Shows the icon and name of something unlocked, then closes after 1.5 seconds or on an earlier
 * tap on the mask. `init` stores what `onLoad` draws, and `start` sets the timer. Both ways of
 * closing meet in `close`; a skill's icon flies off first, and `finish` then removes the screen
 * and calls the manager's `doGameoverFunc`.
 */
import { cloneNode } from '#engine/cloneNode';
import { tween } from '#engine/motion/Tween';
import { Sprite } from '#engine/widgets/Sprite';
import { showIcon } from '#game/city/cells/cellParts';
import { offerLater } from '#game/recharge/quietOffers';
import { Core } from '#main/core/Core';
import { systemConfigs } from '#main/tables/initConfig';
import { MBaseView } from '#main/ui/MBaseView';
import { passEarlyTouches, passTouches } from '#main/ui/passTouches';
import { UIe } from '#main/ui/RES';
import { UIID } from '#main/ui/UIID';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

export enum NewUnlockType {
  Default,
  Skill,
}

const SHOW_SECONDS = 1.5;
/**
 * Added to the display time, this keeps an untouched skill screen open for about 2.1 seconds.
 */
const FLIGHT_SECONDS = 0.6;

/** Celebrates something newly unlocked. A skill's icon then flies to the castle's tab. */
export class NewUnlockUI extends MBaseView {
  private type = NewUnlockType.Default;
  private iconPath = '';
  private title = '';
  private skillId = '';
  private isClosing = false;

  /** Call this before the screen loads. */
  init(iconPath: string, name: string, skillId: string, type = NewUnlockType.Default): void {
    this.iconPath = iconPath;
    this.title = name;
    this.skillId = skillId;
    this.type = type;
  }

  override onLoad(): void {
    passEarlyTouches(this.node);
    this.listen(this.getNode('MaskBg')!, 'touch-end', this.close);
    if (this.iconPath) showIcon(this.getNode('node/unlockIcon')!.getComponent(Sprite), this.iconPath);
    this.setLabelStr(this.getNode('node/unlockName'), this.title);
  }

  override start(): void {
    // The mask blocks touches, as long as it should.
    Core.gui.popup.setBlackDisable();
    this.scheduleOnce(this.close, SHOW_SECONDS);
  }

  override close(): void {
    // The timer still fires after a tap, and more taps can follow during the flight. Without this
    // check each would start another flight or finish again.
    if (this.isClosing) return;
    this.isClosing = true;
    passTouches(this.node);
    if (this.type === NewUnlockType.Skill) this.flyAway();
    else this.finish();
  }

  private flyAway(): void {
    const icon = this.getNode('node/unlockIcon')!;
    const parent = icon.parent!;
    const goal = this.getNode('flyAddr')!;
    // The copy flies, while the original icon stays in its place.
    const copy = cloneNode(icon);
    parent.addChild(copy);
    // The copy moves in its parent's coordinates, so the parent's position is subtracted from the
    // goal's: a goal at (300, -200) and a parent at (100, 50) give (200, -250). This holds as long
    // as both share a parent node and the icon's parent is not scaled.
    const landing = { x: goal.x - parent.x, y: goal.y - parent.y, scaleX: 0.1, scaleY: 0.1 };
    tween(copy)
      .to(FLIGHT_SECONDS, landing, { easing: 'sineIn' })
      .call(() => this.finish())
      .start();
  }

  private finish(): void {
    const { skillId } = this;
    // An empty id makes no offer. Otherwise the numeric id has to reach the configured minimum,
    // whatever the `type` is.
    if (skillId && Number(skillId) >= systemConfigs.Skill_Package_Open)
      offerLater(UIe.Prefab.skillZlUI, () => {
        // Uses the local `skillId`, so the offer does not depend on this view, which is removed
        // just below.
        UIMgrCmpt.Instance.openUnasked(UIe.Prefab.skillZlUI, skillId);
        return true;
      });
    Core.gui.remove(UIID.NewUnlockUI);
    UIMgrCmpt.Instance.doGameoverFunc();
  }
}
