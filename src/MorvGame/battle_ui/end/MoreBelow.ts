import { Component } from '#engine/Component';
import { ScrollView } from '#engine/widgets/ScrollView';

/** A list that ends within this distance has only its padding left. */
const MARGIN = 24;

/** Shows its node while the parent's list goes on below the viewport. */
export class MoreBelow extends Component {
  override update(): void {
    const list = this.node.parent!.getComponent(ScrollView)!;
    this.node.opacity = list.getMaxScrollOffset().y - list.getScrollOffset().y > MARGIN ? 255 : 0;
  }
}
