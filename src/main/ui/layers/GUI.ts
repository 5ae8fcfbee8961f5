import { Component } from '#engine/Component';
import { type FitPolicy, screen } from '#engine/screen';
import { SafeAreaMgr } from '#main/ui/layers/SafeAreaMgr';

const SHORT_SIDE = 1080;
const LONG_SIDE = 2160;
/** Recheck delays: some devices report their final screen size shortly after startup. */
const LATE_LOOKS = [0, 50, 200, 600];

/** Scales the UI to the screen: fits the design width and adapts the height. */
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

  /** A portrait screen wider than the design ratio shows the whole design with bars at the sides. */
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
