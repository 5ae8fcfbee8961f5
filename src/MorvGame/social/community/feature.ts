import { gameEvents } from '#engine/EventBus';
import { AvyType } from '#game/activity/entries/AvyType';
import { type EntryRule, entryRules, popUp } from '#game/activity/entries/entryRules';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { GameCircleMgr } from '#game/social/community/GameCircleMgr';
import { InviteMgr } from '#game/social/community/InviteMgr';
import { type LateFetch, provide } from '#main/core/features';
import { UIe } from '#main/ui/RES';

type Manager = () => InviteMgr | GameCircleMgr;

const Badge = { invite: 41, gameCircle: 44 };

const invites = () => InviteMgr.Instance;
const circle = () => GameCircleMgr.Instance;

const lateFetch = (manager: Manager): LateFetch => ({
  needsInfo: () => manager().isEntryOpen(),
  fetchInfo: () => manager().fetchInfo(),
});

/** A successful fetch emits the manager's event, on which the button tests its rule again. */
const entry = (manager: Manager, panel: string): EntryRule => ({
  panel: popUp(panel),
  isShown: () => manager().isEntryOpen(),
  fetch(_again, isShown) {
    if (isShown && !manager().info) manager().fetchInfo();
  },
});

provide('invite', { ...lateFetch(invites), acceptPending: () => invites().tryAcceptPendingInvite() });
provide('gameCircle', lateFetch(circle));

entryRules[AvyType.Invite] = entry(invites, UIe.Prefab.wxInvite);
entryRules[AvyType.GameCircle] = entry(circle, UIe.Prefab.wxGameCircle);

redPoint.addRule(Badge.invite, () => invites().hasRedPoint());
redPoint.addRule(Badge.gameCircle, () => circle().hasRedPoint());
gameEvents.on('gameCircleRedUpdate', () => redPoint.updateRed(Badge.gameCircle));
