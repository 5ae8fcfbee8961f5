import { MainCityCtrl } from '#game/city/MainCityCtrl';
import { GuideId } from '#game/guide/GuideId';
import { Core } from '#main/core/Core';
import { Morv } from '#main/player/Morv';

interface Way {
  types: readonly number[];
  /** The condition type of the guide that points the way. */
  guide: number;
  /** Brings the guide's target into view. */
  prepare?(target: number | undefined): void;
  /** Milliseconds until the target exists. The guide gives up if it is asked before. */
  delay?: number;
}

const PAGE_TURN = 600;

const ways: readonly Way[] = [
  { types: [1], guide: 3001, prepare: (level) => MainCityCtrl.Inst.levelList?.showLevelWidget(level || 2) },
  { types: [7, 8, 43], guide: 3001 },
  {
    types: [2],
    guide: 3002,
    delay: PAGE_TURN,
    prepare: () => Core.message.dispatchEvent('checkBoxListCanGet'),
  },
  {
    types: [3, 4, 5, 6, 17, 18, 19, 20, 22, 24, 25, 27, 31, 42, 44, 46],
    guide: 3004,
    prepare: () => Morv.mainUICtrl.openGuideNode(GuideId.upgradeSkill, true),
  },
  { types: [9, 16, 26, 30, 32, 33, 34, 35, 36, 37], guide: 3005 },
  { types: [10, 14, 28], guide: 3006 },
  { types: [38, 39, 40, 41, 47, 48, 49], guide: 3007 },
  { types: [11], guide: 3008 },
  { types: [12, 13, 15, 21, 23, 29], guide: 3009 },
  { types: [45], guide: 5005, prepare: () => Core.message.dispatchEvent('Guide_5005') },
];

/** Starts the guide that leads to where a main task of this type is done. */
export function guideToMainTask(type: string, target: number | undefined): void {
  const way = ways.find(({ types }) => types.includes(Number(type)));
  if (!way) return;
  way.prepare?.(target);
  const point = () => Core.guide.taskGoToShow(way.guide);
  if (way.delay) setTimeout(point, way.delay);
  else point();
}
