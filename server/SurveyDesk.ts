import { keyedBy, Malformed, text, wrong } from '#main/net/shape';
import { ReplyCode } from '#server/Refusal';
import type { ServerClock } from '#server/ServerClock';
import type { Batch } from '#server/store/Batch';
import { collection } from '#server/store/collection';

const MOST_FIELDS = 20;
const LONGEST_ANSWER = 500;
/** As JSON. A page has one question that takes a text. */
const LONGEST_SHEET = 2000;

/** Anybody can send questionnaires, so only the latest ones are kept. */
const MOST_KEPT = 500;

/** The fields of a questionnaire's page, which chooses its own questions. */
const sheet = keyedBy(text(LONGEST_ANSWER), MOST_FIELDS);

/** What players have answered, for whoever runs the server. */
const answers = collection<{ time: number; answers: Record<string, string> }>('surveyAnswers');

/** Stores the answers to the questionnaires. They carry no name: the page runs outside the game. */
export class SurveyDesk {
  constructor(
    private readonly newBatch: () => Batch,
    private readonly clock: ServerClock,
  ) {}

  take(fields: Record<string, unknown>): { r: number; msg?: string } {
    try {
      const record = { time: this.clock.now, answers: sheet(fields, 'The answers') };
      if (JSON.stringify(record).length > LONGEST_SHEET) wrong('The questionnaire', 'shorter');
      const batch = this.newBatch();
      const kept = batch.of(answers);
      kept.add((id) => {
        kept.remove(String(Number(id) - MOST_KEPT));
        return record;
      });
      batch.commit();
      return { r: ReplyCode.Good };
    } catch (error) {
      if (!(error instanceof Malformed)) throw error;
      return { r: ReplyCode.Malformed, msg: error.message };
    }
  }
}
