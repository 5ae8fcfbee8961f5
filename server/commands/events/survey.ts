/*
 * Offers questionnaires one after another, each open for a day once it has begun. All three
 * commands first begin whatever is due, and they answer with the full list. A questionnaire is
 * submitted and then picked for its reward. If it was submitted but not picked by its end, the
 * new-day hook mails the reward.
 */
import { DAY } from '#main/core/time/seconds';
import { EVENT_OVER } from '#main/net/contracts/calendar';
import { type SurveyEntry, SurveyStatus, surveyContracts, surveyTerms } from '#main/net/contracts/survey';
import type { Keyed } from '#main/player/records';
import type { Call } from '#server/Call';
import { implement } from '#server/commands/command';
import { mailUnclaimed } from '#server/events/eventKind';
import { family } from '#server/family';
import { capTime } from '#server/player/capTime';
import { claimOnce } from '#server/player/guards';
import { grant } from '#server/player/items';
import { demand, ReplyCode } from '#server/Refusal';

interface Survey {
  startTime: number;
  endTime: number;
  submitted: boolean;
  picked: boolean;
}

declare module '#server/player/PlayerState' {
  interface PlayerState {
    /** The questionnaires that have begun. */
    surveys: Keyed<Survey>;
  }
}

/**
 * Any id other than '2' gets the first questionnaire's terms.
 */
const termsOf = (id: string) => surveyTerms[id === '2' ? 2 : 1];

/** A questionnaire's day begins when the player first asks for it, once the one before it has ended. */
function begun({ player, tables, clock }: Call): Keyed<Survey> {
  const { surveys, character } = player;
  for (const [id, terms] of Object.entries(surveyTerms)) {
    const isOpen =
      tables.setting(terms.switch, 1) === 1 && character.global.max_level >= tables.setting(terms.unlock, 0);
    // A questionnaire that has begun keeps its times and marks, even if its switch is turned off
    // later.
    if (isOpen)
      surveys[id] ??= { startTime: clock.now, endTime: clock.now + DAY, submitted: false, picked: false };
    // Moves on when this one is picked or its day is over. Once 1 is picked, 2 can begin in the
    // same call; while 1 is unpicked and has time left, 2 waits. It also waits if 1 has never
    // begun.
    if (!surveys[id] || (!surveys[id].picked && clock.now < surveys[id].endTime)) break;
  }
  return surveys;
}

function statusOf({ submitted, picked }: Survey): number {
  // Tested first because a picked questionnaire is also marked as submitted.
  if (picked) return SurveyStatus.Picked;
  return submitted ? SurveyStatus.Claimable : SurveyStatus.NotSubmitted;
}

const listed = (call: Call): { list: SurveyEntry[] } => ({
  list: Object.entries(begun(call)).map(([id, survey]) => ({
    id,
    ...survey,
    status: statusOf(survey),
    reward: [...termsOf(id).reward],
    unlockLevel: call.tables.setting(termsOf(id).unlock, 0),
  })),
});

function named(call: Call, id: string): Survey {
  const survey = begun(call)[id];
  demand(survey, ReplyCode.Locked, 'The questionnaire is not open');
  return survey;
}

const commands = implement(surveyContracts, {
  global_survey_info: (_, call) => listed(call),

  /** The questionnaire's site doesn't report back, so the client's word counts. */
  global_survey_submit: ({ surveyId }, call) => {
    const survey = named(call, surveyId);
    demand(call.clock.now < survey.endTime, EVENT_OVER, 'The questionnaire is over');
    survey.submitted = true;
    return listed(call);
  },

  global_survey_pick: ({ surveyId }, call) => {
    const survey = named(call, surveyId);
    // The end isn't checked here, so a submitted questionnaire can still be picked after its day,
    // until the new-day hook has mailed it.
    demand(survey.submitted, ReplyCode.NotPossible, 'The questionnaire is not submitted');
    claimOnce(survey, 'picked', true);
    grant(call, termsOf(surveyId).reward);
    return listed(call);
  },
});

export default family({
  commands,
  blank: { surveys: {} },
  capTimes({ surveys }, { clock }) {
    // `begun` never sets an end more than a day ahead, so a later one can't fit the present clock.
    for (const survey of Object.values(surveys)) capTime(survey, 'endTime', clock.now + DAY);
  },
  newDay(player, world) {
    for (const [id, survey] of Object.entries(player.surveys)) {
      if (!survey.submitted || survey.picked || world.clock.now < survey.endTime) continue;
      // The same mark that the pick command sets, so the reward is neither mailed again on the
      // next day nor claimable afterwards.
      survey.picked = true;
      mailUnclaimed(player, world, [...termsOf(id).reward], { event: 'survey_title' });
    }
  },
});
