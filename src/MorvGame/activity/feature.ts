/*
 * Plugs the activity feature into the registries of the program: manager starts, entry buttons,
 * order bookings and badges. Importing the module only registers functions, which their registries
 * call later. The bookings and badge rules work on the records that `SpecialActivityMgr` holds.
 */
import { ActivityMgr } from '#game/activity/ActivityMgr';
import { ActivityView } from '#game/activity/entries/ActivityView';
import { AvyBtnConfigs } from '#game/activity/entries/AvyBtnConfigs';
import { AvyType } from '#game/activity/entries/AvyType';
import { SpecialActivityMgr } from '#game/activity/SpecialActivityMgr';
import { hasClaimable } from '#game/activity/tasks/taskStates';
import { orderBookings } from '#game/recharge/orderBookings';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { provide } from '#main/core/features';
import { ProductType } from '#main/net/contracts/orders';
import { aprilFoolDayGuaranteedConfig } from '#main/tables/initConfig';
import { managerStarts } from '#main/ui/managerStarts';

const special = () => SpecialActivityMgr.Instance;

managerStarts['SpecialActivityMgr.Init'] = () => special().Init();
managerStarts['ActivityMgr.Init'] = () => ActivityMgr.Instance.Init();

provide('activityEntries', {
  // Reads the configs on each call, so entries that other modules add before then are included.
  // One without a `sortIndex` is left out, while a `sortIndex` of 0 counts.
  list: () =>
    Object.entries(AvyBtnConfigs).flatMap(([avyType, { button: { sortIndex, onTop = false } = {} }]) =>
      sortIndex === undefined ? [] : [{ avyType, sortIndex, onTop }],
    ),
  addView(button, { avyType, sortIndex }) {
    // The key is a string here, so '10' is turned into a number and gives `entry_yrj`. A number
    // without an enum name is used as it is.
    button.name = `entry_${AvyType[Number(avyType)] ?? avyType}`;
    // The fields arrive after `addComponent` has returned, so code that runs inside that call
    // can't read them yet.
    Object.assign(button.addComponent(ActivityView), { avyType, sortIndex });
  },
});

orderBookings[ProductType.NewPlayerDiscount] = (id) => special().markOfferTaken(id);
orderBookings[ProductType.CarnivalSign] = () => {
  const { SevenCarnival, SevenCarnivalType } = special();
  const sign = SevenCarnivalType && SevenCarnival?.[SevenCarnivalType];
  if (sign) sign.isPaid = true;
};
// Counts the purchase in a new `buyList`: the first of an id gives 1, the next 2. Without a record
// nothing is booked.
orderBookings[ProductType.AprilFoolDayShop] = (id) => {
  const event = special().AprilFoolDay;
  if (event) event.buyList = { ...event.buyList, [id]: { id, count: (event.buyList?.[id]?.count ?? 0) + 1 } };
};

redPoint.addRule(
  Badge.NewYear,
  () => special().nafuSignRed() || special().nafuPickZiRed(1) || special().nafuPickZiRed(2),
);
redPoint.addRule(Badge.Lanterns, () => special().LanternSignRed() || special().LanternPickZiRed());
redPoint.addRule(Badge.AprilFools, () => {
  const { Guaranteed = {}, drawCount = 0, taskList } = special().AprilFoolDay ?? {};
  // Only the first guaranteed reward not yet taken is compared, which relies on the rows rising by
  // `extractNum`. If it needs 10 draws, 12 draws light the badge and 9 don't.
  const next = aprilFoolDayGuaranteedConfig.GetArrConfig().find(({ _id }) => !(_id in Guaranteed));
  return (!!next && next.extractNum <= drawCount) || hasClaimable(taskList);
});
redPoint.addRule(Badge.Darkmoon, () => special().showYrjRed());
redPoint.addRule(Badge.HundredEvent, () => special().getHundredeventRed());
