/*
 * Turns touches on a wall skill's button into a tap or a drag. The first finger is kept in
 * `touch`; once it has moved far enough with a charge ready, `startDrag` creates the drag, and
 * `update` keeps the aim at the finger. Lifting the finger describes the skill if no drag began,
 * and otherwise releases and closes the drag. Disabling the button closes the drag without
 * releasing it.
 */
import { Component } from '#engine/Component';
import { easings } from '#engine/motion/easing';
import type { Touch } from '#engine/Touch';
import { Combat } from '#game/battle/Combat';
import { readyCharges, type WallSkillRecord } from '#game/battle/wall/charges';
import { WallSkillCont } from '#game/rules/triggers/TriggerConfig';
import type { Drag } from '#game/skills/drag/Drag';
import { DragType, LIFT } from '#game/skills/drag/DragType';
import { WallSkillTips } from '#game/skills/drag/WallSkillTips';
import { Core } from '#main/core/Core';
import { hasPassed } from '#main/player/progress/highestPassedLevel';

/** A touch that moves no further than this, sideways plus upwards, is a tap. */
const TAP_DISTANCE = 20;

const LIFT_SECONDS = 0.12;

/**
 * Limits of the finger's sideways offset from where it touched down: 60 to the left counts as 40.
 */
const LEFTMOST = -40;
const RIGHTMOST = 1040;

const WALL_SKILL_USED = 43;

/** The handle on a wall skill's button: a tap describes the skill, a pull aims it. */
export class DragButtonCmpt extends Component {
  type = DragType.None;
  private _data: WallSkillRecord;
  private teach: () => void;

  /** Further fingers on the same handle are ignored. */
  private touch: Touch | undefined;
  private drag: Drag | undefined;
  private dragSeconds = 0;

  /** `teach` answers the taps of a player who hasn't passed a level. */
  setRecord(record: WallSkillRecord, teach: () => void): void {
    this._data = record;
    this.teach = teach;
    this.type = WallSkillCont[record.skillId as `wallskill${string}`] ?? DragType.None;
  }

  override onLoad(): void {
    this.listen(this.node, 'touch-start', this.touchStart);
    this.listen(this.node, 'touch-move', this.touchMove);
    this.listen(this.node, 'touch-end', this.touchEnd);
    this.listen(this.node, 'touch-cancel', this.touchCancel);
  }

  /**
   * Runs without finger movement too, because the lift grows with time.
   */
  override update(dt: number): void {
    this.dragSeconds += dt;
    this.move();
  }

  override onDisable(): void {
    this.drag?.close();
    this.drag = this.touch = undefined;
  }

  private touchStart(touch: Touch): void {
    this.touch ??= touch;
  }

  private touchMove(touch: Touch): void {
    if (touch !== this.touch || this.drag || readyCharges(this._data) < 1) return;
    // 12 sideways plus 9 upwards makes 21 and starts the drag; exactly 20 doesn't.
    if (Math.abs(touch.x - touch.startX) + Math.abs(touch.y - touch.startY) > TAP_DISTANCE) this.startDrag();
  }

  private touchEnd(touch: Touch): void {
    // A long pull without a ready charge never starts a drag, so it counts as a tap as well.
    if (touch === this.touch && !this.drag) {
      if (hasPassed(1)) WallSkillTips.open(this._data, this.node.worldPosition);
      else this.teach();
    }
    this.touchCancel(touch);
  }

  /** A drag ends off the handle, which counts as a cancelled touch. */
  private touchCancel(touch: Touch): void {
    if (touch !== this.touch) return;
    // Brings the aim to the finger's last position. It has to run before the fields are cleared,
    // since `move` reads both.
    this.move();
    const { drag } = this;
    this.drag = this.touch = undefined;
    if (!drag?.isOpen) return;
    const isOver = Combat.combatSystem.isGameEnd();
    // Once the battle has ended, the drag is only closed: nothing is placed and no charge is
    // spent.
    if (!isOver) drag.release();
    Core.message.dispatchEvent('CloseGuide');
    drag.close();
    if (!isOver) Core.message.dispatchEvent('GameResume');
    Combat.model.combatData.AddTaskStat(WALL_SKILL_USED);
  }

  private startDrag(): void {
    // Only one drag can be open at a time, across all buttons.
    if (!Combat.skillSystem || Combat.skillSystem.drag || Combat.combatSystem.isGameEnd()) return;
    this.dragSeconds = 0;
    this.drag = Combat.skillSystem.createDrag(this.type, this._data);
  }

  private move(): void {
    const { drag, touch } = this;
    if (!drag?.isOpen || !touch) return;
    // The aim glides up instead of jumping: halfway, after 0.06 seconds, it has risen about 44 of
    // 150.
    const lift = drag.aim?.atFinger ? 0 : LIFT * easings.sineIn(Math.min(1, this.dragSeconds / LIFT_SECONDS));
    const offsetX = Math.max(LEFTMOST, Math.min(RIGHTMOST, touch.x - touch.startX));
    const { x, y } = this.node.toWorld(offsetX, touch.y - touch.startY + lift);
    drag.aimAt(x, y);
  }
}
