/*
 * Draws one slot of the skill bar: icon, card count, cooldown, duration and the gold frame. It
 * decides nothing about the skill itself; the controller calls it with new values and receives the
 * taps. A slot starts out as an empty socket and returns to it when its skill is forgotten.
 */
import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { ProgressBar } from '#engine/widgets/ProgressBar';
import type { Sprite } from '#engine/widgets/Sprite';
import { SkillShowCtrl } from '#game/battle_ui/skills/SkillShowCtrl';
import { showSkillIcon } from '#game/battle_ui/skills/showSkillIcon';
import { BtnUtil } from '#main/core/view/BtnUtil';
import {
  getLabelByPath,
  getNodeByPath,
  getProgressBarByPath,
  getSpriteByPath,
} from '#main/core/view/NodeUtil';
import { punch } from '#main/core/view/punch';

export class SkillShowView extends Component {
  readonly ctrl = new SkillShowCtrl(this);
  private icon: Sprite;
  private count: Label;
  private cooldown: ProgressBar;
  private duration: ProgressBar;
  /** The gold frame of a skill that isn't cooling down. */
  private ready: Node;

  override onLoad(): void {
    const { node } = this;
    this.icon = getSpriteByPath(node, 'Icon')!;
    this.count = getLabelByPath(node, 'Label')!;
    this.cooldown = getProgressBarByPath(node, 'PbCooldown')!;
    this.duration = getProgressBarByPath(node, 'PbDuration')!;
    this.ready = getNodeByPath(node, 'Ready')!;
    // Needs the widgets found above, so it can't move up.
    this.clear();
    // Empty slots can be tapped too; the controller ignores them because their skill id is 0.
    BtnUtil.btnClick(node, () => this.ctrl.onTap());
  }

  setSkillIcon(id: number): void {
    showSkillIcon(this.icon, id);
    this.node.getChildByName('Frame')!.active = true;
    punch(this.node, 1.6);
  }

  activeShow(): void {
    this.showCardCount(0);
  }

  showCardCount(count: number): void {
    this.count.string = count ? String(count) : '';
    this.node.getChildByName('CountBadge')!.active = count > 0;
    if (count) punch(this.node, 1.35);
  }

  updateCD(remaining: number, max: number): void {
    this.cooldown.progress = remaining / max;
    // The frame also shows while the effect lasts. With 3 of 10 left, the bar stands at 0.3 and
    // the frame appears only if the duration bar is on.
    this.ready.active = remaining <= 0 || this.duration.node.active;
  }

  updateDuration(remaining: number, total: number): void {
    // Updates may still arrive after the slot has been destroyed.
    if (!this.isValid) return;
    this.duration.progress = remaining / total;
    this.duration.node.active = remaining > 0;
  }

  /** Shows the empty socket. */
  clear(): void {
    this.icon.frame = null;
    this.activeShow();
    this.cooldown.progress = 0;
    // A total of 1 avoids dividing 0 by 0.
    this.updateDuration(0, 1);
    // Set directly, since `updateCD` would light the frame at a remaining time of 0.
    this.ready.active = false;
    this.node.getChildByName('Frame')!.active = false;
  }
}
