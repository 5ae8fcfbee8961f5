/*
 * Puts the wish tree and the newcomer's offers into a half-finished state for the sample screens,
 * and restores the player's own records on closing.
 */
import { SpecialActivityMgr } from '#game/activity/SpecialActivityMgr';
import { FIRST_WISH_SLOT } from '#main/net/contracts/smallEvents';
import { LayerType } from '#main/ui/layers/LayerType';
import type { ScreenSamples } from '#main/ui/ScreenSample';

let restore: () => void;

function showTreeMidway(): void {
  const special = SpecialActivityMgr.Instance;
  const own = special.WorldTree!;
  restore = () => (special.WorldTree = own);
  // A deep copy, because the loop changes nested slots. A shallow one would alter the player's own
  // record, which `restore` puts back.
  const tree = structuredClone(own);
  for (const slot of [2, 4, 6, 9]) tree.taskList[FIRST_WISH_SLOT + slot].weight = 0;
  // A `drawNum` of 5 means four completed stages, with box 1 claimed.
  special.WorldTree = { ...tree, drawNum: 5, pickList: { 1: true } };
}

function showOffersMidway(): void {
  const special = SpecialActivityMgr.Instance;
  const own = special.NewPlayerDiscounts;
  restore = () => (special.NewPlayerDiscounts = own);
  special.NewPlayerDiscounts = { ...own, pickedList: { 1: 1, 2: 1 } };
}

export const samples: ScreenSamples = {
  wishtree: { layer: LayerType.UI, params: showTreeMidway, close: () => restore() },
  xsth: { params: showOffersMidway, close: () => restore() },
};
