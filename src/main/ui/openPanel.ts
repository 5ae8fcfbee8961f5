import { Core } from '#main/core/Core';
import { LayerType } from '#main/ui/layers/LayerType';
import { UICmpt } from '#main/ui/UICmpt';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

export interface PanelOptions {
  /** A pop-up by default. */
  layer?: LayerType;
  /** The panel's `fun`, which it calls with `owner` as `this`. */
  onDone?: (...args: never[]) => void;
  owner?: unknown;
}

/** Opens a panel by key. The panel gets `params` as they are. */
export function openPanel(key: string, params: unknown = null, options: LayerType | PanelOptions = {}): void {
  const { layer, onDone, owner } = typeof options === 'object' ? options : { layer: options };
  // Panels take a list of three apart, so `params` that are such a list go inside another.
  const isWrapped = onDone || (Array.isArray(params) && params.length === 3);
  const given = isWrapped ? [params, onDone, owner] : params;
  UIMgrCmpt.Instance.OpenPrefabByType(key, given, layer ?? LayerType.PopUp);
}

/** Whether a pop-up panel is open. One that is closing doesn't count. */
export function isPanelOpen(key: string): boolean {
  return openPanels(key).length > 0;
}

/** Closes a question that events have answered. Others with the same panel stay. */
export function withdrawQuestion(key: string, info: string): void {
  for (const panel of openPanels(key)) if (panel._params?.info === info) panel.doClose();
}

function openPanels(key: string): UICmpt[] {
  const panels = Core.gui.popup.children.map((node) => node.getComponent(UICmpt));
  return panels.filter((panel) => !!panel && panel.url === key && !panel.isClosing) as UICmpt[];
}
