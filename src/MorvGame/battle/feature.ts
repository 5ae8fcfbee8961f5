import { Combat } from '#game/battle/Combat';
import { provide } from '#main/core/features';

provide('battle', {
  isRunning: () => !!Combat.model,

  endDrag() {
    if (!Combat.isDrag) return;
    Combat.skillSystem?.closeDrag();
    Combat.areaCtrl?.showDrag(false);
  },

  saveWall: () => Combat.combatWall?.save(),

  cards() {
    const { cardSystem, model } = Combat;
    if (!cardSystem) return undefined;
    return { taken: cardSystem.activatedCards.map(({ id }) => id), skills: [...model.skills.keys()] };
  },
});
