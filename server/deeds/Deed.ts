/**
 * The kinds of deeds, each mapped to what its `of` refers to. A feature adds private kinds by declaration
 * merging in its own module.
 */
export interface Deeds {
  /** Emitted by `pay` and `grant`. */
  itemSpent: 'item';
  itemGained: 'item';
  pieceGained: 'equipment row';
  gemGained: 'gem uid';
  heroGained: 'hero row';

  levelFought: 'level';
  levelPassed: 'level';
  levelSwept: 'level';
  levelChestOpened: 'level';
  abyssFought: undefined;
  phantomFought: undefined;
  raidFinished: 'difficulty';
  monsterKilled: undefined;
  monsterViewed: undefined;
  /** The amount is the highest number of cards that one skill got in a campaign battle. */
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
  /** A shop chest. */
  chestOpened: '"gear", "gem", "hero" or "cores"';
  /** Any draw from a shop box, however it was paid. */
  boxDrawn: 'the key that opens it';
  coinsBought: undefined;
  staminaBought: undefined;
  resourceBought: undefined;
  dailyTaskClaimed: undefined;
  dailyPointsEarned: undefined;
}

export type DeedKind = keyof Deeds;

/** A player action, as passed to the families' `onDeed`. */
export interface Deed {
  kind: DeedKind;
  /** A positive integer. */
  amount: number;
  /** The id of the action's target; "" for kinds without one. */
  of: string;
  /** The running command; "" during a login or a settlement. */
  command: string;
}

/** The arguments of `call.did` after the kind. */
export type DeedDetails<Kind extends DeedKind> = Deeds[Kind] extends undefined
  ? [amount?: number]
  : [amount: number, of: string | number];
