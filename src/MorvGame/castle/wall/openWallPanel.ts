import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

function open(path: string, params: string | null = null): void {
  openPanel(path, params);
}

export const openAssembly = (): void => open(UIe.Prefab.WallSelectUINew);

export const openSkillDetail = (skillId: string): void => open(UIe.Prefab.WallUpgradeStarUINew, skillId);

export const openSkillLevels = (skillId: string): void => open(UIe.Prefab.WallSkillDescUI, skillId);

export const openSkins = (): void => open('Castle/wall/WallSkinsUI');
