/*
 * Keeps the skill research's record up to date, sends its commands and works out its badges. The
 * record itself lives in ActivityMgr, and getData and setData are the way to it here. Each command
 * goes through withRun, which supplies the current run's id or refuses; its reply replaces the
 * record before the caller is called back. Claims, draws and refreshed points then announce a
 * change, so that listeners can update their badges.
 */
import { ActivityMgr } from '#game/activity/ActivityMgr';
import { failing } from '#game/activity/replies';
import { owned } from '#game/city/items/purse';
import { showGains, takeGains } from '#game/city/rewards/showGains';
import { drawsLeft, packsOf, pointProgress } from '#game/events/research/researchRules';
import { isFree, offersLeft } from '#game/events/shared/eventOffers';
import { Core } from '#main/core/Core';
import { ModuleBase } from '#main/core/ModuleBase';
import { GameTime } from '#main/core/time/GameTime';
import { EVENT_OVER, type ResearchRecord } from '#main/net/contracts/calendar';
import {
  LevelReward,
  type ResearchReply,
  SKILL_RESEARCH,
  type WheelResult,
} from '#main/net/contracts/research';
import { MsgNames } from '#main/net/MsgNames';
import { NetworkClient } from '#main/net/NetworkClient';
import { postOnce } from '#main/net/spendGuard';
import { Item } from '#main/player/items/Item';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import type { RewardFields } from '#main/player/records';
import { systemConfigs } from '#main/tables/initConfig';

/**
 * The server time that must have passed since the last successful fetch before getInfo fetches
 * again.
 */
const REFETCH_SECONDS = 5;

type Done = () => void;

/** The skill research's record, commands and badges. The commands call back on a refusal too. */
export class SkillResearchActivityMgr extends ModuleBase {
  /** The server time of the last successful fetch. */
  lastReq: number | undefined;

  static get Instance(): SkillResearchActivityMgr {
    return ModuleBase.instanceOf(SkillResearchActivityMgr);
  }

  getData(): ResearchRecord | undefined {
    return ActivityMgr.Instance.SkillResearch[SKILL_RESEARCH]?.[0];
  }

  setData(record: ResearchRecord | undefined): void {
    // Replaces a record that is already filed and never files a first one. A reply without a
    // record leaves the old one in place.
    if (record && this.getData()) ActivityMgr.Instance.SkillResearch[SKILL_RESEARCH][0] = record;
  }

  isOpen(): boolean {
    const isFiled = Object.keys(ActivityMgr.Instance.SkillResearch).length > 0;
    // A record without a finish counts as open without end. The moment of the finish still belongs
    // to the event: with a finish of 100 it is open at 100 and over at 101.
    return isFiled && (this.getData()?.finish ?? Infinity) >= GameTime.Now;
  }

  get isAvailable(): boolean {
    return this.isOpen() && hasPassed(systemConfigs.SkillResearch_unlock);
  }

  /**
   * Nothing is marked while the event is closed or still locked by level; after that, one reason
   * out of three is enough.
   */
  showRed(): boolean {
    return this.isAvailable && (this.showRedDraw() || this.showRedShop() || this.showRedActivity());
  }

  showRedDraw(): boolean {
    const record = this.getData();
    // Tickets alone aren't enough: once the draws are used up, the badge goes out even if some are
    // left over.
    return !!record && owned(Item.researchTickets) > 0 && drawsLeft(record) > 0;
  }

  showRedShop(): boolean {
    const record = this.getData();
    return !!record && packsOf(record.activityId).some((pack) => isFree(pack) && offersLeft(pack) > 0);
  }

  showRedActivity(): boolean {
    const record = this.getData();
    return !!record && pointProgress(record).claimable > 0;
  }

  /** Fetches one run, or all events. Soon after a successful fetch it does nothing and doesn't call back. */
  getInfo(typ?: string, done?: Done): void {
    // After a fetch at 100, a call at 105 is ignored and one at 106 goes out. A caller that needs
    // done to run can't rely on it here.
    if (this.lastReq === undefined || GameTime.Now - this.lastReq > REFETCH_SECONDS) this.fetch(typ, done);
  }

