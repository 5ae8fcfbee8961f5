/*
 * Plays an explosion's sound and shows its effect at a point, scaled to the blast's radius. The
 * node comes from takeNode under the effect's path and goes back under the same path after a fixed
 * time. If no node arrives, only the sound is heard.
 */
import { Component } from '#engine/Component';
import type { Point } from '#engine/Matrix';
import { Combat } from '#game/battle/Combat';
import { returnNode, takeNode } from '#game/skills/battleNodes';
import { fitToRadius } from '#game/skills/traps/TrapView';
import type { SoundId } from '#main/core/audio/EmSoundConfig';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';

const SOUNDS = {
  BarrelBlast: 'S11',
  ChargeBlast: 'S8',
  GoblinBlast: 'S15',
  MineBlast: 'S16',
  IceBlast: 'S6',
} as const satisfies Record<string, SoundId>;

const SECONDS = 1.1;

/** A trap's explosion. It is a node of its own, since it shows above the monsters and outlasts its trap. */
export class Blast extends Component {
  private path = '';

  static show(kind: keyof typeof SOUNDS, { x, y }: Readonly<Point>, radius: number): void {
    playEffect(SOUNDS[kind]);
    const path = `prefab/combat/effect/${kind}`;
    takeNode(path, (node) => {
      if (!node) return;
      node.addComponent(Blast).path = path;
      node.setPosition(x, y);
      fitToRadius(node, radius);
      Combat.areaCtrl.addMuzzleEffect(node);
    });
  }

  override start(): void {
    this.scheduleOnce(this.release, SECONDS);
  }

  private release(): void {
    // The node is read before the component is destroyed. Removing the component matters because
    // show adds a new Blast whenever it takes a node.
    const { node } = this;
    this.destroy();
    returnNode(this.path, node);
  }
}
