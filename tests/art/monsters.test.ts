/*
 * Checks the drawn figures of the enemies against what the tables and the battle expect of them.
 * One group of tests runs for each figure in the roster and samples its clips at phases from 0 to
 * 1; the tests around it compare the roster with the monster table and look into finished prefabs.
 * The stage is cleared after each test.
 */
import { afterEach, describe, expect, it } from 'vitest';
import { boundsOfCoats } from '#bundles/art/paint';
import { IMPACT } from '#bundles/creature/anatomy/gaits';
import creatures from '#bundles/creature/index';
import { roster } from '#bundles/creature/roster';
import { monsters } from '#bundles/excel/world/monsters';
import { BoxCollider } from '#engine/contact/BoxCollider';
import { Skeleton } from '#engine/motion/Skeleton';
import { stage } from '#engine/Stage';
import { ProgressBar } from '#engine/widgets/ProgressBar';
import { CollisionGroup } from '#main/core/CollisionGroup';
import { clearStage, run } from '#tests/engine/headless';

const create = (name: string) => creatures.prefabs![`prefab/enemies/${name}`].create();

afterEach(clearStage);

it('has a figure for every monster of the tables and for the gravestone, and no other', () => {
  expect(new Set(roster.keys())).toEqual(new Set([...monsters.map(({ image }) => image), 'mubei']));
});

describe.each([...roster])('%s', (name, figure) => {
  const drawn = figure.parts().map((part) => part.name);
  const matrices = (clip: string, phase: number) => figure.place(clip, phase).flatMap(({ matrix }) => matrix);
  // The largest change in a single matrix number. Both lists must come from the same figure, so
  // that equal indexes mean the same part.
  const distance = (a: number[], b: number[]) => Math.max(...a.map((value, i) => Math.abs(value - b[i])));
  const visible = (clip: string, phase: number) => {
    const places = figure.place(clip, phase);
    // Relies on `place` returning the parts in the same order as `parts`.
    return drawn.filter((_, i) => places[i].alpha > 0);
  };

  it('has a joint for every part that it draws', () => {
    // A part whose name ends in L or R also counts without that letter, so "legL" would satisfy
    // both "legL" and "leg".
    const joints = drawn.flatMap((joint) => [joint, joint.replace(/[LR]$/, '')]);
    expect(joints).toEqual(expect.arrayContaining(Object.keys(figure.kind.parts)));
  });

  it('moves in every clip, and loops without a jump', () => {
    for (const clip of ['idle', 'run', 'attack']) {
      // The clip's name is passed along so that a failure tells which one it was.
      expect(distance(matrices(clip, 0), matrices(clip, IMPACT)), clip).toBeGreaterThan(0.05);
      expect(distance(matrices(clip, 0), matrices(clip, 1)), clip).toBeLessThan(0.001);
    }
  });

  it('hides the flash of its blow while it runs, and falls with crossed eyes until it is gone', () => {
    expect(visible('run', 0.3).filter((joint) => /burst|roar|crosses/i.test(joint))).toEqual([]);
    expect(visible('dead', 0.3)).toContain('crosses');
    expect(visible('dead', 0.3)).not.toContain('eyes');
    expect(visible('dead', 1)).toEqual([]);
  });

  it('is hit where it is drawn', () => {
    const { top, width } = boundsOfCoats(figure.posed());
    const box = create(name).getComponent(BoxCollider)!;
    expect(box.group).toBe(CollisionGroup.Enemy);
    expect(box.width).toBeLessThan(width);
    // The sum is the upper edge of the box. `top` is negative above the origin, hence the minus
    // sign: for a drawing with a `top` of -200, the edge must lie between 160 and 220.
    expect((box.offsetY + box.height / 2) / -top).toBeGreaterThan(0.8);
    expect((box.offsetY + box.height / 2) / -top).toBeLessThan(1.1);
  });
});

it('gives the battle the nodes and the events that it waits for', () => {
  const goblin = create('m_goblin');
  stage.root.addChild(goblin);
  const skeleton = goblin.getChildByName('spine')!.getComponent(Skeleton)!;
  const events: string[] = [];
  // Listens before `play`, so that the start can't be missed.
  for (const event of ['start', 'complete'] as const)
    skeleton.on(event, (clip) => events.push(`${event} ${clip}`));
  skeleton.play('attack');
  run(1);
  expect(events).toEqual(['start attack', 'complete attack']);
  expect(goblin.getChildByPath('HPBar/BloodBar')!.getComponent(ProgressBar)).toBeTruthy();
  expect(goblin.getChildByName('WeaknessPoint')!.y).toBeLessThan(goblin.getChildByName('HeadEffect')!.y);
  expect(goblin.getChildByName('Countdown')).toBeFalsy();
  // The chest has a countdown, while the goblin must have none.
  expect(create('m_mimic-chest').getChildByPath('Countdown/Num')).toBeTruthy();
});
