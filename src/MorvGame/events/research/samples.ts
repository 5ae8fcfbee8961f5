/*
 * Prepares the states in which the skill research screens are sampled. Samples that need a chosen
 * skill first send the first selectable one from the event's config and wait for the reply, while
 * the info and shop panels just receive the activity's id. The manager must already hold its
 * record, as it is read without a check.
 */
import { stage } from '#engine/Stage';
import { Toggle } from '#engine/widgets/Toggle';
import { SkillResearchActivityMgr } from '#game/events/research/SkillResearchActivityMgr';
import { skillResearchSelectConfig } from '#main/tables/initConfig';
import { LayerType } from '#main/ui/layers/LayerType';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import type { ScreenSamples } from '#main/ui/ScreenSample';

const manager = () => SkillResearchActivityMgr.Instance;
const template = () => manager().getData()!.activityId;

function chooseSkill(): Promise<void> {
  const [first] = skillResearchSelectConfig.GetConfig(manager().getData()!.SkillResearchId)!.selectable;
  return new Promise((resolve) => manager().sendChangeSkill(first, resolve));
}

async function openWheel(): Promise<void> {
  await chooseSkill();
  openPanel(UIe.Prefab.skillResearch, null, LayerType.UI);
  const tab = () => stage.root.find('skillResearch')?.getChildByPath('bar/tabs/tab2')?.getComponent(Toggle);
  // The panel may not exist yet when openPanel returns, so the tab is looked up afresh every 20 ms
  // until it is found.
  while (!tab()) await new Promise((resolve) => setTimeout(resolve, 20));
  tab()!.isChecked = true;
}

export const samples: ScreenSamples = {
  skillResearch: [{ layer: LayerType.UI }, { layer: LayerType.UI, params: chooseSkill }, { open: openWheel }],
  skillResearchSelect: { params: chooseSkill },
  skillResearchInfo: { params: template },
  skillResearchShop: { params: template },
};
