import { Component } from '#engine/Component';
import { Flow } from '#engine/widgets/Flow';
import { Label } from '#engine/widgets/Label';
import { playsVideos } from '#game/shop/ads';

/** The sign of a video on a button. Where the reward comes without one, the caption takes its room. */
export class AdSign extends Component {
  override onEnable(): void {
    if (playsVideos()) return;
    const button = this.node.parent;
    this.node.active = false;
    if (!button || button.getComponent(Flow)) return;
    for (const sibling of button.children) if (sibling.getComponent(Label)) sibling.x = 0;
  }
}
