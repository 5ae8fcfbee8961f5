/*
 * Sends the heartbeat and spreads its reply: the server time goes to three clocks, each notice
 * becomes a scrolling message, and an unknown newest mail triggers a fetch of the mails. Callers
 * get the shared instance from `f`, which replaces it once the login token has changed. Notices
 * are built from caption keys computed from their numbers, and one that lacks a part is dropped.
 */
import { escapeMarkup } from '#engine/widgets/markup';
import { Core } from '#main/core/Core';
import { GameTime } from '#main/core/time/GameTime';
import { Caption } from '#main/lang/codeTexts/Caption';
import { joinWords } from '#main/lang/joinWords';
import { lang } from '#main/lang/Language';
import { textByAnyKey, textByIndex } from '#main/lang/textByKey';
import { C2S } from '#main/net/C2S';
import type { ReplyOf } from '#main/net/contract';
import { CommandRequest } from '#main/net/http/CommandRequest';
import type { Success } from '#main/net/http/HttpBase';
import { LoginInfo } from '#main/net/LoginInfo';
import { ProtoCmd } from '#main/net/ProtoCmd';
import { HttpGetMails } from '#main/net/requests/HttpGetMails';
import { player } from '#main/player/player';
import type { NoticeRecord } from '#main/player/records';
import { ExcelMCircleRunes } from '#main/tables/hero/ExcelMCircleRunes';
import { ExcelMPlayerSkin } from '#main/tables/hero/ExcelMPlayerSkin';
import { lineupConfig } from '#main/tables/initConfig';

type HeartbeatReply = ReplyOf<'global_heartbeat'>;

/** The captions before those of the first source and the first kind of item; a notice tells the place after it. */
const BEFORE_SOURCES = 300;
const BEFORE_KINDS = 333;

/**
 * Indexed by quality minus 1, so quality 1 takes '#a3a3a3' and quality 7 the last entry.
 */
const qualityColors = ['#a3a3a3', '#00ff33', '#0033ff', '#ff00ff', '#d55d00', '#d50000', '#d58800'];

/** Name lookups by item category. */
const namesOf: Readonly<Record<number, (id: string) => string | undefined>> = {
  // Categories 1 and 3 have no lookup, so their notices name just the kind of item.
  2: (id) => lineupConfig?.map[id]?.name,
  4: (id) => ExcelMPlayerSkin.Inst.getDataById(id)?.name,
  5: (id) => ExcelMCircleRunes.Inst.getDataById(id)?.name,
};

const isBetween = (value: number, from: number, to: number) => value >= from && value <= to;

/**
 * Syncs the clock, fetches announcements of other players' finds, and notices new mail. One instance is
 * reused for all heartbeats.
 */
export class HttpHeartbeat extends CommandRequest<'global_heartbeat'> {
  private static _instance: HttpHeartbeat | undefined;

  static f(success?: Success<HeartbeatReply>): HttpHeartbeat {
    // A new login changes the URL and the token.
    if (HttpHeartbeat._instance?.isStale) HttpHeartbeat._instance = undefined;
    HttpHeartbeat._instance ??= new HttpHeartbeat();
    // A call without a callback keeps the one set earlier on the shared instance; a call with one
    // replaces it.
    if (success) HttpHeartbeat._instance.successCallback = success;
    return HttpHeartbeat._instance;
  }

  /**
   * Captured at construction, so that `isStale` can compare it with the current login's token.
   */
  private readonly token = LoginInfo.token;

  private constructor() {
    super(ProtoCmd.CmdHeartbeat);
  }

  private get isStale(): boolean {
    return this.token !== LoginInfo.token;
  }

  override fillBodies() {
    return {};
  }

  override parsingData(): void {
    const { serverTime, notice_list, newestMail } = this.jsonData;
    if (serverTime) {
      LoginInfo.serverTime = serverTime;
      GameTime.OnSyncHeartBeat(serverTime);
      // The timer takes the time multiplied by 1000, while the other two take it as received.
      Core.timer.setServerTime(serverTime * 1000);
    }
    if (Array.isArray(notice_list)) for (const notice of notice_list) this.addRollingMessage(notice);
    // Once the mail is in the record, later heartbeats that name it fetch nothing.
    if (newestMail && !player().hMails.getMailById(newestMail)) C2S.c2h(HttpGetMails.f());
  }

  /**
   * For source 3, category 2 and quality 5, the keys are tranLabel303, tranLabel335 and quality5,
   * and the grade is coloured '#d55d00'.
   */
  addRollingMessage({ playerName, source, category, itemId, quality }: NoticeRecord): void {
    if (!playerName) return;
    const isEnglish = lang.currentLanguage === 'en';
    const name = harmless(isEnglish ? playerName.replace('法师', 'Mage') : playerName);
    const who = `<color=#df720d>${name}</color>`;
    const from = isBetween(source, 1, 33) ? textByAnyKey(`tranLabel${BEFORE_SOURCES + source}`) : '';
    const kind = isBetween(category, 1, 5) ? textByAnyKey(`tranLabel${BEFORE_KINDS + category}`) : '';
    const grade = isBetween(quality, 1, 7) ? textByAnyKey(`quality${quality}`) : '';
    // Numbers out of range gave "" above, so this also keeps `qualityColors` from being read
    // outside its bounds.
    if (!from || !kind || !grade) return;
    const found = itemId && namesOf[category]?.(itemId);
    const what = found ? joinWords(found, kind) : kind;
    const rank = `<color=${qualityColors[quality - 1]}>${grade}</color>`;
    // The arguments fill the caption by position, and the English one needs the source last rather
    // than second.
    const msg = isEnglish
      ? textByIndex(Caption.congratulations, who, rank, what, from)
      : textByIndex(Caption.congratulations, who, from, rank, what);
    Core.gui.rollingMsg({ msg, priority: 0, time: 10_000, repeat: 2 });
  }
}

/** Sanitises a name so that it can't inject tags or placeholders ("%d") that would consume later values. */
function harmless(name: string): string {
  // A zero-width space splits "%d" invisibly; a "%" not followed by a lowercase letter, as in
  // "50%", stays as it is.
  return escapeMarkup(name).replace(/%(?=[a-z])/g, '%\u200b');
}
