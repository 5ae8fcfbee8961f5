import { assets, SpriteFrame } from '#engine/assets';
import { Component } from '#engine/Component';
import { Collider } from '#engine/contact/Collider';
import { FRACTIONAL_ZERO } from '#engine/fractionalZero';
import { Particles } from '#engine/motion/Particles';
import { Tween, tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import { Sprite } from '#engine/widgets/Sprite';
import { DefensiveWallCtrl } from '#game/battle/wall/DefensiveWallCtrl';
import { defendedWallPictures } from '#game/battle/wall/defendedWall';
import { WallBar } from '#game/battle/wall/WallBar';
import { BundleID } from '#main/core/assets/BundleID';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { Core } from '#main/core/Core';

const IMAGES = ['Wall01', 'Wall02', 'Wall03', 'Wall04', 'Wall05'];

const FLASH_SECONDS = 0.18;
/** The tint fades through these. Pure red would strobe the whole screen under a crowd's blows. */
const FLASH_TINTS = ['#ffeeee', '#ffd9d9', '#ffc2c2', '#ffa8a8'];

/** A melee blow counts when the swing starts, but is seen to land this much later. */
const SWING_SECONDS = 0.24;
const SECONDS_BETWEEN_CHIPS = 0.07;

/** Returns the damage stage, from 0 (whole) to 4 (ruined). */
function stageAt(percent: number): number {
  if (percent <= 2) return 4;
  if (percent < 20) return 3;
  if (percent < 50) return 2;
  return percent < 70 ? 1 : 0;
}

/** The city wall: its damage stages, the contact shapes that fall away with them, and its health bar. */
export class DefensiveWallView extends Component {
  readonly ctrl = new DefensiveWallCtrl(this);

  private bar: WallBar;
  private images: Node[];
  private dust: Node;
  private chips: Particles;
  /** The outermost first. */
  private shapes: Collider[];
  private stage = 0;
  private flashing: Sprite | undefined;
  private flashLeft = FRACTIONAL_ZERO;
  private chipsWait = 0;

  override onLoad(): void {
    const child = (name: string) => this.node.getChildByName(name)!;
    this.bar = this.node.parent!.getChildByName('ProgressBar')!.getComponent(WallBar)!;
    this.bar.node.active = false;
    this.images = IMAGES.map(child);
    this.dress([...this.images, child('Face')]);
    this.dust = child('ParticleAnimation');
    this.chips = child('Chips').getComponent(Particles)!;
    this.shapes = this.node.getComponents(Collider).sort((a, b) => a.tag - b.tag);
  }

  override start(): void {
    this.ctrl.viewOnStart();
  }

  override update(dt: number): void {
    this.chipsWait -= dt;
    if (!this.flashing) return;
    this.flashLeft -= dt;
    const step = Math.ceil((this.flashLeft / FLASH_SECONDS) * FLASH_TINTS.length) - 1;
    this.flashing.color = FLASH_TINTS[step] ?? '#ffffff';
    if (this.flashLeft <= 0) this.flashing = undefined;
  }

  showBar(): void {
    this.bar.node.active = true;
  }

  /** An `initial` draw shows neither flash nor dust. */
  setHP(hp: number, maxHp: number, shield: number, initial = false): void {
    this.bar.show(hp, maxHp, shield);
    const stage = stageAt(maxHp > 0 ? (hp / maxHp) * 100 : 0);
    for (let i = 0; i < this.images.length; i++) this.images[i].active = i === stage;
    if (!initial && hp < maxHp) this.flash(this.images[stage]);
    if (stage !== this.stage + 1) return;
    if (!initial) this.crumble();
    this.enter(stage);
  }

  /** Shows what a blow cost, and chips the stone where it landed. */
  showBlow(loss: number, x: number, closeCombat: boolean): void {
    this.bar.showLoss(loss);
    if (this.chipsWait > 0) return;
    this.chipsWait = SECONDS_BETWEEN_CHIPS;
    this.scheduleOnce(() => this.chip(x), closeCombat ? SWING_SECONDS : 0);
  }

  /** Shows the skin that the wall wears. */
  private dress(parts: readonly Node[]): void {
    for (const [i, path] of defendedWallPictures().entries())
      parts[i].getComponent(Sprite)!.frame = assets.take(BundleID.MorvBundle, path, SpriteFrame);
  }

  /** The first stage only cracks the wall; each later one takes a contact shape away. */
  private enter(stage: number): void {
    this.stage = stage;
    if (stage < 2) return;
    this.shapes[stage - 2].enabled = false;
    Core.message.dispatchEvent('DamagedCityWalls');
  }

  private flash(image: Node): void {
    if (this.flashing) return;
    this.flashing = image.getComponent(Sprite)!;
    this.flashing.color = FLASH_TINTS.at(-1)!;
    this.flashLeft = FLASH_SECONDS;
  }

  private chip(x: number): void {
    this.chips.node.x = x;
    this.chips.play();
    playEffect('S37');
  }

  private crumble(): void {
    this.dust.active = false;
    this.dust.active = true;
    playEffect('S8');
    // Only the pictures shake: moving the node would move its contact shapes.
    for (const image of this.images) {
      Tween.stopAll(image);
      const shake = tween(image);
      for (const x of [12, -10, 7, -4, 0]) shake.to(0.05, { x });
      shake.start();
    }
  }
}
