import { NumberUtil } from '#main/core/util/NumberUtil';
import { HHeaderInfo } from '#main/player/hero/HHeaderInfo';
import { AdList } from '#main/player/progress/AdList';
import {
  BigRMails,
  Exchange,
  FundData,
  GiftEventGem,
  GiftEventGemBuyList,
  GiftPack,
  WeaponGift,
} from '#main/player/progress/emptyHolders';
import type { GlobalPart } from '#main/player/records';

const COUNTS = [
  'max_level',
  'max_sweep_level',
  'sweepCount',
  'abysmCount',
  'abysmHistoryMax',
  'abysmRunStart',
  'fightLevel',
  'watchAdCount',
  'recharge_gift_total',
  'recharge_gift_total2',
  'monthcard',
  'monthcard_special',
  'monthcardpick',
  'PlayerTitle',
  'CornucopiaActive',
  'CornucopiaPicked',
  'friendSendCount',
  'friendPickCount',
  'EliteAssistType',
  'EliteAssistTimes',
  'sweepTicketCount',
  'adTime',
  'mcsd_endTime',
  'EpicGemId',
  'abysmNum',
  'gameTime',
  'recovery_time',
  'maxAtk',
] as const;

const AS_RECEIVED = [
  'monthcard_sub',
  'monthcard_special_sub',
  'PlayerTitlePrivilege',
  'TeamRaid',
  'shopNewExchange',
  'AdStageCoin',
  'resetArena20240227',
  'compensate20240117',
] as const;

type Counts = Record<(typeof COUNTS)[number], number>;
type AsReceived = Pick<GlobalPart, (typeof AS_RECEIVED)[number]>;

/** Merges in the fields declared by the two lists above, which also drive their parsing. */
export interface HGlobal extends Counts, AsReceived {}

/** Counters and flags shared by many features. Features update them to mirror their changes on the server. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: see above
export class HGlobal {
  /** The layer at which today's abyss run starts. */
  abysmTodayStart: number;
  headerInfo: HHeaderInfo;
  adList: AdList;
  // Empty: shops and gifts read these parts themselves
  readonly weaponGift = new WeaponGift();
  readonly giftEventGem = new GiftEventGem();
  readonly giftEventGemBuyList = new GiftEventGemBuyList();
  readonly exchange = new Exchange();
  readonly giftPack = new GiftPack();
  readonly fundData = new FundData();
  readonly bigRMails = new BigRMails();

  constructor(part: GlobalPart) {
    this.updateData(part);
  }

  updateData(part: GlobalPart): void {
    const received = part as unknown as Record<string, unknown>;
    for (const name of COUNTS) this[name] = NumberUtil.stringToInt(received[name]);
    Object.assign(this, Object.fromEntries(AS_RECEIVED.map((name) => [name, received[name]])));
    this.abysmTodayStart = NumberUtil.stringToInt(part.abysmTodayStart, 1);
    this.headerInfo = new HHeaderInfo(part.headerInfo);
    this.adList = new AdList(part.adList);
  }

  countAd(id: number): void {
    this.adList.updateADCount(id, 1);
    this.watchAdCount++;
  }
}
