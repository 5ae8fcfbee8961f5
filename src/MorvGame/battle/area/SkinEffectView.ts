import { Component } from '#engine/Component';
import { type AnimationState, FrameAnimation } from '#engine/motion/FrameAnimation';
import type { Node } from '#engine/Node';
import { Combat } from '#game/battle/Combat';
import { SPlayer } from '#main/player/SPlayer';

const END_SECONDS = 1.2;

/**
 * Shows the effects of outfit skills, each a node named by its skill's id: a cast for the length of its clip,
 * followed by its "<id>End" if it has one, and an aura for as long as the skill is active.
 */
export class SkinEffectView extends Component {
  private hero: Node;
  private auras: readonly Node[];

  override onLoad(): void {
    this.hero = this.node.getChildByName('Hero')!;
    this.auras = this.hero.getChildByName('Auras')!.children;
    this.getComponent(FrameAnimation)!.on('play', this.showCast, this);
  }

  override update(): void {
    const position = Combat.playerPosition;
    if (!position) return;
    this.hero.setPosition(position.x, position.y);
    const isOver = Combat.combatSystem?.isGameEnd();
    for (const aura of this.auras) aura.active = !isOver && !!SPlayer.Inst.hSkin.inSkill(aura.name);
  }

  private showCast({ name, clip }: AnimationState): void {
    this.show(name, clip.duration);
  }

  private show(name: string, seconds: number): void {
    const effect = this.hero.getChildByName(name) ?? this.node.getChildByName(name);
    if (!effect) return;
    effect.active = true;
    this.scheduleOnce(() => {
      effect.active = false;
      this.show(`${name}End`, END_SECONDS);
    }, seconds);
  }
}
