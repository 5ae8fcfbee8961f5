/*
 * Answers questions about purchase counts from one record per store, and lets the calls that would
 * change a count do nothing. The first withAccessors layer ties getters to the fields of
 * m_tBuyResource, and the second reaches one level deeper, into its m_TerritoryInfo. A new store
 * starts with zero counts, but init swaps the record for an empty one, so the same getters then
 * find no stored value.
 */
import { nothing, withAccessors, withAnswers } from '#main/legacy/template/stores/methods';

interface Territory {
  m_iPvpTerritoryOrder?: number;
  m_iFightPvpTerritoryCount?: number;
  m_iBuyPvpTerritoryCount?: number;
}

/**
 * The starting record is cloned per store, so the nested tower and territory objects are not
 * shared between stores.
 */
const NEW_PURCHASES = {
  m_iBuyGoldTimes: 0,
  m_iBuyEnergyTimes: 0,
  m_iBuySkillPointTimes: 0,
  m_iBuyUnlimitLevelTimes: 0,
  m_iBuyPvpFightTimes: 0,
  m_iBuyWushenUpgradeTimes: 0,
  m_iBuyVitalityTimes: 0,
  m_iBreakGoldEggTimes: 0,
  m_ClimbTowerInfo: {},
  m_iSerialPayAwarded: 0,
  m_iOpenSvrTime: 0,
  m_TerritoryInfo: {} as Territory,
};

class Fields {
  m_tBuyResource: Partial<typeof NEW_PURCHASES> = structuredClone(NEW_PURCHASES);
}

const withPurchases = withAccessors(Fields, (store) => store.m_tBuyResource, {
  m_iBuyGoldTimes: 'getBuyGoldTimes',
  m_iBuyEnergyTimes: 'getBuyEnergyTimes',
  m_iBuySkillPointTimes: 'getBuySkillPointTimes',
  m_iBuyUnlimitLevelTimes: 'getBuyUnlimitLevelTimes',
  m_iBuyPvpFightTimes: 'getBuyPvpFightTimes',
  m_iBuyWushenUpgradeTimes: 'getBuyWushenUpgradeTimes',
  m_iBuyVitalityTimes: 'getBuyVitalityTimes',
  m_iBreakGoldEggTimes: 'getBreakGoldEggTimes',
  m_ClimbTowerInfo: 'GetTowerInfo',
  m_iSerialPayAwarded: 'GetSerialPayAwarded',
  m_iOpenSvrTime: 'GetOpenSvrTime',
});

/** The older template's daily purchases, which are never counted. */
export default class BuyResource extends withAnswers(
  withAccessors(withPurchases, (store) => store.m_tBuyResource.m_TerritoryInfo, {
    m_iPvpTerritoryOrder: 'GetPvpTerritoryOrder',
    m_iFightPvpTerritoryCount: 'GetFightPvpTerritoryCount',
    m_iBuyPvpTerritoryCount: 'GetBuyPvpTerritoryCount',
  }),
  [
    nothing,
    'initTowerInfo initTerritoryInfo SetPvpTerritoryOrder SetFightPvpTerritoryCount',
    'SetBuyPvpTerritoryCount SetSweepEndTime SetResetCount SetCurrentOrder SetSerialPayAwarded',
    'SetOpenSvrTime setBuyUnlimitLevelTimes setBuyPvpFightTimes setBuyWushenUpgradeTimes setBuyGoldTimes',
    'setBuyEnergyTimes setBuyVitalityTimes setBreakGoldEggTimes setBuySkillPointTimes',
  ],
) {
  /**
   * Ignores the block. Afterwards m_TerritoryInfo is missing too, so the territory selector yields
   * undefined instead of an object.
   */
  init(_block?: unknown): void {
    this.m_tBuyResource = {};
  }
}
