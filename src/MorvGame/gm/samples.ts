import { inBattle } from '#game/battle/sampleBattle';
import { UIe } from '#main/ui/RES';
import type { ScreenSamples } from '#main/ui/ScreenSample';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

const inFight = (path: string) => inBattle(() => UIMgrCmpt.Instance.OpenPrefabByType(path), [105, 106]);

export const samples: ScreenSamples = {
  GM: inFight(UIe.Prefab.GM),
};
