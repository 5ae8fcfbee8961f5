/*
 * Draws one glyph of a list and tells a tap, a scroll and a long press apart. The touch field
 * holds the finger being followed, and isTap says whether lifting it still opens the glyph. A
 * successful long press hands the finger to the drag controller, which then gets its moves and its
 * release. The refresh events end in show, which reads level, slot and cost state anew, so nothing
 * about the glyph's progress is stored here.
 */
import type { SpriteFrame } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Touch } from '#engine/Touch';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { canRaise, type Glyph, levelOf, ownsSkill } from '#game/hero/glyphs/glyphRules';
import { frameOf, showLevelStars } from '#game/hero/glyphs/glyphViews';
import { LineupDragController } from '#game/hero/glyphs/LineupDragController';
import { LineupMgr } from '#game/hero/glyphs/LineupMgr';
import { showSkillIcon } from '#game/hero/growthViews';
import { Core } from '#main/core/Core';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UICell } from '#main/ui/UICell';

const LONG_PRESS_SECONDS = 0.42;
/** A finger that moves further than this in x or y scrolls the list. */
const SLOP = 36;

/** A glyph in the list. A tap opens it, and a long press picks it up. */
export class LineupSkillItemCmpt extends UICell {
  declare _params: Glyph;
  icon: Sprite;
  fg: Sprite;
  fg1: SpriteFrame;
  fg2: SpriteFrame;
  fg3: SpriteFrame;
  lock: Node;
  /** The "Unlockable" tag. */
  can: Node;
  stars: Node;
  star: Sprite[];
  useNode: Node;
  /** The number of the slot that holds the glyph. */
  useIcon: Label;
  red: Node;
  nameLabel: Label;

  private touch: Touch | undefined;
  private isTap = false;

  override onLoad(): void {
    this.listen(this.node, 'touch-start', this.onTouchStart);
    this.listen(this.node, 'touch-move', this.onTouchMove);
    this.listen(this.node, 'touch-end', this.onTouchEnd);
    this.listen(this.node, 'touch-cancel', this.release);
    this.listen(Dispatcher, EventNames.LINEUP_UPGRADE, this.onUpgrade);
    this.listen(Dispatcher, EventNames.LINEUP_USE, this.onUse);
    this.listen(Dispatcher, EventNames.ITEM_MODIFIED, this.show);
    this.listen(Core.message, 'updateLineup', this.show);
    this.listen(gameEvents, 'newDay', this.show);
  }

  override onEnable(): void {
    this.show();
  }

  override start(): void {
    // The picture and the frame depend on the glyph alone, so they are set once; show changes no
    // more than their gray state.
    showSkillIcon(this.icon, this._params.skillID);
    this.fg.frame = frameOf(this._params, this);
  }

  override onDisable(): void {
    // A finger kept after disabling would block the cell, because onTouchStart ignores new fingers
    // while one is held. The timer goes too, so no drag can begin from a hidden cell.
    this.touch = undefined;
    this.unschedule(this.onLongPress);
  }

  show(): void {
    const glyph = this._params;
    const level = levelOf(glyph);
    const isLocked = level === 0;
    const slot = LineupMgr.Instance.getUse(glyph._id);
    this.lock.active = isLocked;
    this.icon.grayscale = isLocked;
    this.fg.grayscale = isLocked;
    this.red.active = canRaise(glyph);
    // The tag needs both conditions: a glyph at level 2 that can be raised gets the red mark but
    // not the tag.
    this.can.active = isLocked && this.red.active;
    this.stars.active = !isLocked;
    showLevelStars(this.star, level);
    this.useNode.active = !!slot;
    this.useIcon.string = String(slot ?? '');
    this.nameLabel.string = glyph.name ?? '';
    this.nameLabel.color = ownsSkill(glyph) ? '#ffffff' : '#969696';
  }

  onTap(): void {
    if (!LineupDragController.consumeTapSuppress()) openPanel(UIe.Prefab.lineupUpgrade, this._params);
  }

  private onUpgrade(glyphId?: number | string): void {
    // An event without an id redraws the cell whatever its glyph. Ids are compared as text, so 12
    // and '12' match.
    if (!glyphId || String(glyphId) === String(this._params._id)) this.show();
  }

  private onUse(type?: number): void {
    if (!type || type === this._params.type) this.show();
  }

  /** The controller of this cell's list; lists outside the glyph tab have none. */
  private get drag(): LineupDragController | undefined {
    const { instance } = LineupDragController;
    return instance?.serves(this.node) ? instance : undefined;
  }

  private onTouchStart(touch: Touch): void {
    // A second finger is ignored until the first one is released.
    if (this.touch) return;
    this.touch = touch;
    this.isTap = true;
    // Without a controller no long press is timed, so a long, still hold ends as a tap.
    if (this.drag) this.scheduleOnce(this.onLongPress, LONG_PRESS_SECONDS);
  }

  private onTouchMove(touch: Touch): void {
    if (touch !== this.touch) return;
    if (this.drag?.isDraggingItem(this.node)) {
      touch.stop();
      this.drag.updateDrag(touch);
    } else if (Math.max(Math.abs(touch.x - touch.startX), Math.abs(touch.y - touch.startY)) > SLOP) {
      // The larger of the two distances counts, so a move of 30 by 30 is still a tap while 37 in x
      // alone is not. The flag is not set again if the finger comes back.
      this.isTap = false;
      this.unschedule(this.onLongPress);
    }
  }

  private onLongPress(): void {
    const { _id, skillID } = this._params;
    // A glyph already in a slot is not picked up; the hold just cancels the tap. If the controller
    // refuses the drag, isTap stays set and lifting the finger still opens the glyph.
    const isInUse = !!LineupMgr.Instance.getUse(_id);
    if (isInUse || this.drag?.beginItemDrag(this.node, _id, skillID, this.touch!)) this.isTap = false;
  }

  private onTouchEnd(touch: Touch): void {
    // This has to be worked out before release, which forgets the finger and would make the
    // comparison fail.
    const isTap = touch === this.touch && this.isTap;
    this.release(touch);
    if (isTap) this.onTap();
  }

  /** A finger that lifts outside the cell, as most drags do, arrives as a cancel. */
  private release(touch: Touch): void {
    if (touch !== this.touch) return;
    this.touch = undefined;
    this.unschedule(this.onLongPress);
    if (!this.drag?.isDraggingItem(this.node)) return;
    touch.stop();
    this.drag.finishDrag(touch);
  }
}
