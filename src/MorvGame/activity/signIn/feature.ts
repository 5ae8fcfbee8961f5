import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { orderBookings } from '#game/recharge/orderBookings';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { ProductType } from '#main/net/contracts/orders';

redPoint.addRule(Badge.FourteenDays, () => TaskMgr.Instance.fourteenShowRed());
redPoint.addRule(Badge.NewcomerGifts, () => TaskMgr.Instance.getXrhlRed());

orderBookings[ProductType.SevenDaysSign] = () => {
  TaskMgr.Instance.SevenDaysSign.isPaid = true;
};
