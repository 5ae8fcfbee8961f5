import { SkillZlItemBtnCmpt } from '#game/shop/side/SkillZlItemBtnCmpt';
import { listAround, shown } from '../Person';
import type { Player } from '../Player';
import type { Habit } from './Habit';

/** Places in the city, each with the button of its page. */
const TABS: Readonly<Record<string, string>> = {
  shopTab1: 'ToggleShop',
  shopTab3: 'ToggleShop',
  shopTab5: 'ToggleShop',
  equipBtn: 'ToggleEquip',
  gemstoneBtn: 'ToggleEquip',
  bagBtn: 'ToggleEquip',
  btn_magic: 'ToggleCastle',
  btn_wallNew: 'ToggleCastle',
  btn_workshop: 'ToggleCastle',
  ScrollChallenge: 'ToggleChallenge',
  guildBtn: 'ToggleFight',
};

/** How many screenfuls further the player reads in the magic book, where marks may be out of sight. */
const PAGES = 2;

/** Has a look at every page once a session, since not everything useful carries a mark. */
export const lookAround: Habit = {
  async act(player) {
    if (await lookAtNextPacks(player)) return true;
    const { reachable, visited } = player;
    const books = reachable.find(({ name }) => name === 'bookScroll');
    for (let page = 1; books && page <= PAGES; page++) {
      if (visited.has(`books ${page}`)) continue;
      visited.add(`books ${page}`);
      await player.scrollOn(books);
      return true;
    }
    const seen = (name: string) => reachable.find((node) => node.name === name);
    for (const [tab, page] of Object.entries(TABS)) {
      if (visited.has(tab)) continue;
      const [tabNode, pageNode] = [seen(tab), seen(page)];
      if (!tabNode && !pageNode) return false;
      // A page without the tab doesn't have it yet.
      const way = `the way to ${tab}`;
      if (tabNode || visited.has(way)) visited.add(tab);
      visited.add(way);
      if (tabNode || !visited.has(tab)) return player.tap(tabNode ?? pageNode!);
    }
    return false;
  },
};

/** Each spell has packs of its own, and some are free. */
async function lookAtNextPacks(player: Player): Promise<boolean> {
  const { reachable, visited } = player;
  const next = shown('skillZlUI')
    ?.getComponentsInChildren(SkillZlItemBtnCmpt)
    .find(({ Id, lock }) => !lock.active && !visited.has(`packs ${Id}`));
  if (!next || !reachable.includes(listAround(next.node)!)) return false;
  visited.add(`packs ${next.Id}`);
  return (await player.bringIntoView(next.node)) && player.tap(next.node);
}
