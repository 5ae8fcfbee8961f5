/*
 * Handles friend requests, friendships and the daily stamina gifts between friends. A friendship
 * is stored twice, once with each player and each from that player's own view, so linking,
 * unlinking and sending a gift change both sides. Changes are pushed to the other player, whose
 * client would not learn of them otherwise. The gift flags and the two counters last for a day,
 * and `newDay` resets them, apart from gifts that still wait to be collected.
 */
import {
  ALREADY_ASKED,
  FRIENDS_FULL,
  FriendChange,
  type Friendship,
  friendContracts,
  GiftRefusal,
  KEPT_REQUESTS,
} from '#main/net/contracts/friend';
import { RequestNames } from '#main/net/RequestNames';
import { Item } from '#main/player/items/Item';
import type { Keyed } from '#main/player/records';
import { type Call, implement } from '#server/commands/command';
import { family } from '#server/family';
import { guildInfoOf } from '#server/guild/guilds';
import { grant } from '#server/player/items';
import { equipmentPart, gemPart, type PlayerState } from '#server/player/PlayerState';
import { powerOf } from '#server/player/power';
import { robotOf } from '#server/player/robots';
import { type Card, peopleOf, personOf } from '#server/player/social';
import { demand, Refusal } from '#server/Refusal';

const { SYNC_FRIEND_FULL: FRIENDS_PUSH, SYNC_PERMIT_FRIEND: FRIEND_PUSH } = RequestNames;

const NO_SUCH_PLAYER = 1;

/**
 * The flags are seen from the list's owner: `isSend` means a gift went out today, `isGet` that one
 * came in, `isPick` that it was collected.
 */
const newFriendship = (): Friendship => ({ isSend: 0, isGet: 0, isPick: 0 });

/** Builds an entry of the player's friend list. */
const friendRecord = (call: Call, player: PlayerState, account: string) => {
  // Gives undefined when the account has no card, and `pushAll` then drops the entry from the
  // list.
  const card = call.card(account);
  return card && { ...card, ...player.social.friends[account] };
};

/** The lists take long to encode, so nothing is sent to a player who is away. Clients ask for them at each login. */
function pushAll(call: Call, player: PlayerState): void {
  if (!call.online.has(player.account)) return;
  const { friends, requests } = player.social;
  call.push(
    FRIENDS_PUSH,
    {
      friends: Object.keys(friends).flatMap((account) => friendRecord(call, player, account) ?? []),
      requests: peopleOf(requests, call),
    },
    player.account,
  );
}

const maxFriends = ({ tables }: Call): number => tables.setting('Friend_max', 99);

/** A friendship that is renewed on the day it ended keeps that day's gifts, so they can't be repeated. */
function link({ social }: PlayerState, account: string): void {
  // The order matters: a friendship that exists is kept, then one that ended today is revived, and
  // only then is a new one made with all flags at 0.
  social.friends[account] ??= social.parted[account] ?? newFriendship();
  delete social.parted[account];
}

function unlink({ social }: PlayerState, account: string): void {
  const friendship = social.friends[account];
  // A friendship without gifts needs no memory, since a new one would look the same. If the two
  // aren't friends, nothing is stored.
  if (friendship?.isSend || friendship?.isGet) social.parted[account] = friendship;
  delete social.friends[account];
}

/**
 * The request is removed first, so one from an account that can't be found any more disappears
 * without a friendship. Callers must have checked that there was such a request.
 */
function befriend(call: Call, account: string): void {
  const { player } = call;
  const other = call.other(account);
  player.social.requests = player.social.requests.filter((asked) => asked !== account);
  if (!other) return;
  other.social.requests = other.social.requests.filter((asked) => asked !== player.account);
  // Both lists are tested before either is changed, so one full list stops the link on both sides.
  for (const { social } of [player, other]) {
    demand(
      Object.keys(social.friends).length < maxFriends(call),
      FRIENDS_FULL,
      'The list of friends is full',
    );
  }
  link(player, account);
  link(other, player.account);
  // The entry is built from the other player's list, because it is their client that shows it.
  call.push(
    FRIEND_PUSH,
    { status: FriendChange.Added, friend: friendRecord(call, other, player.account) },
    account,
  );
}

