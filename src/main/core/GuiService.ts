import type { Node } from '#engine/Node';

export interface GuiCallbacks {
  /** The usual place to add the screen's own component. */
  onAdded?: (node: Node, params: unknown) => void;
  /** A closing animation calls `next` at its end. */
  onBeforeRemove?: (node: Node, next: () => void) => void;
  onRemoved?: (node: Node, params: unknown) => void;
}

/** What everybody asks of the layers and their screens, reached as `Core.gui`. */
export interface GuiService {
  readonly ui: Node;
  readonly popup: Node;
  readonly dialog: Node;
  readonly system: Node;
  readonly notify: Node;
  readonly guide: Node;
  open(id: number, params?: unknown, callbacks?: GuiCallbacks): unknown;
  openAsync(id: number, params?: unknown): Promise<Node>;
  has(id: number): boolean;
  remove(id: number, isDestroy?: boolean): void;
  removeByNode(node: Node, isDestroy?: boolean): void;
  toast(content: string, useI18n?: boolean): void;
}
