/**
 * The kinds of deeds, each with what its `of` names. A feature adds kinds that only it counts by declaration
 * merging in its own module.
 */
export interface Deeds {
  /** Emitted by `pay` and `grant`. */
  itemSpent: 'item';
  itemGained: 'item';
  pieceGained: 'equipment row';
  gemGained: 'gem uid';

  levelFought: 'level';
  levelPassed: 'level';
  levelSwept: 'level';
  levelChestOpened: 'level';
  abyssFought: undefined;
  phantomFought: undefined;
  raidFinished: 'difficulty';
  monsterKilled: undefined;
  monsterViewed: undefined;
  /** The amount is the most cards that one skill took in a campaign battle. */
  cardsStacked: undefined;

  slotRaised: undefined;
  pieceMerged: undefined;
  pieceDismantled: undefined;
  pieceWashed: undefined;
  gemMerged: undefined;
  gemInlaid: undefined;
  gemWashed: undefined;
  skillRaised: 'skill';
  wallRaised: undefined;
  circleRaised: undefined;

  workshopOpened: 'workshop';
  workshopCollected: 'workshop';
  patrolCollected: undefined;
  quickPatrolSent: undefined;

  adWatched: 'ad';
  /** A chest of the shop. */
  chestOpened: '"gear", "gem" or "hero"';
  coinsBought: undefined;
  staminaBought: undefined;
  resourceBought: undefined;
  dailyTaskClaimed: undefined;
}

export type DeedKind = keyof Deeds;

/** Something that a player did, as the families' `onDeed` receives it. */
export interface Deed {
  kind: DeedKind;
  /** A whole number above 0. */
  amount: number;
  /** The id of what it was done to; "" for kinds that name nothing. */
  of: string;
  /** The command that is running; "" in a login or a settlement. */
  command: string;
}

/** What `call.did` takes after the kind. */
export type DeedDetails<Kind extends DeedKind> = Deeds[Kind] extends undefined
  ? [amount?: number]
  : [amount: number, of: string | number];
