import { widgetOf } from '#engine/layout';
import { stage } from '#engine/Stage';
import { Label } from '#engine/widgets/Label';
import { EMItemID } from '#main/player/items/EMItemID';
import { ItemManager } from '#main/player/items/ItemManager';
import type { Player } from '../Player';
import type { Habit } from './Habit';

/** The first one is on the map, where a newcomer begins. */
const STARTS = ['BtnChallenge', 'BtnStartGame'];

/** Starts the level that the city shows, if there is stamina for it. */
export const startLevel: Habit = {
  async act(player) {
    await openCity(player);
    const start = STARTS.map((name) => stage.root.find(name)).find((node) => node?.isLive);
    if (!start || !hasStaminaFor(start.getChildByPath('Face/CountLabel')) || !(await player.tap(start)))
      return false;
    await player.wait(4);
    return true;
  },
};

async function openCity(player: Player): Promise<void> {
  const tab = stage.root.find('ToggleFight');
  if (tab?.isLive && !stage.root.find('MainCityView')?.isLive) await player.tap(tab);
}

function hasStaminaFor(price: ReturnType<typeof stage.root.find>): boolean {
  const cost = price ? Number(widgetOf(price, Label).string.slice(1)) : 0;
  return ItemManager.Instance.GetItemCount(EMItemID.MBodyPower) >= cost;
}
