import type { Touch } from '#engine/Touch';
import type { ChatOpening } from '#game/social/chat/openChat';
import type { TextKey } from '#main/lang/TextKey';
import { LayerType } from '#main/ui/layers/LayerType';
import { openPanel } from '#main/ui/openPanel';
import { type PanelKey, panelPaths } from '#main/ui/panelPaths';
import { UICmpt } from '#main/ui/UICmpt';

interface Shortcut {
  readonly text: TextKey;
  readonly panel: PanelKey;
  readonly layer: LayerType;
  readonly params?: ChatOpening;
}

const { PopUp, PopUp2 } = LayerType;

export const shortcuts: readonly Shortcut[] = [
  // The friends have no screen of their own, but a tab in the chat.
  { text: 'bag_friends', panel: 'chatExternalMain', layer: PopUp, params: '4' },
  { text: 'bag_raid', panel: 'teamraidmain', layer: PopUp2 },
  { text: 'bag_elite', panel: 'pvpEliteMain', layer: PopUp },
  { text: 'bag_chat', panel: 'chatExternalMain', layer: PopUp },
  { text: 'bag_disassemble', panel: 'EquipDisassemble', layer: PopUp },
  { text: 'bag_glyphs', panel: 'lineupmain', layer: PopUp2 },
];

/** Opens panels directly, whether or not the player has unlocked them. */
export class UnfinishedCmpt extends UICmpt {
  onOpen(_touch: Touch, index: string): void {
    const { panel, params, layer } = shortcuts[Number(index)];
    openPanel(panelPaths[panel], params, layer);
  }
}
