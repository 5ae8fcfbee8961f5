/*
 * Keeps one list of ad records, looked up by ad id, and announces each update to the recharge
 * displays.
 */
import { EventDispatcher } from '#main/core/events/EventDispatcher';
import { nothing, withAnswers } from '#main/legacy/template/stores/methods';
import { replaceOrAppend } from '#main/legacy/template/stores/replaceOrAppend';

export enum EnumAdId {
  AD_ID_Gold = 10005,
  AD_ID_EnergyTimes = 10004,
  AD_ID_ResultCoin = 10009,
  AD_ID_4 = 4,
  AD_ID_5 = 5,
  AD_ID_ = 1,
  AD_Recharge_Item = 10011,
}

interface Ad {
  m_iAdId: number;
}

class Fields {
  readonly arrayAdData: Ad[] = [];
}

/** The older template's watched ads. */
export default class AdData extends withAnswers(Fields, [nothing, 'init']) {
  getData(adId: number): Ad | undefined {
    return this.arrayAdData.find(({ m_iAdId }) => m_iAdId === adId);
  }

  setData(ad: Ad): void {
    // Records are matched by ad id, so a second record for the same ad takes the place of the
    // first.
    replaceOrAppend(this.arrayAdData, ad, ({ m_iAdId }) => m_iAdId === ad.m_iAdId);
    // Both events follow the store, so their listeners find the new record.
    EventDispatcher.emit('updateRechargeLimitGift');
    EventDispatcher.emit('updateAdRechargePanel');
  }
}
