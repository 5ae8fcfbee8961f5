import { deservesArrow } from '#game/city/common/equipBadges';
import { isSeenInBag } from '#game/city/common/seenFlags';
import { EquipItemView2 } from '#game/equip/cells/EquipItemView2';
import { MainTask } from '#main/net/contracts/tasks';
import { Morv } from '#main/player/Morv';
import { isAskedFor } from '../mainTask';
import { shown } from '../Person';
import type { Player } from '../Player';
import type { Habit } from './Habit';

/** Wears a piece that is better than the present one, and turns old pieces into shards. */
export const improveGear: Habit = {
  async act(player) {
    const choice = shown('ReplaceEquipUI');
    const wear = choice && shown('better', choice) && shown('wearBtn', choice);
    if (wear) return player.tap(wear);
    const anvil = shown('EquipDisassemble');
    const dismantle = anvil && shown('onTapDecompose', anvil);
    if (dismantle && player.isWorthTrying(dismantle)) return player.tryOut(dismantle);
    // Only poor pieces are selected from the start, and the best come first.
    const weakest =
      dismantle &&
      isAskedFor(MainTask.dismantledGear) &&
      player.reachable.findLast((node) => node.getComponent(EquipItemView2));
    if (weakest && player.isWorthTrying(weakest)) return player.tryOut(weakest);
    // It costs shards that gear can use better, so the player only does it for the task.
    const refine = isAskedFor(MainTask.gearWashes) && shown('washButton');
    if (refine && player.isWorthTrying(refine)) return player.tryOut(refine);
    return takeUpBetter(player);
  },
};

/** Whoever has won a better piece opens the gear at once, and takes up what has an arrow there. */
async function takeUpBetter(player: Player): Promise<boolean> {
  const pieces = shown('equipScroll')?.getComponentsInChildren(EquipItemView2);
  if (pieces) {
    const better = pieces.find(({ node }) => node.isLive && shown('arrow', node));
    return !!better && (await player.bringIntoView(better.node)) && player.tap(better.node);
  }
  const name = shown('EquipUI') ? 'equipBtn' : 'ToggleEquip';
  const way = player.reachable.find((node) => node.name === name);
  const won = way && !shown('Lock', way) ? betterPieces().filter((uid) => !player.visited.has(uid)) : [];
  for (const uid of won) player.visited.add(uid);
  return won.length > 0 && player.tap(way!);
}

/** Returns the pieces in the bag that get an arrow. */
export const betterPieces = (): string[] =>
  [...(Morv.hEquipSystem.getAllEquips()?.values() ?? [])]
    .filter(({ count, uid, equipPos }) => count > 0 && !isSeenInBag(uid) && deservesArrow(uid, equipPos))
    .map(({ uid }) => uid);
