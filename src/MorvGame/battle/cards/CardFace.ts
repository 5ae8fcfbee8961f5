import type { Node } from '#engine/Node';

/** What a card's controller and the pick screens need from the component that shows the card. */
export interface CardFace {
  getNode(): Node;
  showCardName(text: string): void;
  showCardDesc(text: string): void;
  showCardSkillIcon(icon: string): void;
  showNew(isNew: boolean): void;
  showRecommend(isRecommended: boolean): void;
  showSpecialFrame(isSpecial: boolean): void;
  /** Fades the card out. */
  tweenUIOpacity(): void;
  doDestroy(): void;
}
