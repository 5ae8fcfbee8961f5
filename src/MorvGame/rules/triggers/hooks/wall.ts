import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { type Act, always, Hook, value1, value2, wins } from '#game/rules/triggers/Hook';
import { helperSkill } from '#game/rules/triggers/hooks/actions';
import type { Trigger } from '#game/rules/triggers/Trigger';
import { EmBulletType, EmSkillGroup } from '#game/skills/SkillConst';
import type { HWall } from '#main/player/progress/HWall';
import { ExcelWallSkin } from '#main/tables/wall/ExcelWallSkin';
import { ExcelWallUpgrade } from '#main/tables/wall/ExcelWallUpgrade';

const LOW_WALL_PERCENT = 25;

// The wall's level and skins

const SKIN_HP = ['hp1', 'hp2', 'hp3', 'hp4', 'hp5'] as const;
const SKIN_DEFENCE = ['val1', 'val2', 'val3', 'val4', 'val5'] as const;

const levelRow = (wall: HWall) => ExcelWallUpgrade.Inst.getWallUpgradeDataByKey(String(wall.getWallLevel()));

function skinValue(wall: HWall, skinId: string, byLevel: typeof SKIN_HP | typeof SKIN_DEFENCE): number {
  const level = wall.getWallSkinList()[skinId]?.level ?? 0;
  return ExcelWallSkin.Inst.getExcelWallSkinDataByKey(skinId)?.[byLevel[level - 1]] ?? 0;
}

/** Returns the HP that the wall's level and all its owned skins add. */
export function upgradeHP(wall: HWall): number {
  let hp = levelRow(wall)?.wallHP ?? 0;
  for (const skinId in wall.getWallSkinList()) hp += skinValue(wall, skinId, SKIN_HP);
  return hp;
}

/** Returns the damage left after the defence of the wall's level and of the skin in use. */
export function afterDefence(wall: HWall, damage: number): number {
  const byLevel = (100 + (levelRow(wall)?.reduceDMG ?? 0)) / 100;
  const bySkin = (100 + skinValue(wall, wall.useSkinId, SKIN_DEFENCE)) / 100;
  return damage / byLevel / bySkin;
}

// Attacks on the wall

/** The attacker may have died since it shot, and its frozen body is still on the field. */
function strike(attackerId: number, damage: number): void {
  const attacker = Combat.enemySystem.getEnemyByUniqueId(attackerId);
  if (attacker && !attacker.isDead()) attacker.beingHit(damage, false, 0);
}

/** Takes the attacks counted so far, the attacker and the host's attack; returns whether it blocks. */
export const block = new Hook<number, number, number, number>(
  always(1053, (t, attacks, attackerId, attack) => {
    if (attacks >= t.value()) return 0;
    strike(attackerId, (attack * t.value(2)) / 1000);
    return 1;
  }),
  always(10202, (t, _, attackerId, attack) => {
    strike(attackerId, (attack * t.value(2)) / 1000);
    return 0;
  }),
);

/** Free attacks that add up across triggers, unlike those of 1053. */
export const pooledBlocks = new Hook<number>(always([10202, 1268], value1));

export const allBlocks = new Hook<number>(always([1053, 10202, 1268], value1));

export const dodges = new Hook<boolean>(always(1149, (t) => wins(t, 100)));

export const flatReduction = new Hook<number>(always(21052, value1), always(1052, value2));

/** Takes the damage and the attacker. */
export const meleeCounter = new Hook<void, number, number>(
  always(1144, (t, damage, attackerId) => {
    if (wins(t, 100)) strike(attackerId, (damage * (t.value(2) || 200)) / 100);
  }),
);

export const rebound = new Hook<number | undefined>(
  always(1146, (t) => (wins(t, 100) ? t.value(2) || 1 : undefined)),
);

/** Acts each time the wall has lost `share` thousandths of its maximum HP. */
const everyLoss =
  (share: Act<number>, act: Act<void>): Act<void, number, number> =>
  (t, loss, maxHP) => {
    if (t.checkWallLossHP(loss, maxHP) < share(t)) return;
    t.resetWallLossHP();
    act(t);
  };

const rollWood = (rows: number) =>
  helperSkill(EmSkillGroup.RollingWood)?.castSkillByTrigger(EmBulletType.RollingWood, rows);
const dropMeteors = (t: Trigger) =>
  helperSkill(EmSkillGroup.Meteor)?.castSkillByTrigger(EmBulletType.Meteor, t.value(2));

export const lostHP = new Hook<void, number, number>(
  always(
    1055,
    everyLoss(
      () => 40,
      () => rollWood(1),
    ),
  ),
  always(
    1056,
    everyLoss(
      () => 150,
      (t) => rollWood(Math.max(1, t.value())),
    ),
  ),
  always(
    10105,
    everyLoss(
      () => 150,
      (t) => rollWood(Math.max(1, t.value(2))),
    ),
  ),
  always(
    1273,
    everyLoss(
      (t) => t.value() || 100,
      (t) => rollWood(t.value(2) || 1),
    ),
  ),
  always(1057, everyLoss(value1, dropMeteors)),
);

/** Takes the wall's HP percent and returns seconds of immunity. */
export const lastStand = new Hook<number | undefined, number>(
  always(1058, (t, percent) => {
    if (t.numberOfTimesTriggered > 0 || percent >= LOW_WALL_PERCENT) return undefined;
    t.numberOfTimesTriggered++;
    return t.value() / 1000;
  }),
);

// Healing

const healPoints = (t: Trigger) => Combat.model.defensiveWallRestoreHP01(t.value());
const healShare = (t: Trigger) => Combat.model.defensiveWallRestoreHP(t.value());

export const enemyDied = new Hook<void, CEnemyCtrl>(
  always(1060, healPoints),
  always(1061, (t, { model }) => {
    if (model.isElite() || model.isBoss()) healShare(t);
  }),
);

export const waveFinished = new Hook<void>(always(1062, healShare));

export const cardsOffered = new Hook<void>(always(1231, healPoints));
