/*
 * Combines three sources into the state of the questionnaires: the server's entries in `info`, the
 * settings in the tables, and this device's storage, which remembers per player an end time, a
 * visit and the day's tap. A good reply goes through `adopt`, which replaces `info` and emits
 * `surveyRedUpdate` so that listeners read again. Until the server has reported an entry,
 * `localRecord` and a stored end stand in for it. A visit is marked and submitted before the site
 * opens, and `pickReward` then claims.
 */
import { gameEvents } from '#engine/EventBus';
import { system } from '#engine/system';
import { Badge } from '#game/redpoint/badges';
import { BundleID } from '#main/core/assets/BundleID';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { Core } from '#main/core/Core';
import { isChannelListed } from '#main/core/config/platform';
import { ModuleBase } from '#main/core/ModuleBase';
import { GameTime } from '#main/core/time/GameTime';
import { DAY } from '#main/core/time/seconds';
import { lang } from '#main/lang/Language';
import {
  type SurveyEntries,
  type SurveyEntry,
  type SurveyReward,
  SurveyStatus,
  surveyTerms,
} from '#main/net/contracts/survey';
import { BUSY } from '#main/net/http/replyCodes';
import { MsgNames } from '#main/net/MsgNames';
import { NetworkClient } from '#main/net/NetworkClient';
import { ItemManager } from '#main/player/items/ItemManager';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import type { Reply } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { systemConfigs } from '#main/tables/initConfig';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

/**
 * An entry with all gaps filled. `remainSec` and `entryOpen` hold for the moment the record was
 * made and age afterwards, so `getSurveyDisplayItem` works them out again.
 */
export interface SurveyRecord extends Required<SurveyEntry> {
  id: string;
  remainSec: number;
  entryOpen: boolean;
  hasRedPoint: boolean;
}

/**
 * The entries may come under either name. `adopt` prefers `list`.
 */
type SurveyReply = Reply & { list?: SurveyEntries; surveys?: SurveyEntries };
type OnReply = (reply: SurveyReply) => void;
type OnInfo = (info: SurveyRecord[]) => void;

const FIRST = '1';
const SECOND = '2';
/**
 * A badge outside this map has no questionnaire, and `hasRedPointByRedId` answers false for it.
 */
const surveyOfBadge: Readonly<Partial<Record<Badge, string>>> = {
  [Badge.Survey]: FIRST,
  [Badge.SecondSurvey]: SECOND,
};
const UNKNOWN_COMMAND = ['func error', 'NOT FOUND PROTONAME'];

/**
 * Any id but '2' gets the terms of the first questionnaire.
 */
const termsOf = (id: string) => surveyTerms[id === SECOND ? 2 : 1];
const urlOf = (id: string): string => systemConfigs[termsOf(id).url];
/**
 * Includes the player's id, so that players who share a device keep separate marks. For player 7
 * and questionnaire 2, `survey_end_` becomes `survey_end_7_2`.
 */
const keyOf = (prefix: string, id: string): string => `${prefix}${SPlayer.Inst.id || 0}_${id}`;
/**
 * The start of the day is part of the key, so a tap counts for that day only and nothing has to be
 * reset.
 */
const tappedTodayKey = (id: string): string => `${keyOf('survey_entry_red_', id)}_${GameTime.TodayZeroSec}`;
const storedEnd = (id: string): number => Core.storage.getNumber(keyOf('survey_end_', id));
const hasJumped = (id: string): boolean => Core.storage.get(keyOf('survey_jumped_', id)) === '1';
const secondsUntil = (end: number): number => Math.max(0, end - GameTime.Now);

/**
 * An entry with a start but no end lasts one day from that start. With neither, the result is 0,
 * which the callers read as an unknown end.
 */
function endOf({ startTime, endTime }: SurveyEntry): number {
  return Number(endTime) || (Number(startTime) ? Number(startTime) + DAY : 0);
}

