/*
 * Keeps a chosen count between 1 and the subclass's `maxCount`, and draws an item's name,
 * description, icon and quality colours. Buttons, typed text and held touches all change the count
 * through `setCount`, which also writes it back to the edit box. A touch on plus or minus steps
 * once at once and fills `held`; `update` then repeats the step until the touch ends.
 */
import type { Node } from '#engine/Node';
import type { EditBox } from '#engine/widgets/EditBox';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { DEFAULT_ITEM_ICON, framePath, itemIconPath, showIcon } from '#game/city/cells/cellParts';
import { EEquipQualityColor, EEquipQualityLineColor } from '#main/player/items/quality';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { RES } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

/** Seconds until a held button first repeats, and between the repeats. */
const CLICK_ACTIVE_TIME = 0.2;
/**
 * The tenth repeat comes after 0.2 + 9 × 0.1 = 1.1 seconds of holding, and from then on there are
 * 20 steps a second.
 */
const CLICK_INTERVAL = 0.1;
/** After this many repeats the interval shortens. */
const CLICK_BOOST_ACTIVE_TIME = 10;
const CLICK_INTERVAL_BOOST = 0.05;
/** Keeps rounding in the sum of frame times from delaying a step by a frame. */
const EPSILON = 1e-9;

/** Base of the panels that show an item and let the player choose a count. Holding plus or minus repeats. */
export abstract class CountPanel extends UICmpt {
  Icon: Sprite;
  Frame: Sprite;
  TopBg: Sprite;
  Name: Label;
  Count: Label;
  Desc: Label;
  EditBox: EditBox;
  Add: Node;
  Minus: Node;

  protected chosenCount = 1;
  /**
   * Undefined while no button is held. `seconds` counts from the last step, and `repeats` leaves
   * out the immediate step of the touch itself.
   */
  private held: { step: number; seconds: number; repeats: number } | undefined;

  protected abstract get maxCount(): number;

  override onLoad(): void {
    this.bindHold(this.Add, 1);
    this.bindHold(this.Minus, -1);
  }

  override update(dt: number): void {
    const { held } = this;
    if (!held) return;
    held.seconds += dt;
    // A loop, because one slow frame can cover several intervals: 0.25 seconds after the first
    // repeat give two steps and leave 0.05 for the next frame.
    while (held.seconds + EPSILON >= intervalAfter(held.repeats)) {
      // The first repeat drops the time beyond its delay, so a long frame right after the touch
      // yields a single step. Later repeats carry the remainder over, which keeps their average
      // pace exact.
      held.seconds = held.repeats ? held.seconds - intervalAfter(held.repeats) : 0;
      held.repeats++;
      this.setCount(this.chosenCount + held.step);
    }
  }

  onTapMin(): void {
    this.setCount(1);
  }

  onTapMax(): void {
    this.setCount(this.maxCount);
  }

  onTapRight(): void {
    this.setCount(this.chosenCount + 1);
  }

  onEditTextChange(): void {
    // Reads leading digits, so "12a" gives 12. Text without a number restores the last count.
    const typed = Number.parseInt(this.EditBox.string, 10);
    this.setCount(Number.isNaN(typed) ? this.chosenCount : typed);
  }

  protected setCount(count: number): void {
    // The lower bound is applied last and wins, so the count is 1 even when `maxCount` is 0.
    this.chosenCount = Math.max(1, Math.min(this.maxCount, count));
    this.EditBox.string = String(this.chosenCount);
  }

  protected showItem(row: ConfigRow<'Item'>): void {
    const { name = '', desc = '', quality } = row;
    this.Name.string = name;
    this.Desc.string = desc;
    showIcon(this.Icon, itemIconPath(row), DEFAULT_ITEM_ICON);
    // Without a quality the name's colours, the frame and the top background stay as they were.
    if (!quality) return;
    this.Name.color = EEquipQualityColor[quality];
    this.Name.outlineColor = EEquipQualityLineColor[quality];
    showIcon(this.Frame, framePath(quality));
    RES.loadImgUiAsync(`Equip/GemstonrPopup${quality}2`, this.TopBg);
  }

  private bindHold(button: Node, step: number): void {
    const release = () => {
      this.held = undefined;
    };
    this.listen(button, 'touch-start', () => {
      this.held = { step, seconds: 0, repeats: 0 };
      this.setCount(this.chosenCount + step);
    });
    // Either event must clear `held`, since `update` goes on stepping for as long as it is set.
    this.listen(button, 'touch-end', release);
    this.listen(button, 'touch-cancel', release);
  }

  // Nothing calls the members below

  onTapLeft(): void {
    this.setCount(this.chosenCount - 1);
  }
}

function intervalAfter(repeats: number): number {
  if (repeats === 0) return CLICK_ACTIVE_TIME;
  return repeats < CLICK_BOOST_ACTIVE_TIME ? CLICK_INTERVAL : CLICK_INTERVAL_BOOST;
}
