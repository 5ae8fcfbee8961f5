import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { orderBookings } from '#game/recharge/orderBookings';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { ProductType } from '#main/net/contracts/orders';

const Badge = { fourteenDays: 38, checkIn: 40 } as const;

redPoint.addRule(Badge.fourteenDays, () => TaskMgr.Instance.fourteenShowRed());
redPoint.addRule(Badge.checkIn, () => TaskMgr.Instance.getXrhlRed());

orderBookings[ProductType.SevenDaysSign] = () => {
  TaskMgr.Instance.SevenDaysSign.isPaid = true;
};
