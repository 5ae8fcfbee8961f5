// Only samples import this.
import { stage } from '#engine/Stage';
import { Combat } from '#game/battle/Combat';
import { CombatState } from '#game/battle/CombatConst';
import { CCardModel } from '#game/battle/cards/CCardModel';
import { Core } from '#main/core/Core';
import type { ScreenSample } from '#main/ui/ScreenSample';
import { UIID } from '#main/ui/UIID';

const LEVEL = 6;
const PATIENCE_MS = 60_000;

/** Returns a sample that opens a screen in a real battle, paused, with these skills and cards taken. */
export function inBattle(show: () => unknown, cards: readonly number[] = []): ScreenSample {
  return {
    async open() {
      Core.message.dispatchEvent('PrepareToBattle', { level: LEVEL });
      await playUntil(() => [CombatState.InBattle, CombatState.Pause].includes(Combat.combatSystem?.state));
      Core.gui.popup.clear2();
      Combat.uiRootCtrl.selectCount = 0;
      for (const id of cards) Core.message.dispatchEvent('SelectOneCard', new CCardModel(id));
      Combat.combatSystem.playPause();
      await show();
    },

    close: leaveBattle,
  };
}

/** Gives up a battle whose mode has the common end screen, and returns to the city. */
export async function leaveBattle(): Promise<void> {
  Core.message.dispatchEvent('Retreat');
  await playUntil(() => Core.gui.has(UIID.CombatEndDialog));
  Core.gui.remove(UIID.CombatEndDialog);
  Core.message.dispatchEvent('LeavingTheBattle');
  await playUntil(() => !Combat.model && !stage.root.find('Loading')?.isLive);
}

/** Steps the frames itself, since nothing else does in a headless run. */
export async function playUntil(done: () => unknown): Promise<void> {
  const end = Date.now() + PATIENCE_MS;
  while (!done()) {
    if (Date.now() > end) throw new Error(`Still not true: ${done}`);
    await new Promise((resolve) => setTimeout(resolve, 2));
    stage.step(1 / 60);
  }
}
