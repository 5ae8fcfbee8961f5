/*
 * Shows one questionnaire's reward above a single button that either leads to the questionnaire or
 * claims the reward. The state lives in `SurveyMgr`: `refreshUI` reads it at the start and again
 * on each `surveyRedUpdate`. Opening the questionnaire emits that event, so the button turns into
 * a claim at once. A claim that succeeds shows the gains and closes the pop-up.
 */
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import { SurveyMgr, type SurveyRecord } from '#game/activity/survey/SurveyMgr';
import { showStacks } from '#game/activity/tasks/showStacks';
import { showGains, takeGains } from '#game/city/rewards/showGains';
import { Core } from '#main/core/Core';
import { lang } from '#main/lang/Language';
import { ready } from '#main/lang/TextKey';
import type { TranslateLabel } from '#main/lang/TranslateLabel';
import { SurveyStatus } from '#main/net/contracts/survey';
import { NO_REPLY } from '#main/net/http/noReply';
import { isAwaiting } from '#main/net/spendGuard';
import type { Reply } from '#main/player/records';
import { UICmpt } from '#main/ui/UICmpt';

/** The pop-up of one questionnaire. Its button leads there first, and then claims the reward. */
export class SurveyCmpt extends UICmpt {
  /**
   * `item` is a snapshot from the opening. The code here reads only the id and asks the manager
   * again, so later changes show.
   */
  declare _params: { surveyId: string; item: SurveyRecord };
  itemList: Node;
  button: Node;
  buttonLabel: TranslateLabel;
  redIcon: Node;

  private get surveyId(): string {
    return this._params.surveyId;
  }

  override start(): void {
    this.listen(gameEvents, 'surveyRedUpdate', this.refreshUI);
    this.refreshUI();
  }

  refreshUI(): void {
    const surveys = SurveyMgr.Instance;
    const { reward, status } = surveys.getSurveyDisplayItem(this.surveyId);
    const isClaimable = surveys.isSurveyClaimable(this.surveyId);
    showStacks(
      this.itemList,
      reward.filter(({ count }) => count > 0),
    );
    this.button.active = status !== SurveyStatus.Picked;
    this.buttonLabel.text = isClaimable ? 'survey_claim' : 'survey_go';
    this.redIcon.active = isClaimable;
  }

  onTap(): void {
    if (SurveyMgr.Instance.isSurveyClaimable(this.surveyId)) this.claim();
    else SurveyMgr.Instance.openSurveyUrl(this.surveyId);
  }

  onClose(): void {
    this.fun?.call(this.target);
    this.doClose();
  }

  private claim(): void {
    // A tap while a claim is still awaited is dropped, so that no second request goes out.
    if (isAwaiting('global_survey_pick')) return;
    const surveys = SurveyMgr.Instance;
    const { surveyId } = this;
    const onClaimed = (reply: Reply) => {
      const gains = takeGains(reply);
      // A reply that names no gains falls back to the default reward, so the dialog isn't empty.
      showGains(reply, gains.length > 0 ? gains : surveys.getDefaultReward(surveyId));
      // The pop-up may be gone when the reply comes. The gains show anyway, but only a living
      // pop-up can close.
      if (this.isValid) this.onClose();
    };
    surveys.pickReward(surveyId, onClaimed, (reply) => {
      if (this.isValid && reply.r !== NO_REPLY)
        Core.gui.toast(ready(surveys.formatApiError(reply, lang.format('survey_claim_failed'))));
    });
  }
}
