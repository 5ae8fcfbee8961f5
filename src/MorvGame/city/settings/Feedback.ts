/*
 * Keeps the server's answer on whether feedback is open in a static flag, and sends feedback only
 * while it is true. `global_getQuestionOnOff` must therefore have succeeded before
 * `global_setQuestion` sends.
 */
import { NetworkClient } from '#main/net/NetworkClient';
import { postOnce } from '#main/net/spendGuard';
import { TipsMgr } from '#main/ui/notices/TipsMgr';

/** Bug, cheat report and suggestion. */
const TYPES = [1, 2, 3];

/** Sends the player's feedback to the server. */
export class Feedback {
  /** Whether the server takes feedback. */
  static questionOnOff = false;

  static global_getQuestionOnOff(done?: () => void): void {
    NetworkClient.DoGamePostAsync('global_getQuestionOnOff', {}, (reply) => {
      // An error reply keeps the old flag, and `done` isn't called.
      if (reply.r !== 0) return;
      Feedback.questionOnOff = !!reply.isOpen;
      done?.();
    });
  }

  static global_setQuestion(type: number, context: string, done?: () => void): void {
    // Returns silently, with neither notice nor callback.
    if (!Feedback.questionOnOff || !TYPES.includes(type) || !context) return;
    const onSent = () => {
      done?.();
      TipsMgr.show('Success');
    };
    postOnce('global_setQuestion', { type, context }, onSent, () => TipsMgr.show('Fail'));
  }
}
