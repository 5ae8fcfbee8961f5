import { tasksOf } from '#game/activity/tasks/tasksOf';
import { sweepCost, sweepsLeft } from '#game/castle/workshop/patrol/quickSweep';
import { owned } from '#game/city/items/purse';
import { MainCityCtrl } from '#game/city/MainCityCtrl';
import { isPageOpen } from '#game/city/pageGates';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { Item } from '#main/player/items/Item';
import { highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import { ExcelMLevel } from '#main/tables/campaign/ExcelMLevel';
import { EUIName } from '#main/ui/UIConst';
import { isAskedFor } from '../mainTask';
import { shown } from '../Person';
import type { Player } from '../Player';
import type { Habit } from './Habit';
import { betterPieces } from './improveGear';

/** After a defeat the level waits until the player's power has grown by this factor. */
const GROWTH = 1.2;
/** Whoever has been held up for so many hours goes on trying. */
const PATIENCE = 30;

/** Fights the next level unless it was just lost, and sweeps until then or for a task. */
export const spendStamina: Habit = {
  async act(player) {
    // The way to the gear may have been covered until now.
    if (isPageOpen(EUIName.Equip) && betterPieces().some((uid) => !player.visited.has(uid))) return false;
    const level = highestPassedLevel() + 1;
    const cost = ExcelMLevel.Inst.getDataById(level)?.psCost;
    const canFight = !!cost && stamina() >= cost;
    const canSweep = sweepsLeft() !== 0 && sweepCost() > 0 && stamina() >= sweepCost();
    if (canSweep && isAskedFor(...tasksOf.sweeps)) return sweep(player);
    if (canFight && isWinnable(player, level)) return start(player, level);
    return canSweep && sweep(player);
  },
};

const stamina = (): number => owned(Item.stamina);

function isWinnable({ diary }: Player, level: number): boolean {
  const attempts = diary.attemptsAt(level);
  const last = attempts.at(-1);
  if (!last || diary.hoursSince(attempts[0]) >= PATIENCE) return true;
  return LogicFormula.calculateTotalCE() >= GROWTH * last.power;
}

/** A newcomer starts from the map. */
async function start(player: Player, level: number): Promise<boolean> {
  const list = MainCityCtrl.Inst.levelList;
  const shown = list ? list.curPageIdx + 1 : level;
  if (shown !== level && (await press(player, shown < level ? 'RightBtn' : 'LeftBtn'))) return true;
  const isStarted = (await press(player, 'BtnChallenge')) || (await press(player, 'BtnStartGame'));
  if (isStarted) await player.wait(4);
  return isStarted || openCity(player);
}

async function sweep(player: Player): Promise<boolean> {
  return (await press(player, 'quickSweepBtn')) || (await press(player, 'BtnSweep')) || openCity(player);
}

async function openCity(player: Player): Promise<boolean> {
  return !shown('MainCityView') && press(player, 'ToggleFight');
}

async function press(player: Player, name: string): Promise<boolean> {
  const node = shown(name);
  return !!node && player.tap(node);
}
