import type { Node } from '#engine/Node';

// biome-ignore lint/suspicious/noExplicitAny: each screen has parameters of its own kind
export type ScreenParams = any;

/** What the opener of a screen wants to be told. */
export interface UICallbacks {
  /** Before the node enters its layer. */
  onAdded?(node: Node, params: ScreenParams): void;
  /** A closing animation calls `next` when it ends; the screen stays until then. */
  onBeforeRemove?(node: Node, next: () => void): void;
  onRemoved?(node: Node, params: ScreenParams): void;
}

/** Methods that any component of a screen may have. */
export interface ViewHooks {
  onAdded?(params: ScreenParams): void;
  onBeforeRemove?(params: ScreenParams): void;
  /** When the node is destroyed; a screen that is kept for the next time isn't told. */
  onRemoved?(params: ScreenParams): void;
}

/** One screen of a layer. */
export class ViewParams {
  params: ScreenParams = {};
  callbacks: UICallbacks = {};
  /** Open: loading or shown. */
  valid = true;
  /** Kept while the screen is closed without being destroyed. */
  node: Node | null = null;
  useSafeArea = false;

  constructor(
    readonly uuid: string,
    readonly prefabPath: string,
  ) {}
}
