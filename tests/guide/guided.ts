import { afterAll, beforeEach } from 'vitest';
import { input } from '#engine/input';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { GuideSwitch } from '#game/guide/GuideSwitch';
import { middleOf } from '#game/guide/overlay/reach';
import { Core } from '#main/core/Core';
import { isShown, textOf } from '#tests/engine/headless';

/** Switches the guides on for the logins of a test file. */
export function withGuides(): void {
  beforeEach(() => {
    Object.assign(GuideSwitch, { guidesEnabled: true, guideAutoCloseSec: 0 });
  });
  afterAll(() => {
    GuideSwitch.guidesEnabled = false;
  });
}

export const showing = () => Core.guide.showingId;

/** Returns a part of the overlay, if the player can see it. */
export function seen(name: string): Node | undefined {
  const part = Core.gui.guide.find(name);
  return isShown(part) ? part! : undefined;
}

/** Returns the text of a part of the overlay, or "" while it is hidden. */
export const said = (name: string) => (seen(name) ? textOf(seen(name)!) : '');

/** Taps a point, whatever lies there. */
export function tapAt(x: number, y: number): void {
  stage.settle();
  input.touchStart(1, x, y);
  input.touchEnd(1, x, y);
}

export function tapOn(node: Node): void {
  const { x, y } = middleOf(node);
  tapAt(x, y);
}

/** A point of the sky or the far field, where no guide points. */
export const tapBeside = () => tapAt(700, 1750);
