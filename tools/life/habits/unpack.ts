import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { ItemBoxDetailCmpt } from '#game/city/items/ItemBoxDetailCmpt';
import { owned } from '#game/city/items/purse';
import { starOf } from '#game/hero/circle/circleRules';
import { HIGHEST_RUNE_STAR } from '#main/net/contracts/circle';
import { BoxOpens } from '#main/player/items/BoxOpens';
import { ItemManager } from '#main/player/items/ItemManager';
import { ExcelMCircleRunes } from '#main/tables/hero/ExcelMCircleRunes';
import { shown } from '../Person';
import type { Player } from '../Player';
import type { Habit } from './Habit';

/**
 * Opens the boxes that the bag marks, all of a kind at once. Where there is a choice, it takes what it has least of. But
 * a rune needs many copies before it does anything, so it completes one after another.
 */
export const unpack: Habit = {
  async act(player) {
    const panel = shown('ItemBoxDetail');
    const box = panel?.getComponent(ItemBoxDetailCmpt);
    if (!panel || !box) {
      const marked = shown('bagScroll')
        ?.getComponentsInChildren(ItemCmpt)
        .find(({ node, red }) => red?.isLive && player.isWorthTrying(node));
      return !!marked && player.tryOut(marked.node);
    }
    const use = shown('onTapUse', panel);
    if (!use || !player.reachable.includes(use) || !player.isWorthTrying(use)) return false;
    if (isChoice(box) && !box.Select.active) return choose(player, box);
    const most = shown('max', panel);
    if (most) await player.tap(most);
    return player.tryOut(use);
  },
};

const isChoice = ({ _params: [id] }: ItemBoxDetailCmpt): boolean =>
  ItemManager.Instance.GetItemItemType(id) === BoxOpens.chosen;

async function choose(player: Player, { ItemContent }: ItemBoxDetailCmpt): Promise<boolean> {
  const items = ItemContent.getComponentsInChildren(ItemCmpt);
  const scarcestFirst = [...items].sort((a, b) => owned(a.itemId) - owned(b.itemId));
  const choice = scarcestFirst.findLast(isRuneToRaise) ?? scarcestFirst[0];
  return (await player.bringIntoView(choice.node)) && player.tap(choice.node);
}

function isRuneToRaise({ itemId }: ItemCmpt): boolean {
  const rune = ExcelMCircleRunes.Inst.getDataById(itemId);
  return !!rune && starOf(rune) < HIGHEST_RUNE_STAR;
}
