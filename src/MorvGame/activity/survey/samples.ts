/*
 * Opens the first questionnaire's pop-up as a sample, through the manager.
 */
import { SurveyMgr } from '#game/activity/survey/SurveyMgr';
import type { ScreenSamples } from '#main/ui/ScreenSample';

export const samples: ScreenSamples = {
  survey: { open: () => SurveyMgr.Instance.openSurveyUI('1') },
};
