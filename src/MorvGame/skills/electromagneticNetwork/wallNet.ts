import { Combat } from '#game/battle/Combat';
import type { WallSkillValues } from '#game/battle/wall/charges';
import type { DragCast } from '#game/skills/drag/dragCasts';
import type { CSElectromagneticNetworkCtrl } from '#game/skills/electromagneticNetwork/CSElectromagneticNetworkCtrl';
import netSkill from '#game/skills/electromagneticNetwork/skill';
import { MathUtils } from '#main/core/util/MathUtils';

const DEFAULT_REACH = 325;
const DRAG_DELAY = 0.1;

/** Returns a skill for the wall's nets. Values 1 to 3 are the paralysis, the damage and the size. */
export function createWallNet(attack: number, values: WallSkillValues): CSElectromagneticNetworkCtrl {
  const skill = netSkill.create(1, attack * (values[2] || 1), Combat.player, Combat.combatSystem);
  skill.model.wallParams.range = 1000 * ((values[3] || 1) - 1);
  skill.model.wallParams.time = (values[1] || 1) - 1;
  return skill;
}

/** Spreads a net that points away from the hero and lies around the aim. */
export function castDraggedNet({ point, attack, values, reach }: DragCast): void {
  const hero = Combat.getShootPosition(1);
  const share = (reach || DEFAULT_REACH) / (MathUtils.distancePoint(hero, point) || 1);
  const from = { x: point.x + (hero.x - point.x) * share, y: point.y + (hero.y - point.y) * share };
  createWallNet(attack, values).spreadNet({ from, to: point, delay: DRAG_DELAY });
}
