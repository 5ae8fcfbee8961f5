import type { Node } from '#engine/Node';
import type { Badge } from '#game/redpoint/badges';
import type { CodeTextKey, TextKey } from '#main/lang/TextKey';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { LayerType } from '#main/ui/layers/LayerType';
import { openPanel } from '#main/ui/openPanel';

/** An entry of the city: its button, when that is shown, and what a tap does. */
export interface AvyBtnConfig {
  /** An entry without a button is only opened by code. */
  button?: EntryButton;
  /** Asked at the start, at every trigger and after a `fetch`, and every second while the button shows. */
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

/** How an entry's button looks, and where it stands. */
export interface EntryButton {
  name: TextKey | CodeTextKey;
  /** A picture under "activityIcon/", drawn in `bundles/icons/buttons.ts`. */
  icon: string;
  /** Whether it glows. */
  effect?: boolean;
  redId?: Badge;
  /** Its place in its strip. Without one the city leaves the button out. */
  sortIndex?: number;
  /** In the top strip instead of the left one. */
  onTop?: boolean;
}

/**
 * The entries of the city, by `AvyType` or any other name. A feature adds its own in its `feature.ts`. Of two
 * buttons with the same place, the one with the lower `AvyType` comes first.
 */
export const AvyBtnConfigs: Record<string, AvyBtnConfig> = {};

export const screen = (key: string) => [key, LayerType.UI] as const;
export const popUp = (key: string) => [key, LayerType.PopUp] as const;

export function openEntry({ panel, onTap }: AvyBtnConfig): void {
  onTap?.();
  if (panel) openPanel(panel[0], null, panel[1]);
}

interface ScheduledEntry {
  button: EntryButton;
  /** The campaign level that admits the player. */
  level(): number;
  isOpen(): boolean;
  /** Fetches the running events again, throttled. */
  refetch(done: () => void): void;
  panel: NonNullable<AvyBtnConfig['panel']>;
}

/** The entry of an event of the calendar. While it is hidden from an admitted player, triggers refetch it. */
export const scheduledEntry = ({ button, level, isOpen, refetch, panel }: ScheduledEntry): AvyBtnConfig => ({
  button,
  panel,
  isShown: () => hasPassed(level()) && isOpen(),
  fetch(again, isShown) {
    if (!isShown && hasPassed(level())) refetch(again);
  },
});
