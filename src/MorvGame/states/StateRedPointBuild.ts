import { LoadingCtrl } from '#boot/LoadingCtrl';
import { GameState } from '#game/states/GameState';
import { StateGuideInit } from '#game/states/StateGuideInit';
import { Core } from '#main/core/Core';
import { features } from '#main/core/features';
import { C2S } from '#main/net/C2S';
import { HttpGetMails } from '#main/net/requests/HttpGetMails';

const STEP = 0.05;

/** Builds the badge tree, which requires the mail list. */
export class StateRedPointBuild extends GameState {
  override stateBegin(): void {
    LoadingCtrl.Inst.setProgress(STEP, true);
    this.step = () => {
      features.badges?.init();
      this.step = this.fetchMails;
    };
  }

  private fetchMails(): void {
    LoadingCtrl.Inst.setProgress(STEP, true);
    const request = HttpGetMails.f(() => {
      this.step = this.build;
    });
    request.failCallback = (code) => this.askAgain(code, this.fetchMails);
    C2S.c2h(request);
  }

  private build(): void {
    Core.redPoint.buildRedPointTree();
    this.step = this.awaitTree;
  }

  private awaitTree(): void {
    LoadingCtrl.Inst.setProgress(STEP, true);
    this.step = Core.redPoint.checkRedPointTreeFinish() ? this.refresh : this.awaitTree;
  }

  private refresh(): void {
    LoadingCtrl.Inst.setProgress(STEP, true);
    features.badges?.refresh();
    this.machine.setState(new StateGuideInit(this.machine));
  }
}
