/*
 * Declares the fields of the estate and builds the class that `HomeData` extends. The samples
 * `EXPLORATION` and `THEME` serve both as types and as the order in which `recordOf` names a
 * server array's elements. The accessors are added in three layers, each on top of the class
 * before: for the store itself, for the old farm and for the home data.
 */
import type { Furniture } from '#main/legacy/template/stores/home/furniture';
import { withAccessors } from '#main/legacy/template/stores/methods';

/**
 * The order of the keys is part of the format: a key inserted in the middle would shift the values
 * after it.
 */
export const EXPLORATION = {
  m_iBuildID: 0,
  m_iOpen: 0,
  m_iStartTime: 0,
  /** The hero who is lucky today. */
  m_iLuckyHero: 0,
  /** Hero ids, 0 for an empty place. */
  m_vecHeroID: [] as number[],
};
export type Exploration = typeof EXPLORATION;

export const THEME = { m_iThemeID: 0, m_iStatus: 0 };

export type Field = readonly [id: number, state: number, harvest: number, otherHarvest: number];
/**
 * Not readonly, unlike `Field`, because `setTodayVisitCount` raises the second element in place.
 */
export type Visits = [_: unknown, today: number];

/**
 * The record starts empty, so its getters give undefined until the farm's data has arrived.
 */
interface OldFarm {
  m_iOpenLevel?: number;
  m_iLevel?: number;
  m_iAddSpeed?: number;
  m_iReserves?: number;
  // By plot
  m_farminfo?: Record<number, number>;
  m_iLastHarvestTime?: Record<number, number>;
}

interface Farm {
  m_iSpeedAdd?: number;
  m_iMaxReserves?: number;
  fieldListInfo?: readonly Field[];
}

/**
 * `HomeData` uses a building's number as the index here, so the order has to match the values of
 * `Building`.
 */
export const BAGS = ['m_allbag', 'm_farmbag', 'm_furnitureworkbag', 'm_searchbag', 'm_gongfubag'] as const;

class Fields {
  /**
   * Here readonly protects the reference only; the content is filled in later.
   */
  readonly m_homefarminfo: OldFarm = {};
  readonly m_homeexploreinfo = {
    m_iLevel: 0,
    m_iEnv: 0,
    m_iLuck: 0,
    m_iTimeAdd: 0,
    m_homeexplorelist: [] as Exploration[],
  };
  readonly m_newHomeFarmInfo: Farm = {};
  readonly m_homebaginfo: Partial<Record<(typeof BAGS)[number], Furniture[]>> = {};
  readonly homeData: { homeAllData?: unknown; visitAllData?: Visits } = {};
  homeThemeData: (typeof THEME)[] = [];
  /** The theme in use. */
  homeThemeID = 0;
  m_homeMakeList: readonly unknown[] = [];
  readonly m_homefarmfurniture: readonly unknown[] = [];
  readonly m_homeexchagefurniture: readonly unknown[] = [];
  readonly m_homeexplorefurniture: readonly unknown[] = [];
  exploreTeams: unknown = [];
  // Whether the red points of these screens still wait for their first look
  excLogin = true;
  visitLogin = true;
  curChapter = 0;
  readonly visibleCount = 0;
  recoverNotice = true;
  excFriendData: unknown;
  todayVisitCount = 0;
}

const withFields = withAccessors(Fields, (store) => store, {
  m_newHomeFarmInfo: 'getAllFarmInfo',
  m_homeexploreinfo: 'getExploreInfo',
  m_homeMakeList: 'getMakeList',
  homeThemeData: 'getHomeThemeServerData',
  homeThemeID: 'getHomeThemeServerID',
  recoverNotice: 'getRecoverNotice setRecoverNotice',
});
const withFarm = withAccessors(withFields, (store) => store.m_homefarminfo, {
  m_iOpenLevel: 'getHomeFarmOpenLevel',
  m_iLevel: 'getHomeFarmLevel',
  m_iAddSpeed: 'GetFarmAddSpeed',
  m_iReserves: 'GetFarmReserves',
});

/** The fields of the estate, and the methods that only read or write them. */
export const HomeRecord = withAccessors(withFarm, (store) => store.homeData, {
  homeAllData: 'getHomeData',
  visitAllData: 'getVisitData',
});
