/*
 * Defines sample views of the mode's screens. `midSeason` first puts a deck and a record into the
 * managers, so that the screens have something to show when they open.
 */
import { stage } from '#engine/Stage';
import { Toggle } from '#engine/widgets/Toggle';
import { playUntil } from '#game/battle/sampleBattle';
import { MorvMgr } from '#game/modes/morv/MorvMgr';
import { SkillSelectMgr } from '#game/modes/morv/SkillSelectMgr';
import { limitRankBuffConfig } from '#main/tables/initConfig';
import { LayerType } from '#main/ui/layers/LayerType';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import type { ScreenSamples } from '#main/ui/ScreenSample';

const DECK = ['101_0', '105_0', '115_0', '217_1', '217_2', '107_1', '201_1', '102_1'];

/** A season with some rewards claimed, one waiting and some out of reach. */
function midSeason(): void {
  SkillSelectMgr.Instance.skillsServer = DECK;
  // The rewards of levels 1 and 5 count as claimed. One between 5 and 19 would be waiting, and
  // those above 19 are out of reach.
  const best = { maxLevelRecord: 19, maxLevel: 19, maxHpRecord: 48_200, pickList: { 1: 1, 5: 1 } };
  // Changes the existing record in place; without one, the values go into a throwaway object.
  Object.assign(MorvMgr.Instance.record ?? {}, best);
}

/** Opens the deck screen on the cards of a skill. */
const deckOf = (skillId: number) => async () => {
  midSeason();
  openPanel(UIe.Prefab.morvSelect);
  const toggle = () => stage.root.find(`skill${skillId}`);
  // The toggles are created in the deck screen's `start`, so their nodes have to be awaited.
  await playUntil(toggle);
  toggle()!.getComponent(Toggle)!.isChecked = true;
};

export const samples: ScreenSamples = {
  morvmain: [{ params: midSeason, layer: LayerType.UI }],
  morvSelect: [{ open: deckOf(105) }, { open: deckOf(141) }],
  phantomTips: { params: () => [limitRankBuffConfig.GetConfig('1'), 0, 1, 1] },
};
