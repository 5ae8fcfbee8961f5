/*
 * Keeps the state of the estate and answers the screens' questions about it. The server's arrays
 * come in through methods such as `InitHomeFarmData` and `RefreshPlantGrid`, are stored in the
 * fields of `HomeRecord`, and are read back by the getters and the red point checks. Furniture
 * lies in one common bag and in a bag for its building, while explorations form a single list that
 * is searched by building or by position. Chapters, heroes, friends and chat belong to other
 * stores, which are reached through `init2`.
 */
import { always } from '#main/core/older/always';
import { deepClone } from '#main/core/older/common/clones';
import { serverSeconds } from '#main/core/older/common/templateClock';
import { HOUR } from '#main/core/time/seconds';
import init2 from '#main/legacy/template/hub/init2';
import { type Block, recordOf } from '#main/legacy/template/stores/blocks';
import {
  Building,
  buildingOf,
  canPlaceMore,
  type Furniture,
  isPlaced,
} from '#main/legacy/template/stores/home/furniture';
import {
  BAGS,
  EXPLORATION,
  type Exploration,
  type Field,
  HomeRecord,
  THEME,
  type Visits,
} from '#main/legacy/template/stores/home/HomeRecord';
import { withAnswers } from '#main/legacy/template/stores/methods';

const DAILY_VISITS = 5;
const IDLE = 0;
const OPEN = 1;

type Planted = readonly [plot: number, plant: number, time: number];

