/*
 * Sets up the page of challenges when it loads. It finds the panel of each mode in the content of
 * the scroll list, adds the mode's view to it and hands that view's controller to one
 * ChallengeCtrl. From then on, each new day makes that controller refresh the abyss and the boss.
 */
import { Component } from '#engine/Component';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import { ScrollView } from '#engine/widgets/ScrollView';
import { AbyssChallengeView } from '#game/modes/abyss/AbyssChallengeView';
import { ChallengeCtrl } from '#game/modes/challenge/ChallengeCtrl';
import { BossChallengeView } from '#game/modes/phantom/BossChallengeView';
import { TeamraidChallengeView } from '#game/modes/raid/TeamraidChallengeView';
import { ViewUtil } from '#main/core/view/ViewUtil';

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
    const raid = this.nodeTeamraid.addComponent(TeamraidChallengeView);
    // The raid view gets the list that scrolls the whole page, not one of its own.
    raid.list = this.node.find('ScrollChallenge')!.getComponent(ScrollView)!;
    ctrl.setTeamraidChallengeCtrl(raid.ctrl);
    // This comes last because updateData needs the abyss and boss controllers set above.
    this.listen(gameEvents, 'newDay', this.onNewDay);
  }

  private onNewDay(): void {
    this.ctrl.updateData();
  }
}
