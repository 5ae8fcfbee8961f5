import type { Node } from '#engine/Node';
import type { CombatModel } from '#game/battle/CombatModel';

/** The modes that replace the campaign's top bar, with the names of their bars, in binding order. */
export const MODE_BARS = {
  phantom: 'PhantomUITop',
  morv: 'MorvUITop',
  guild: 'GuildUITop',
  teamraid: 'TeamraidUITop',
} as const;

export type BarMode = keyof typeof MODE_BARS;

export interface ModeTopCtrl {
  initUIData(model: CombatModel): void;
  showUIInBegin(): void;
  hideUIInEnd(): void;
  doDestroy(): void;
}

export interface AbyssPanelCtrl {
  hideUI(): void;
}

declare module '#main/core/features' {
  interface Features {
    /** Each method adds a view to its node of the battle UI and returns the view's controller. */
    modePanels?: {
      bindTopBar(mode: BarMode, node: Node): ModeTopCtrl;
      bindAffixCardShow(node: Node): AbyssPanelCtrl;
      bindAbyssCardSelect(node: Node): AbyssPanelCtrl;
    };
  }
}
