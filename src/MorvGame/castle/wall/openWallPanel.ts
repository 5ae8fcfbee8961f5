import { LayerType } from '#main/ui/layers/LayerType';
import { UIe } from '#main/ui/RES';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

function open(path: string, params: string | null = null): void {
  UIMgrCmpt.Instance.OpenPrefabByType(path, params, LayerType.PopUp);
}

export const openAssembly = (): void => open(UIe.Prefab.WallSelectUINew);

export const openSkillDetail = (skillId: string): void => open(UIe.Prefab.WallUpgradeStarUINew, skillId);

export const openSkillLevels = (skillId: string): void => open(UIe.Prefab.WallSkillDescUI, skillId);

export const openSkins = (): void => open('Castle/wall/WallSkinsUI');
