/*
 * Initialises the badges, fetches the mails, builds the red point tree and refreshes the badges
 * once the tree is finished, then moves on to StateGuideInit. Each stage assigns the next to
 * `step`, and the mail request does so from its callbacks.
 */
import { LoadingCtrl } from '#boot/LoadingCtrl';
import { GameState } from '#game/states/GameState';
import { StateGuideInit } from '#game/states/StateGuideInit';
import { Core } from '#main/core/Core';
import { features } from '#main/core/features';
import { C2S } from '#main/net/C2S';
import { LOGGED_OUT } from '#main/net/http/replyCodes';
import { HttpGetMails } from '#main/net/requests/HttpGetMails';

const STEP = 0.05;
/** After this many failures the game starts without mails; the city's regular poll brings them later. */
const MAIL_ATTEMPTS = 3;

/** Builds the badge tree, which requires the mail list. */
export class StateRedPointBuild extends GameState {
  private failures = 0;

  override stateBegin(): void {
    LoadingCtrl.Inst.setProgress(STEP, true);
    this.step = () => {
      features.badges.init();
      this.step = this.fetchMails;
    };
  }

  private fetchMails(): void {
    LoadingCtrl.Inst.setProgress(STEP, true);
    const request = HttpGetMails.f(() => {
      this.step = this.build;
    });
    // A logged-out reply goes through askAgain and isn't counted. Other failures are: the first
    // and second fetch again, the third goes on to build.
    request.failCallback = (code) => {
      if (code === LOGGED_OUT) this.askAgain(code, this.fetchMails);
      else this.step = ++this.failures < MAIL_ATTEMPTS ? this.fetchMails : this.build;
    };
    C2S.c2h(request);
  }

  private build(): void {
    Core.redPoint.buildRedPointTree();
    this.step = this.awaitTree;
  }

  private awaitTree(): void {
    LoadingCtrl.Inst.setProgress(STEP, true);
    // Polls by assigning itself again until the tree reports that it is finished, because refresh
    // must not run earlier.
    this.step = Core.redPoint.checkRedPointTreeFinish() ? this.refresh : this.awaitTree;
  }

  private refresh(): void {
    LoadingCtrl.Inst.setProgress(STEP, true);
    features.badges.refresh();
    this.machine.setState(new StateGuideInit(this.machine));
  }
}
