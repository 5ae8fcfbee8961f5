/*
 * Passes show, hide and start requests to the map view, and announces the performance's end as an
 * event.
 */
import type { MapView } from '#game/city/map/MapView';
import { Core } from '#main/core/Core';

/** The main screen's handle on the world map. */
export class MapCtrl {
  private _hide = false;

  constructor(private readonly _view: MapView) {}

  show(): void {
    this._hide = false;
    this._view.node.active = true;
  }

  hide(): void {
    // Repeated calls do nothing until show resets the flag.
    if (this._hide) return;
    this._hide = true;
    this._view.closeSelf();
  }

  startPerforming(): void {
    this._view.startPerforming();
  }

  performingFinished(): void {
    Core.message.dispatchEvent('PerformingFinished');
  }
}
