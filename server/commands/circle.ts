import { PLANS } from '#main/player/equipment/EquipConst';
import { family } from '#server/family';

/** Slots 2 and 3 open with the player's title. */
const slotsOf = (plan: number) =>
  [1, 2, 3].map((slot) => [`${plan}_${slot}`, { runesId: '0', isLock: slot === 1 }] as const);

export default family({
  blank: {
    character: {
      circle: {
        circleInfo: { level: 1, breakLevel: 0 },
        runesList: {},
        selectPlan: 1,
        showRunes: {},
        useRunes: Object.fromEntries(PLANS.flatMap(slotsOf)),
      },
    },
  },
});
