import type { Node } from '#engine/Node';

/** The end screens rise from this far below. */
export const ENTRY = { fromBelow: 2, distance: 960 } as const;

/** Shows an end screen's heading and backdrop for a victory or a defeat. */
export function showResultForm(screen: Node, isVictory: boolean): void {
  for (const name of ['VictoryForm', 'victorybg']) screen.getChildByName(name)!.active = isVictory;
  for (const name of ['FailForm', 'failbg']) screen.getChildByName(name)!.active = !isVictory;
}
