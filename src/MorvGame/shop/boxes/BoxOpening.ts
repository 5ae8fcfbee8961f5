import { SpriteFrame } from '#engine/assets';
import { Component } from '#engine/Component';
import type { Color } from '#engine/color';
import type { ParticleSpec, Particles } from '#engine/motion/Particles';
import { Tween, tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { Sprite } from '#engine/widgets/Sprite';
import { sparkle } from '#game/city/rewards/reveal';
import { qualityName } from '#game/shop/boxes/ShopBox';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { punch } from '#main/core/view/punch';
import { lang } from '#main/lang/Language';

/** The light of qualities 1 to 7. */
export const LIGHTS: readonly Color[] = [
  '#dfe8ff',
  '#6fe85a',
  '#3fa8ff',
  '#c05aff',
  '#ff9a1e',
  '#ff3f55',
  '#ffe24a',
];

export interface Find {
  /** The reward's place in the list. */
  slot: Node;
  /** The slot's content, which flies there from the box. */
  prize: Node;
  /** The name under the prize. */
  caption: Label;
  quality: number;
}

const KNOCKS = ['BoxKnock1', 'BoxKnock2', 'BoxKnock3', 'BoxKnock4', 'BoxKnock5'] as const;
const FEWEST_KNOCKS = 3;
/** From this quality up a find gets a held breath before it and a fanfare. */
export const GREAT_QUALITY = 4;

const Seconds = {
  fall: 0.5,
  knock: 0.36,
  breath: 0.4,
  burst: 0.4,
  flight: 0.3,
  spotlight: 1.3,
  find: 0.11,
  greatFind: 0.22,
  settle: 0.4,
};
/** Where the box stands while it is shut, below its place above the rewards. */
const WAITING = { y: -420, scale: 1.25 };
const SPOTLIGHT_SCALE = 2.3;
const IN_PLACE = { x: 0, y: 0, scaleX: 1, scaleY: 1, angle: 0 };

const sparks = (color: Color, burst: number, speed: number): ParticleSpec => ({
  burst,
  life: [0.7, 1.6],
  speed: [speed / 3, speed],
  angle: [-20, 200],
  gravity: 900,
  drag: 1.6,
  spread: 170,
  size: [110, 30],
  colors: ['#ffffff', color, color, color],
  shape: 'star',
  follow: true,
});

const knockSparks = LIGHTS.map((color) => sparks(color, 18, 1900));
const burstSparks = LIGHTS.map((color, i) => sparks(color, 30 + 14 * i, 1500 + 130 * i));

/** The light at each knock: it climbs through the qualities, and only the last knock shows the best one. */
export function lightSteps(best: number): number[] {
  const count = Math.max(FEWEST_KNOCKS, Math.min(KNOCKS.length, best));
  return Array.from({ length: count }, (_, i) => Math.max(1, best - (count - 1 - i)));
}

/** A node's position as seen from another. */
function placeOf(node: Node, from: Node): { x: number; y: number } {
  const { x, y } = node.worldPosition;
  return from.toLocal(x, y);
}

const sharpFrames = new WeakMap<SpriteFrame, SpriteFrame>();

/** Icons are rasterised for the size of a cell, and would blur in the spotlight. */
function sharpen(prize: Node): void {
  for (const sprite of prize.getChildByName('cell')!.getComponentsInChildren(Sprite)) {
    const { frame } = sprite;
    if (!frame?.picture) continue;
    if (!sharpFrames.has(frame)) {
      const picture = { ...frame.picture, sharpness: SPOTLIGHT_SCALE };
      sharpFrames.set(frame, Object.assign(new SpriteFrame(frame.bundle, frame.path), frame, { picture }));
    }
    sprite.frame = sharpFrames.get(frame)!;
  }
}

/**
 * Stages the opening of a box: it knocks while its light climbs, bursts, holds up its best find if that is a
 * great one, and deals out the rest.
 */
export class BoxOpening extends Component {
  /** Carries the box and its lights. */
  stand: Node;
  /** Shakes with the knocks. */
  body: Node;
  shut: Node;
  open: Node;
  /** The light that leaks from under the lid. */
  seam: Node;
  rays: Node;
  flash: Node;
  /** The wave that leaves the box. */
  ring: Node;
  sparks: Particles;
  /** Take the colour of the light. */
  lights: Sprite[] = [];
  /** Hidden until the lid is off. */
  banner: Node;
  /** What the box stands on while it is shut. */
  dais: Node;
  /** Hints at what is in the box, until that is known. */
  hint: Node;
  /** Where the best find is held up. */
  spotlight: Node;
  /** Names that find and its quality, larger than its caption could stay sharp. */
  acclaim: Node;
  acclaimedName: Label;
  acclaimedQuality: Label;

  private best = 1;
  private finds: readonly Find[] = [];
  private onDone: (() => void) | undefined;

  play(finds: readonly Find[], onDone: () => void): void {
    this.finds = finds;
    this.onDone = onDone;
    this.best = Math.min(LIGHTS.length, Math.max(1, ...finds.map(({ quality }) => quality)));
    for (const { slot } of finds) slot.opacity = 0;
    this.stand.y = WAITING.y;
    this.stand.setScale(WAITING.scale);

    const show = tween<BoxOpening>(this).delay(Seconds.fall);
    for (const [i, quality] of lightSteps(this.best).entries())
      show.call(() => this.knock(i, quality)).delay(Seconds.knock);
    if (this.best >= GREAT_QUALITY) show.call(() => this.holdBreath()).delay(Seconds.breath);
    show.call(() => this.burst()).delay(Seconds.burst);
    const star = finds.find(({ quality }) => quality >= Math.max(this.best, GREAT_QUALITY));
    if (star) {
      show.call(() => this.holdUp(star)).delay(Seconds.spotlight);
      show.call(() => this.putDown(star)).delay(Seconds.flight);
    }
    for (const find of finds.filter((find) => find !== star)) {
      show
        .call(() => this.deal(find))
        .delay(find.quality >= GREAT_QUALITY ? Seconds.greatFind : Seconds.find);
    }
    show
      .delay(Seconds.settle)
      .call(() => this.finish())
      .start();
  }

  /** Jumps to the end, where everything is on show. */
  skip(): void {
    if (!this.onDone) return;
    Tween.stopAll(this);
    if (!this.open.active) this.burst();
    this.acclaim.active = false;
    for (const { slot, prize, caption } of this.finds) {
      Tween.stopAll(prize);
      Object.assign(prize, IN_PLACE);
      slot.opacity = caption.node.opacity = 255;
    }
    this.finish();
  }

  override onDestroy(): void {
    Tween.stopAll(this);
  }

  private knock(index: number, quality: number): void {
    const tilt = (index % 2 ? -1 : 1) * (5 + 2 * index);
    playEffect(KNOCKS[index]);
    this.shine(quality, knockSparks);
    tween(this.seam)
      .to(0.1, { opacity: 255 })
      .to(0.25, { opacity: 130 + 25 * index })
      .start();
    tween(this.rays)
      .to(0.15, { opacity: 70 + 35 * index, scaleX: 0.45 + 0.09 * index, scaleY: 0.45 + 0.09 * index })
      .start();
    tween(this.body)
      .to(0.07, { scaleX: 0.9, scaleY: 1.16, angle: tilt })
      .to(0.09, { scaleX: 1.12, scaleY: 0.9, angle: -0.7 * tilt })
      .to(0.16, { scaleX: 1, scaleY: 1, angle: 0 }, { easing: 'backOut' })
      .start();
  }

  /** The box crouches and trembles, and its rays shrink into it. */
  private holdBreath(): void {
    tween(this.rays).to(Seconds.breath, { scaleX: 0.15, scaleY: 0.15 }).start();
    tween(this.body).to(Seconds.breath, { scaleX: 1.2, scaleY: 0.76 }).start();
    tween(this.body).to(0.03, { angle: 3 }).to(0.03, { angle: -3 }).repeat(6).start();
  }

  private burst(): void {
    const reach = 0.8 + 0.08 * this.best;
    for (const node of [this.body, this.rays, this.seam]) Tween.stopAll(node);
    playEffect('BoxBurst');
    if (this.best >= GREAT_QUALITY) playEffect('BoxFanfare');
    this.shine(this.best, burstSparks);
    this.shut.active = this.dais.active = this.hint.active = false;
    this.open.active = this.banner.active = true;
    this.body.angle = 0;
    punch(this.body, 1.4);
    this.flash.opacity = 110 + 18 * this.best;
    tween(this.flash).to(0.45, { opacity: 0 }).start();
    tween(this.rays).to(0.35, { opacity: 255, scaleX: reach, scaleY: reach }, { easing: 'sineOut' }).start();
    tween(this.stand).to(0.4, { y: 0, scaleX: 1, scaleY: 1 }, { easing: 'backOut' }).start();
  }

  private shine(quality: number, specs: readonly ParticleSpec[]): void {
    for (const light of this.lights) light.color = LIGHTS[quality - 1];
    this.sparks.spec = specs[quality - 1];
    this.sparks.play();
    Tween.stopAll(this.ring);
    tween(this.ring)
      .set({ opacity: 255, scaleX: 0.3, scaleY: 0.3 })
      .to(0.4, { opacity: 0, scaleX: 2.2, scaleY: 2.2 }, { easing: 'sineOut' })
      .start();
  }

  private holdUp(find: Find): void {
    const { slot, prize, caption, quality } = find;
    const { acclaim, acclaimedName, acclaimedQuality } = this;
    const scale = SPOTLIGHT_SCALE / slot.parent!.scaleX;
    const heldUp = { ...placeOf(this.spotlight, slot), scaleX: scale, scaleY: scale, angle: 0 };
    caption.node.opacity = 0;
    acclaimedName.string = caption.string;
    acclaimedQuality.string = lang.format('boxAcclaim', { val: qualityName(this.best) });
    acclaimedQuality.color = LIGHTS[this.best - 1];
    sharpen(prize);
    this.takeOut(find);
    tween(prize)
      .to(Seconds.flight, heldUp, { easing: 'backOut' })
      .call(() => {
        acclaim.active = true;
        sparkle(prize, quality);
      })
      .start();
  }

  private deal(find: Find): void {
    this.takeOut(find);
    this.putDown(find);
  }

  private takeOut({ slot, prize, quality }: Find): void {
    playEffect(quality >= GREAT_QUALITY ? KNOCKS[Math.min(quality, KNOCKS.length) - 1] : 'BoxCard');
    Object.assign(prize, placeOf(this.stand, slot), { scaleX: 0.3, scaleY: 0.3, angle: slot.x / 8 });
    slot.opacity = 255;
    punch(this.body, 1.08);
  }

  private putDown({ prize, caption, quality }: Find): void {
    this.acclaim.active = false;
    caption.node.opacity = 255;
    tween(prize)
      .to(Seconds.flight, IN_PLACE, { easing: 'backOut' })
      .call(() => sparkle(prize, quality))
      .start();
  }

  private finish(): void {
    const { onDone } = this;
    this.onDone = undefined;
    onDone?.();
  }
}
