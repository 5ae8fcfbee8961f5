import type { Node } from '#engine/Node';

// biome-ignore lint/suspicious/noExplicitAny: each screen has parameters of its own kind
export type ScreenParams = any;

/** Lifecycle callbacks supplied by the code that opens a screen. */
export interface UICallbacks {
  /** Called before the node is added to its layer. */
  onAdded?(node: Node, params: ScreenParams): void;
  /** For close animations: the screen stays until `next` is called. */
  onBeforeRemove?(node: Node, next: () => void): void;
  onRemoved?(node: Node, params: ScreenParams): void;
}

/** Optional lifecycle hooks on any component of a screen. */
export interface ViewHooks {
  onAdded?(params: ScreenParams): void;
  onBeforeRemove?(params: ScreenParams): void;
  /** Called when the node is destroyed, but not when the screen is cached for reuse. */
  onRemoved?(params: ScreenParams): void;
}

/** A layer's record of one screen. */
export class ViewParams {
  params: ScreenParams = {};
  callbacks: UICallbacks = {};
  /** True while the screen is loading or shown. */
  valid = true;
  /** Cached while the screen is closed but not destroyed. */
  node: Node | null = null;
  useSafeArea = false;

  constructor(
    readonly uuid: string,
    readonly prefabPath: string,
  ) {}
}
