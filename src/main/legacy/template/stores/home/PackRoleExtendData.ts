import { EventDispatcher } from '#main/core/events/EventDispatcher';
import { fixStringToChar64 } from '#main/core/older/common/values';
import { protocol_id } from '#main/legacy/protocol/protocol_id';

/** Up to 64 bits as a number, or as its text if it is beyond the safe range. */
type Bits = number | string;
type Deal = readonly [cardTime?: number, values?: Readonly<Record<number, number>>];
type Hero = readonly [
  id?: number,
  upStarAwards?: Bits,
  addUpAwards?: Bits,
  addUpDays?: number,
  maxScore?: number,
  maxPass?: number,
  dailyBonus?: Bits,
  dailyScore?: number,
];
export type RoleExtension = readonly [deal?: Deal, levelRewards?: Bits, _?: unknown, hero?: Hero];

/** Texts of bits, with bit 0 as the last character. */
const NEW_HERO = {
  m_iAvyId: 0,
  m_iUpStarAwardBitmap: '',
  m_iAddUpAwardBitmap: '',
  m_iAddUpDays: 0,
  m_iUnlimitMaxScore: 0,
  m_iUnlimitMaxPass: 0,
  m_ulUnlimitDailyBonusBitmap: '',
  m_iUnlimitDailyScore: 0,
};

/** The older template's daily deal, VIP level rewards and the event of a hero who stays for some days. */
export class PackRoleExtendData {
  PackRoleExtendData?: RoleExtension;
  DailyDealData?: Record<'cardEndTime' | 'type1' | 'type2' | 'type3' | 'type4', number>;
  levelUpRewardData = '';
  m_stCountdownHeroData?: typeof NEW_HERO;

  setPackRoleExtendData(list: RoleExtension = []): void {
    const [deal, levelRewards, , hero] = list;
    this.PackRoleExtendData = list;
    this.setDailyDealData(deal);
    this.initVipLevelUpReward(levelRewards);
    this.initCountDownHeroData(hero);
  }

  /** The deal's card ends at midnight on the player's clock. */
  setDailyDealData([cardTime = 0, values = {}]: Deal = []): void {
    this.DailyDealData = {
      cardEndTime: cardTime && new Date(cardTime * 1000).setHours(24, 0, 0, 0) / 1000,
      type1: values[1] ?? 0,
      type2: values[2] ?? 0,
      type3: values[3] ?? 0,
      type4: values[4] ?? 0,
    };
  }

  initVipLevelUpReward(bits: Bits = 0): void {
    this.levelUpRewardData = bitText(bits);
  }

  /** Awards and days that the server leaves out keep their value. */
  initCountDownHeroData(block?: Hero): void {
    const hero = this.countdownHero();
    if (!block) return;
    console.log('initCountDownHeroData', block);
    const [id, upStar, addUp, days = hero.m_iAddUpDays, maxScore, maxPass, dailyBonus, dailyScore] = block;
    Object.assign(hero, {
      m_iAvyId: id,
      m_iAddUpDays: days,
      m_iUnlimitMaxScore: maxScore,
      m_iUnlimitMaxPass: maxPass,
      m_iUnlimitDailyScore: dailyScore,
    });
    if (upStar !== undefined) hero.m_iUpStarAwardBitmap = bitText(upStar);
    if (addUp !== undefined) hero.m_iAddUpAwardBitmap = bitText(addUp);
    if (dailyBonus !== undefined) hero.m_ulUnlimitDailyBonusBitmap = bitText(dailyBonus);
    console.log('initCountDownHeroData', hero, ...block);
  }

  setUpStarAwardBitmap(bits: Bits): void {
    this.countdownHero().m_iUpStarAwardBitmap = bitText(bits);
  }

  setAddUpAwardBitmap(bits: Bits): void {
    const text = bitText(bits);
    console.log('setAddUpAwardBitmap', bits, text);
    this.countdownHero().m_iAddUpAwardBitmap = text;
  }

  setAddUpDays(days: number): void {
    this.countdownHero().m_iAddUpDays = days;
    EventDispatcher.emit(`${protocol_id.MSG_LOGIC_COUNTDOWN_HERO_ADDUP_DAY_AWARD}`);
  }

  private countdownHero(): typeof NEW_HERO {
    this.m_stCountdownHeroData ??= { ...NEW_HERO };
    return this.m_stCountdownHeroData;
  }
}

function bitText(bits: Bits): string {
  return fixStringToChar64(BigInt(bits).toString(2));
}
