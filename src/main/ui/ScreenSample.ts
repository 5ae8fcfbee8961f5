import type { LayerType } from '#main/ui/layers/LayerType';
import type { PanelKey } from '#main/ui/panelPaths';
import type { UIID } from '#main/ui/UIID';

/** How tests and `npm run look` show a layout to a player who has everything open. */
export interface ScreenSample {
  /** Returns what the screen is opened with, or a promise of it. */
  params?(): unknown;
  /** The layer of a panel; pop-up by default. */
  layer?: LayerType;
  /** Opens it as the game does, where its key or id is not enough. May be async. */
  open?(): unknown;
  /** Returns to the city, where closing the new screens is not enough. May be async. */
  close?(): unknown;
  /** Puts it on the screen by itself. For things that no screen holds, such as projectiles. */
  alone?: true;
  /** Its texts move past an edge on purpose, so their place is not checked. */
  textMoves?: true;
}

/**
 * The export `samples` of any `samples.ts` under `src`; the game never loads these files.
 * A key is a panel's key, the name of a `UIID`, a layout's path, or "folder/*". A list shows several states.
 */
export type ScreenSamples = {
  [Key in PanelKey | keyof typeof UIID | `${string}/${string}`]?: ScreenSample | readonly ScreenSample[];
};
