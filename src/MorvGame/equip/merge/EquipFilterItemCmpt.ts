/*
 * Shows the text it was given and, when tapped, reports its type and index as an event. It changes
 * no filter itself; that is left to the listener.
 */
import type { Label } from '#engine/widgets/Label';
import type { EDismantleFilter } from '#game/equip/merge/events';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { UICmpt } from '#main/ui/UICmpt';

/** A row of a filter's drop-down in the dismantling panel. */
export class EquipFilterItemCmpt extends UICmpt {
  /**
   * Has to be filled before start reads it. `declare` adds the type alone, so no field of this
   * class resets the value.
   */
  declare _params: { str: string; type: EDismantleFilter; index: number };
  lab: Label;

  override start(): void {
    this.lab.string = this._params.str;
  }

  onTap(): void {
    const { type, index } = this._params;
    Dispatcher.dispatch(EventNames.EQUIP_SELECTFILTER, { type, selectIndex: index });
  }
}
