/*
 * Registers the two newcomer sign-ins as entry buttons with their badges, and books the paid lane
 * of the weekly sign-in. All of it happens on import, while the functions ask `TaskMgr` only when
 * they are called.
 */
import { AvyBtnConfigs, popUp, screen } from '#game/activity/entries/AvyBtnConfigs';
import { AvyType } from '#game/activity/entries/AvyType';
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { orderBookings } from '#game/recharge/orderBookings';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { isChannelListed } from '#main/core/config/platform';
import { Caption, captionKey } from '#main/lang/codeTexts/Caption';
import { ProductType } from '#main/net/contracts/orders';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { systemConfigs } from '#main/tables/initConfig';
import { UIe } from '#main/ui/RES';

const tasks = () => TaskMgr.Instance;
const offersCheckIn = () => isChannelListed(systemConfigs.TikTok_Newplayer_CheckIn_Channel);

// The `sortIndex` is needed, since the list of entries leaves out a config without one.
AvyBtnConfigs[AvyType.FourteenSign] = {
  button: {
    name: captionKey(Caption.welcomeGifts),
    icon: 'new_sign',
    redId: Badge.FourteenDays,
    sortIndex: 1,
    onTop: true,
  },
  panel: screen(UIe.Prefab.fourteenSignTask),
  isShown: () => tasks().isFourteenSignEntryOpen(),
  fetch(again) {
    // The fetch's answer is a trigger itself, and a throttled fetch answers at once.
    if (hasPassed(systemConfigs.NewPlayerSignIn_open) && !tasks().FourteenSign)
      tasks().getFourteenSign(again);
  },
};

AvyBtnConfigs[AvyType.xrhl] = {
  button: {
    name: captionKey(Caption.newbieGift),
    icon: 'xrhl',
    redId: Badge.NewcomerGifts,
    sortIndex: 8,
    onTop: true,
  },
  panel: popUp(UIe.Prefab.xrhl),
  // The channel is tested here and in `fetch`, so an unlisted channel neither shows the entry nor
  // sends a request.
  isShown: () => offersCheckIn() && tasks().getXrhlOpen(),
  fetch(again, isShown) {
    // Asks only while no `startTime` is known, so a check-in that is hidden for another reason
    // isn't fetched at every trigger.
    if (!isShown && offersCheckIn() && !tasks().NewplayerCheckIn.startTime) tasks().sendGetXrhlInfo(again);
  },
};

redPoint.addRule(Badge.FourteenDays, () => tasks().fourteenShowRed());
redPoint.addRule(Badge.NewcomerGifts, () => tasks().getXrhlRed());

// Sets the flag that the weekly rows read as `isPaid`. It redraws nothing, so a visible row keeps
// its lock until its next `show`.
orderBookings[ProductType.SevenDaysSign] = () => {
  tasks().SevenDaysSign.isPaid = true;
};
