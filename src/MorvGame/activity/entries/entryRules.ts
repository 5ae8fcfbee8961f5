import type { Node } from '#engine/Node';
import type { AvyType } from '#game/activity/entries/AvyType';
import { highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import { LayerType } from '#main/ui/layers/LayerType';
import { openPanel } from '#main/ui/openPanel';

/** How one kind of entry button behaves. */
export interface EntryRule {
  /** Asked at the start, at every trigger, and after a `fetch`. */
  isShown(): boolean;
  /** Fetches what `isShown` may lack, if anything, and calls back to have it asked again. */
  fetch?(again: () => void, isShown: boolean): void;
  /** Runs before every test. */
  prepare?(button: Node): void;
  /** The key of the panel that a tap opens, and its layer. */
  panel?: readonly [key: string, layer: LayerType];
  /** Runs on a tap, before the panel opens. */
  onTap?(): void;
  /** The seconds left, which replace the name. The button hides at 0. */
  remaining?(): number;
  onExpired?(): void;
}

/** A feature adds the rule of its entry in its `feature.ts`. */
export const entryRules: Partial<Record<AvyType, EntryRule>> = {};

export const screen = (key: string) => [key, LayerType.UI] as const;
export const popUp = (key: string) => [key, LayerType.PopUp] as const;

/** False for a setting without a value. */
export const reaches = (level: number): boolean => highestPassedLevel() >= level;

export function openEntry({ panel, onTap }: EntryRule): void {
  onTap?.();
  if (panel) openPanel(panel[0], null, panel[1]);
}

interface ScheduledEntry {
  /** The campaign level that admits the player. */
  level(): number;
  isOpen(): boolean;
  /** Fetches the running events again, throttled. */
  refetch(done: () => void): void;
  panel: NonNullable<EntryRule['panel']>;
}

/** The rule of an event of the calendar. While it is hidden from an admitted player, triggers refetch it. */
export const scheduledEntry = ({ level, isOpen, refetch, panel }: ScheduledEntry): EntryRule => ({
  panel,
  isShown: () => reaches(level()) && isOpen(),
  fetch(again, isShown) {
    if (!isShown && reaches(level())) refetch(again);
  },
});
