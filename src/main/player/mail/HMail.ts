/*
 * Turns a mail record into a typed mail and works out the texts to display. The constructor parses
 * the record's JSON content once and copies its values into fields; titles and contents are looked
 * up by mail type each time they are requested, with the fields filling in the placeholders. Meal
 * mails are chosen by hour instead of by type alone. A title prefers the mail's own text, while a
 * content prefers the tables, and both end in a general text if nothing else is found.
 */
import { NumberUtil } from '#main/core/util/NumberUtil';
import { StringUtil } from '#main/core/util/StringUtil';
import { lang } from '#main/lang/Language';
import { ready } from '#main/lang/TextKey';
import { TranslateConfigs } from '#main/lang/TranslateConfigs';
import { textByAnyKey, textByKey } from '#main/lang/textByKey';
import type { MailContent, MailRecord } from '#main/player/records';
import { activityTemplateConfig } from '#main/tables/initConfig';

/** A table text id, and a function that supplies its values from the mail. */
type MailText = [id: string, values?: (mail: HMail) => string | object];

const CODE_MAIL = 'CDKEY_MONDAY_MAIL';
const MEAL_MAIL = 'POWER_REPLENISH';

/**
 * Keyed by the mail's type, which may differ from the text id: LimitRankTypeMail uses
 * "Limit_Rank_MAIL:name". A type without an entry gets the general title unless the mail brings
 * its own.
 */
const TITLES: Readonly<Record<string, MailText>> = {
  [CODE_MAIL]: ['CDKEY_MONDAY_MAIL:name'],
  OPEN_SERVER_WEAL_MAIL: ['OPEN_SERVER_WEAL_MAIL:name'],
  OPEN_SERVER_POWER_MAIL: ['OPEN_SERVER_POWER_MAIL:name'],
  MONTHCARD_OFFSET: ['MONTHCARD_OFFSET:name'],
  PLAYER_RETURN_MAIL: ['PLAYER_RETURN_MAIL:name'],
  LimitRankTypeMail: ['Limit_Rank_MAIL:name'],
  ArenaRewardsMail: ['Mail_ArenaRewards:name'],
  MAIL_OPEN_SERVER_CDKEY: ['MAIL_OPEN_SERVER_CDKEY:title'],
  MAIL_OPEN_SERVER_EQUITY: ['MAIL_OPEN_SERVER_EQUITY:title'],
  MAIL_OPEN_SERVER_GIFT: ['MAIL_OPEN_SERVER_GIFT:title'],
  MAIL_OPEN_SERVER_POWER: ['MAIL_OPEN_SERVER_POWER:title'],
  MAIL_REGISTRATION: ['MAIL_REGISTRATION:title', ({ count }) => ({ count })],
  CHAMPIONSHIP_MAIL: ['CHAMPIONSHIP_MAIL:name'],
  SkillResearchMail: ['SkillResearchMail:name'],
  PhantomRewardsMail: ['PhantomRewardsMail:name'],
  EVENT_ENDED_MAIL: ['EVENT_ENDED_MAIL:name', eventOf],
  BATTLE_PASS_MAIL: ['BATTLE_PASS_MAIL:name'],
  MORV_RANK_MAIL: ['MORV_RANK_MAIL:name'],
  INVITE_ACCEPTED_MAIL: ['INVITE_ACCEPTED_MAIL:name'],
  INVITE_FRIEND_MAIL: ['INVITE_FRIEND_MAIL:name'],
  GUILD_ADMITTED_MAIL: ['GUILD_ADMITTED_MAIL:name'],
  GUILD_DECLINED_MAIL: ['GUILD_DECLINED_MAIL:name'],
  GUILD_EXPELLED_MAIL: ['GUILD_EXPELLED_MAIL:name'],
  TimeLimitedRankTypeMail: ['TimeLimitedRankTypeMailMAIL:name', ({ _rankName }) => ({ name: _rankName })],
};

/**
 * Must stand before CONTENTS, which reads it while being built. `eventOf` can be used in TITLES
 * ahead of its definition because function declarations are hoisted.
 */
const guildOf = ({ guild }: HMail) => ({ name: guild });

