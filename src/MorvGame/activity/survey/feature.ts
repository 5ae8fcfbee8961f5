/*
 * Connects the questionnaires to the activity buttons, the badges and the `survey` feature. All
 * answers come from `SurveyMgr`; this code only decides when to fetch, when to start a local
 * countdown and when to announce a change.
 */
import { gameEvents } from '#engine/EventBus';
import { type AvyBtnConfig, AvyBtnConfigs } from '#game/activity/entries/AvyBtnConfigs';
import { AvyType } from '#game/activity/entries/AvyType';
import { SurveyMgr } from '#game/activity/survey/SurveyMgr';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { provide } from '#main/core/features';

/**
 * Looked up at each call, so that loading this module doesn't yet ask for the manager.
 */
const surveys = () => SurveyMgr.Instance;

const entry = (id: string, redId: Badge, sortIndex: number): AvyBtnConfig => ({
  button: { name: 'survey_title', icon: 'survey', effect: true, redId, sortIndex },
  // On a new device only the server knows whether it has ended.
  prepare() {
    if (!surveys().needsFetch(id)) surveys().ensureLocalCountdown(id);
  },
  isShown: () => surveys().isEntryOpen(id),
  fetch(again) {
    // `again` runs after a failure too, since the local countdown may have opened the entry by
    // then.
    if (surveys().needsFetch(id)) surveys().fetchInfo(again, again);
  },
  onTap() {
    surveys().ensureLocalCountdown(id);
    // Stored before the event, so that the badge is judged with today's tap in place.
    surveys().markEntryClicked(id);
    gameEvents.emit('surveyRedUpdate');
    surveys().openSurveyUI(id);
  },
  remaining: () => surveys().getRemainSec(id),
  onExpired: () => gameEvents.emit('surveyRedUpdate'),
});

AvyBtnConfigs[AvyType.Survey] = entry('1', Badge.Survey, 9);
AvyBtnConfigs[AvyType.Survey2] = entry('2', Badge.SecondSurvey, 10);

for (const id of [Badge.Survey, Badge.SecondSurvey]) {
  redPoint.addRule(id, () => surveys().hasRedPointByRedId(id));
}

provide('survey', {
  needsInfo: () => ['1', '2'].some((id) => surveys().isBaseEntryOpen(id)),
  fetchInfo: () => surveys().fetchInfo(),
});
