import { Component } from '#engine/Component';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import { AbyssChallengeView } from '#game/modes/abyss/AbyssChallengeView';
import { ChallengeCtrl } from '#game/modes/challenge/ChallengeCtrl';
import { BossChallengeView } from '#game/modes/phantom/BossChallengeView';
import { features } from '#main/core/features';
import { ViewUtil } from '#main/core/view/ViewUtil';

declare module '#main/core/features' {
  interface Features {
    /** The view of the team raid's panel on the challenge page, which is hidden without it. */
    teamRaidPanel?: new () => Component & { readonly ctrl: object };
  }
}

/** The city's page of challenges: one panel for each mode. */
export class ChallengeView extends Component {
  readonly ctrl = new ChallengeCtrl();
  nodeAbyss: Node;
  nodeBoss: Node;
  nodeTeamraid: Node;

  override onLoad(): void {
    const { ctrl } = this;
    const content = ViewUtil.getScrollViewContent(this.node.find('ScrollChallenge'))!;
    ctrl.setView(this);
    this.nodeAbyss = content.getChildByName('AbyssChallenge')!;
    this.nodeBoss = content.getChildByName('BossChallenge')!;
    this.nodeTeamraid = content.getChildByName('TeamraidChallenge')!;
    ctrl.setAbyssChallengeCtrl(this.nodeAbyss.addComponent(AbyssChallengeView).ctrl);
    ctrl.setBossChallengeCtrl(this.nodeBoss.addComponent(BossChallengeView).ctrl);
    this.listen(gameEvents, 'newDay', this.onNewDay);
    if (!features.teamRaidPanel) return;
    ctrl.setTeamraidChallengeCtrl(this.nodeTeamraid.addComponent(features.teamRaidPanel).ctrl);
    this.nodeTeamraid.active = true;
  }

  private onNewDay(): void {
    this.ctrl.updateData();
  }
}
