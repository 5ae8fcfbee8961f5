/*
 * Offers the getters of the busy life over empty fields, while its setters do nothing and exist so
 * that callers can still call them.
 */
import { nothing, withAccessors, withAnswers } from '#main/legacy/template/stores/methods';

/**
 * The fields are optional because the base info starts as an empty object: `getCurLevel` then
 * gives undefined, not 0.
 */
interface BusyLife {
  m_iLevel?: number;
  m_iExp?: number;
  m_iChangeTaskCount?: number;
  m_iHuoyue?: number;
}

class Fields {
  readonly m_stBaseInfo: BusyLife = {};
  readonly m_stMarketInfo: readonly unknown[] = [];
  readonly m_strGettedLevelRewardBitMap: readonly unknown[] = [];
  readonly m_stTaskInfo: readonly unknown[] = [];
  readonly m_stGettedDepositReward = {};
}

/**
 * These read the store itself. The class below adds those that read inside `m_stBaseInfo`, where
 * two names share the level.
 */
const withFields = withAccessors(Fields, (store) => store, {
  m_stBaseInfo: 'getBaseInfo',
  m_stMarketInfo: 'getMarketInfo',
  m_strGettedLevelRewardBitMap: 'getLevelRewardBitMap',
  m_stTaskInfo: 'getTaskInfo',
  m_stGettedDepositReward: 'getGettedDepositReward',
});

/** The older template's busy life, which stays empty. */
export default class IBusyData extends withAnswers(
  withAccessors(withFields, (store) => store.m_stBaseInfo, {
    m_iLevel: 'getCurLevel getBaseLevel',
    m_iExp: 'getCurExp',
    m_iChangeTaskCount: 'getChangeTaskCount',
    m_iHuoyue: 'getBaseHuoyue',
  }),
  [
    nothing,
    'init setBaseInfo setMarketInfo setLevelRewardBitMap setTaskInfo setGettedDepositReward setCurLevel',
    'setCurExp setChangeTaskCount',
  ],
) {}
