import { SpecialActivityMgr } from '#game/activity/SpecialActivityMgr';
import { FIRST_WISH_SLOT } from '#main/net/contracts/smallEvents';
import { SPlayer } from '#main/player/SPlayer';
import { LayerType } from '#main/ui/layers/LayerType';
import type { ScreenSamples } from '#main/ui/ScreenSample';

/** The manager's record is replaced by a copy, so `Init` brings the player's own back. */
function showTreeMidway(): void {
  const special = SpecialActivityMgr.Instance;
  const tree = structuredClone(special.WorldTree)!;
  for (const slot of [2, 4, 6, 9]) tree.taskList[FIRST_WISH_SLOT + slot].weight = 0;
  special.WorldTree = { ...tree, drawNum: 5, pickList: { 1: true } };
}

function showOffersMidway(): void {
  const { NewPlayerDiscounts } = SPlayer.Inst.playerInfo.global;
  SpecialActivityMgr.Instance.NewPlayerDiscounts = { ...NewPlayerDiscounts, pickedList: { 1: 1, 2: 1 } };
}

const restore = () => SpecialActivityMgr.Instance.Init();

export const samples: ScreenSamples = {
  wishtree: { layer: LayerType.UI, params: showTreeMidway, close: restore },
  xsth: { params: showOffersMidway, close: restore },
};
