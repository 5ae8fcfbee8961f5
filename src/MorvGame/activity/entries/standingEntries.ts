/*
 * Decides for each entry button outside the calendar whether it shows, what data it asks for and
 * what a tap does. The longer rules stand as constants above the table, and the two survey entries
 * share one builder that differs only by id. A rule's `prepare` comes before its `isShown`, and
 * its `fetch` is handed a callback that has the test repeated once data is there. The rules keep
 * no state of their own, since records, countdowns and clicks live in the managers.
 */
import { gameEvents } from '#engine/EventBus';
import { AvyType } from '#game/activity/entries/AvyType';
import { type EntryRule, popUp, reaches, screen } from '#game/activity/entries/entryRules';
import { HundredEventState } from '#game/activity/hundredEvent';
import { SpecialActivityMgr } from '#game/activity/SpecialActivityMgr';
import { SurveyMgr } from '#game/activity/survey/SurveyMgr';
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { FactoryMgr } from '#game/castle/workshop/FactoryMgr';
import { SmartGiftPushMgr } from '#game/recharge/push/SmartGiftPushMgr';
import { ShopManager } from '#game/shop/ShopManager';
import { weaponPurchase } from '#game/shop/side/weaponGift';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { isChannelListed } from '#main/core/config/platform';
import { GameTime } from '#main/core/time/GameTime';
import { newPlayerDiscountsConfig, systemConfigs } from '#main/tables/initConfig';
import { UIe } from '#main/ui/RES';

/**
 * The managers are looked up when a rule runs, so loading this module doesn't touch their
 * instances.
 */
const tasks = () => TaskMgr.Instance;
const special = () => SpecialActivityMgr.Instance;
const surveys = () => SurveyMgr.Instance;
const pushedPacks = () => SmartGiftPushMgr.Instance;

/** The seven-day challenge's screen also carries the hundred event. */
const challenge: EntryRule = {
  panel: screen(UIe.Prefab.sevenDaysTask),
  // Either half is enough. The hundred event counts unless it is `ended`, so a state of `absent`
  // shows the button too.
  isShown: () =>
    (reaches(systemConfigs.Sevendays_open) && !!tasks().isSevenActivity()) ||
    (reaches(systemConfigs.hundredevent_open) && special().getHundredeventOpen() !== HundredEventState.ended),
  // Ignores `isShown`, because one half can show the button while the other still lacks its data.
  // Both requests may go out in one call, and each has the test repeated on its own.
  fetch(again) {
    if (reaches(systemConfigs.Sevendays_open) && tasks().isSevenActivity() === 0)
      tasks().task_seven_day_task(again);
    if (special().lacksHundredStage()) special().sendGetHundredevent(again);
  },
};

const newPlayerOffers: EntryRule = {
  panel: popUp(UIe.Prefab.xsth),
  // Starts the countdown once, when the player reaches the closing level. This runs before every
  // test, so without the check for an existing `endTime` the deadline would keep moving away. A
  // missing record becomes one that holds just `endTime`.
  prepare() {
    const record = special().NewPlayerDiscounts;
    if (record?.endTime !== undefined || !reaches(systemConfigs.NewPlayerDiscounts_end)) return;
    special().NewPlayerDiscounts = {
      ...record,
      endTime: GameTime.Now + systemConfigs.NewPlayerDiscounts_Duration,
    };
  },
  isShown() {
    const record = special().NewPlayerDiscounts;
    // The opening level matters only while there is no record.
    if (!record && !reaches(systemConfigs.NewPlayerDiscounts_open)) return false;
    // A record without an `endTime` has no running countdown and can't expire here.
    if (record?.endTime !== undefined && record.endTime < GameTime.Now) return false;
    // Only the table's last offer is tested: once it is picked the entry goes, whatever the state
    // of the earlier ones. An empty table hides the entry.
    const last = newPlayerDiscountsConfig.GetArrConfig().at(-1);
    return !!last && !special().getXSTHPicked(last._id);
  },
};

