/*
 * Connects invitations and the game circle to the rest of the game: their late fetches, activity
 * buttons and badges. Both features go through the same two builders, lateFetch and entry. These
 * receive a function instead of a manager, so the manager is looked up when a result is called and
 * not while it is being built.
 */
import { gameEvents } from '#engine/EventBus';
import { type AvyBtnConfig, AvyBtnConfigs, popUp } from '#game/activity/entries/AvyBtnConfigs';
import { AvyType } from '#game/activity/entries/AvyType';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { GameCircleMgr } from '#game/social/community/GameCircleMgr';
import { InviteMgr } from '#game/social/community/InviteMgr';
import { type LateFetch, provide } from '#main/core/features';
import { UIe } from '#main/ui/RES';

type Manager = () => InviteMgr | GameCircleMgr;

const invites = () => InviteMgr.Instance;
const circle = () => GameCircleMgr.Instance;

const lateFetch = (manager: Manager): LateFetch => ({
  needsInfo: () => manager().isEntryOpen(),
  fetchInfo: () => manager().fetchInfo(),
});

/** A successful fetch emits the manager's event, on which the button tests its rule again. */
const entry = (manager: Manager, panel: string): AvyBtnConfig => ({
  panel: popUp(panel),
  isShown: () => manager().isEntryOpen(),
  fetch(_again, isShown) {
    // Held info stops a further fetch. Without that test, the event after a fetch could start the
    // next one, as it makes the button test its rule again.
    if (isShown && !manager().info) manager().fetchInfo();
  },
});

// Invitations add a third function, which binds a code that came with the launch.
provide('invite', { ...lateFetch(invites), acceptPending: () => invites().tryAcceptPendingInvite() });
provide('gameCircle', lateFetch(circle));

AvyBtnConfigs[AvyType.Invite] = {
  button: { name: 'invite_title', icon: 'invite', redId: Badge.Invites, sortIndex: 11 },
  ...entry(invites, UIe.Prefab.wxInvite),
};
AvyBtnConfigs[AvyType.GameCircle] = {
  button: { name: 'circle_club_title', icon: 'gameCircle', redId: Badge.GameCircle, sortIndex: 13 },
  ...entry(circle, UIe.Prefab.wxGameCircle),
};

redPoint.addRule(Badge.Invites, () => invites().hasRedPoint());
redPoint.addRule(Badge.GameCircle, () => circle().hasRedPoint());
// This also runs when the mini game returns to the foreground, since GameCircleMgr emits the event
// then.
gameEvents.on('gameCircleRedUpdate', () => redPoint.updateRed(Badge.GameCircle));
