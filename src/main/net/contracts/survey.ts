/*
 * Describes the questionnaires as they travel between client and server, along with the fixed
 * terms of the two known ones. The three commands at the end all answer with the list type, so
 * submitting or claiming brings back entries in the same form as asking for them.
 */
import { contract, reply } from '#main/net/contract';
import { id } from '#main/net/shape';
import { Item } from '#main/player/items/Item';
import type { Keyed } from '#main/player/records';

export const SurveyStatus = { NotSubmitted: 0, Claimable: 1, Picked: 2 } as const;

export interface SurveyReward {
  id: string;
  count: number;
}

/** A questionnaire as the server reports it. Clients have a default for every field but the id. */
export interface SurveyEntry {
  id: string | number;
  startTime?: number;
  endTime?: number;
  /**
   * 0 is a real status, NotSubmitted, so test for a missing one against undefined and not by
   * truthiness.
   */
  status?: number;
  submitted?: boolean;
  picked?: boolean;
  url?: string;
  reward?: SurveyReward[];
  unlockLevel?: number;
}

/**
 * The list may be an array or an object by key, so code that reads it has to handle both.
 */
export type SurveyEntries = SurveyEntry[] | Keyed<SurveyEntry>;

/** Each questionnaire's settings and reward. */
export const surveyTerms = {
  1: {
    switch: 'Survey_Switch',
    channels: 'Survey_Channel',
    unlock: 'Survey_unlock',
    url: 'Survey_Url',
    reward: [{ id: Item.gemKeys, count: 10 }],
  },
  2: {
    switch: 'Survey2_Switch',
    channels: 'Survey2_Channel',
    unlock: 'Survey2_unlock',
    url: 'Survey2_Url',
    reward: [{ id: Item.fineGemKeys, count: 10 }],
  },
} as const;

const surveys = reply<{ list: SurveyEntries }>();

export const surveyContracts = {
  global_survey_info: contract({}, surveys),
  global_survey_submit: contract({ surveyId: id }, surveys),
  global_survey_pick: contract({ surveyId: id }, surveys),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof surveyContracts> {}
}