/** The older template's estate: farm, furniture, explorations, visits and themes. */
export default class HomeData extends withAnswers(
  HomeRecord,
  [always(2), 'getExploreLevel'],
  [always(null), 'getPropName'],
  [(): unknown[] => [], 'refreshNeedExcQiWuList'],
  [() => [0, 0, 0].map(() => [0, 0, 0]), 'getFarmFurnitures'],
) {
  /**
   * Makes the next look at the red points count as the first again. The `Stage` store has to be
   * able to answer by now.
   */
  init(): void {
    this.excLogin = true;
    this.visitLogin = true;
    this.curChapter = init2.getInstance().Stage.getInitIndex(2)[1];
  }

  InitHomeAllData([home, visits]: readonly [home: unknown, visits: Visits]): void {
    this.homeData.homeAllData = home;
    this.homeData.visitAllData = visits;
  }

  /**
   * The limit itself is not open: if it is 5, chapter 4 is open and chapter 5 is not.
   */
  getChapterOpen(chapter: number): boolean {
    return chapter < init2.getInstance().Stage.getInitIndex(2)[2];
  }

  // Farm

  InitHomeFarmData([speed, reserves, fields]: readonly [number, number, Field[]]): void {
    // Speed and reserves are kept under two sets of names, since `GetFarmAddSpeed` reads the old
    // record and `getAllFarmInfo` returns the new one. `Object.assign` leaves the planted plots in
    // the old record alone.
    Object.assign(this.m_homefarminfo, { m_iAddSpeed: speed, m_iReserves: reserves });
    Object.assign(this.m_newHomeFarmInfo, {
      m_iSpeedAdd: speed,
      m_iMaxReserves: reserves,
      fieldListInfo: fields,
    });
  }

  /**
   * With [2, 1, 30, 1000], plot 2 gets plant 30 and the time 1000. If the second element is not 1,
   * nothing changes.
   */
  PlantTreeData([plot, done, plant, time]: readonly [number, number, number, number]): void {
    if (done === 1) this.RefreshPlantGrid([[plot, plant, time]]);
  }

  /**
   * Updates the listed plots only; the others keep their plant and time.
   */
  RefreshPlantGrid(planted: readonly Planted[]): void {
    for (const [plot, plant, time] of planted) {
      this.setHomeFarmInfo(plot, plant);
      this.m_homefarminfo.m_iLastHarvestTime ??= {};
      this.m_homefarminfo.m_iLastHarvestTime[plot] = time;
    }
  }

  setHomeFarmInfo(plot: number, plant: number): void {
    this.m_homefarminfo.m_farminfo ??= {};
    this.m_homefarminfo.m_farminfo[plot] = plant;
  }

  getHomeFarmInfo(plot: number): number | undefined {
    return this.m_homefarminfo.m_farminfo?.[plot];
  }

  getHomeFarmLastHarvestTime(plot: number): number | undefined {
    return this.m_homefarminfo.m_iLastHarvestTime?.[plot];
  }

  getAllFieldInfo(): readonly Field[] | undefined {
    return this.m_newHomeFarmInfo.fieldListInfo;
  }

  getFieldInfoById(id: number): Field | null {
    return this.getAllFieldInfo()?.find((field) => field[0] === id) ?? null;
  }

  /**
   * A field counts as ripe only if both of its times allow a harvest. Before the fields have
   * arrived, the furniture alone decides.
   */
  checkHomeFarmRedPoint(): boolean {
    const fields = this.getAllFieldInfo() ?? [];
    return (
      fields.some(([, state]) => state === IDLE) ||
      this.checkCanEquipFur(Building.FARM) ||
      fields.some(([, , first, second]) => this.checkCanHarvest(first) && this.checkCanHarvest(second))
    );
  }

  /** Fields can be harvested once in each hour of the clock. */
  checkCanHarvest(time: number): boolean {
    const now = serverSeconds();
    // A harvest at 10:50 allows the next at 11:05, though only 15 minutes have passed, but not at
    // 10:55.
    return time === 0 || now - time > HOUR || hourOf(now) > hourOf(time);
  }

  // Furniture

  InitHomeBagData(data: readonly [Furniture[]]): void {
    // Emptying the bags first makes this a replacement, whereas `AddHomeBagData` alone adds to
    // what is there.
    for (const bag of BAGS) this.m_homebaginfo[bag] = [];
    this.AddHomeBagData(data);
  }

  AddHomeBagData([pieces]: readonly [Furniture[]]): void {
    for (const piece of pieces) {
      this.bag(Building.ANY).push(piece);
      const building = buildingOf(piece);
      // A piece without a building stays in the common bag only. Otherwise both bags hold the same
      // array, not two copies.
      if (building) this.bag(building).push(piece);
    }
  }

  InitMakeListData([list]: readonly [Block]): void {
    this.m_homeMakeList = list;
  }

  getHomeFurnitureBagData(building: number): Furniture[] | undefined | null {
    // `in` tests the index, so 0 to 4 are known and 5 gives null. A known building whose bag was
    // not yet created gives undefined.
    return building in BAGS ? this.m_homebaginfo[BAGS[building]] : null;
  }

  /** The pieces as items. */
  getHomeCommonBagData() {
    // Pieces are not stacked: two equal ones become two items with a number of 1 each. The indexes
    // are positions in the server's furniture record.
    return (this.m_homebaginfo.m_allbag ?? []).map((piece) => ({
      m_iCreateTime: piece[8],
      m_iSeqID: piece[9],
      m_iID: piece[2],
      m_iType: piece[1],
      m_iNum: 1,
      m_iAttrType1: piece[4],
      m_iAttrNum1: piece[5],
      m_iAttrType2: piece[6],
      m_iAttrNum2: piece[7],
      m_iBuildSlotID: piece[11],
    }));
  }

  /** Buildings have no levels here. */
  getBuildInfo(building: Building, value?: number): [row: undefined, level: 0, progress: string] {
    const placed = (this.getHomeFurnitureBagData(building) ?? []).filter(isPlaced);
    // Placed pieces worth 20 and 35 give "55/0". A `value` that is passed replaces the sum, even
    // if it is 0.
    return [undefined, 0, `${value ?? placed.reduce((sum, [, , , worth]) => sum + worth, 0)}/0`];
  }

  checkCanEquipFur(building: Building): boolean {
    return canPlaceMore(this.getHomeFurnitureBagData(building) ?? [], building);
  }

  checkExcRedPoint(): boolean {
    return this.checkCanEquipFur(Building.WORKSHOP);
  }

  // Explorations

  /** Adds to the list. */
  InitHomeExploreData([entries]: readonly [Block[]]): void {
    // The entry [2, 1, 1000, 7, [5, 6, 0, 0]] becomes building 2, open, started at 1000, with
    // lucky hero 7 and two places taken.
    this.getAllTeam().push(...entries.map((entry) => recordOf(EXPLORATION, entry)));
  }

  /** Calls the heroes of a building back. */
  SetHomeExploreData(building: number): void {
    const found = this.getAllTeam().find(({ m_iBuildID }) => m_iBuildID === building);
    // The exploration stays in the list with four empty places. The new array leaves lists that
    // were handed out earlier unchanged.
    if (found) found.m_vecHeroID = [0, 0, 0, 0];
  }

  /**
   * Returns the stored list itself, which `InitHomeExploreData` relies on when it pushes entries.
   */
  getAllTeam(): Exploration[] {
    return this.m_homeexploreinfo.m_homeexplorelist;
  }

  /**
   * Only the list is copied; its entries are still those of the store.
   */
  getCurDispatchedHeros(_asked?: unknown): Exploration[] {
    return [...this.getAllTeam()];
  }

  /**
   * Counts by position in the list, as `getTodayHero` does, while `getExistExplore` searches for
   * the building's id.
   */
  getDispatchedHerosByBuildId(position: number): number[] | null {
    return this.getAllTeam()[position]?.m_vecHeroID ?? null;
  }

  getTodayHero(position: number): number {
    return this.getAllTeam()[position]?.m_iLuckyHero ?? 0;
  }

  getExistExplore(building: number) {
    const found = this.getAllTeam().find(({ m_iBuildID }) => m_iBuildID === building);
    return found ? { ...summaryOf(found), heros: [...found.m_vecHeroID] } : null;
  }

  /** The next open exploration after a building's, or the first one for building 0. */
  getNextExistExplore(building: number) {
    const list = this.getAllTeam();
    // For building 0, the -1 lets the search begin at the first entry. If buildings 1, 2 and 3 are
    // listed and 2 is closed, 1 leads to 3, and 3 gives null, because the search does not start
    // over.
    const at = building ? list.findIndex(({ m_iBuildID }) => m_iBuildID === building) : -1;
    if (building && at < 0) return null;
    const next = list.slice(at + 1).find(({ m_iOpen }) => m_iOpen === OPEN);
    if (!next) return null;
    const [hero1, hero2, hero3, hero4] = next.m_vecHeroID;
    return { ...summaryOf(next), hero1, hero2, hero3, hero4 };
  }

  /** The heroes who are free. */
  getAllDispatchedHeros(): number[] {
    // The zeros of empty places are in this list too; they exclude nobody as long as no hero has
    // the id 0.
    const away = this.getAllTeam().flatMap(({ m_vecHeroID }) => m_vecHeroID);
    return init2
      .getInstance()
      .Heros.getAllRealHeroID()
      .filter((hero) => !away.includes(hero));
  }

  /**
   * Copied on the way in and out, so a screen can edit its teams without changing the store until
   * it sets them again.
   */
  setexploreTeams(teams: unknown): void {
    this.exploreTeams = deepClone(teams);
  }

  getexploreTeams(): unknown {
    return deepClone(this.exploreTeams);
  }

  /** The first call after `init` returns true, unless `checkvisitRed` was called before it. */
  checkExplreRedPoint(): boolean {
    return this.takeFirstLook('excLogin') || this.checkCanEquipFur(Building.EXPLORATION);
  }

  // Friends

  initExcFriendData(data: unknown): void {
    this.excFriendData = data;
  }

  getExcFriendData(data: unknown): void {
    this.excFriendData = data;
  }

  setTodayVisitCount(): void {
    const { visitAllData } = this.homeData;
    // Counts in the stored array itself, so `getVisitData` shows the new number. Before the visits
    // have arrived, nothing is counted.
    if (visitAllData) visitAllData[1]++;
  }

  /** Always false. Uses up the first call of `checkExplreRedPoint`. */
  checkvisitRed(): boolean {
    this.takeFirstLook('visitLogin');
    return false;
  }

  checkChat(): boolean {
    return init2.getInstance().Chat.getBoolUnReadPoint();
  }

  /** Whether a friend can still be visited today. */
  checkFriend(): boolean {
    const { visitAllData } = this.homeData;
    if (!visitAllData) return false;
    this.todayVisitCount = visitAllData[1];
    const friends = init2.getInstance().Friend.GetFriendList().length;
    // With 3 friends the limit is 3 visits, with 8 friends it is 5. Without friends the result is
    // false.
    return this.todayVisitCount < Math.min(DAILY_VISITS, friends);
  }

  // Themes

  setHomeThemeServerData(themes: readonly Block[]): void {
    this.homeThemeData = themes.map((theme) => recordOf(THEME, theme));
  }

  setHomeThemeServerID(themes: readonly Block[]): void {
    // If several themes have status 1, the last one counts; if none has, the id becomes 0.
    const used = themes.findLast(([, status]) => status === 1);
    this.homeThemeID = used ? (used[0] as number) : 0;
  }

  /**
   * Creates a missing bag, so pieces can be added even before `InitHomeBagData` has run.
   */
  private bag(building: Building): Furniture[] {
    const name = BAGS[building];
    this.m_homebaginfo[name] ??= [];
    return this.m_homebaginfo[name];
  }

  /**
   * Both flags fall together, whichever screen asks, and the caller gets the value from before.
   * They stay false until `init` sets them again.
   */
  private takeFirstLook(screen: 'excLogin' | 'visitLogin'): boolean {
    const isFirst = this[screen];
    if (isFirst) {
      this.excLogin = false;
      this.visitLogin = false;
    }
    return isFirst;
  }
}

function summaryOf({ m_iStartTime, m_iBuildID, m_iOpen, m_iLuckyHero }: Exploration) {
  return { start_time: m_iStartTime, location: m_iBuildID, isOpen: m_iOpen, luckHero: m_iLuckyHero };
}

/** The start of the hour on the player's clock. */
function hourOf(seconds: number): number {
  // `setMinutes` returns the changed time in milliseconds. As that includes the date, 00:05 counts
  // as later than 23:50 of the day before.
  return new Date(seconds * 1000).setMinutes(0, 0, 0);
}
