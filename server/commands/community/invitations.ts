/*
 * Lets a newcomer bind a friend's invite code, rewards both by mail, and pays the inviter for
 * tasks that count how far the invited friends have come. Binding changes two records: the
 * newcomer keeps the bound code, and the inviter's `invitees` gains the newcomer's account. Task
 * progress isn't stored but counted from the invitees' present cards at each request; only the
 * picked rewards are remembered.
 */
import { DAY } from '#main/core/time/seconds';
import {
  type Invitee,
  InviteGoal,
  InviteRefusal,
  InviteTaskStatus,
  inviteContracts,
} from '#main/net/contracts/community';
import type { Keyed } from '#main/player/records';
import type { Call } from '#server/Call';
import { implement, openFrom } from '#server/commands/command';
import { inviteTasks } from '#server/content/inviteTasks';
import { family } from '#server/family';
import { claimOnce } from '#server/player/guards';
import { grant } from '#server/player/items';
import { sendMail } from '#server/player/mail';
import { passedBy } from '#server/player/social';
import { demand, ReplyCode } from '#server/Refusal';

declare module '#server/player/PlayerState' {
  interface PlayerState {
    invitations: {
      /** When the period for binding a friend's code began. */
      since: number;
      /** The accounts that bound this player's code. */
      invitees: string[];
      picked: Keyed<boolean>;
    };
  }
}

/** Later friends still get their own reward, but aren't listed. */
const MOST_INVITEES = 50;

/** Leaves out 0, O, 1 and I, which are easily mistyped. */
const LETTERS = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789';

/** A code spells the player's id, so it never changes. */
const codeOf = (id: number): string =>
  Array.from(id.toString(LETTERS.length), (digit) => LETTERS[Number.parseInt(digit, LETTERS.length)]).join(
    '',
  );

/**
 * Reads the code as a number in base 32, the count of LETTERS: "DE" is 3 * 32 + 4 = 100. Spelling
 * the number again rejects whatever codeOf wouldn't produce, such as an unknown letter (indexOf
 * gives -1), a leading "A" (a zero) or an empty code. The safe integer check refuses codes too
 * long to be computed exactly.
 */
function ownerOf(code: string, call: Call): string | undefined {
  const id = Array.from(code).reduce((sum, letter) => sum * LETTERS.length + LETTERS.indexOf(letter), 0);
  return Number.isSafeInteger(id) && codeOf(id) === code ? call.accountOf(id) : undefined;
}

const isOn = ({ tables }: Call): boolean => tables.setting('Invite_Switch', 1) === 1;

function inviteesOf(call: Call): Required<Invitee>[] {
  return call.player.invitations.invitees.flatMap((accountId) => {
    const card = call.card(accountId);
    // An account without a card is left out, so it counts towards no task either.
    if (!card) return [];
    const { name, level, avatar, frame } = card;
    return { accountId, name, level, avatar, frame, max_level: passedBy(call, accountId) };
  });
}

function tasksOf({ player }: Call, invitees: readonly Required<Invitee>[]) {
  const taskList = inviteTasks.map((task) => {
    const measure = task.taskType === InviteGoal.campaign ? 'max_level' : 'level';
    // For a task that wants 3 friends at level 20, friends at levels 25, 20 and 8 give 2, so the
    // task is not met. The progress below is capped at `inviteCount`, so 5 such friends would show
    // as 3.
    const reached = invitees.filter((invitee) => invitee[measure] >= task.targetValue).length;
    const open = reached >= task.inviteCount ? InviteTaskStatus.Claimable : InviteTaskStatus.NotMet;
    const status = player.invitations.picked[task.id] ? InviteTaskStatus.Picked : open;
    return { ...task, status, progress: Math.min(reached, task.inviteCount) };
  });
  return { taskList, hasRedPoint: taskList.some(({ status }) => status === InviteTaskStatus.Claimable) };
}

const commands = implement(inviteContracts, {
  global_invite_info: (_, call) => {
    const inviteeList = inviteesOf(call);
    return { inviteCode: codeOf(call.player.character.id), inviteeList, ...tasksOf(call, inviteeList) };
  },

  global_invite_accept: (data, call) => {
    const { player, tables, clock } = call;
    const inviteCode = data.inviteCode.trim().toUpperCase();
    const owner = ownerOf(inviteCode, call);
    // The period starts with the `since` that `begin` sets. A request at the exact deadline is
    // already late.
    const deadline = player.invitations.since + tables.setting('Invite_timelimit', 7) * DAY;
    demand(isOn(call), InviteRefusal.off, 'Invitations are switched off');
    demand(!player.character.global.inviteAccept, InviteRefusal.bound, 'A code is bound already');
    demand(owner !== player.account, InviteRefusal.own, 'This is your own code');
    // This is the inviter's own record, which the lines below change along with the caller's.
    const inviter = owner && call.other(owner);
    demand(inviter, InviteRefusal.unknown, 'There is no such code');
    demand(clock.now < deadline, InviteRefusal.late, 'The time for binding a code has passed');

    // This entry is what the check for a bound code looks at, so a player can bind one code only.
    player.character.global.inviteAccept = { acceptTime: clock.now, inviteCode };
    sendMail(player, call, 'INVITE_ACCEPTED_MAIL', { items: tables.settingStacks('Invite_Rewards') });
    const { invitees } = inviter.invitations;
    // The length is compared before the newcomer is added. With a limit of 3, the friends who find
    // 0, 1 or 2 invitees earn the inviter a mail, and the fourth doesn't. The default of 0 sends
    // none.
    if (invitees.length < tables.setting('Invite_number', 0))
      sendMail(inviter, call, 'INVITE_FRIEND_MAIL', { items: tables.settingStacks('Invite_Rewards1') });
    if (invitees.length < MOST_INVITEES) invitees.push(player.account);
  },

  global_invite_pick_reward: ({ taskId }, call) => {
    demand(isOn(call), ReplyCode.Locked, 'Invitations are switched off');
    const invitees = inviteesOf(call);
    const task = tasksOf(call, invitees).taskList.find(({ id }) => id === taskId);
    // A picked task passes this check too, and is left to claimOnce.
    demand(
      task && task.status !== InviteTaskStatus.NotMet,
      ReplyCode.NotPossible,
      'The task is not finished',
    );
    claimOnce(call.player.invitations.picked, taskId, true);
    grant(call, task.reward);
    return tasksOf(call, invitees);
  },
});

export default family({
  // A newcomer's first login accepts the invitation that led to it.
  commands: openFrom('Invite_unlock', commands, 'global_invite_info', 'global_invite_accept'),
  blank: { invitations: { since: 0, invitees: [], picked: {} } },
  begin({ invitations }, { clock }) {
    invitations.since = clock.now;
  },
});