const signIn: EntryRule = {
  panel: screen(UIe.Prefab.fourteenSignTask),
  isShown: () => tasks().isFourteenSignEntryOpen(),
  fetch(again) {
    // The fetch's answer is a trigger itself, and a throttled fetch answers at once.
    if (reaches(systemConfigs.NewPlayerSignIn_open) && !tasks().FourteenSign) tasks().getFourteenSign(again);
  },
};

const offersCheckIn = () => isChannelListed(systemConfigs.TikTok_Newplayer_CheckIn_Channel);

const checkIn: EntryRule = {
  panel: popUp(UIe.Prefab.xrhl),
  isShown: () => offersCheckIn() && tasks().getXrhlOpen(),
  fetch(again, isShown) {
    // A `startTime` shows that the record is here, so an entry that is hidden in spite of it isn't
    // fetched again.
    if (!isShown && offersCheckIn() && !tasks().NewplayerCheckIn.startTime) tasks().sendGetXrhlInfo(again);
  },
};

const survey = (id: string): EntryRule => ({
  prepare: () => surveys().ensureLocalCountdown(id),
  isShown: () => surveys().isEntryOpen(id),
  fetch(again) {
    // Both callbacks are `again`, so the test is repeated whichever of them runs.
    if (surveys().needsFetch(id)) surveys().fetchInfo(again, again);
  },
  // There is no `panel`, so the tap opens the survey itself. The click is recorded before the
  // event goes out, so that listeners already find it.
  onTap() {
    surveys().ensureLocalCountdown(id);
    surveys().markEntryClicked(id);
    gameEvents.emit('surveyRedUpdate');
    surveys().openSurveyUI(id);
  },
  remaining: () => surveys().getRemainSec(id),
  onExpired: () => gameEvents.emit('surveyRedUpdate'),
});

/** The rules of the entries that don't belong to an event of the calendar. */
export const standingEntries: Partial<Record<AvyType, EntryRule>> = {
  [AvyType.Activity]: {
    panel: screen(UIe.Prefab.activityUI),
    isShown: () => FactoryMgr.Instance.isEeventLocking(),
  },
  [AvyType.Wishtree]: { panel: screen(UIe.Prefab.wishtree), isShown: () => DebugSwitch.isShowGM },
  [AvyType.Mcard]: {
    panel: screen(UIe.Prefab.monthCardPop),
    isShown: () => FactoryMgr.Instance.isThLocking(),
  },
  [AvyType.Seven]: challenge,
  [AvyType.sysOpen]: { panel: popUp(UIe.Prefab.SysOpenUI), isShown: () => true },
  [AvyType.th]: {
    panel: popUp('shop/teHuiShop'),
    // Hides only when the pack is both bought and picked. A bought pack with its reward still
    // waiting keeps the entry, and so does a missing pack.
    isShown() {
      const pack = weaponPurchase();
      return reaches(systemConfigs.WeaponGiftpack_unlock) && !(pack?.isBuy && pack.isPicked);
    },
  },
  [AvyType.fg]: {
    panel: popUp(UIe.Prefab.firstGift),
    isShown: () =>
      reaches(systemConfigs.First_Charge_Unlocking) && !ShopManager.Instance.getFirstGiftSalesIsWC(),
  },
  [AvyType.xsth]: newPlayerOffers,
  [AvyType.FourteenSign]: signIn,
  [AvyType.xrhl]: checkIn,
  [AvyType.Survey]: survey('1'),
  [AvyType.Survey2]: survey('2'),
  [AvyType.tslb]: {
    panel: popUp(UIe.Prefab.tslbUI),
    prepare: (button) => pushedPacks().registerEntryNode(button),
    isShown: () => pushedPacks().hasEntryVisible(),
    // Expired sessions are dealt with first, so that the seconds are read from the state after
    // that.
    remaining() {
      pushedPacks().tickExpiredSessions();
      return pushedPacks().getEntryRemainSec();
    },
    onExpired: () => gameEvents.emit('tslbRedUpdate'),
  },
};
