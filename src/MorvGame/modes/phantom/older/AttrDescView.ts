import { Component } from '#engine/Component';
import { Label } from '#engine/widgets/Label';

/** One line of a boss's attributes. The boss's screen lists none. */
export class AttrDescView extends Component {
  setDesc(text: string): void {
    this.node.active = true;
    this.node.getComponentInChildren(Label)!.string = text;
  }

  hide(): void {
    this.node.active = false;
  }

  doDestroy(): void {
    this.destroy();
  }
}
