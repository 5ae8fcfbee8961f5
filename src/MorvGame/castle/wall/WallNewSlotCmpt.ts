/*
 * Draws one wall slot and opens the fitting panel when it is tapped. The slot keeps no copy of its
 * skill: data asks the player's wall at each use, so a redraw is enough after a change. show first
 * puts the parts into the locked or empty state, and showSkill then covers the empty state if a
 * skill is there. The slot's key must be set before the component is enabled, because onEnable
 * draws at once.
 */
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { Sprite } from '#engine/widgets/Sprite';
import { openAssembly, openSkillDetail } from '#game/castle/wall/openWallPanel';
import { showSkillPicture } from '#game/castle/wall/wallMarkup';
import { skillById, unlockLevelOf, wallLevel } from '#game/castle/wall/wallRules';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { textByKey } from '#main/lang/textByKey';
import { BUTTON_SLOTS } from '#main/player/progress/HWall';
import type { SkillRecord } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { UICell } from '#main/ui/UICell';

/** One of the wall's six slots: locked, empty, or holding a skill. */
export class WallNewSlotCmpt extends UICell {
  /** "1" to "6". */
  slot: string;
  icon: Sprite;
  lvLabel: Label;
  lockNode: Node;
  lockLabel: Label;
  addNode: Node;

  get data(): SkillRecord | null {
    return SPlayer.Inst.hWall.getSkillBySlot(this.slot) ?? null;
  }

  override onEnable(): void {
    this.listen(Dispatcher, EventNames.UPDATE_WALL, this.show);
    this.listen(gameEvents, 'newDay', this.show);
    this.show();
  }

  show(): void {
    const opensAt = unlockLevelOf(this.slot);
    // The slot opens on reaching the level itself: with opensAt 5, wall level 4 is locked and 5 is
    // not.
    const isLocked = wallLevel() < opensAt;
    this.lockNode.active = isLocked;
    this.addNode.active = !isLocked;
    // Clears what an earlier skill left behind, since showSkill returns early for an empty slot
    // and a locked one never calls it.
    this.icon.node.active = false;
    // Switches off just the sprite, because deactivating its node would take the whole slot away.
    this.frame.enabled = false;
    this.lvLabel.string = '';
    if (isLocked)
      this.lockLabel.string = `${textByKey('castle_btn_name_2')}\n${textByKey('castle_book_tips_3', opensAt)}`;
    else this.showSkill();
  }

  showSkill(): void {
    const { data } = this;
    const skill = data && skillById(data.id);
    // Covers an empty slot as well as an id that skillById doesn't find. The add sign set by show
    // then stays visible.
    if (!skill) return;
    this.addNode.active = false;
    this.icon.node.active = true;
    this.frame.enabled = true;
    this.lvLabel.string = textByKey('castle_workshop_tips_8', data.level);
    showSkillPicture(skill, this.frame, this.icon);
  }

  onTap(): void {
    if (this.data) openSkillDetail(this.data.id);
    else openAssembly(!BUTTON_SLOTS.includes(this.slot));
  }

  private get frame(): Sprite {
    return this.getComponent(Sprite)!;
  }
}