/** Runs the two questionnaires, which the player answers on an outside site. The second follows the first. */
export class SurveyMgr extends ModuleBase {
  /**
   * Replaced as a whole by `adopt`. A visit to a questionnaire that isn't in it adds a local
   * record.
   */
  info: SurveyRecord[] = [];
  /** The questionnaires that could show when the server last answered. */
  private heardFor = new Set<string>();
  /** The callers of the fetch in flight. */
  private waiting: { ok?: OnInfo; fail?: OnReply }[] = [];

  static get Instance(): SurveyMgr {
    return ModuleBase.instanceOf(SurveyMgr);
  }

  Init(): void {}

  // Settings

  isSwitchOn(id: string): boolean {
    // A missing setting counts as switched on.
    return Number(systemConfigs[termsOf(id).switch] ?? 1) === 1;
  }

  isChannelOpen(id: string): boolean {
    return isChannelListed(systemConfigs[termsOf(id).channels] ?? ['all']);
  }

  getUnlockLevel(id: string): number {
    return systemConfigs[termsOf(id).unlock];
  }

  getDefaultReward(id: string): SurveyReward[] {
    // A new array, so that a caller who adds or removes stacks doesn't change the terms. The
    // stacks themselves are shared.
    return [...termsOf(id).reward];
  }

  // State

  isSurvey1Ended(): boolean {
    const end = this.endTimeOf(FIRST);
    // An end of 0 is unknown, not past, so it doesn't open the second questionnaire.
    return this.isPicked(FIRST) || (end > 0 && end <= GameTime.Now);
  }

  /**
   * Covers the conditions that don't depend on this questionnaire's own end or claim. That is why
   * it can decide whether to fetch or to start a countdown before any end is known.
   */
  isBaseEntryOpen(id: string): boolean {
    return (
      this.isSwitchOn(id) &&
      this.isChannelOpen(id) &&
      (id !== SECOND || this.isSurvey1Ended()) &&
      hasPassed(this.getUnlockLevel(id))
    );
  }

  isEntryOpen(id: string): boolean {
    // An unknown end leaves 0 seconds and keeps the entry closed. Either `adopt` or
    // `ensureLocalCountdown` must have supplied an end first.
    return this.isBaseEntryOpen(id) && !this.isPicked(id) && this.getRemainSec(id) > 0;
  }

  getRemainSec(id: string): number {
    return secondsUntil(this.endTimeOf(id));
  }

  isSurveyClaimable(id: string): boolean {
    // A visit stored on this device is enough, even while the server's status still lags behind.
    return !this.isPicked(id) && (this.find(id)?.status === SurveyStatus.Claimable || hasJumped(id));
  }

  /** A reward waits, or the entry hasn't been tapped today. */
  hasRedPoint(id: string): boolean {
    return (
      this.isEntryOpen(id) && (this.isSurveyClaimable(id) || Core.storage.get(tappedTodayKey(id)) !== '1')
    );
  }

  hasRedPointByRedId(badge: Badge): boolean {
    const id = surveyOfBadge[badge];
    return !!id && this.hasRedPoint(id);
  }

  /** Whether a questionnaire could show and the server hasn't been heard since. */
  needsFetch(id: string): boolean {
    // `heardFor` stops repeated fetches for a questionnaire that the server left out of its
    // answer. One that opens later, for instance by a passed level, isn't in the set and is asked
    // for.
    return this.isBaseEntryOpen(id) && !this.find(id) && !this.heardFor.has(id);
  }

  getSurveyDisplayItem(id: string): SurveyRecord {
    const record = this.find(id);
    if (!record) return resolved(this.localRecord(id));
    return { ...resolved(record), remainSec: this.getRemainSec(id), entryOpen: this.isEntryOpen(id) };
  }

  // Actions

  markEntryClicked(id: string): void {
    Core.storage.set(tappedTodayKey(id), '1');
  }

  /** Without an end from the server, a questionnaire lasts one day from the first time its entry could show. */
  ensureLocalCountdown(id: string): void {
    // A stored end that has passed still counts as an end, so the day doesn't start over.
    if (this.isBaseEntryOpen(id) && !this.endTimeOf(id))
      Core.storage.set(keyOf('survey_end_', id), GameTime.Now + DAY);
  }

