/*
 * Loads background images by name and puts them on the view, at once for the main screen's first
 * display and with a fade for later changes. The view is used when an image arrives, so `setView`
 * must have run by then.
 */
import { SpriteFrame } from '#engine/assets';
import { tween } from '#engine/motion/Tween';
import type { BackgroundView } from '#game/city/BackgroundView';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { ExcelMLevel } from '#main/tables/campaign/ExcelMLevel';

const FOLDER = 'Sprite/Background/';
const MAIN = 'mainui';
export const CITY_SKY = FOLDER + MAIN;

/** Controls the background image of the city and of battles. */
export class BackgroundCtrl {
  private view: BackgroundView;
  private next: SpriteFrame;

  setView(view: BackgroundView): void {
    this.view = view;
  }

  showMainUIBackground(): void {
    load(MAIN, (frame) => {
      this.view.setBackground(frame);
      // Setting the image leaves the opacity as it is, so it is made full here.
      this.view.node.opacity = 255;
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

  /** Fades to half opacity, swaps the image and fades back in. If calls overlap, the last one wins. */
  private fadeTo(name: string): void {
    load(name, (frame) => {
      // Kept in a field and read at the swap, so a fade that is already under way picks up the
      // newer image.
      this.next = frame;
      tween(this.view.node)
        .to(0.5, { opacity: 128 })
        .call(() => this.view.setBackground(this.next))
        .to(2, { opacity: 255 })
        .start();
    });
  }
}

function load(name: string, then: (frame: SpriteFrame) => void): void {
  PoolSystem.Inst.getAsset('MorvBundle', FOLDER + name, SpriteFrame, (error, frame) => {
    // A failed load is logged, and the present background stays.
    if (frame) then(frame);
    else console.error(error);
  });
}

declare module '#main/player/Morv' {
  interface MainScreen {
    background: BackgroundCtrl;
  }
}
