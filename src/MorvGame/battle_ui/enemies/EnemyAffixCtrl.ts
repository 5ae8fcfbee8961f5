/*
 * Passes affixes to a row of item views and their texts to a shared bubble. `EnemyAffixView`
 * registers itself, the items and the bubble first; only then can `setBuffs` fill and show the
 * strip. `hideUI` ends it for good, since hiding the view destroys it.
 */
import type { AffixDescView } from '#game/battle_ui/enemies/AffixDescView';
import type { AffixItemView, ShownAffix } from '#game/battle_ui/enemies/AffixItemView';
import type { EnemyAffixView } from '#game/battle_ui/enemies/EnemyAffixView';

/** The strip of an abyss run's affixes, each explained on a tap. */
export class EnemyAffixCtrl {
  private _view: EnemyAffixView;
  private _affixDescView: AffixDescView;
  private readonly _items: AffixItemView[] = [];
  private _showing = false;

  setView(view: EnemyAffixView): void {
    this._view = view;
  }

  setAffixItemView(item: AffixItemView): void {
    this._items.push(item);
  }

  setAffixDescView(view: AffixDescView): void {
    this._affixDescView = view;
  }

  viewOnLoad(): void {
    this._view.node.active = false;
  }

  setBuffs(buffs: readonly ShownAffix[]): void {
    // Affixes are matched to items by position. With two affixes and three items the third item is
    // left as it is, and affixes beyond the last item are not shown.
    this._items.forEach((item, i) => {
      if (buffs[i]) item.setBuff(buffs[i]);
    });
    this._view.node.active = true;
    this._showing = true;
  }

  explain(buff: ShownAffix | undefined): void {
    if (!buff) return;
    this._affixDescView.setContent(buff.getContent());
    this._affixDescView.show();
  }

  hideUI(): void {
    // Does nothing before `setBuffs` or on a second call, so the items and the view are torn down
    // once.
    if (!this._showing) return;
    this._showing = false;
    for (const item of this._items) item.doDestroy();
    this._view.hide();
  }
}
