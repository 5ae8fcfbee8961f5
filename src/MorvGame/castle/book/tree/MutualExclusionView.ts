import { CARD_ROW, TreeSection } from '#game/castle/book/tree/TreeSection';

/** The cards that can't be taken together with the card. */
export class MutualExclusionView extends TreeSection {
  override onLoad(): void {
    this.addFaces(CARD_ROW);
    this.bindAward();
  }

  override buildSelf(): void {
    this.showCards(this.card?.skillsMutuallyExclusive ?? [], { mutualExclusion: true });
  }
}
