import { NetworkClient } from '#main/net/NetworkClient';
import { TipsMgr } from '#main/ui/notices/TipsMgr';

/** Bug, cheat report and suggestion. */
const TYPES = [1, 2, 3];

/** Sends the player's feedback to the server. */
export class Feedback {
  /** Whether the server takes feedback. */
  static questionOnOff = false;

  static global_getQuestionOnOff(done?: () => void): void {
    NetworkClient.DoGamePostAsync('global_getQuestionOnOff', {}, (reply) => {
      if (reply.r !== 0) return;
      Feedback.questionOnOff = !!reply.isOpen;
      done?.();
    });
  }

  static global_setQuestion(type: number, context: string, done?: () => void): void {
    const data = { type, context };
    const isValid = Feedback.questionOnOff && TYPES.includes(type) && !!context;
    if (!isValid || NetworkClient.isPosting('global_setQuestion', data)) return;
    NetworkClient.DoGamePostAsync('global_setQuestion', data, ({ r }) => {
      if (r === 0) done?.();
      TipsMgr.show(r === 0 ? 'Success' : 'Fail');
    });
  }
}
