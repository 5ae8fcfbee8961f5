import { Component } from '#engine/Component';
import { canClaimAdRewards, playsVideos } from '#game/battle/shopLink';

/** Says "Free" on a button whose reward would else take a video. */
export class FreeSign extends Component {
  override onEnable(): void {
    if (playsVideos() || !canClaimAdRewards()) this.node.active = false;
  }
}
