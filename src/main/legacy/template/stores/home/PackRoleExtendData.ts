import { fixStringToChar64 } from '#main/core/common/values';
import { EventDispatcher } from '#main/core/events/EventDispatcher';
import { protocol_id } from '#main/legacy/protocol/protocol_id';

type Deal = readonly [cardTime: number, values: Readonly<Record<string, number>>];
/** The server leaves some numbers out. */
type Sent = number | null | undefined;
type Extension = readonly [
  deal?: Deal | null,
  levelRewards?: Sent,
  _?: unknown,
  hero?: readonly Sent[] | null,
];

const NEW_DEAL = { cardEndTime: 0, type1: 0, type2: 0, type3: 0, type4: 0 };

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
  PackRoleExtendData?: Extension | null;
  DailyDealData?: typeof NEW_DEAL;
  levelUpRewardData = '';
  m_stCountdownHeroData?: typeof NEW_HERO;

  setPackRoleExtendData(list?: Extension | null): void {
    const [deal, levelRewards, , hero] = list ?? [];
    this.PackRoleExtendData = list;
    this.setDailyDealData(deal);
    this.initVipLevelUpReward(levelRewards);
    this.initCountDownHeroData(hero);
  }

  /** The deal's card ends at midnight on the player's clock. */
  setDailyDealData(deal?: Deal | null): void {
    const [cardTime, values] = deal ?? [0, {}];
    const kinds = Object.keys(NEW_DEAL).slice(1, 1 + Object.keys(values).length);
    this.DailyDealData = {
      ...NEW_DEAL,
      ...Object.fromEntries(kinds.map((kind, i) => [kind, values[i + 1]])),
      cardEndTime: cardTime && new Date(cardTime * 1000).setHours(24, 0, 0, 0) / 1000,
    };
  }

  initVipLevelUpReward(bits: Sent): void {
    this.levelUpRewardData = bitText(bits ?? 0);
  }

  /** Elements that are missing keep their value, except for the id and the scores. */
  initCountDownHeroData(block?: readonly Sent[] | null): void {
    const hero = this.countdownHero();
    if (!block) return;
    console.log('initCountDownHeroData', block);
    const [id, upStar, addUp, days, maxScore, maxPass, dailyBonus, dailyScore] = block;
    Object.assign(hero, {
      m_iAvyId: id,
      m_iUpStarAwardBitmap: bitText(upStar, hero.m_iUpStarAwardBitmap),
      m_iAddUpAwardBitmap: bitText(addUp, hero.m_iAddUpAwardBitmap),
      m_iAddUpDays: days ?? hero.m_iAddUpDays,
      m_iUnlimitMaxScore: maxScore,
      m_iUnlimitMaxPass: maxPass,
      m_ulUnlimitDailyBonusBitmap: bitText(dailyBonus, hero.m_ulUnlimitDailyBonusBitmap),
      m_iUnlimitDailyScore: dailyScore,
    });
    console.log('initCountDownHeroData', hero, ...block);
  }

  setUpStarAwardBitmap(bits: number): void {
    this.countdownHero().m_iUpStarAwardBitmap = bitText(bits);
  }

  setAddUpAwardBitmap(bits: number): void {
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

function bitText(bits: Sent, missing = ''): string {
  return typeof bits === 'number' ? fixStringToChar64(bits.toString(2)) : missing;
}
