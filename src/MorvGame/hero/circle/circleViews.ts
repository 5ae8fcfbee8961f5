import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import { costMarkup } from '#game/city/items/costMarkup';
import { type Cost, canPay, demandPayment } from '#game/city/items/purse';
import { CircleMgr } from '#game/hero/circle/CircleMgr';
import { levelRow, nextStep } from '#game/hero/circle/circleRules';
import { lang } from '#main/lang/Language';
import { ready } from '#main/lang/TextKey';
import { ItemManager } from '#main/player/items/ItemManager';
import { attributesTypeConfig } from '#main/tables/initConfig';
import { LayerType } from '#main/ui/layers/LayerType';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

/** The kinds of the success popup that announce a rune. */
export const RuneSuccess = { starUp: 2, activation: 4 } as const;

/** Returns "held/needed" as rich text, with the held count in green or red. */
export function priceText(price: Cost, outline = 3): string {
  const held = ItemManager.Instance.GetItemCountString(price.id);
  return costMarkup(held, price.count, canPay(price), outline);
}

export const highlighted = (value: string): string => `<color=#8dff6a>${value}</color>`;

/** Shows the first `count` marks and hides the others. */
export function lightMarks(marks: readonly Node[], count: number): void {
  for (const [i, mark] of marks.entries()) mark.active = i < count;
}

export const attributeText = (key: string, column: 'value' | 'desc', X: number): string =>
  lang.format(ready(attributesTypeConfig.GetConfig(key)?.[column]), { X });

/** Returns the descriptions of a level's two bonuses. */
export function bonusesOf(level: number): string[] {
  const row = levelRow(level);
  if (!row) return ['', ''];
  return [
    attributeText(row.AttributesType1, 'desc', row.AttributesTypeParameter1),
    attributeText(row.AttributesType2, 'desc', row.AttributesTypeParameter2),
  ];
}

/** Takes the circle's next step: a level-up, or at a level cap the breakthrough popup. */
export function advanceCircle(): void {
  const { isCap, price } = nextStep();
  if (isCap) openPanel(UIe.Prefab.CircleBreak, null, { onDone: announceAdvance, layer: LayerType.UI });
  else if (price && demandPayment(price)) CircleMgr.Instance.onUpgrade(announceAdvance);
}

function announceAdvance(): void {
  gameEvents.emit('CircleLevelUp');
  gameEvents.emit('CircleUpdataRedPoint');
}
