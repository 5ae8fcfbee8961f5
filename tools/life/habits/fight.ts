import { Combat } from '#game/battle/Combat';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { followGuide } from './followGuide';
import type { Habit } from './Habit';

const GIVE_UP_AFTER = 1800;

/** Fights the running battle to its end. */
export const fight: Habit = {
  async act(player) {
    const isOver = () => !Combat.combatSystem || Combat.combatSystem.isGameEnd();
    if (isOver()) return false;
    const power = LogicFormula.calculateTotalCE();
    const attack = LogicFormula.calculateTotalAttack();
    for (let seconds = 0; !isOver(); seconds++) {
      if (seconds > GIVE_UP_AFTER) throw new Error('The battle never ends');
      player.run(1);
      await followGuide.act(player);
    }
    const { diary } = player;
    diary.battles++;
    const { model } = Combat;
    if (model?.isPVE) {
      const wall = Math.ceil(model.getRemainHPercentage());
      diary.note({
        attack,
        level: model.level,
        won: wall > 0,
        wall,
        seconds: Math.round(model.battleDuration),
        power,
      });
    }
    await player.wait(3);
    return true;
  },
};
