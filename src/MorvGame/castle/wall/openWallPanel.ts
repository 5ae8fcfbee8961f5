/*
 * Binds the wall's panels to their prefabs, so that callers pass a flag or a skill id at most. The
 * panel's component reads it as `_params`.
 */
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

/** `isAssist` shows the assist skills first. */
export const openAssembly = (isAssist = false): void => openPanel(UIe.Prefab.WallSelectUINew, isAssist);

export const openSkillDetail = (skillId: string): void => openPanel(UIe.Prefab.WallUpgradeStarUINew, skillId);

export const openSkillLevels = (skillId: string): void => openPanel(UIe.Prefab.WallSkillDescUI, skillId);

export const openSkins = (): void => openPanel('Castle/wall/WallSkinsUI');
