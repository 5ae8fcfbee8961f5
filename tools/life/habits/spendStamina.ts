import { sweepCost, sweepsLeft } from '#game/castle/workshop/patrol/quickSweep';
import { MainCityCtrl } from '#game/city/MainCityCtrl';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { EMItemID } from '#main/player/items/EMItemID';
import { ItemManager } from '#main/player/items/ItemManager';
import { highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import { ExcelMLevel } from '#main/tables/campaign/ExcelMLevel';
import { shown } from '../Person';
import type { Player } from '../Player';
import type { Habit } from './Habit';

/** After a defeat the level waits until the player's power has grown by this factor. */
const GROWTH = 1.03;
/** Stamina that would be wasted goes into this many more tries a session. */
const STUBBORN_TRIES = 2;

/** Fights the next level when it can be won, sweeps when not, and at last tries again all the same. */
export const spendStamina: Habit = {
  async act(player) {
    const level = highestPassedLevel() + 1;
    const cost = ExcelMLevel.Inst.getDataById(level)?.psCost;
    const canFight = !!cost && stamina() >= cost;
    if (canFight && isWinnable(player, level)) return start(player, level);
    const canSweep = sweepsLeft() > 0 && sweepCost() > 0 && stamina() >= sweepCost();
    if (canSweep && (await sweep(player))) return true;
    return canFight && player.diary.defeatsThisSession <= STUBBORN_TRIES && start(player, level);
  },
};

const stamina = (): number => ItemManager.Instance.GetItemCount(EMItemID.MBodyPower);

function isWinnable({ diary }: Player, level: number): boolean {
  const last = diary.attemptsAt(level).at(-1);
  return !last || LogicFormula.calculateTotalCE() >= GROWTH * last.power;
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
