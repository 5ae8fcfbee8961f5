import { LineupMgr, type SlotId } from '#game/hero/glyphs/LineupMgr';
import { Core } from '#main/core/Core';
import type { ReadyText } from '#main/lang/TextKey';
import { textByKey } from '#main/lang/textByKey';
import { NO_REPLY } from '#main/net/http/noReply';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { lineupConfig } from '#main/tables/initConfig';

type Id = number | string;
type Done = (ok: boolean) => void;

/** Puts a glyph into a slot of the active plan, in place of the slot's occupant. */
export class LineupWearHelper {
  private static readonly pending = new Set<string>();

  static isWearPending(id: Id): boolean {
    return LineupWearHelper.pending.has(String(id));
  }

  /** Any glyph fits any slot. Only a locked glyph is refused with a tip. */
  static canWearToSlot(id: Id, _slot?: SlotId): { ok: boolean; tip?: ReadyText } {
    const lineup = LineupMgr.Instance;
    if (!lineup.getData(id)?.isUnLock) {
      return { ok: false, tip: textByKey('morv_common_tips_38', lineupConfig.GetConfig(id)?.name ?? '') };
    }
    return { ok: !LineupWearHelper.isWearPending(id) && !lineup.getUse(id) };
  }

  static wearToSlot(id: Id, slot: SlotId, done?: Done): void {
    const glyph = lineupConfig.GetConfig(id);
    const { ok, tip } = LineupWearHelper.canWearToSlot(id, slot);
    if (!glyph || !ok) {
      if (glyph && tip) Core.gui.toast(tip);
      done?.(false);
      return;
    }
    LineupWearHelper.pending.add(String(id));
    const oldAttack = LogicFormula.calculateTotalAttack();
    replace(id, slot, (isWorn) => {
      LineupWearHelper.pending.delete(String(id));
      if (isWorn) {
        Core.message.dispatchEvent('UpdateEquipUIAttack', { oldAttack });
        LogicFormula.calculateTotalCE(true);
        Core.message.dispatchEvent('updateLineup');
      }
      done?.(isWorn);
    });
  }

  // Nothing calls the members below

  static isSlotOccupied(slot: SlotId): boolean {
    return !!LineupMgr.Instance.getSlot(slot)?.lineupId;
  }
}

/** Removes the occupant, then wears the glyph. A failure halfway puts the occupant back. */
function replace(id: Id, slot: SlotId, done: Done): void {
  const lineup = LineupMgr.Instance;
  const { planId } = lineup;
  const wear = (glyphId: Id, then: Done) =>
    lineup.sendWear(glyphId, lineupConfig.GetConfig(glyphId)?.type, slot, then, planId);
  const occupant = lineup.getSlot(slot)?.lineupId;
  if (!occupant) {
    wear(id, done);
    return;
  }
  const putBack = () =>
    wear(occupant, () => {
      Core.message.dispatchEvent('updateLineup');
      done(false);
    });
  lineup.sendRemoval(slot, (isRemoved, code) => {
    if (isRemoved) wear(id, (isWorn) => (isWorn ? done(true) : putBack()));
    // Without a reply, the server may have emptied the slot all the same.
    else if (code === NO_REPLY) putBack();
    else done(false);
  });
}
