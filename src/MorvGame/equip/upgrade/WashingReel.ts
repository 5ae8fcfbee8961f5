import { cloneNode } from '#engine/cloneNode';
import { Tween, tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import { random } from '#engine/random';
import { Label } from '#engine/widgets/Label';
import { pulse } from '#game/equip/page/pulse';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { MathUtils } from '#main/core/util/MathUtils';

const PITCH = 120;
const SPIN_SECONDS = 3;

/** A slot machine's reel of texts. At rest it shows a text between two neighbours. */
export class WashingReel {
  private readonly list: Node;
  private readonly centre: Label;
  private readonly above: Label;
  private readonly below: Label;
  /** The rows that pass during a spin, from the top, and where it ends. */
  private spin?: { rows: Node[]; above: string; result: string; below: string };

  /** `texts` are what may pass by. */
  constructor(
    window: Node,
    private readonly texts: string[],
  ) {
    const label = (path: string) => window.getChildByPath(path)!.getComponent(Label)!;
    this.list = window.getChildByName('List')!;
    this.centre = label('List/Label');
    this.above = label('Label0');
    this.below = label('Label1');
  }

  rest(text: string, above = this.anyText(), below = this.anyText()): void {
    this.centre.string = text;
    this.above.string = above;
    this.below.string = below;
  }

  spinTo(result: string): void {
    this.skip();
    const count = MathUtils.makeRandom100(30, 15);
    const passing = Array.from({ length: count }, (_, i) => (i ? this.anyText() : this.below.string));
    const below = this.anyText();
    const rows = [...passing, result, below].map((text, i) => this.addRow(text, -PITCH * (i + 1)));
    rows.push(this.addRow(this.above.string, PITCH));
    this.spin = { rows, above: passing[count - 1], result, below };
    this.rest(this.centre.string, '', '');

    // Most spins overshoot by a part of a row and settle back.
    const overshoot = random() > 0.4 ? (2 * random()) / 3 : 0;
    const end = PITCH * (count + 1);
    tween(this.list)
      .to(SPIN_SECONDS, { y: end + PITCH * overshoot }, { easing: 'sineInOut' })
      .to(overshoot, { y: end })
      .call(() => this.skip())
      .start();
  }

  /** Ends a spin at once. Returns whether there was one. */
  skip(): boolean {
    const { spin } = this;
    if (!spin) return false;
    this.spin = undefined;
    Tween.stopAll(this.list);
    this.list.y = 0;
    for (const row of spin.rows) row.destroy();
    this.rest(spin.result, spin.above, spin.below);
    pulse(this.centre.node);
    playEffect('S24');
    return true;
  }

  private addRow(text: string, y: number): Node {
    const row = cloneNode(this.centre.node);
    row.setScale(1);
    row.y = y;
    row.getComponent(Label)!.string = text;
    this.list.addChild(row);
    return row;
  }

  private anyText(): string {
    return MathUtils.getRandomFromArray(this.texts) ?? '';
  }
}
