import { PLANS } from '#main/player/equipment/EquipConst';
import { family } from '#server/family';
import { keyed } from '#server/player/keyed';

export default family({
  blank: {
    character: {
      lineup: { lineupList: {}, lineupPlan: keyed(PLANS, () => ({ 1: {}, 2: {}, 3: {} })), selectPlan: 1 },
    },
  },
});
