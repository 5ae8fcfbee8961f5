/*
 * Builds real trigger systems from ids and values, and the fake skills, enemies and battle that
 * such a system is asked about. The function fakeBattle overwrites fields of the shared Combat
 * object, so a test calls it first and then changes the battle it returns. Fake skills and the
 * battle note what is done to them as rows in a calls list, in the order it happens. A test that
 * needs a raid calls joinRaid after fakeBattle, because both stub the raid.
 */
import { vi } from 'vitest';
import triggerFile from '#bundles/excel/config/trigger';
import type { JsonAsset } from '#engine/assets';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import type { CDebuffModel } from '#game/rules/debuffs/CDebuffModel';
import type { EmStateType } from '#game/rules/debuffs/EmStateType';
import { placeholder } from '#game/rules/triggers/sources';
import { Trigger } from '#game/rules/triggers/Trigger';
import { TriggerSystem } from '#game/rules/triggers/TriggerSystem';
import type { CSkillCtrl } from '#game/skills/CSkillCtrl';
import { ExcelTriggers } from '#main/tables/triggers/ExcelTriggers';
import { TypeValue } from '#main/tables/triggers/TypeValue';
import { stubRaid } from '#tests/battle/stubRaid';

// Runs once on import, so the table is filled before the function trigger looks up a row.
ExcelTriggers.Inst.init({ json: triggerFile } as JsonAsset);

/** A trigger id and its values. */
export type Given = readonly [id: number, ...values: number[]];

export function trigger(...[id, ...values]: Given): Trigger {
  // An id without a row still gives a trigger, by way of a placeholder record.
  const record = ExcelTriggers.Inst.getDataById(id) ?? placeholder(id);
  // Values are keyed from 1, not 0: [1105, 10, 70] gives key 1 the value 10 and key 2 the value
  // 70.
  return new Trigger(record, new Map(values.map((value, i) => [i + 1, new TypeValue(1, value)])));
}

/** Returns a trigger system that holds exactly these triggers. */
export function systemOf(own: readonly Given[], partner: readonly Given[] = []): TriggerSystem {
  const system = new TriggerSystem();
  const build = (list: readonly Given[]) => list.map((given) => trigger(...given));
  system.setTriggers(build(own), build(partner));
  return system;
}

/** Functions that record their calls in `calls`, as their name followed by their arguments. */
function recording(calls: unknown[][], ...names: string[]) {
  return Object.fromEntries(
    names.map((name) => [name, (...args: unknown[]) => void calls.push([name, ...args])]),
  );
}

/**
 * A skill's series is the position of its row here plus one. So 137, in the third row, gets 3, and
 * an id in no row gets 0, because findIndex returns -1.
 */
const SERIES = [[101, 127, 133], [105], [110, 137], [115, 141, 152, 164], [149, 157], [121, 146, 154]];

export function skill(id: number, other = false) {
  const calls: unknown[][] = [];
  const fake = {
    model: { id, other, series: SERIES.findIndex((ids) => ids.includes(id)) + 1 },
    calls,
    createOneDebuff: (param: { id: number; time: number }) =>
      void calls.push(['debuff', param.id, param.time]),
    ...recording(calls, 'reduceSkillCD', 'AdditionalRangeDamage'),
    ...recording(calls, 'castSkillByTrigger', 'castSkillByTriggerWave'),
    ...recording(calls, 'castUnreinforcedFireballByTrigger', 'castLaserRefractionByTrigger'),
  };
  return fake as unknown as CSkillCtrl & { calls: unknown[][] };
}

export interface EnemyTraits {
  hp?: number;
  rank?: 'ordinary' | 'elite' | 'boss';
  monstertype?: number;
  states?: readonly EmStateType[];
  wave?: number;
  y?: number;
  inField?: boolean;
}

/** An enemy with 1000 HP at most. */
export function enemy(traits: EnemyTraits = {}): CEnemyCtrl {
  const { hp = 1000, rank = 'ordinary', monstertype = 0, states = [], wave = 1, y = 900 } = traits;
  const fake = {
    model: {
      maxHP: 1000,
      currHP: hp,
      monstertype,
      isFly: () => monstertype === 1,
      isOrdinary: () => rank === 'ordinary',
      isElite: () => rank === 'elite',
      isBoss: () => rank === 'boss',
    },
    combatWave: wave,
    // The maximum is 1000, so the HP is also the rate in thousandths: 640 HP gives 640.
    getHpRate: () => hp,
    isDead: () => hp <= 0,
    hasDebuff: (state: EmStateType) => states.includes(state),
    hasNegativeEffects: () => states.length > 0,
    inField: () => !!traits.inField,
    getPosition: () => ({ x: 0, y }),
    getWeaknessPointPosition: () => ({ x: 0, y }),
    beingHit: vi.fn(),
  };
  return fake as unknown as CEnemyCtrl;
}

/** Fills the locator with a battle that records what the triggers do to it. */
export function fakeBattle() {
  const calls: unknown[][] = [];
  const helpers = new Map<number, ReturnType<typeof skill>>();
  const battle = {
    calls,
    helpers,
    wallPercent: 100,
    debuffs: [] as CDebuffModel[],
    /** An enemy's unique id is its index. */
    enemies: [enemy(), enemy({ hp: 0 })],
    model: {
      gemstones: [] as { id: string; quality: number }[],
      gemstonesOther: [] as { id: string; quality: number }[],
      attack: 100,
      attackOther: 300,
      waveNow: 1,
      // Reads the field on each call, so a test can change wallPercent after the system is built.
      getRemainHPercentage: (): number => battle.wallPercent,
      ...recording(calls, 'addShieldMax', 'addDefensiveWallMaxHP'),
      ...recording(calls, 'defensiveWallRestoreHP', 'defensiveWallRestoreHP01'),
    },
  };
  stubRaid();
  Object.assign(Combat, {
    model: battle.model,
    areaCtrl: { getDefensiveWallPosition: () => ({ x: 0, y: -700 }) },
    cardSystem: {
      activatedSkillCount: 6,
      activatedSkillSeries1Count: 2,
      // The fake counts all differ (6, 2, 4 and 3), so an answer shows which of them was read.
      getSkillNumBySeries: (series: number) => (series === 1 ? 4 : 3),
    },
    enemySystem: { getEnemyByUniqueId: (id: number) => battle.enemies[id] },
    debuffSystem: { addDebuff: (_: number, debuff: CDebuffModel) => battle.debuffs.push(debuff) },
    skillSystem: {
      // The first request makes the fake and later ones return the same one, so a test can find
      // its calls through helpers.
      getSkillOrHelper: (id: number) => helpers.get(id) ?? helpers.set(id, skill(id)).get(id),
      getBulletByType: (type: number) => ({
        increaseDuration: (time: number) => calls.push(['longer', type, time]),
      }),
      ...recording(calls, 'reduceAllSkillCD', 'placingLandmines'),
    },
  });
  return battle;
}

/** Makes the battle a team raid whose buff has the first value 30. */
export function joinRaid(identity: 1 | 2, buffId = 0): void {
  // Just the given id has a value; for other ids the buff is 0.
  const getBuffType = (id: number) => (id === buffId ? 30 : 0);
  stubRaid({ isTeam: true, identity, buffId: String(buffId), getBuffType });
}
