/*
 * Supplies sample views of the invitation panel with invented friends and tasks. openWithFriends
 * opens the panel, waits for fetches and then overwrites the manager's held info; openAtTasks
 * builds on it and selects the second tab.
 */
import { gameEvents } from '#engine/EventBus';
import { Toggle } from '#engine/widgets/Toggle';
import { InviteMgr } from '#game/social/community/InviteMgr';
import { Core } from '#main/core/Core';
import { InviteTaskStatus } from '#main/net/contracts/community';
import { SPlayer } from '#main/player/SPlayer';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import type { ScreenSamples } from '#main/ui/ScreenSample';

/** The sample player has invited nobody, so friends are added once the panel's own fetch is answered. */
async function openWithFriends(): Promise<void> {
  openPanel(UIe.Prefab.wxInvite);
  // The rounds run one after the other. A reply that came after the changes below would replace
  // the friends, as it builds a new list.
  for (let fetches = 0; fetches < 2; fetches++) await new Promise((ok) => InviteMgr.Instance.fetchInfo(ok));
  const info = InviteMgr.Instance.info!;
  // The levels come out as 12, 8 and 4, the best levels as 7, 4 and 1.
  info.inviteeList = ['Merlin', '小法师', ''].map((name, i) => ({
    name,
    avatar: SPlayer.Inst.playerInfo.avatar,
    accountId: name,
    level: 12 - i * 4,
    max_level: 7 - i * 3,
  }));
  // This needs at least two held tasks, because Object.assign throws on undefined.
  Object.assign(info.taskList[0], { progress: 1, status: InviteTaskStatus.Picked });
  Object.assign(info.taskList[1], { progress: 1, status: InviteTaskStatus.Claimable });
  // The info was changed in place, so the panel redraws only on this event.
  gameEvents.emit('inviteRedUpdate');
}

async function openAtTasks(): Promise<void> {
  await openWithFriends();
  Core.gui.popup.find('tab2')!.getComponent(Toggle)!.isChecked = true;
}

export const samples: ScreenSamples = {
  wxInvite: [{ open: openWithFriends }, {}, { open: openAtTasks }],
};