/** Sends today's gift to a friend, unless it was already sent. */
function sendGift(call: Call, account: string): void {
  const { player } = call;
  const other = call.other(account);
  // If the other side doesn't list this player, nothing happens: no flag is set and the daily
  // counter doesn't move.
  const theirs = other?.social.friends[player.account];
  if (!theirs) return;
  // The account must be in the player's own list, or this line throws. Both callers make sure of
  // that.
  player.social.friends[account].isSend = 1;
  // The flags don't count gifts. A new one on top of one that still waits leaves a single gift,
  // while one after a collected gift can be collected again.
  Object.assign(theirs, { isGet: 1, isPick: 0 });
  player.character.global.friendSendCount++;
  call.push(
    FRIEND_PUSH,
    { status: FriendChange.Changed, friend: friendRecord(call, other, player.account) },
    account,
  );
}

/** Collects these friends' gifts, up to the daily limit. */
function pickGifts(call: Call, accounts: string[]) {
  const { global } = call.player.character;
  const { friends } = call.player.social;
  // Accounts that aren't friends drop out here, so a single account from a request needs no check
  // of its own.
  const waiting = accounts.filter(
    (account) => friends[account]?.isGet === 1 && friends[account].isPick === 0,
  );
  if (waiting.length === 0) throw new Refusal(GiftRefusal.Nothing, 'No gift waits');
  const left = call.tables.setting('Friend_receive', 5) - global.friendPickCount;
  if (left <= 0) throw new Refusal(GiftRefusal.DayIsFull, 'No more gifts today');
  // With a limit of 5, 3 collected today and four waiting, two are taken. At 5 stamina each that
  // grants 10, and the other two keep waiting.
  const picked = waiting.slice(0, left);
  for (const account of picked) friends[account].isPick = 1;
  global.friendPickCount += picked.length;
  const count = picked.length * call.tables.setting('Friend_vitality', 5);
  grant(call, [{ id: Item.stamina, count }]);
  return { friendPickCount: global.friendPickCount };
}

