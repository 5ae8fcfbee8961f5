/*
 * Registers the 'battle' feature, whose functions read Combat when they are called, so the answers
 * follow the battle of that moment.
 */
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
    const { cardSystem } = Combat;
    return cardSystem && { taken: cardSystem._activatedCard, skills: cardSystem._unlockedSkill };
  },
});
