import { Component } from '#engine/Component';
import { statistics } from '#engine/statistics';
import type { EditBox } from '#engine/widgets/EditBox';
import type { Toggle } from '#engine/widgets/Toggle';
import { Core } from '#main/core/Core';
import { DebugSwitch } from '#main/core/config/DebugSwitch';

export type Switch = {
  [K in keyof typeof DebugSwitch]: K extends `is${string}` ? K : never;
}[keyof typeof DebugSwitch];

/** What a change does besides setting the flag. */
const effects: Partial<Record<Switch, (isOn: boolean) => void>> = {
  isShowProfiler(isOn) {
    statistics.visible = isOn;
  },
  isShowGM(isOn) {
    Core.message.dispatchEvent(isOn ? 'OnUIMgrCmotOpenGM' : 'OnUIMgrCmotCloseGM');
    // The city's buttons depend on the flag.
    Core.message.dispatchEvent('HttpCombatOverResponse2');
  },
};

const idIn = (text: string) => Number.parseInt(text, 10) || 0;

/** The dialog of the debug switches. Only its edit boxes wait for the close button. */
export class DebugSwitchView extends Component {
  /** Named after their flags. */
  toggles: Toggle[] = [];
  skillId: EditBox;
  cards: EditBox;

  override onLoad(): void {
    for (const toggle of this.toggles) toggle.setSilently(DebugSwitch[toggle.node.name as Switch]);
    this.skillId.string = String(DebugSwitch.debugSkillId);
    this.cards.string = DebugSwitch.debugCards.join(',');
  }

  onSwitch(toggle: Toggle, name: string): void {
    DebugSwitch[name as Switch] = toggle.isChecked;
    effects[name as Switch]?.(toggle.isChecked);
  }

  onClose(): void {
    DebugSwitch.debugSkillId = idIn(this.skillId.string);
    const cards = this.cards.string;
    if (cards) {
      DebugSwitch.debugCards = cards
        .split(',')
        .map(idIn)
        .filter((id) => id > 0);
    }
    this.node.destroy();
  }
}