  /** The reward is claimable on this device from now on, whatever the server answers. */
  markSurveyJumped(id: string): void {
    // Must be stored before `resolved` runs below, since that function reads this mark to make the
    // record claimable.
    Core.storage.set(keyOf('survey_jumped_', id), '1');
    if (!this.find(id)) this.info.push(this.localRecord(id));
    this.info = this.info.map(resolved);
    // Sent before the submission, so that the button and badge change without waiting for the
    // server.
    gameEvents.emit('surveyRedUpdate');
    this.submitSurvey(id);
  }

  openSurveyUrl(id: string): void {
    // Without a link the method stops before the visit is marked, so a tap that leads nowhere
    // makes nothing claimable.
    const url = urlOf(id);
    if (!url) {
      TipsMgr.show('survey_no_url');
      return;
    }
    this.markSurveyJumped(id);
    system.openUrl(url);
  }

  openSurveyUI(surveyId: string): void {
    const item = this.getSurveyDisplayItem(surveyId);
    const onDone = () => gameEvents.emit('surveyRedUpdate');
    PoolSystem.Inst.getPrefab(BundleID.MorvBundle, UIe.Prefab.survey, (error) => {
      if (error) {
        console.error('[SurveyMgr] openSurveyUI fail', error);
        TipsMgr.show('survey_not_loaded');
      } else openPanel(UIe.Prefab.survey, { surveyId, item }, { onDone });
    });
  }

  // Requests

  fetchInfo(ok?: OnInfo, fail?: OnReply): void {
    // `push` returns the new length, so only the first caller, at 1, sends a request. Later
    // callers join it and are answered by the same reply.
    if (this.waiting.push({ ok, fail }) > 1) return;
    NetworkClient.DoGamePostAsync(MsgNames.survey_info, {}, (reply) => {
      // Emptied before the callbacks run, so that a caller who fetches again from its callback
      // starts a new request instead of joining a finished one.
      const callers = this.waiting.splice(0);
      if (reply.r === 0) {
        this.adopt(reply);
        for (const caller of callers) caller.ok?.(this.info);
        return;
      }
      // Without an answer the entries run on a local day, so they can still show. An end that is
      // already known stays.
      this.ensureLocalCountdown(FIRST);
      this.ensureLocalCountdown(SECOND);
      for (const caller of callers) caller.fail?.(reply);
    });
  }

  submitSurvey(surveyId: string, ok?: OnReply, fail?: OnReply): void {
    NetworkClient.DoGamePostAsync(MsgNames.survey_submit, { surveyId }, (reply) => {
      if (reply.r !== 0) return fail?.(reply);
      // Runs before `ok`, so that the caller reads the new state.
      this.adopt(reply);
      ok?.(reply);
    });
  }

  pickReward(surveyId: string, ok?: OnReply, fail?: OnReply): void {
    NetworkClient.DoGamePostAsync(MsgNames.survey_pick, { surveyId }, (reply) => {
      if (reply.r !== 0) {
        // The submission may have been lost. The next try then succeeds.
        if (hasJumped(surveyId)) this.submitSurvey(surveyId);
        return fail?.(reply);
      }
      // The items are updated before `adopt` emits its event and before `ok` runs, so both find
      // them in place.
      ItemManager.Instance.UpdateItems(reply.items);
      this.adopt(reply);
      ok?.(reply);
    });
  }

  /**
   * The reply's own text comes before the fallback. An unknown command is tested first, so the
   * text 'func error' reads as unsupported even if the code is `BUSY`.
   */
  formatApiError(reply: Partial<Reply> | undefined, fallback: string = lang.format('survey_failed')): string {
    const text = reply?.msg || fallback;
    if (UNKNOWN_COMMAND.includes(text)) return lang.format('survey_unsupported');
    if (reply?.r === BUSY || text === 'Before request not finish') return lang.format('survey_busy');
    return text;
  }

