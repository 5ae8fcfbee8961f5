import { contract, reply } from '#main/net/contract';
import { text, whole } from '#main/net/shape';

export const MAX_FEEDBACK_LENGTH = 500;

export const feedbackContracts = {
  global_getQuestionOnOff: contract({}, reply<{ isOpen: boolean }>()),
  /** `type` is 1 for a bug, 2 for a cheat report and 3 for a suggestion. */
  global_setQuestion: contract({ type: whole(1, 3), context: text(MAX_FEEDBACK_LENGTH) }),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof feedbackContracts> {}
}
