import { Combat } from '#game/battle/Combat';
import { always, Hook, value1 } from '#game/rules/triggers/Hook';

/** A mine's damage as a share of the hero's attack, before any bonus. */
export const MINE_DAMAGE = 0.3;

/** Lays a row of mines each time the trigger's first value, in seconds, has passed. Takes the bonus in percent. */
export const mineRow = new Hook<void, number>(
  always(1147, (_, bonus) => {
    Combat.skillSystem.placingLandmines((MINE_DAMAGE * Combat.model.attack * (100 + bonus)) / 100);
  }),
);

export const mineBonus = new Hook<number>(always(1148, value1));
