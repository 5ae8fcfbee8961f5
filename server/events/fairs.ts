/** What the lucky treasure and the Darkmoon Faire have in common. */
import { Caption, captionKey } from '#main/lang/codeTexts/Caption';
import { EVERY_EDITION, type EventRecord } from '#main/net/contracts/calendar';
import type { DrawPrice } from '#main/net/contracts/darkmoon';
import { Item } from '#main/player/items/Item';
import type { Call, World } from '#server/Call';
import { type EventKind, mailUnclaimed } from '#server/events/eventKind';
import { isUnlocked } from '#server/events/schedule';
import { countOf, pay } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';
import type { Stack } from '#server/StaticTables';
import type { ShopRule } from '#server/shop/offers';

/** The two fields in which a request may name its event. */
export interface NamedEvent {
  typ?: string;
  activityType?: string;
}

export const keyOf = ({ typ, activityType }: NamedEvent): string | undefined => typ ?? activityType;

/** Returns the record of the run that is on, whatever its key, or refuses. */
export const runningNow = <R extends EventRecord>(kind: EventKind<R>, call: Call): R =>
  kind.running(call, kind.recordOf(call.player)?.typ);

/** Takes the keys if the player has them all, or else the diamonds. */
export function payDraw(call: Call, key: string, { keys, diamonds }: DrawPrice): void {
  const hasKeys = countOf(call.player, key) >= keys;
  pay(call, [hasKeys ? { id: key, count: keys } : { id: Item.diamonds, count: diamonds }]);
}

export const taskReward = ({
  Reward,
  count,
  rtype,
}: {
  Reward: string;
  count: number;
  rtype?: number;
}): Stack => ({
  id: Reward,
  count,
  rtype,
});

const names = { darkmoon: 'khyrj2', treasure: captionKey(Caption.luckyTreasure) } as const;

/** Tasks are counted before a player is admitted, but one who never was is owed nothing. */
export function mailLeftovers(
  fair: keyof typeof names,
  player: PlayerState,
  world: World,
  items: Stack[],
): void {
  if (isUnlocked(fair, player, world)) mailUnclaimed(player, world, items, { event: names[fair] });
}

/** A shop that sells the rows of the running edition. */
export const eventShop = <R extends EventRecord>(kind: EventKind<R>): ShopRule => ({
  isOpen: ({ templateId }, call) =>
    [EVERY_EDITION, runningNow(kind, call).activityId].includes(Number(templateId)),
});
