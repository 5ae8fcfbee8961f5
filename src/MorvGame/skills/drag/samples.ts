/*
 * Sets up sample screens for the wall skill bubble, the button and the drag aim, the last once for
 * each shape: circle, sector and strip.
 */
import { Combat } from '#game/battle/Combat';
import { inBattle, playUntil } from '#game/battle/sampleBattle';
import { Drag } from '#game/skills/drag/Drag';
import { DragType } from '#game/skills/drag/DragType';
import { WallSkillTips } from '#game/skills/drag/WallSkillTips';
import { ExcelWallSkillNew } from '#main/tables/wall/ExcelWallSkillNew';
import type { ScreenSamples } from '#main/ui/ScreenSample';

const recordOf = (skill: number) =>
  ExcelWallSkillNew.Inst.getExcelWallSkillDataByKey(`wallskill${skill}`)!.getCombatData(5);

const aiming = (type: DragType, skill: number) =>
  inBattle(async () => {
    Combat.bgMask.active = false;
    const drag = new Drag(type, recordOf(skill));
    drag.open();
    // `aimAt` does nothing until the aim node exists, so the sample plays on until the node has
    // arrived.
    await playUntil(() => drag.dragNode);
    // A world point, which `aimAt` converts to the layer's coordinates.
    drag.aimAt(640, 1050);
  });

export const samples: ScreenSamples = {
  wallSkillTips: { open: () => WallSkillTips.open(recordOf(1301), { x: 68, y: 800 }) },
  'prefab/combat/Bullet/WallBtn': { alone: true, params: () => recordOf(1302) },
  'prefab/combat/Bullet/DragNode': [
    aiming(DragType.BlastCharge, 1302),
    aiming(DragType.Net, 3402),
    aiming(DragType.Tanks, 3301),
  ],
};
