/*
 * Stores players' written feedback in a shared collection, with a daily limit for each player that
 * the new day resets.
 */
import { feedbackContracts } from '#main/net/contracts/feedback';
import { implement } from '#server/commands/command';
import { family } from '#server/family';
import { countUse } from '#server/player/guards';
import { demand, ReplyCode } from '#server/Refusal';
import { collection } from '#server/store/collection';

const DAILY_LIMIT = 10;

/** What players have written, for whoever runs the server. */
export const feedback = collection<{ playerId: number; type: number; text: string; time: number }>(
  'feedback',
);

export const feedbackCommands = implement(feedbackContracts, {
  global_getQuestionOnOff: () => ({ isOpen: true }),

  global_setQuestion: ({ type, context }, call) => {
    const { player, clock } = call;
    // Text of nothing but spaces is refused, yet accepted text is stored as it was typed, with its
    // outer spaces.
    demand(context.trim(), ReplyCode.NotPossible, 'The feedback is empty');
    // Counted after the check for emptiness, so a blank message uses up none of the day's ten.
    countUse(player, 'feedbackToday', { limit: DAILY_LIMIT });
    call
      .shared(feedback)
      .add(() => ({ playerId: player.character.id, type, text: context, time: clock.now }));
  },
});

declare module '#server/player/PlayerState' {
  interface PlayerState {
    feedbackToday: number;
  }
}

export default family({
  commands: feedbackCommands,
  blank: { feedbackToday: 0 },
  newDay(player) {
    player.feedbackToday = 0;
  },
});