  /** Fetches the activity points, which the server counts inside the commands of the daily tasks. */
  refreshPoints(): void {
    const typ = this.getData()?.activityGmId;
    // Calls fetch directly, past the waiting time of getInfo, because the points may have changed
    // right after the last fetch.
    if (typ && this.isAvailable) this.fetch(typ, announceChange);
  }

  /** Skill 0 clears the target. */
  sendChangeSkill(skillId: number, done?: Done): void {
    this.withRun(done, (typ, refused) => {
      // The record is replaced first, so both the callback and the event's listeners read the new
      // target.
      const onChanged = (reply: ResearchReply) => {
        this.setData(reply.SkillResearch);
        done?.();
        Core.message.dispatchEvent('SkillResearchUpdateSkill');
      };
      postOnce(MsgNames.task_selectSkillResearch, { typ, skillId }, onChanged, refused);
    });
  }

  /** The caller opens the rewards when its wheel has stopped. */
  draw(count = 1, done?: (results?: WheelResult[], openRewards?: Done) => void): void {
    this.withRun(done, (typ, refused) =>
      postOnce(
        MsgNames.task_drawSkillResearchWheel,
        { typ, count },
        (reply) => {
          this.setData(reply.SkillResearch);
          // The gains are taken from the reply now, but shown only when the caller runs the
          // function it is given. That keeps the result from appearing before the wheel stops.
          const gains = takeGains(reply);
          done?.(reply.WheelList, () => showGains(reply, gains));
          announceChange();
        },
        refused,
      ),
    );
  }

  getActivityReward(done?: Done): void {
    this.withRun(done, (typ, refused) =>
      postOnce(MsgNames.task_pickSkillResearchActivity, { typ }, this.onClaimed(done), refused),
    );
  }

  /**
   * Despite its name, isFree is a LevelReward value that selects the reward to claim, and it
   * defaults to the paid one.
   */
  sendPickReward(SkillResearchLvId: string, isFree: number = LevelReward.paid, done?: Done): void {
    this.withRun(done, (typ, refused) => {
      const claim = { typ, SkillResearchLvId, isFree };
      postOnce(MsgNames.task_pickSkillResearchLv, claim, this.onClaimed(done), refused);
    });
  }

  private fetch(typ: string | undefined, done: Done | undefined): void {
    NetworkClient.DoGamePostAsync(MsgNames.task_getCustomActivity, typ ? { typ } : {}, (reply) => {
      // A failed reply leaves lastReq as it was, so the next getInfo isn't held back by it. The
      // callback doesn't run in that case.
      if (reply.r !== 0) return;
      this.lastReq = GameTime.Now;
      // With a typ, only that run's record is replaced. Without one, the whole set of events goes
      // to ActivityMgr.
      if (typ) this.setData(reply.CustomActivity[typ] as ResearchRecord | undefined);
      else ActivityMgr.Instance.getData(reply.CustomActivity);
      done?.();
    });
  }

  /** Sends a command for the current run. Without one, the event counts as over. */
  private withRun(
    done: Done | undefined,
    send: (typ: string, refused: (code: number) => void) => void,
  ): void {
    // The same refusal handler serves both cases, the missing run here and a refusal by the server
    // later, so the caller's done is treated alike in each.
    const refused = failing(done);
    const record = this.getData();
    if (record) send(record.activityGmId, refused);
    else refused(EVENT_OVER);
  }

  /**
   * Builds the reply handler that both kinds of claim share. The change is announced last, after
   * the record is stored and the caller has reacted, so badges are worked out from the new record.
   */
  private onClaimed(done: Done | undefined) {
    return (reply: ResearchReply & RewardFields): void => {
      this.setData(reply.SkillResearch);
      showGains(reply);
      done?.();
      announceChange();
    };
  }
}

/**
 * Tells listeners that the research's badges may have changed. It carries no data, so they have to
 * ask the manager again.
 */
export function announceChange(): void {
  Core.message.dispatchEvent('SkillResearchUpdateRed');
}
