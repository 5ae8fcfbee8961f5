/*
 * Sells the paid tiers of a fund and hands out the rewards that its goals unlock. Delivering a
 * tier order sets that tier's flag in `fundBuy`, and `claim` reads the flag to decide which tiers
 * may collect. Both claim commands go through `claim`, one with a filter for a single reward and
 * the other with a filter that accepts everything. What was collected is kept in `fundData` by
 * fund, row and tier. Buying and claiming both measure progress with `hasReached`.
 */
import { FREE_TIER, fundContracts } from '#main/net/contracts/funds';
import { ProductType } from '#main/net/contracts/orders';
import { type FundGoal, goalOf, rewardColumn, tiersOf } from '#main/player/progress/funds';
import { FUND_TABLES } from '#main/tables/shop/fundTables';
import type { Call } from '#server/Call';
import { implement } from '#server/commands/command';
import { family } from '#server/family';
import { product } from '#server/orders/product';
import { grantGift } from '#server/player/grantGift';
import { demand, ReplyCode } from '#server/Refusal';

/**
 * A goal counts either the highest campaign stage or the character level. For any other type the
 * result is false, so such a goal stays locked.
 */
function hasReached({ player: { character } }: Call, { type, value }: FundGoal): boolean {
  if (type === 'stage') return value <= character.global.max_level;
  return type === 'level' && value <= character.level;
}

/** Claims the waiting rewards that `isWanted` picks, and refuses if there is none. */
function claim(call: Call, typeId: string, isWanted: (rowId: string, tier: string) => boolean) {
  const { fundData, fundBuy } = call.player.character.global;
  const fund = call.tables.row('FoundationType', typeId);
  const table = FUND_TABLES.find((name) => name === fund?.type);
  demand(fund && table, ReplyCode.NotPossible, `There is no fund ${typeId}`);
  demand(hasReached(call, fund.condition), ReplyCode.Locked, `Fund ${typeId} is locked`);
  fundData[typeId] ??= {};
  const claims = fundData[typeId];
  // The free tier is owned without a purchase. With three reached rows, the free tier and one
  // bought tier there are 3 × 2 = 6 candidates; if the free rewards of two rows were claimed, 4
  // remain due.
  const owned = tiersOf(fund).filter((tier) => tier === FREE_TIER || fundBuy[tier]);
  const due = call.tables
    .rows(table)
    .filter((row) => hasReached(call, goalOf(row)))
    .flatMap((row) => owned.map((tier) => ({ row, tier })))
    .filter(({ row, tier }) => !claims[row._id]?.[tier] && isWanted(String(row._id), tier));
  demand(due.length > 0, ReplyCode.NotPossible, 'There is no such reward to claim');
  for (const { row, tier } of due) {
    // The spread keeps the marks of the row's other tiers, so claiming a paid tier later doesn't
    // reopen the free one.
    claims[row._id] = { ...claims[row._id], [tier]: true };
    const column = rewardColumn(fund, tier);
    // Just the first stack of the cell is granted, with a count of 1 where the table gives none.
    const entry = column && row[column]?.[0];
    if (entry) grantGift(call, [{ ...entry, count: entry.count ?? 1 }]);
  }
  return claims;
}

const commands = implement(fundContracts, {
  global_receive_fund: ({ typeId, id, costId }, call) => {
    claim(call, typeId, (rowId, tier) => rowId === id && tier === costId);
    return { gemInfo: undefined, equipmentInfo: undefined };
  },

  global_one_click_claim_fund: ({ typeId }, call) => ({ fundTypeInfo: claim(call, typeId, () => true) }),
});

const tiers = product('FoundationLevel', {
  check({ _id }, call) {
    const fund = call.tables.rows('FoundationType').find((each) => tiersOf(each).includes(_id));
    demand(fund, ReplyCode.NotPossible, `No fund has the tier ${_id}`);
    // The special offers show a fund by the campaign level, whatever its condition counts.
    const goals = [fund.condition, { type: 'stage', value: fund.condition.value }];
    const isOffered = goals.some((goal) => hasReached(call, goal));
    demand(isOffered, ReplyCode.Locked, `Fund ${fund._id} is locked`);
    demand(!call.player.character.global.fundBuy[_id], ReplyCode.UsedUp, 'The tier is owned');
  },

  deliver({ _id }, { player }) {
    player.character.global.fundBuy[_id] = true;
  },
});

export default family({
  commands,
  products: { [ProductType.Fund]: tiers },
  blank: { character: { global: { fundData: {}, fundBuy: {} } } },
});
