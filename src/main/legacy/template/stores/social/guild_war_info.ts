/*
 * Holds the state of a war between two guilds, with one list of areas for each side. initBase
 * loads the record from a block, the setters and the find-based methods then change it in place,
 * and the rank getters return sorted copies. An area is found by the first two elements of its
 * details, and those comparisons are strict. The player's guild name is not part of the record and
 * comes from the hub's Base store.
 */
import { deepClone } from '#main/core/older/common/clones';
import init2 from '#main/legacy/template/hub/init2';
import { type Block, recordWithDefaults } from '#main/legacy/template/stores/blocks';
import { withAccessors } from '#main/legacy/template/stores/methods';

/** Elements 0 and 1 of an area's details identify it. */
type Area = [id: unknown, bitmap: unknown, details: Block, name?: string];

/**
 * These three are positions inside an area's details, not inside the area itself.
 */
const SORT_VALUE = 4;
const GROUP_NAME = 15;
const GROUP_ID = 16;

const WAR = {
  m_iArmyPoint: 0,
  m_iLastAddTime: 0,
  m_iCanFightTime: 0,
  m_iSelfFightStar: 0,
  m_stSelfAreaVec: [] as Area[],
  m_iDstShowGroupID: 0,
  m_strDstGroupName: '',
  m_iDstGuildID: 0,
  m_strDstGuildName: '',
  m_iDstFightStar: 0,
  m_stDstAreaVec: [] as Area[],
};

/**
 * These fields lie outside WAR. initBase works out the two group fields from the areas, and the
 * other three arrive through setters.
 */
interface War extends Partial<typeof WAR> {
  m_iselfShowGroupID?: number;
  m_strSelfGroupName?: string;
  m_aEnemyInfo?: unknown;
  m_index?: number;
  m_iReward?: number;
}

class Fields {
  readonly m_gvg: War = {};
}

/** The older template's war between two guilds. */
export default class guild_war_info extends withAccessors(Fields, (store) => store.m_gvg, {
  m_iArmyPoint: 'getArmyPoint setArmyPoint',
  m_iLastAddTime: 'getLastAddTime setLastAddTime',
  m_iCanFightTime: 'getCanFightTime setCanFightTime',
  m_iSelfFightStar: 'getSelfFightStar setSelfFightStar',
  m_iDstFightStar: 'getDstFightStar setDstFightStar',
  m_stSelfAreaVec: 'getSelfAreaVec setMyGuildRanks',
  m_stDstAreaVec: 'getDstAreaVec setEnemyGuildRanks',
  m_index: 'getEnemySortIndex setEnemySortIndex',
  m_iReward: 'getMyReward setMyReward',
  m_aEnemyInfo: 'getEnemyInfo',
}) {
  /** The player's own group is named in their guild's areas only. */
  initBase(block?: Block): void {
    const war = recordWithDefaults(WAR, block);
    // Looks at the first area alone. Without one, the group becomes 0 with an empty name.
    const details = war.m_stSelfAreaVec[0]?.[2] ?? [];
    // Merges into the existing object, so enemy info, sort index and reward survive a new
    // initBase.
    Object.assign(this.m_gvg, war, {
      m_iselfShowGroupID: details[GROUP_ID] ?? 0,
      m_strSelfGroupName: details[GROUP_NAME] ?? '',
    });
  }

  /**
   * Counts an unset value as 0, so the first call gives 1. There is no upper limit here.
   */
  addArmyPoint(): void {
    this.m_gvg.m_iArmyPoint = (this.m_gvg.m_iArmyPoint ?? 0) + 1;
  }

  ReduceDstFightStar(): void {
    this.m_gvg.m_iDstFightStar = (this.m_gvg.m_iDstFightStar ?? 0) - 1;
  }

  /**
   * Cloned, so later changes to the caller's object do not reach the store.
   */
  setEnemyInfo(enemy: unknown): void {
    this.m_gvg.m_aEnemyInfo = deepClone(enemy);
  }

  /**
   * Changes the stored area in place. If no area has both identifiers, nothing happens.
   */
  setMyGuildBitMap(first: unknown, second: unknown, bitmap: unknown): void {
    const area = find(this.m_gvg.m_stSelfAreaVec, first, second);
    if (area) area[1] = bitmap;
  }

  /** Names an area of the enemy. */
  setMyBitName(first: unknown, second: unknown, name: string): void {
    const area = find(this.m_gvg.m_stDstAreaVec, first, second);
    if (area) area[3] = name;
  }

  /** Names an area of the player's guild. */
  setEnemyBitName(first: unknown, second: unknown, name: string): void {
    const area = find(this.m_gvg.m_stSelfAreaVec, first, second);
    if (area) area[3] = name;
  }

  /**
   * Names or bitmaps written to the result do not reach the store, because it is a deep copy.
   */
  getMyGuildRanks(): Area[] {
    return ranked(this.m_gvg.m_stSelfAreaVec);
  }

  getEnemyGuildRanks(): Area[] {
    return ranked(this.m_gvg.m_stDstAreaVec);
  }

  /**
   * Before initBase every field but myGuildName is undefined.
   */
  getGroupInfo() {
    const { m_gvg } = this;
    return {
      enemyGroupID: m_gvg.m_iDstShowGroupID,
      enemyGroupName: m_gvg.m_strDstGroupName,
      enemyGuildName: m_gvg.m_strDstGuildName,
      myGroupID: m_gvg.m_iselfShowGroupID,
      myGroupName: m_gvg.m_strSelfGroupName,
      myGuildName: init2.getInstance().Base.getGuildName(),
    };
  }
}

/**
 * The default covers a list that is not loaded yet. Because of ===, the number 5 does not match
 * the text "5".
 */
function find(areas: Area[] = [], first: unknown, second: unknown): Area | undefined {
  return areas.find(([, , details]) => details[0] === first && details[1] === second);
}

/** Copies the areas, highest first. */
function ranked(areas: Area[] = []): Area[] {
  // Number makes text compare by size, so "12" ranks above "9".
  const valueOf = ([, , details]: Area) => Number(details[SORT_VALUE]);
  // sort reorders its own array, so it is given the clone and the stored order stays. Values 3, 9,
  // 5 come out as 9, 5, 3.
  return deepClone(areas).sort((a, b) => valueOf(b) - valueOf(a));
}
