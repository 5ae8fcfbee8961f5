/*
 * Runs a wall skill's recharge and mirrors it on the button. Each frame of an unpaused battle
 * refills the shared record, redraws from it, and then may remind the player of a ready charge.
 * The order matters, as the reminder looks at the halo that `show` has just set. The wall's
 * `showWallSkillGuide` counter is shared: blows raise it, and a reminder from either path lowers
 * it again.
 */
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { ProgressBar } from '#engine/widgets/ProgressBar';
import type { Sprite } from '#engine/widgets/Sprite';
import { Combat } from '#game/battle/Combat';
import { isRefilling, readyCharges, refill, type WallSkillRecord } from '#game/battle/wall/charges';
import { DragButtonCmpt } from '#game/skills/drag/DragButtonCmpt';
import { Core } from '#main/core/Core';
import { features } from '#main/core/features';
import { lang } from '#main/lang/Language';
import { RES } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

const MOST_REMINDERS = 3;
const BLOWS_BETWEEN_REMINDERS = 20;

/** A wall skill's button. It refills the skill's charges and shows them. */
export class WallBtnCmpt extends UICmpt {
  declare _params: WallSkillRecord;
  icon: Sprite;
  progress: ProgressBar;
  progressLabel: Label;
  /** Holds the seconds until the next charge. */
  wait: Node;
  countLabel: Label;
  dragButton: Node;
  /** The halo of a ready charge. */
  hx: Node;

  /**
   * Undefined at first, so that the first `show` also writes a count of 0.
   */
  private shownCharges: number | undefined;
  private shownSeconds = 0;
  private reminders = 0;

  get data(): WallSkillRecord {
    return this._params;
  }

  override start(): void {
    this.dragButton.getComponent(DragButtonCmpt)!.setRecord(this.data, () => this.showDrag());
    RES.loadImgAsyncIcon(`wallSkillIcon/${this.data.skillId}`, this.icon);
    this.show();
  }

  override update(dt: number): void {
    const wall = Combat.combatWall;
    if (!wall || wall.isPause) return;
    refill(this.data, dt);
    this.show();
    if (wall.showWallSkillGuide <= 0 || !this.hx.active || this.reminders >= MOST_REMINDERS) return;
    if (this.remind()) this.reminders++;
  }

  /** Answers a tap in the first battle, which has no descriptions yet. */
  private showDrag(): void {
    Core.gui.toast(lang.format('wall_dragHint'));
    const wall = Combat.combatWall;
    if (!wall || !this.hx.active) return;
    // Above 0, so if the reminder is refused now, `update` tries again while this button has
    // reminders left.
    wall.showWallSkillGuide = 1;
    this.remind();
  }

  private remind(): boolean {
    const hasReminded = features.wallGuide.remind(this.node, this.node.siblingIndex === 0 ? 5006 : 5007);
    // Starts the pause between reminders, for the other wall skill buttons too.
    if (hasReminded) Combat.combatWall!.showWallSkillGuide = -BLOWS_BETWEEN_REMINDERS;
    return hasReminded;
  }

  show(): void {
    const { data } = this;
    // A full skill keeps `cd` at its whole cooldown, which would look like a full wait. With 4.2
    // of 10 seconds left, the bar stands at 0.42 and the label says 5.
    const wait = isRefilling(data) ? data.cd : 0;
    this.progress.progress = wait / data.cooldown;
    const seconds = Math.ceil(wait);
    if (seconds !== this.shownSeconds) this.progressLabel.string = seconds ? String(seconds) : '';
    this.shownSeconds = seconds;
    this.wait.active = seconds > 0;

    const charges = readyCharges(data);
    // The count, halo and icon change together, so they are left alone until the number of charges
    // does.
    if (charges === this.shownCharges) return;
    this.shownCharges = charges;
    this.countLabel.string = `×${charges}`;
    this.hx.active = charges > 0;
    this.icon.grayscale = charges <= 0;
  }

  /** The button lives as long as its battle, also when all panels are told to close. */
  override doClose(): void {
    if (!Combat.combatWall) super.doClose();
  }
}
