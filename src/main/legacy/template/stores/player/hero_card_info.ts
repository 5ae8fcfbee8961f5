/*
 * Stands in for a hero collection: lookups report no heroes, while a few methods still read the
 * record m_heros. Most names get a fixed reply through withAnswers, and the accessors expose the
 * init flag, the power totals and the lead card id.
 */
import { always } from '#main/core/older/always';
import { nothing, withAccessors, withAnswers } from '#main/legacy/template/stores/methods';
import { HeroInfo } from '#main/legacy/template/stores/player/HeroInfo';

class Fields {
  /**
   * Heroes made by createHero are not put in here.
   */
  readonly m_heros: Record<number, HeroInfo> = {};
  m_bHerosInit = false;
  m_iTeamPower = 0;
  m_iTotalPower = 0;
  lead_card_id = 0;
}

/** The older template's heroes by card id, which stay empty. */
export class Heros extends withAnswers(
  withAccessors(Fields, (store) => store, {
    m_bHerosInit: 'isInit',
    m_iTeamPower: 'getTeamPower',
    m_iTotalPower: 'getTotalPower',
    lead_card_id: 'getMainID',
  }),
  [nothing, 'init setHero removeHero print addSoul addCard updateTeamPower updatePower ResetPassKill'],
  [() => new HeroInfo(), 'createHero createHeroSoul'],
  [(): HeroInfo[] => [], 'getAllRealHeroList getHeroList getGetHeroListWithoutLeader getGetHeroListWithouid'],
  [(): number[] => [], 'getAllID getAllRealHeroID'],
  [(): unknown[] => [], 'pairs getMyFightTalents getMyTalentsByType'],
  [always<HeroInfo | null>(null), 'getHero'],
  [always(null), 'getCommonSortID getTalentData'],
  [always(false), 'isHeroGet'],
  [always(true), 'IsHero'],
  [always(1), 'getPowerRatio'],
  [always(0), 'getMyTalentScore getNextScore getExtraTalentBuffNum'],
) {
  /**
   * A missing list and an empty one both give false.
   */
  checkType(list: ArrayLike<unknown> | undefined): boolean {
    return !!list?.length;
  }

  /**
   * Tests for the key, so an entry counts whatever its value is.
   */
  isHeroExist(cardId: number): boolean {
    return cardId in this.m_heros;
  }

  /**
   * With the starting lead id 0 and no heroes this gives [undefined, 0].
   */
  getLeadHero(): [HeroInfo | undefined, number] {
    return [this.m_heros[this.lead_card_id], this.lead_card_id];
  }
}
