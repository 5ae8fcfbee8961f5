/*
 * Looks up the glyph in one slot and redraws the cell whenever the plan may have changed. Enabling
 * the cell and the events followed in onLoad all end in show, which fetches the glyph again and
 * keeps it in the glyph field. A tap and the change effect both work from that kept value, so they
 * agree with what is on screen.
 */
import { gameEvents } from '#engine/EventBus';
import type { Particles } from '#engine/motion/Particles';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import type { Glyph } from '#game/hero/glyphs/glyphRules';
import { glyphInSlot } from '#game/hero/glyphs/glyphViews';
import { LineupMgr, SLOTS, type SlotNumber } from '#game/hero/glyphs/LineupMgr';
import { showSkillIcon } from '#game/hero/growthViews';
import { Core } from '#main/core/Core';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { punch } from '#main/core/view/punch';
import { lang } from '#main/lang/Language';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UICell } from '#main/ui/UICell';

/** One slot of the active plan. */
export class LineupSkillItem2Cmpt extends UICell {
  icon: Sprite;
  /** The slot's number; negative for a slot of the player being viewed. */
  type: `${'' | '-'}${SlotNumber}` = '1';
  /** The glyph's name, and the bonus of the player's own glyph. */
  nameLabel?: Label;
  bonusLabel?: Label;
  sparks?: Particles;

  private glyph: Glyph | undefined;

  override onLoad(): void {
    // Every type is followed, since a glyph of any type can replace this one.
    this.listen(Dispatcher, EventNames.LINEUP_USE, this.onChange);
    this.listen(Dispatcher, EventNames.LINEUP_UPGRADE, this.onChange);
    this.listen(Core.message, 'updateLineup', this.onChange);
    this.listen(gameEvents, 'newDay', this.onChange);
  }

  override onEnable(): void {
    this.show();
  }

  show(): void {
    const type = Number(this.type);
    // The sign picks whose slot is read and the size picks which one: '2' gives SLOTS[1] with
    // false, and '-2' gives SLOTS[1] with true.
    const glyph = glyphInSlot(SLOTS[Math.abs(type) - 1], type < 0);
    this.glyph = glyph;
    showSkillIcon(this.icon, glyph?.skillID);
    if (this.nameLabel) this.nameLabel.string = glyph?.name ?? lang.format('glyphEmpty');
    if (!this.bonusLabel) return;
    this.bonusLabel.string = glyph
      ? lang.format('glyphBonus', LineupMgr.Instance.getValueById(glyph._id) ?? 0)
      : '';
  }

  onTap(): void {
    if (this.glyph) openPanel(UIe.Prefab.lineupUpgrade, this.glyph);
    else TipsMgr.show('xzxfyjs');
  }

  private onChange(): void {
    const before = this.glyph;
    this.show();
    // Glyphs are compared by identity after show has redrawn the cell, so an event that leaves the
    // same object in the slot updates the bonus text without any effect. A slot that has just
    // become empty is punched but gives no sparks.
    if (this.glyph === before) return;
    punch(this.icon.node, 1.25);
    if (this.glyph) this.sparks?.play();
  }
}
