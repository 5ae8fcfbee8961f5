import { tasksOf } from '#game/activity/tasks/tasksOf';
import { MainCityCtrl } from '#game/city/MainCityCtrl';
import { GuideId } from '#game/guide/GuideId';
import { Core } from '#main/core/Core';
import { MainTask, type MainTaskType } from '#main/net/contracts/tasks';
import { Morv } from '#main/player/Morv';

interface Way {
  types: readonly MainTaskType[];
  /** The condition type of the guide that points the way. */
  guide: number;
  /** Brings the guide's target into view. */
  prepare?(target: number | undefined): void;
  /** Milliseconds until the target exists. The guide gives up if it is asked before. */
  delay?: number;
}

const PAGE_TURN = 600;

const ways: readonly Way[] = [
  {
    types: [MainTask.passLevel],
    guide: 3001,
    prepare: (level) => MainCityCtrl.Inst.levelList?.showLevelWidget(level || 2),
  },
  { types: tasksOf.battle, guide: 3001 },
  {
    types: [MainTask.levelChests],
    guide: 3002,
    delay: PAGE_TURN,
    prepare: () => Core.message.dispatchEvent('checkBoxListCanGet'),
  },
  {
    types: tasksOf.castle,
    guide: 3004,
    prepare: () => Morv.mainUICtrl.openGuideNode(GuideId.upgradeSkill, true),
  },
  { types: tasksOf.equipment, guide: 3005 },
  { types: tasksOf.shop, guide: 3006 },
  { types: tasksOf.modes, guide: 3007 },
  { types: [MainTask.staminaRefills], guide: 3008 },
  { types: [...tasksOf.sweeps, MainTask.patrolRewards], guide: 3009 },
  { types: [MainTask.viewMonster], guide: 5005, prepare: () => Core.message.dispatchEvent('Guide_5005') },
];

/** Starts the guide that leads to where a main task of this type is done. */
export function guideToMainTask(type: MainTaskType, target: number | undefined): void {
  const way = ways.find(({ types }) => types.includes(type));
  if (!way) return;
  way.prepare?.(target);
  const point = () => Core.guide.taskGoToShow(way.guide);
  if (way.delay) setTimeout(point, way.delay);
  else point();
}
