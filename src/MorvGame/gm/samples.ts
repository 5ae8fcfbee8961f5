/*
 * Shows the developers' battle panels, each inside a sample battle. Most only need to be opened by
 * their path. The wall's tools and the gem form need more steps, which wait for the panel before
 * they touch it.
 */
import { inBattle, playUntil } from '#game/battle/sampleBattle';
import { GmGemCmpt } from '#game/gm/GmGemCmpt';
import { Core } from '#main/core/Core';
import { UIe } from '#main/ui/RES';
import type { ScreenSamples } from '#main/ui/ScreenSample';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

const inFight = (path: string) => inBattle(() => UIMgrCmpt.Instance.OpenPrefabByType(path), [105, 106]);

/** It hides itself until a developer asks for it. */
async function showWallTools(): Promise<void> {
  const manager = UIMgrCmpt.Instance;
  manager.OpenPrefabByType('GM/WallGM');
  // The panel sets this node as it loads and hides itself in the same step, so it can be shown
  // only afterwards. A node left by an earlier panel may no longer be valid.
  await playUntil(() => manager.GMWallNode?.isValid);
  manager.GMWallNode!.active = true;
}

/** With the form for a typed gem. */
async function showGemForm(): Promise<void> {
  UIMgrCmpt.Instance.OpenPrefabByType('GM/gmGem');
  await playUntil(() => Core.gui.ui.getChildByName('gmGem'));
  const panel = Core.gui.ui.getChildByName('gmGem')!.getComponent(GmGemCmpt)!;
  panel.onTapAdd();
  panel.edit1.string = '6001';
  panel.onTyped();
}

export const samples: ScreenSamples = {
  GM: inFight(UIe.Prefab.GM),
  'GM/WallGM': inBattle(showWallTools),
  'GM/gmMonster': inFight('GM/gmMonster'),
  'GM/gmDebuff': inFight('GM/gmDebuff'),
  'GM/gmGem': [inFight('GM/gmGem'), inBattle(showGemForm)],
};
