/*
 * Pays the reward of a feature once the player has reached it, and stores the time of each pick in
 * the player's `global` data.
 */
import { isFeatureReached, previewContracts } from '#main/net/contracts/smallEvents';
import { implement } from '#server/commands/command';
import { family } from '#server/family';
import { claimOnce } from '#server/player/guards';
import { grant } from '#server/player/items';
import { demand, ReplyCode } from '#server/Refusal';
import { forDevelopers } from '#server/shop/gates';

const commands = implement(previewContracts, {
  global_pickPreviewReward: ({ id }, call) => {
    const { global, level } = call.player.character;
    const feature = call.tables.row('Function', id);
    demand(feature, ReplyCode.NotPossible, `There is no feature ${id}`);
    demand(
      forDevelopers(call) && isFeatureReached(feature, global.max_level, level),
      ReplyCode.Locked,
      'The feature is not unlocked',
    );
    global.pickPreviewRewards ??= {};
    // The claim comes before the grant, so a repeated request is refused before it can pay again.
    // The list has to exist by then, hence the line above.
    claimOnce(global.pickPreviewRewards, id, call.clock.now);
    grant(call, call.tables.stacks(feature, 'reward'));
    return { pickPreviewRewards: global.pickPreviewRewards };
  },
});

export default family({ commands });
