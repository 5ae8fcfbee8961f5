/*
 * Writes the list's title and connects the node to its controller as it loads.
 */
import { Component } from '#engine/Component';
import { EnemyListCtrl } from '#game/battle_ui/enemies/EnemyListCtrl';
import { getLabelByPath, getNodeByPath } from '#main/core/view/NodeUtil';
import { textByKey } from '#main/lang/textByKey';

export class EnemyListView extends Component {
  readonly ctrl = new EnemyListCtrl();

  override onLoad(): void {
    getLabelByPath(this.node, 'Title')!.string = textByKey('challenge_abyss_enemy_list_title');
    this.ctrl.setView(this);
    this.ctrl.setContent(getNodeByPath(this.node, 'Content')!);
    // Needs the view set above, since it switches off that view's node until there are enemies to
    // show.
    this.ctrl.viewOnLoad();
  }

  hide(): void {
    this.destroy();
  }
}
