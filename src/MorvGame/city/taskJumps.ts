/*
 * Maps task types to jumps, each of which opens a page or panel of the city. `jumpToTask` finds
 * the row that holds the type and runs its jump with the bottom bar. Small factories build the
 * jumps to shop sections and panels, while gear, gems and patrol have their own functions.
 */
import { gameEvents } from '#engine/EventBus';
import { passesGate } from '#game/city/gates/passesGate';
import { isPageOpen } from '#game/city/pageGates';
import { ShopSection, scrollShopSoon } from '#game/city/shopSections';
import type { UIBottomView } from '#game/city/UIBottomView';
import { EChooseCellType } from '#game/equip/EChooseCellType';
import { gemTab, openGatedTab } from '#game/equip/page/gatedTabs';
import { openPlayerInfo } from '#game/hero/profile/openPlayerInfo';
import { Core } from '#main/core/Core';
import { systemConfigs } from '#main/tables/initConfig';
import { LayerType } from '#main/ui/layers/LayerType';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { EUIName } from '#main/ui/UIConst';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

type Jump = (bar: UIBottomView) => void;

const toShop =
  (section: ShopSection): Jump =>
  (bar) => {
    // The page is opened first; the scroll message follows after a delay, when the list can react
    // to it.
    bar.onBtnShopClickHandle(section);
    scrollShopSoon('shop_update_postion');
  };

const toPanel =
  (key: keyof typeof UIe.Prefab, layer: LayerType): Jump =>
  () =>
    openPanel(UIe.Prefab[key], null, layer);

const toGear: Jump = (bar) => {
  bar.onBtnEquipClickHandle();
  gameEvents.emit('gearAsked');
};

const toGems: Jump = (bar) => {
  // `openGatedTab` is called only if the equipment page is open to the player. If either check
  // fails, the jump leads to the gear instead.
  if (!isPageOpen(EUIName.Equip) || !openGatedTab(gemTab)) {
    toGear(bar);
    return;
  }
  // A page that is still loading misses the message.
  UIMgrCmpt.Instance.LeaveBattlePanelIndex = EChooseCellType.Gemstone;
  // The index is set before this click and the message is sent after it. A page that misses the
  // message can still find the index.
  bar.onBtnEquipClickHandle();
  Core.message.dispatchEvent('chagegeGemstone');
};

const toPatrol: Jump = (bar) => {
  // `toPanel` only builds a jump, so the trailing `(bar)` is what runs it.
  if (passesGate(systemConfigs.Patrol_hour_Unlock)) toPanel('factoryPatrol', LayerType.PopUp)(bar);
};

/**
 * The first matching row wins, so a type belongs in one row only. For example, 708 is found in the
 * third row and opens the shop at `ShopSection.Resources`, which is 3.
 */
const jumps: readonly (readonly [taskTypes: readonly number[], jump: Jump])[] = [
  [[702, 706, 709, 717, 2, 4], (bar) => bar.onBtnFightClickHandle()],
  [[710, 712, 713, 1, 10, 18, 19], toShop(ShopSection.Boxes)],
  [[704, 708, 17], toShop(ShopSection.Resources)],
  [[707], toShop(ShopSection.Diamonds)],
  [[715, 5, 7, 8], toGear],
  [[719, 3], toGems],
  [[716], (bar) => bar.onBtnCastleClickHandle()],
  [[714, 720, 6, 14, 15], (bar) => bar.onBtnChallengeClickHandle()],
  [[703], () => openPlayerInfo()],
  [[705], toPanel('activityTaskUI', LayerType.UI)],
  [[9, 11], toPatrol],
  [[12, 13], toPanel('physicalBuyPop', LayerType.PopUp)],
];

/** Leads to the page or panel where a daily, weekly or seven-day task of this type is done. */
export function jumpToTask(taskType: number, bar: UIBottomView): void {
  // An unlisted type, such as 711, finds no row, and the call does nothing.
  jumps.find(([taskTypes]) => taskTypes.includes(taskType))?.[1](bar);
}
