/*
 * Equips the castle wall with one tap per call: first a skill that is neither locked nor selected
 * and has a free slot of its type, otherwise an empty place, otherwise a skin.
 */
import { WallSelectUINewCmpt } from '#game/castle/wall/skills/WallSelectUINewCmpt';
import { WallSkillSelectItemCmpt } from '#game/castle/wall/skills/WallSkillSelectItemCmpt';
import { WallNewSlotCmpt } from '#game/castle/wall/WallNewSlotCmpt';
import { shown } from '../Person';
import type { Habit } from './Habit';

/** Fills the wall's free places with skills, and gives it a skin. */
export const armWall: Habit = {
  async act(player) {
    const { reachable, visited } = player;
    const assembly = shown('WallSelectUINew')?.getComponent(WallSelectUINewCmpt);
    const skill = reachable.find((node) => {
      const item = node.getComponent(WallSkillSelectItemCmpt);
      return (
        item && !item.lock.active && !item.select.active && assembly?.getSlotIdFree(item.config.skilltype)
      );
    });
    if (skill) return player.tap(skill);
    const place = reachable.find(
      (node) => node.getComponent(WallNewSlotCmpt)?.addNode.isLive && !visited.has(node.name),
    );
    if (place) {
      // Remembered for the session, so that a place for which no skill turns up isn't opened again
      // and again.
      visited.add(place.name);
      return player.tap(place);
    }
    const skins = shown('WallSkinsUI');
    // A visible unEquipBtn rules out the tap.
    const wear = skins && !shown('unEquipBtn', skins) && shown('BtnEquip', skins);
    return !!wear && player.tap(wear);
  },
};