export const friendCommands = implement(friendContracts, {
  friend_refresh_all: (_, call) => {
    pushAll(call, call.player);
    return {};
  },

  friend_recommendList: (_, call) => {
    const { account, social, blocked } = call.player;
    const wanted = call.tables.setting('Friend_recommend', 5);
    const recommendList: Card[] = [];
    // Stops as soon as enough cards are found. The list is shorter if too few unknown players
    // exist.
    for (const card of call.shuffledCards()) {
      if (recommendList.length >= wanted) break;
      const isKnown =
        card.account === account || social.friends[card.account] || blocked.includes(card.account);
      if (!isKnown) recommendList.push(card);
    }
    return { recommendList };
  },

  friend_request_friend: ({ sidAccount }, call) => {
    const { account, social } = call.player;
    let asked = 0;
    for (const wanted of sidAccount) {
      const other = wanted.account === account ? undefined : call.other(wanted.account);
      // Unsuitable accounts are skipped without an error, so one of them doesn't spoil the rest of
      // the batch: the player's own, unknown ones, friends, and players who blocked the sender.
      if (!other || social.friends[wanted.account] || other.blocked.includes(account)) continue;
      if (other.social.requests.includes(account)) continue;
      // Only the newest `KEPT_REQUESTS` entries stay, so a new request pushes out the oldest when
      // the list is full.
      other.social.requests = [...other.social.requests, account].slice(-KEPT_REQUESTS);
      pushAll(call, other);
      asked++;
    }
    // Refuses only if not a single request went out; a batch that partly succeeded counts as
    // success.
    if (asked === 0) throw new Refusal(ALREADY_ASKED, 'They were asked already');
    return {};
  },

  friend_permit_request: ({ sidAccount }, call) => {
    // `befriend` assigns a new array to `social.requests`, so this variable keeps the list as it
    // was before the loop.
    const { requests } = call.player.social;
    // Without the test for a waiting request, a client could make anyone a friend without their
    // asking.
    for (const { account } of sidAccount) if (requests.includes(account)) befriend(call, account);
    return {};
  },

  friend_deny_request: ({ sidAccount }, { player }) => {
    const denied = sidAccount.map(({ account }) => account);
    player.social.requests = player.social.requests.filter((account) => !denied.includes(account));
    return {};
  },

  friend_remove_friend: ({ account }, call) => {
    const { player } = call;
    // Removing someone who isn't a friend counts as done, so a repeated request does no harm.
    if (!player.social.friends[account]) return {};
    const other = call.other(account);
    unlink(player, account);
    // The other player may not be found, and the own side must be cleared even then.
    if (other) unlink(other, player.account);
    call.push(FRIEND_PUSH, { status: FriendChange.Refresh }, account);
    return {};
  },

  friend_sendPower: ({ account }, call) => {
    const { global } = call.player.character;
    // An account that isn't a friend gives undefined, which also differs from 0, so this one test
    // refuses strangers too.
    if (call.player.social.friends[account]?.isSend !== 0)
      throw new Refusal(GiftRefusal.Nothing, 'Already sent');
    const isFull = global.friendSendCount >= call.tables.setting('Friend_give', 10);
    if (isFull) throw new Refusal(GiftRefusal.DayIsFull, 'No more gifts today');
    sendGift(call, account);
    return { friendSendCount: global.friendSendCount };
  },

  friend_sendQuickPower: (_, call) => {
    const { global } = call.player.character;
    const left = call.tables.setting('Friend_give', 10) - global.friendSendCount;
    const { friends } = call.player.social;
    const waiting = Object.keys(friends).filter((account) => friends[account].isSend === 0);
    if (waiting.length === 0) throw new Refusal(GiftRefusal.Nothing, 'Every friend has a gift');
    if (left <= 0) throw new Refusal(GiftRefusal.DayIsFull, 'No more gifts today');
    // With a limit of 10 and 7 sent today, the first three friends without a gift get one and the
    // others are passed over.
    for (const account of waiting.slice(0, left)) sendGift(call, account);
    return { friendSendCount: global.friendSendCount };
  },

  friend_pickPower: ({ account }, call) => pickGifts(call, [account]),

  friend_pickAllPower: (_, call) => pickGifts(call, Object.keys(call.player.social.friends)),

  /** Returns the data for another player's info panel. */
  global_rank_info: (wanted, call) => {
    const other = call.look(wanted.accountId);
    // An account without a player behind it may be a robot, so the request is refused only when
    // neither is found.
    const userdata = other ? portraitOf(other, call) : robotOf(call, wanted.accountId);
    demand(userdata, NO_SUCH_PLAYER, 'There is no such player');
    return { userdata };
  },

  global_getInfoById: ({ id: role }, call) => {
    const account = call.accountOf(Number(role));
    const character = account === undefined ? undefined : call.card(account);
    demand(character, NO_SUCH_PLAYER, 'There is no such player');
    return { character };
  },
});

/**
 * Fields after the spread win over those of the same name from `personOf`. Only three fields of
 * `global` are copied, so things like the gift counters don't go to other players.
 */
function portraitOf(other: PlayerState, call: Call) {
  const { skin, lineup, circle, global, skills, wall } = other.character;
  const equipment = equipmentPart(other);
  return {
    ...personOf(other, call),
    isPlayer: true,
    guildInfo: guildInfoOf(call, other),
    totalAtk: powerOf(other, call.tables),
    global: { frame: global.frame, max_level: global.max_level, TeamRaid: global.TeamRaid },
    skills,
    wall,
    skin,
    lineup,
    circle,
    equipment,
    equipmentSelectPlan: equipment.selectPlan,
    gem: gemPart(other),
  };
}

declare module '#server/player/PlayerState' {
  interface PlayerState {
    /** All by account. `parted` has today's ended friendships in which a gift was sent. */
    social: { friends: Keyed<Friendship>; parted: Keyed<Friendship>; requests: string[] };
  }
}

export default family({
  commands: friendCommands,
  blank: {
    social: { friends: {}, parted: {}, requests: [] },
    character: { global: { friendSendCount: 0, friendPickCount: 0 } },
  },
  newDay({ character: { global }, social }) {
    global.friendSendCount = 0;
    global.friendPickCount = 0;
    // From now on a renewed friendship starts afresh. A gift that still waited in an ended
    // friendship goes with it.
    social.parted = {};
    for (const friend of Object.values(social.friends)) {
      friend.isSend = 0;
      // A gift that wasn't collected yet waits.
      if (friend.isPick) friend.isGet = friend.isPick = 0;
    }
  },
});
