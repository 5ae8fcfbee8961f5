import { FundMgr } from '#game/recharge/funds/FundMgr';
import { orderBookings } from '#game/recharge/orderBookings';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { ProductType } from '#main/net/contracts/orders';
import { managerStarts } from '#main/ui/managerStarts';

managerStarts['FundMgr.Init'] = () => FundMgr.Instance.Init();
redPoint.addRule(Badge.Funds, () => FundMgr.Instance.hasCanReceive());

// An order that is confirmed after a restart has no buyer left to call back.
orderBookings[ProductType.Fund] = (id) => FundMgr.Instance.announcePurchase(id);
