/*
 * Plays a running battle second by second, with a turn for the guide after each, then records its
 * outcome in the diary. Without a running battle it reports no occasion, so the next habit gets
 * its turn.
 */
import { Combat } from '#game/battle/Combat';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { CardTimes } from '../../battle/CardTimes';
import { shown } from '../Person';
import type { Player } from '../Player';
import { followGuide } from './followGuide';
import type { Habit } from './Habit';

/** A battle that nobody wins for so many seconds is given up, once nothing covers the way out. */
const PATIENCE = 900;

/** Fights the running battle to its end. */
export const fight: Habit = {
  async act(player) {
    if (isOver()) return false;
    const power = LogicFormula.calculateTotalCE();
    const attack = LogicFormula.calculateTotalAttack();
    const cards = new CardTimes();
    let seconds = 0;
    const canLeave = () => player.reachable.some(({ name }) => name === 'BtnPause');
    // After 900 passes the loop ends only once the pause button is reachable; beyond 1800 it
    // throws.
    for (; !isOver() && (seconds < PATIENCE || !canLeave()); seconds++) {
      if (seconds > 2 * PATIENCE) throw new Error('The battle neither ends nor lets the player go');
      player.run(1);
      await followGuide.act(player);
    }
    const hasRetreated = !isOver() && (await retreat(player));
    cards.end();

    const { diary } = player;
    const { model } = Combat;
    diary.battles++;
    if (model?.isPVE) {
      const wall = Math.ceil(model.getRemainHPercentage());
      const won = wall > 0 && !hasRetreated;
      // A passed level may change what works, so everything tried in vain gets another chance.
      if (won) player.forget();
      const { hands, lastWheel } = cards;
      const seconds = Math.round(model.battleDuration);
      diary.note({ level: model.level, won, wall, seconds, hands, lastWheel, power, attack });
    }
    await player.wait(3);
    return true;
  },
};

const isOver = (): boolean => !Combat.combatSystem || Combat.combatSystem.isGameEnd();

/** Returns false if the battle ends by itself at the last moment. */
async function retreat(player: Player): Promise<boolean> {
  for (const name of ['BtnPause', 'BtnQuit']) {
    const button = shown(name);
    // The battle may end while the way out is being tapped; it then counts by the wall's health,
    // not as a retreat.
    if (!button && isOver()) return false;
    if (button) await player.tap(button);
  }
  if (!isOver()) throw new Error('The battle can neither be won nor left');
  return true;
}
