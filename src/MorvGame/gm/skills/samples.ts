/*
 * Defines four samples of the skill panel in a battle: one as it opens, three after a tap handler
 * has run. `openPanel` finishes first, so the handlers find a filled list.
 */
import { inBattle, playUntil } from '#game/battle/sampleBattle';
import { GmSkillCmpt } from '#game/gm/skills/GmSkillCmpt';
import { Core } from '#main/core/Core';
import type { ScreenSamples } from '#main/ui/ScreenSample';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

async function openPanel(): Promise<GmSkillCmpt> {
  UIMgrCmpt.Instance.OpenPrefabByType('GM/gmSkill');
  const panel = () => Core.gui.ui.getComponentInChildren(GmSkillCmpt);
  // A missing panel and an empty list both give a falsy value, so the wait goes on.
  await playUntil(() => panel()?.list.children.length);
  return panel()!;
}

const inFight = (show: (panel: GmSkillCmpt) => void) =>
  inBattle(async () => show(await openPanel()), [110, 141, 149, 233]);

export const samples: ScreenSamples = {
  'GM/gmSkill': [
    inFight(() => {}),
    inFight((panel) => panel.onTapDetails()),
    inFight((panel) => panel.onTapTaken()),
    inFight((panel) => panel.onTapAllSkills()),
  ],
};
