/*
 * Gives AwardListCtrl the scroll content that takes the reward cells; its node must carry a
 * ScrollView with content set.
 */
import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import { ScrollView } from '#engine/widgets/ScrollView';
import { AwardListCtrl } from '#game/battle_ui/end/AwardListCtrl';

export class AwardListView extends Component {
  readonly ctrl = new AwardListCtrl(this);

  getScrollViewContent(): Node {
    return this.getComponent(ScrollView)!.content!;
  }
}
