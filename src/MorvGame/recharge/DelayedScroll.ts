import type { Component } from '#engine/Component';
import type { ScrollView } from '#engine/widgets/ScrollView';

const DELAY = 0.5;
const GLIDE = 0.3;

/** Scrolls a list to a row, once the player has had a look at its top. */
export class DelayedScroll {
  private isPending = false;

  /** A request is dropped while another is pending. `offset` is read when the scroll begins. */
  request(owner: Component, list: ScrollView, offset: () => number): void {
    if (this.isPending) return;
    this.isPending = true;
    owner.scheduleOnce(() => {
      this.isPending = false;
      list.scrollToOffset({ y: offset() }, GLIDE);
    }, DELAY);
  }
}
