import type { Component } from '#engine/Component';
import type { Label } from '#engine/widgets/Label';
import { GameTime } from '#main/core/time/GameTime';

/**
 * Shows the time until an offer returns, and returns whether there is any. Until then the owner's method `redraw`
 * runs every second, and has to call this again.
 */
export function showCooldown(label: Label, readyAt: number, owner: Component, redraw: () => void): boolean {
  const wait = readyAt - GameTime.Now;
  label.string = wait > 0 ? GameTime.GetResidueTimeOfHMS(wait) : '';
  if (wait > 0) owner.schedule(redraw, 1);
  else owner.unschedule(redraw);
  return wait > 0;
}
