/*
 * Averages frame rate and work time over windows of at least half a second and writes them into a
 * label. Setting `statistics.visible` builds or destroys the overlay, whose node doubles as the
 * visibility flag. The view looks up the label on its own node, so both must share it.
 */
import { Component } from '#engine/Component';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { Edges } from '#engine/widgets/Edges';
import { Label } from '#engine/widgets/Label';

const SECONDS = 0.5;

/** Shows performance statistics on top of everything else. */
class StatisticsView extends Component {
  private frames = 0;
  private work = 0;
  private since = performance.now();

  override update(): void {
    this.frames++;
    this.work += stage.workTime;
    const now = performance.now();
    const seconds = (now - this.since) / 1000;
    // Also keeps the divisor below above zero. 31 frames in 0.51 s give 61 fps.
    if (seconds < SECONDS) return;
    const rate = Math.round(this.frames / seconds);
    const work = (this.work / this.frames).toFixed(1);
    this.getComponent(Label)!.string = `${rate} fps\n${work} ms\n${count(stage.root)} nodes`;
    this.node.moveToTop();
    this.frames = 0;
    this.work = 0;
    this.since = now;
  }
}

function count(node: Node): number {
  let sum = 1;
  // An inactive child is left out with its whole subtree; the overlay's own node counts.
  for (const child of node.children) if (child.active) sum += count(child);
  return sum;
}

let node: Node | null = null;

/** The overlay with frame rate, frame time and node count. */
export const statistics = {
  get visible(): boolean {
    return node !== null;
  },
  set visible(visible: boolean) {
    // Without this, setting true twice would rebuild the overlay and restart its measurement.
    if (visible === this.visible) return;
    node?.destroy();
    node = visible ? open() : null;
  },
};

function open(): Node {
  const overlay = new Node('Statistics');
  overlay.setAnchor(0, 0);
  const label = overlay.addComponent(Label);
  label.fontSize = 28;
  label.align = 'left';
  label.outlineWidth = 3;
  Object.assign(overlay.addComponent(Edges), { left: 12, bottom: 12 });
  overlay.addComponent(StatisticsView);
  stage.root.addChild(overlay);
  return overlay;
}
