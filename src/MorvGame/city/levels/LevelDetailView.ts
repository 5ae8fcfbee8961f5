/*
 * Shows the level detail window and opens it for a given level. The opener gives the level to the
 * ctrl, `start` then lets the ctrl fill the labels and lists, and closing plays an animation
 * before the ctrl removes the window. Results that arrive late are checked against the view's
 * validity, since the window may be gone by then.
 */
import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { LevelDetailCtrl } from '#game/city/levels/LevelDetailCtrl';
import { Core } from '#main/core/Core';
import { MathUtils } from '#main/core/util/MathUtils';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { textByKey } from '#main/lang/textByKey';
import { UIID } from '#main/ui/UIID';

const DROP_SCALE = 0.9;

/** A level's monsters, their strength and its drops. */
export class LevelDetailView extends Component {
  title: Label;
  attackCaption: Label;
  attack: Label;
  healthCaption: Label;
  health: Label;
  passes: Label;
  enemyListRoot: Node;
  enemyDropRoot: Node;

  readonly ctrl = new LevelDetailCtrl(this);
  private isClosing = false;

  /**
   * The ctrl reads its level id in `updateView`, so the id must be in place before this runs.
   */
  override start(): void {
    this.attackCaption.string = textByKey('level_detail_monster_attack');
    this.healthCaption.string = textByKey('level_detail_monster_hp');
    this.ctrl.updateView();
    TweenUtil.commonLayerPop(this.node);
  }

  setLevel(level: number): void {
    this.title.string = textByKey('level_number_a', level);
  }

  /** Both increases are in thousandths. */
  setEnemyInfo(attValue: number, hpValue: number): void {
    showIncrease(this.attack, attValue);
    showIncrease(this.health, hpValue);
  }

  setNumberOfPasses(count: number): void {
    // The count comes from a server reply, which can arrive after the window has closed.
    if (!this.isValid) return;
    const suffix = textByKey('level_detail_number_of_passes_suffix');
    this.passes.string =
      textByKey('level_detail_number_of_passes') + MathUtils.toLocaleString(count) + suffix;
  }

  addDrop(cell: Node): void {
    cell.setScale(DROP_SCALE);
    // A cell that is ready too late has no parent to destroy it, so it is destroyed here.
    if (this.isValid) this.enemyDropRoot.addChild(cell);
    else cell.destroy();
  }

  onClose(): void {
    // Further taps during the closing animation start no second one, so `closeSelf` is scheduled
    // once.
    if (!this.isClosing) TweenUtil.commonLayerClose(this.node, () => this.ctrl.closeSelf());
    this.isClosing = true;
  }
}

/**
 * A value of 250 is shown as 25. At 0 or below the label's parent is hidden, and with it whatever
 * else that node holds.
 */
function showIncrease(label: Label, thousandths: number): void {
  label.string = textByKey('level_detail_increase', thousandths / 10);
  label.node.parent!.active = thousandths > 0;
}

export function openLevelDetail(level: number): void {
  Core.gui.open(UIID.LevelDetail, null, {
    onAdded: (node) => node.getComponent(LevelDetailView)!.ctrl.setLevelId(level),
  });
}