/**
 * Not every type here has a title in TITLES, nor the reverse, so a new mail type needs an entry in
 * each table to get both texts.
 */
const CONTENTS: Readonly<Record<string, MailText>> = {
  [CODE_MAIL]: ['Mail_WeeklyBenefits', ({ cd_key }) => cd_key],
  PLAYER_RETURN_MAIL: ['PLAYER_RETURN_MAIL:desc'],
  PVE_PERFECT_MAIL: ['Mail_congratulations'],
  MONTHCARD_OFFSET: ['MONTHCARD_OFFSET:desc'],
  OPEN_SERVER_WEAL_MAIL: ['OPEN_SERVER_WEAL_MAIL:desc'],
  OPEN_SERVER_POWER_MAIL: ['OPEN_SERVER_POWER_MAIL:desc'],
  LimitRankTypeMail: ['Limit_Rank_MAIL:desc'],
  ArenaRewardsMail: ['Mail_ArenaRewards:desc', ({ rank }) => ({ num: rank })],
  MAIL_OPEN_SERVER_CDKEY: ['MAIL_OPEN_SERVER_CDKEY:desc'],
  MAIL_OPEN_SERVER_EQUITY: ['MAIL_OPEN_SERVER_EQUITY:desc'],
  MAIL_OPEN_SERVER_GIFT: ['MAIL_OPEN_SERVER_GIFT:desc'],
  MAIL_OPEN_SERVER_POWER: ['MAIL_OPEN_SERVER_POWER:desc'],
  MAIL_REGISTRATION: ['MAIL_REGISTRATION:desc'],
  CHAMPIONSHIP_MAIL: ['CHAMPIONSHIP_MAIL:desc'],
  SkillResearchMail: ['SkillResearchMail:desc'],
  PhantomRewardsMail: ['PhantomRewardsMail:desc'],
  MORV_RANK_MAIL: ['MORV_RANK_MAIL:desc', ({ rank }) => ({ rank })],
  EVENT_ENDED_MAIL: ['EVENT_ENDED_MAIL:desc'],
  BATTLE_PASS_MAIL: ['BATTLE_PASS_MAIL:desc'],
  INVITE_ACCEPTED_MAIL: ['INVITE_ACCEPTED_MAIL:desc'],
  INVITE_FRIEND_MAIL: ['INVITE_FRIEND_MAIL:desc'],
  GUILD_ADMITTED_MAIL: ['GUILD_ADMITTED_MAIL:desc', guildOf],
  GUILD_DECLINED_MAIL: ['GUILD_DECLINED_MAIL:desc', guildOf],
  GUILD_EXPELLED_MAIL: ['GUILD_EXPELLED_MAIL:desc', guildOf],
  TimeLimitedRankTypeMail: [
    'TimeLimitedRankTypeMail:desc',
    ({ _rankName, rank }) => ({ name: _rankName, rank }),
  ],
};

/** Stamina for the four meals of a day, by hour. */
const MEALS: Readonly<Record<number, MailText>> = {
  7: ['Mail_morning'],
  12: ['Mail_noon'],
  18: ['Mail_evening'],
  22: ['Mail_night'],
};

/** A mail. Most system mails carry only values; their texts are defined in the tables. */
export class HMail {
  readonly id: string;
  /**
   * The one field that can be reassigned after construction.
   */
  isRead: boolean;
  readonly expire: number;
  readonly type: string;
  readonly owner: number;
  /** Seconds. */
  readonly time: number;
  readonly title: string;
  readonly text: string;
  readonly count: number;
  /** The meal's hour, for meal mails. */
  readonly hour: number;
  readonly cd_key: string;
  readonly rank: number;
  readonly guild: string;
  /** The text key of an event's name. */
  readonly event: string;
  /** Attached avatar frame id, or 0 for none. */
  readonly frame: number;
  readonly items: NonNullable<MailContent['items']>;
  /**
   * Stays empty unless the content has a `rankKey`. `eventOf` relies on that to fall back to the
   * event's own name.
   */
  readonly _rankName: string = '';

