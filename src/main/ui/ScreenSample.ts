import type { LayerType } from '#main/ui/layers/LayerType';
import type { PanelKey } from '#main/ui/panelPaths';
import type { UIID } from '#main/ui/UIID';

/** Describes how tests and `npm run look` open a layout, for a player with everything unlocked. */
export interface ScreenSample {
  /** Returns the screen's parameters, or a promise of them. */
  params?(): unknown;
  /** The layer of a panel; pop-up by default. */
  layer?: LayerType;
  /** Custom opener, for screens that the game doesn't open by key or id alone. May be async. */
  open?(): unknown;
  /** Custom teardown, for when closing the new screens doesn't return to the city. May be async. */
  close?(): unknown;
  /** Shows the prefab on its own. For prefabs that belong to no screen, such as projectiles. */
  alone?: true;
  /** Skips the text position check, for texts that intentionally move past an edge. */
  textMoves?: true;
}

/**
 * The export `samples` of any `samples.ts` under `src`; the game never loads these files.
 * A key is a panel's key, the name of a `UIID`, a layout's path, or "folder/*". A list shows several states.
 */
export type ScreenSamples = {
  [Key in PanelKey | keyof typeof UIID | `${string}/${string}`]?: ScreenSample | readonly ScreenSample[];
};
