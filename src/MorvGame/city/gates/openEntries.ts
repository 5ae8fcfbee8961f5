import { isOfferPageOpen, OfferPage } from '#game/recharge/pass/offerPages';
import { EVENT_PAGE_TABS } from '#main/player/progress/eventPageTabs';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { systemConfigs } from '#main/tables/initConfig';

/** Whether the player has unlocked the daily or the weekly tasks. */
export const areTasksOpen = (): boolean =>
  hasPassed(systemConfigs.DailyTask_open) || hasPassed(systemConfigs.WeeklyTask_open);

/** Whether the player has unlocked any tab of the event page. */
export const isEventPageOpen = (): boolean => EVENT_PAGE_TABS.some((name) => hasPassed(systemConfigs[name]));

/** Whether the player has unlocked any page of the special offers. */
export const areSpecialOffersOpen = (): boolean => Object.values(OfferPage).some(isOfferPageOpen);
