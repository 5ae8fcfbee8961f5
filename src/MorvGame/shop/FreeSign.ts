import { Component } from '#engine/Component';
import { adRewardsAreFree } from '#game/shop/ads';

/** Says "Free" on a button whose reward would else take a video. */
export class FreeSign extends Component {
  override onEnable(): void {
    if (!adRewardsAreFree()) this.node.active = false;
  }
}
