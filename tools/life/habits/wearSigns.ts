/*
 * Makes at most one move per call towards filled slots, and returns whether it made one. An open
 * `EquipReplaceMask2` is answered before the rune screen is looked at.
 */
import { CircleMainCmpt } from '#game/hero/circle/CircleMainCmpt';
import { CircleSkillItemCmpt } from '#game/hero/circle/CircleSkillItemCmpt';
import { LineupMgr, SLOTS } from '#game/hero/glyphs/LineupMgr';
import { shown } from '../Person';
import type { Player } from '../Player';
import type { Habit } from './Habit';

const RUNES_TAB = 'tab3';

/** Puts glyphs and runes into the slots that are free. */
export const wearSigns: Habit = {
  async act(player) {
    const question = shown('EquipReplaceMask2');
    if (question) {
      // The name of the first slot without a `lineupId` completes the name of the node to tap.
      // With no free slot, the tap goes to `SpriteSplash` instead.
      const free = SLOTS.find((slot) => !LineupMgr.Instance.getSlot(slot)?.lineupId);
      return player.tap(shown(free ? `onTap${free}` : 'SpriteSplash', question)!);
    }
    const circle = shown('CircleMainUI');
    return !!circle && wearRune(player, circle.getComponent(CircleMainCmpt)!);
  },
};

async function wearRune(player: Player, circle: CircleMainCmpt): Promise<boolean> {
  const { useRunes = {}, runesList = {} } = circle.data ?? {};
  const worn = Object.values(useRunes).map(({ runesId }) => runesId);
  // Spare runes are those in the list whose key no used entry names as its `runesId`.
  const spare = Object.keys(runesList).filter((id) => !worn.includes(id));
  if (!circle.canUseId || spare.length === 0) return false;
  const rune = circle.skillList
    .getComponentsInChildren(CircleSkillItemCmpt)
    .find(({ node, _params }) => node.isLive && spare.includes(_params.id));
  if (rune) return player.isWorthTrying(rune.node) && player.tryOut(rune.node);
  // No spare rune has a live cell, so the tab is tried instead.
  const tab = shown(RUNES_TAB, circle.node);
  return !!tab && player.isWorthTrying(tab) && player.tryOut(tab);
}
