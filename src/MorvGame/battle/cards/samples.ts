/*
 * Sets up sample states of the card screens: the pick, the chest, the wheel, the list of taken
 * skills and single card faces. The battle samples are wrapped in inBattle with the same taken
 * cards. The wheel has two of them, one still spinning and one with its cards already won.
 */
import { assets, Prefab } from '#engine/assets';
import { Combat } from '#game/battle/Combat';
import { CCardBoxView } from '#game/battle/cards/chest/CCardBoxView';
import { type SkillCardOptions, SkillCardView } from '#game/battle/cards/list/SkillCardView';
import { openSkillList } from '#game/battle/cards/list/SkillListView';
import { CardWheelView } from '#game/battle/cards/wheel/CardWheelView';
import { inBattle, playUntil } from '#game/battle/sampleBattle';
import { Core } from '#main/core/Core';
import { openScreen } from '#main/ui/openScreen';
import type { ScreenSamples } from '#main/ui/ScreenSample';
import { UIID } from '#main/ui/UIID';

const TAKEN = [105, 201, 102, 214, 108, 217];

async function spinWheel(): Promise<void> {
  Combat.uiRootCtrl.showCardWheelUI();
  // The wheel turns this button on when its first spin starts, after the icons have appeared, so
  // waiting for it skips the opening.
  await playUntil(() => Core.gui.popup.find('BtnSure')?.isLive);
}

async function finishWheel(): Promise<void> {
  await spinWheel();
  // Waiting for the spin first matters, because the wheel draws its wins in start, and finishing
  // needs them.
  Core.gui.popup.getComponentInChildren(CardWheelView)!.doFinishCardSelect();
}

function openChest(): void {
  openScreen(UIID.CombatCardBox, CCardBoxView);
}

function showFaces(...faces: SkillCardOptions[]): void {
  for (const [i, options] of faces.entries()) {
    const node = assets.take('MorvBundle', 'Castle/skill/SkillCard', Prefab)!.create();
    // The middle of three faces is the origin: indices 0, 1 and 2 give -354, 0 and 354.
    node.x = (i - 1) * 354;
    node.addComponent(SkillCardView).setOptions(options);
    Core.gui.ui.addChild(node);
  }
}

export const samples: ScreenSamples = {
  CombatCardSelect: inBattle(() => Combat.uiRootCtrl.showCardSelectUI(), TAKEN),
  CombatCardBox: inBattle(openChest, TAKEN),
  CombatCardWheel: [inBattle(spinWheel, TAKEN), inBattle(finishWheel, TAKEN)],
  SelectedSkillList: inBattle(openSkillList, TAKEN),
  'Castle/skill/SkillCard': {
    open: () =>
      showFaces(
        { cardId: 110, activated: 1, isShowTag: true, front: true },
        { cardId: 106, activated: 1, isShowTag: true, isLock: true, lockText: 'Lv. 3' },
        { cardId: 107, activated: 0, mutualExclusion: true },
      ),
  },
};
