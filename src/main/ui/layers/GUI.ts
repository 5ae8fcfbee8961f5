import { Component } from '#engine/Component';
import { type FitPolicy, screen } from '#engine/screen';
import { SafeAreaMgr } from '#main/ui/layers/SafeAreaMgr';

const SHORT_SIDE = 1080;
const LONG_SIDE = 2160;
/** Some screens report their final size only a moment after the start. */
const LATE_LOOKS = [0, 50, 200, 600];

/** Fits the interface to the screen: the design's width fills it, and the height follows. */
export class GUI extends Component {
  portrait = true;

  override onLoad(): void {
    this.init();
  }

  init(): void {
    this.resize();
    for (const delay of LATE_LOOKS) setTimeout(() => this.isValid && this.resize(), delay);
  }

  getScreenSize(): { w: number; h: number } {
    return { w: screen.windowWidth, h: screen.windowHeight };
  }

  /** A screen that is wider than the design shows all of it between bars. */
  resize(): void {
    const { w, h } = this.getScreenSize();
    if (w <= 0 || h <= 0) return;
    this.portrait = h >= w;
    if (!this.portrait) this.applySize((SHORT_SIDE * w) / h, SHORT_SIDE, 'fixed-width');
    else if (w / h > SHORT_SIDE / LONG_SIDE) this.applySize(SHORT_SIDE, LONG_SIDE, 'show-all');
    else this.applySize(SHORT_SIDE, (SHORT_SIDE * h) / w, 'fixed-width');
  }

  applySize(width: number, height: number, policy: FitPolicy): void {
    screen.setDesign(width, height, policy);
    this.node.setSize(width, height);
    SafeAreaMgr.refresh();
  }
}
