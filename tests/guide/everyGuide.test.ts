/*
 * Takes every step of every guide in guideScript and checks that it has an anchor and that the
 * player can get out of it. The first test compares the steps with the anchors found in the
 * layouts. The others build a screen with one button, walk a guide to the wanted step on it, leave
 * in one of three ways and then test whether touches get through. The mocked condition check
 * decides by due.id which guide may start.
 */
import { expect, it, vi } from 'vitest';
import { Node } from '#engine/Node';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';
import { pointAt } from '#game/guide/anchors';
import type { GuideData } from '#game/guide/GuideData';
import { GuideSwitch } from '#game/guide/GuideSwitch';
import { type GuideId, guideScript } from '#game/guide/guideScript';
import { PlayerGuide } from '#game/guide/PlayerGuide';
import { Core } from '#main/core/Core';
import { stretch } from '#main/ui/layers/stretch';
import { enterCity, type Fight } from '#tests/battle/fight';
import { showing, tapBeside, tapOn, withGuides } from '#tests/guide/guided';
import { layouts } from '#tests/ui/checks/layouts';

/** Only this guide's conditions hold. */
const due = vi.hoisted(() => ({ id: '' }));
// Vitest lifts this call above the imports, so the object that the factory uses has to be hoisted
// too. The id is compared at each call, so a test can change which guide is due while the game
// runs.
vi.mock('#game/guide/guideConditions', () => ({ checkGuideCondition: ({ id }: GuideData) => id === due.id }));

withGuides();

const guides = Object.entries(guideScript).map(([id, { length }]) => ({ id: id as GuideId, length }));

/** Steps whose node is picked while the game runs, such as one cell of a list. */
const ANCHORED_BY_CODE = [
  '1005/1',
  '4001/2',
  '4001/3',
  '4001/5',
  '4002/2',
  '4003/3',
  '5001/1',
  '5001/2',
  '5002/1',
  '5006/1',
  '5007/1',
];

it('every step has its anchor in a layout, unless code places it', async () => {
  await enterCity();
  const anchors = [...layouts.values()].flatMap((layout) =>
    layout.create().getComponentsInChildren(PlayerGuide),
  );
  const placed = new Set(anchors.map(({ guideId, stepId }) => `${guideId}/${stepId}`));
  const steps = guides.flatMap(({ id, length }) => Array.from({ length }, (_, i) => `${id}/${i + 1}`));
  // The comparison works both ways: a step without an anchor fails unless it is listed, and a
  // listed step fails once a layout has its anchor.
  expect(steps.filter((step) => !placed.has(step)).sort()).toEqual(ANCHORED_BY_CODE.toSorted());
});

/** Shows a guide's step on a screen of its own, by following the steps before it. No later step has an anchor. */
async function reach(id: GuideId, step: number) {
  due.id = '';
  GuideSwitch.workshopGuideEnabled = true;
  const game = await enterCity({ level: 6 });
  game.run(0.5);
  const screen = new Node('Screen');
  const button = new Node('Button');
  const onTap = vi.fn();
  stretch(screen);
  screen.addComponent(TouchBlocker);
  screen.on('touch-end', onTap);
  button.setSize(200, 80);
  button.on('touch-end', () => {});
  screen.addChild(button);
  Core.gui.ui.addChild(screen);
  // Set only now that the button is on screen, so the guide finds the screen ready when it becomes
  // due.
  due.id = id;
  for (let i = 1; i <= step; i++) {
    // From the second step on, the one before has to be finished first. Its successor has no
    // anchor yet, so showing() goes empty in between and the tapping stops.
    if (i > 1) tapUntilOver(game, () => tapOn(button));
    pointAt(button, id, i, 0);
    game.run(0.1);
    expect(showing(), `step ${i}`).toBe(id);
  }
  return { game, button, onTap };
}

const MOST_TAPS = 4;

function tapUntilOver(game: Fight, tap: () => void): void {
  // The limit makes a guide that won't end fail at the caller's expectation instead of looping
  // forever.
  for (let taps = 0; showing() && taps < MOST_TAPS; taps++) {
    tap();
    game.run(1);
  }
}

const ways: Record<string, (game: Fight, button: Node) => void> = {
  'taps on the target': (game, button) => tapUntilOver(game, () => tapOn(button)),
  'taps beside it': (game) => tapUntilOver(game, tapBeside),
  'its target goes': (_, button) => button.destroy(),
};

it.each(guides)('no step of guide $id traps the player', async ({ id, length }) => {
  for (let step = 1; step <= length; step++) {
    for (const [way, leave] of Object.entries(ways)) {
      const { game, button, onTap } = await reach(id, step);
      leave(game, button);
      game.run(1);
      // Taps made while leaving may have reached the screen already. After the reset, exactly one
      // call proves that the last tap went through and wasn't swallowed by a mask.
      onTap.mockClear();
      tapBeside();
      expect([showing(), onTap.mock.calls.length], `step ${step}, ${way}`).toEqual([undefined, 1]);
    }
  }
});
