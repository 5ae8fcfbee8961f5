import type { Node } from '#engine/Node';

export type CastleTabName = 'btn_magic' | 'btn_wallNew' | 'btn_workshop' | 'btn_monsterGuide';

/** What the castle page keeps of a content that it has built. */
export interface BuiltContent {
  /** Runs on every later visit, after the node is active again. */
  revisit?(): void;
  /** Runs when another tab is chosen or the page is hidden. */
  leave?(): void;
  /** Returning true makes the page discard the content and build it anew. */
  isStale?(): boolean;
  /** Runs before the node is destroyed. */
  discard?(): void;
}

/** The content of one tab. Its node is loaded on the first visit and then kept. */
export interface CastleContent {
  /** The layout's path in "MorvBundle". */
  readonly path: string;
  /** Prepares the node before it joins the page, for example by adding its view. */
  prepare?(node: Node): void;
  /** Runs once the node is in the page. */
  build?(node: Node): BuiltContent;
}

/** A feature's `feature.ts` fills in the content of its tab. */
export const castleContents = {} as Record<CastleTabName, CastleContent>;