  private find(id: string): SurveyRecord | undefined {
    return this.info.find((record) => record.id === id);
  }

  private isPicked(id: string): boolean {
    const record = this.find(id);
    return !!record && (record.picked || record.status === SurveyStatus.Picked);
  }

  private endTimeOf(id: string): number {
    // The server's end comes first. A missing record or an end of 0 falls through to the stored
    // one.
    return this.find(id)?.endTime || storedEnd(id);
  }

  /**
   * The order matters. Whether the first has ended is settled while `info` still holds the old
   * records, then `info` is replaced and the ends are stored, and only then can `isBaseEntryOpen`
   * judge by the new state.
   */
  private adopt({ list, surveys }: SurveyReply): void {
    const entries = Object.values(list ?? surveys ?? []);
    const first = entries.find(({ id }) => String(id) === FIRST);
    // The second questionnaire's record depends on this. The new entry of the first decides if the
    // reply has one, otherwise what was known before.
    const hasFirstEnded = first
      ? !!first.picked || (endOf(first) > 0 && endOf(first) <= GameTime.Now)
      : this.isSurvey1Ended();
    this.info = entries.map((entry) => resolved(this.recordOf(entry, hasFirstEnded)));
    for (const { id, endTime, picked } of this.info) {
      // Keeps the end for later sessions and for a later reply that leaves the entry out.
      if (endTime > 0) Core.storage.set(keyOf('survey_end_', id), endTime);
      // The visit has served its purpose. If the mark stayed, the questionnaire would become
      // claimable again whenever its record is absent.
      if (picked) Core.storage.set(keyOf('survey_jumped_', id), '');
    }
    this.heardFor = new Set([FIRST, SECOND].filter((id) => this.isBaseEntryOpen(id)));
    gameEvents.emit('surveyRedUpdate');
  }

  /**
   * Ids and times are brought to text and numbers, so that comparisons with `FIRST` and `SECOND`
   * work. `picked` outranks `status`, and an empty reward list gives way to the default reward.
   */
  private recordOf(entry: SurveyEntry, hasFirstEnded: boolean): SurveyRecord {
    const id = String(entry.id);
    const endTime = endOf(entry);
    const remainSec = secondsUntil(endTime);
    return {
      id,
      unlockLevel: entry.unlockLevel ?? this.getUnlockLevel(id),
      startTime: Number(entry.startTime) || 0,
      endTime,
      remainSec,
      submitted: !!entry.submitted,
      picked: !!entry.picked,
      status: entry.picked ? SurveyStatus.Picked : (entry.status ?? SurveyStatus.NotSubmitted),
      url: entry.url || urlOf(id),
      reward: entry.reward?.length ? entry.reward : this.getDefaultReward(id),
      entryOpen: (id !== SECOND || hasFirstEnded) && !entry.picked && remainSec > 0,
      hasRedPoint: false,
    };
  }

  /** Stands in for a questionnaire that the server hasn't reported. */
  private localRecord(id: string): SurveyRecord {
    // Comes first, so that the end read next exists if the entry could show. Otherwise the end may
    // be 0, and the start then stays 0 too instead of falling a day below it.
    this.ensureLocalCountdown(id);
    const endTime = storedEnd(id);
    return this.recordOf({ id, endTime, startTime: endTime && endTime - DAY }, true);
  }
}

/** A questionnaire is claimable once the server or this device knows that the player went to it. */
function resolved(record: SurveyRecord): SurveyRecord {
  // `Picked` is final: a leftover visit or submission can't turn it back into a claim. A claimable
  // record is returned as a changed copy, any other as it is.
  const { id, status, submitted } = record;
  const isClaimable =
    status !== SurveyStatus.Picked && (status === SurveyStatus.Claimable || submitted || hasJumped(id));
  return isClaimable
    ? { ...record, status: SurveyStatus.Claimable, submitted: true, hasRedPoint: true }
    : record;
}
