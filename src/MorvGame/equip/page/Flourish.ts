/*
 * Plays a short celebration with independent tweens on the hero, the light beam and the gain
 * label. The nodes must be assigned before the component loads, because `onLoad` reads the hero's
 * height and `onEnable` resets all three.
 */
import { Component } from '#engine/Component';
import type { Particles } from '#engine/motion/Particles';
import { Tween, tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';

const GAIN_RISE = 90;

/** The hero's joy at a higher attack: a hop in a column of light, and the gain floating up. */
export class Flourish extends Component {
  hero: Node;
  beam: Node;
  sparks: Particles;
  gain: Label;
  /**
   * The hero's resting height, to which each hop returns.
   */
  private ground: number;

  play(gain: number): void {
    const { hero, beam } = this;
    const note = this.gain.node;
    // A replay during a hop would otherwise start in mid-air, with the old tweens still running.
    this.rest();
    this.gain.string = `+${gain}`;
    this.sparks.play();
    beam.opacity = 255;
    note.opacity = 255;
    tween(beam).to(0.9, { opacity: 0 }).start();
    // Rises for 0.6 s, holds for 0.5 s and fades for 0.3 s, 1.4 s in all.
    tween(note).to(0.6, { y: GAIN_RISE }, { easing: 'backOut' }).delay(0.5).to(0.3, { opacity: 0 }).start();
    tween(hero)
      .to(0.08, { scaleX: 1.08, scaleY: 0.9 })
      .to(0.16, { y: this.ground + 44, scaleX: 0.96, scaleY: 1.05 }, { easing: 'sineOut' })
      .to(0.14, { y: this.ground, scaleX: 1.06, scaleY: 0.93 }, { easing: 'sineIn' })
      .to(0.2, { scaleX: 1, scaleY: 1 }, { easing: 'backOut' })
      .start();
  }

  override onLoad(): void {
    this.ground = this.hero.y;
  }

  /**
   * Clears what a flourish left behind if it was cut short by hiding.
   */
  override onEnable(): void {
    this.rest();
  }

  private rest(): void {
    const { hero, beam } = this;
    const note = this.gain.node;
    for (const node of [hero, beam, note]) Tween.stopAll(node);
    hero.y = this.ground;
    hero.setScale(1);
    beam.opacity = 0;
    note.opacity = 0;
    note.y = 0;
  }
}
