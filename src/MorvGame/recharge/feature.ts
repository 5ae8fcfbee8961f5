import { PUSHED_PACKS_BADGE, SmartGiftPushMgr } from '#game/recharge/push/SmartGiftPushMgr';
import { recharge } from '#game/recharge/RechargeManager';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { managerStarts } from '#main/ui/managerStarts';

managerStarts['RechargeManager.start'] = () => recharge.start();
redPoint.addRule(PUSHED_PACKS_BADGE, () => SmartGiftPushMgr.Instance.hasRedPoint());
