import { SpriteFrame } from '#engine/assets';
import type { Sprite } from '#engine/Sprite';
import { tween } from '#engine/Tween';
import type { BackgroundView } from '#game/city/BackgroundView';
import { PoolSystem } from '#main/core/PoolSystem';
import { ExcelMLevel } from '#main/tables/ExcelMLevel';

const FOLDER = 'Sprite/Background/';
const MAIN = 'mainui';

/** The picture behind the city and behind every battle. */
export class BackgroundCtrl {
  private view: BackgroundView;
  private sprite: Sprite;
  private next: SpriteFrame;

  setView(view: BackgroundView): void {
    this.view = view;
  }

  setSprite(sprite: Sprite): void {
    this.sprite = sprite;
  }

  showMainUIBackground(): void {
    load(MAIN, (frame) => {
      this.view.setBackground(frame);
      this.sprite.color = '#ffffff';
    });
  }

  switchBackground2Main(): void {
    this.fadeTo(MAIN);
  }

  showFightBackground(levelId: number): void {
    this.fadeTo(ExcelMLevel.Inst.getDataById(levelId)?.levelBg || 'bg01');
  }

  showPhantomBackground(map: number | string): void {
    this.fadeTo(`bg${map}`);
  }

  /** Half out, then the new picture comes in. Of two quick changes the last one counts. */
  private fadeTo(name: string): void {
    load(name, (frame) => {
      this.next = frame;
      const fade = { alpha: 255 };
      const show = () => {
        this.sprite.color = `#ffffff${Math.round(fade.alpha).toString(16).padStart(2, '0')}`;
      };
      tween(fade)
        .to(0.5, { alpha: 128 }, { onUpdate: show })
        .call(() => this.view.setBackground(this.next))
        .to(2, { alpha: 255 }, { onUpdate: show })
        .start();
    });
  }
}

function load(name: string, then: (frame: SpriteFrame) => void): void {
  PoolSystem.Inst.getAsset('MorvBundle', FOLDER + name, SpriteFrame, (error, frame) => {
    if (frame) then(frame);
    else console.error(error);
  });
}
