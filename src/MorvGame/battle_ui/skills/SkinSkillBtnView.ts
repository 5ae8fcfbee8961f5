/*
 * Shows a skill button's icon, card count, two bars and ready glow. `updateTime` stores the moment
 * of use with the cooldown and effect lengths, and `showBars` turns them into bar fills. From then
 * on `update` redraws about ten times a second, until `showBars` finds both lengths over and
 * zeroes them, which stops the redrawing. Clock values are in milliseconds, the stored lengths in
 * seconds.
 */
import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { ProgressBar } from '#engine/widgets/ProgressBar';
import type { Sprite } from '#engine/widgets/Sprite';
import type { SkillSlotView } from '#game/battle_ui/skills/SkillSlotCtrl';
import type { SkinSkillBtnCtrl } from '#game/battle_ui/skills/SkinSkillBtnCtrl';
import { BundleID } from '#main/core/assets/BundleID';
import { BtnUtil } from '#main/core/view/BtnUtil';
import {
  getLabelByPath,
  getNodeByPath,
  getProgressBarByPath,
  getSpriteByPath,
} from '#main/core/view/NodeUtil';
import { punch } from '#main/core/view/punch';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMSkinSkill } from '#main/tables/hero/ExcelMSkinSkill';

const REFRESH_SECONDS = 0.1;
const PLAIN_ICON = 'sk_skill0';

/** An outfit skill's button: its effect empties one bar, then the rest of its cooldown the other. */
export class SkinSkillBtnView extends Component implements SkillSlotView {
  ctrl: SkinSkillBtnCtrl;

  private icon: Sprite;
  private count: Label;
  private cooldown: ProgressBar;
  private duration: ProgressBar;
  /** The glow of a skill that can be used. */
  private ready: Node;
  /** The battle clock at the last use. */
  private _time = 0;
  /** Seconds from that use; 0 once they are over. */
  private _cd = 0;
  private _duration = 0;
  private udt = REFRESH_SECONDS;

  override onLoad(): void {
    const { node } = this;
    this.icon = getSpriteByPath(node, 'Icon')!;
    this.count = getLabelByPath(node, 'Label')!;
    this.cooldown = getProgressBarByPath(node, 'PbCooldown')!;
    this.duration = getProgressBarByPath(node, 'PbDuration')!;
    this.ready = getNodeByPath(node, 'Ready')!;
    this.cooldown.progress = 0;
    this.duration.progress = 0;
    // `ctrl` is looked up at the tap, not here, so it may be assigned after `onLoad`.
    BtnUtil.btnClick(node, () => this.ctrl.useSkill());
  }

  override update(dt: number): void {
    this.udt -= dt;
    if (this.udt > 0) return;
    this.udt = REFRESH_SECONDS;
    if (this._cd || this._duration) this.showBars();
  }

  get nowTime(): number {
    return SPlayer.Inst.hSkin?.nowTime ?? 0;
  }

  get pauseTime(): number {
    return SPlayer.Inst.hSkin?.pauseTime ?? 0;
  }

  setSkillIcon(id: string): void {
    // `||` falls back for an empty icon name as well as for an unknown id.
    const icon = ExcelMSkinSkill.Inst.getDataById(id)?.icon || PLAIN_ICON;
    ViewUtil.setSprite(this.icon, BundleID.PropIcon, `fashionIcon/${icon}`);
  }

  /** `stamp` is the battle clock at the use, or 0 for a skill that hasn't been used. */
  updateTime(stamp: number, cd: number, duration = 0): void {
    this._time = stamp;
    // A stamp of 0 leaves the bars, the glow and the stored lengths as they are.
    if (!stamp) return;
    this._cd = cd;
    this._duration = duration;
    this.showBars();
  }

  activeShow(): void {
    this.showCardCount(0);
  }

  showCardCount(count: number): void {
    this.count.string = count ? String(count) : '';
  }

  updateCD(remaining: number, max: number): void {
    this.cooldown.progress = remaining > 0 ? remaining / max : 0;
  }

  /**
   * A skill without an effect has a `total` of 0; `remaining` is then never positive, so nothing
   * is divided by zero.
   */
  updateDuration(remaining: number, total: number): void {
    this.duration.progress = remaining > 0 ? remaining / total : 0;
  }

  doDestroy(): void {
    if (!this.isValid) return;
    this.icon.frame = null;
    this.destroy();
  }

  /**
   * With a cooldown of 20 s and an effect of 5 s, the effect bar stands at 3/5 = 0.6 after 2 s and
   * the cooldown bar at 0. After 8 s the effect bar is at 0 and the cooldown bar at 12/15 = 0.8.
   * Its maximum leaves out the effect's 5 s, so that it starts full when the effect ends.
   */
  private showBars(): void {
    const elapsed = (this.nowTime - this.pauseTime - this._time) / 1000;
    const isActive = elapsed < this._duration;
    this.updateDuration(this._duration - elapsed, this._duration);
    this.updateCD(isActive ? 0 : this._cd - elapsed, this._cd - this._duration);
    const isReady = elapsed > this._cd;
    // Must come before the glow is switched, since its old state tells whether readiness has
    // changed.
    if (isReady !== this.ready.active) punch(this.node, isReady ? 1.3 : 0.8);
    this.ready.active = isReady;
    if (!isReady || isActive) return;
    this._cd = 0;
    this._duration = 0;
  }
}