  constructor(record: MailRecord) {
    // Doesn't throw on malformed JSON, so the fields below are still set, from empty content.
    const content = contentOf(record);
    this.id = StringUtil.stringConvert(record.id);
    this.isRead = record.isRead;
    this.expire = NumberUtil.stringToInt(record.expire);
    this.type = StringUtil.stringConvert(record.type);
    this.owner = NumberUtil.stringToInt(record.owner);
    this.time = NumberUtil.stringToInt(record.time);
    this.title = StringUtil.stringConvert(content.title);
    this.text = StringUtil.stringConvert(content.text);
    this.count = NumberUtil.stringToInt(content.count);
    this.hour = NumberUtil.stringToInt(content.hour);
    this.cd_key = StringUtil.stringConvert(content.cd_key);
    this.rank = NumberUtil.stringToInt(content.rank);
    this.event = StringUtil.stringConvert(content.event);
    this.guild = StringUtil.stringConvert(content.guild);
    this.frame = NumberUtil.stringToInt(content.frame);
    this.items = content.items ?? [];
    // Resolved once, here, so the activity's table row must be loaded before the mail is created.
    if (content.rankKey) this._rankName = this.getNameByRankKey(content.rankKey);
  }

  isCDKey(): boolean {
    return this.type === CODE_MAIL;
  }

  /**
   * A frame is stored apart from the items, so a mail with a frame and an empty item list still
   * has something to collect.
   */
  hasAttachment(): boolean {
    return this.frame > 0 || this.items.length > 0;
  }

  getTitle(): string {
    if (this.title) return this.title;
    // For hour 12 the key is "mail_title_meal_12". Other types go through TITLES, where an unknown
    // type yields an empty string; hence `||` below rather than `??`.
    const title =
      this.type === MEAL_MAIL ? textByAnyKey(`mail_title_meal_${this.hour}`) : this.fill(TITLES[this.type]);
    return title || textByKey('mail_title');
  }

  /** The mail's own text is used only if the tables have none for its type. */
  getContent(): string {
    // An hour other than 7, 12, 18 or 22 finds no entry. `fill` then returns an empty string, and
    // the mail's own text or the general one is used.
    const text = this.type === MEAL_MAIL ? MEALS[this.hour] : CONTENTS[this.type];
    return this.fill(text) || this.text || textByKey('mail_system_mail_content');
  }

  /** Returns the name of the ranking activity in a key such as "rank-501-3". */
  getNameByRankKey(rankKey: string): string {
    // Takes the part between the first two hyphens: "rank-501-3" gives "501". The result is empty
    // if that activity has no row.
    const id = rankKey.split('-')[1];
    return activityTemplateConfig.GetConfig(id)?.name ?? '';
  }

  /**
   * Accepts undefined so that callers can pass a failed table lookup directly. The values are
   * computed from this mail at each call, and texts without a values function are formatted
   * without any.
   */
  private fill(text: MailText | undefined): string {
    if (!text) return '';
    const [id, values] = text;
    return lang.format(ready(TranslateConfigs.GetTranslateString(id)), values?.(this));
  }
}

/** Mails of earlier versions don't say which event they are about. */
function eventOf({ event, _rankName }: HMail) {
  // The name is chosen in order: the ranking activity's name, then the language text for the key,
  // then whatever `textByAnyKey` finds. Without an event, the key is "mail_event", which gives a
  // general name.
  const key = event || 'mail_event';
  return { name: _rankName || (lang.hasKey(key) ? lang.format(key) : textByAnyKey(key)) };
}

/** Unparsable content is treated as empty, so that one bad mail doesn't break the whole mailbox. */
function contentOf({ id, content }: MailRecord): MailContent {
  try {
    // Covers two cases that don't throw: missing content is parsed as "{}", and the JSON text
    // "null" parses to null and is replaced by an empty object. The cast checks nothing, so the
    // constructor converts most fields itself.
    return (JSON.parse(content || '{}') as MailContent | null) ?? {};
  } catch (error) {
    // Logs the id so that the faulty mail can be found, since on screen it merely shows general
    // texts.
    console.error('mail', id, error);
    return {};
  }
}
