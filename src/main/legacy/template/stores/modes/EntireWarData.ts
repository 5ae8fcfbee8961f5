/*
 * Keeps the war's state in one record: the player's action points and team, plus tables of levels,
 * shop offers and treasure boxes. `init` starts a fresh record and fills the general part, while
 * the tables are filled later, one war, shop or treasure at a time. Lookups return the stored
 * objects themselves, and the methods that mark something as taken or bought change those objects
 * in place.
 */
import { type Block, recordOf, recordWithDefaults } from '#main/legacy/template/stores/blocks';
import { withAccessors } from '#main/legacy/template/stores/methods';

const BOXES = 6;

const LEVEL = {
  m_iWarID: 0,
  m_iWinCount: 0,
  m_ulBossHurtHp: 0,
  m_ulBossTotalHp: 0,
  m_bIsAward: false,
};
const OFFER = {
  m_stItem: undefined as unknown,
  m_stConsume: undefined as unknown,
  m_bCanBuy: false,
  m_iDiscount: 0,
};
const BOX = { m_stItem: undefined as unknown, m_bAward: false };
const SENT = { m_iActionCoin: 0, m_iAddActionTime: 0, m_iWarLevel: 0 };

interface War extends Partial<typeof SENT> {
  /** By war. */
  m_aLevelData?: (typeof LEVEL)[];
  /** By shop. */
  m_aMarketData?: (typeof OFFER)[][];
  m_aTreasureData?: (typeof BOX)[][];
  entire_team?: number[];
  m_strAwardBitmap?: string;
  m_stBuffVec?: unknown;
}

class Fields {
  m_entireinfo: War = {};
  serverLevelDatas?: unknown;
}

/** The older template's war of all players. */
export default class EntireWarData extends withAccessors(Fields, (store) => store.m_entireinfo, {
  m_aLevelData: 'getAllLevelData',
  entire_team: 'getEntireWarTeam setEntireWarTeam',
  m_iActionCoin: 'getActionPoint setActionPoint',
  m_iAddActionTime: 'getAddPointTime setAddPointTime',
  m_iWarLevel: 'getWorldLevel',
  m_strAwardBitmap: 'getAwardBitmap',
  m_stBuffVec: 'getBuffList',
}) {
  init([info, levels = [], team]: readonly [info: Block, levels?: unknown, team?: number[]]): void {
    // The new record must come first, because the calls below write into it. It also drops the
    // levels, offers and boxes of an earlier `init`.
    this.m_entireinfo = { m_aLevelData: [], m_aMarketData: [], m_aTreasureData: [] };
    this.setEntireWarInfo(info);
    this.serverLevelDatas = levels;
    this.setEntireWarTeam(team);
  }

  /**
   * Merges into the current record, so the tables and the team survive an update. The bitmap and
   * the buffs are not in SENT and are read from positions 3 and 6.
   */
  setEntireWarInfo(info: Block): void {
    Object.assign(this.m_entireinfo, recordOf(SENT, info));
    this.setAwardBitmap(info[3] as string);
    this.m_entireinfo.m_stBuffVec = info[6];
  }

  addActionPoint(): void {
    this.setActionPoint((this.getActionPoint() ?? 0) + 1);
  }

  setAwardBitmap(bits: number | string): void {
    this.m_entireinfo.m_strAwardBitmap = String(bits);
  }

  // Levels

  setLevelData(war: number, entry: Block): void {
    this.m_entireinfo.m_aLevelData ??= [];
    // The id is written after the spread, so it agrees with the index whatever the entry says.
    this.m_entireinfo.m_aLevelData[war] = { ...recordWithDefaults(LEVEL, entry), m_iWarID: war };
  }

  getLevelData(war: number) {
    return this.m_entireinfo.m_aLevelData?.[war];
  }

  setLevelAward(war: number, isTaken: boolean): void {
    const level = this.getLevelData(war);
    if (level) level.m_bIsAward = isTaken;
  }

  // Shops

  setMarketData([shop, offers]: readonly [shop: number, offers: readonly Block[]]): void {
    this.m_entireinfo.m_aMarketData ??= [];
    this.m_entireinfo.m_aMarketData[shop] = offers.map((offer) => recordOf(OFFER, offer));
  }

  getMarketData(shop: number) {
    return this.m_entireinfo.m_aMarketData?.[shop];
  }

  /**
   * An unknown shop or index changes nothing.
   */
  setMarketDataBuy([shop, index]: readonly [shop: number, index: number]): void {
    const offer = this.getMarketData(shop)?.[index];
    if (offer) offer.m_bCanBuy = false;
  }

  // Treasures

  setTreasureData([treasure, boxes]: readonly [treasure: number, boxes: readonly Block[]]): void {
    this.m_entireinfo.m_aTreasureData ??= [];
    this.m_entireinfo.m_aTreasureData[treasure] = boxes.map((box) => recordOf(BOX, box));
  }

  getTreasureData(treasure: number) {
    return this.m_entireinfo.m_aTreasureData?.[treasure];
  }

  setTreasurePick([treasure, , index]: readonly [treasure: number, _: unknown, index: number]): void {
    const box = this.getTreasureData(treasure)?.[index];
    if (box) box.m_bAward = true;
  }

  setAllTreasurePick(treasure: number): void {
    // `slice` copies the array but not the boxes, so the marks reach the store. Only indexes 0 to
    // 5 are marked, and an unknown treasure marks nothing.
    for (const box of this.getTreasureData(treasure)?.slice(0, BOXES) ?? []) box.m_bAward = true;
  }
}
