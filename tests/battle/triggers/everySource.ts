// Every source that the tables hand out must do what its text says. A new one needs a scene in scenes.ts, or gemScenes.ts.
import { expect, it } from 'vitest';
import { ExcelMCircleLevel } from '#main/tables/hero/ExcelMCircleLevel';
import type { PlayerState } from '#server/player/PlayerState';
import { OWNED_WALL_SKILL } from '#tests/battle/triggers/scenes';
import { only, sources } from '#tests/battle/triggers/sources';
import { expectPromiseKept, type Figures, play, type Scene } from '#tests/battle/triggers/trial';

const baselines = new Map<Scene, Figures>();

async function bare(scene: Scene): Promise<Figures> {
  if (!baselines.has(scene)) baselines.set(scene, await play(scene, only()));
  return baselines.get(scene)!;
}

/** Owning a wall skill raises attack and health, which must not pass for the skill itself. */
async function unslotted(scene: Scene, name: string): Promise<Figures> {
  const owner = (player: PlayerState) => {
    only(name)(player);
    player.character.wall.useSkill = { 1: {} };
  };
  expectPromiseKept(OWNED_WALL_SKILL, await bare(OWNED_WALL_SKILL), await play(OWNED_WALL_SKILL, owner));
  return play(scene, owner);
}

/** A circle level includes all below it, so only its own node is taken away. */
async function withoutNode(scene: Scene, name: string): Promise<Figures> {
  const row = ExcelMCircleLevel.Inst.getDataById(name.split(' ').at(-1))!;
  const { AttributesTypeParameter1: amount } = row;
  row.AttributesTypeParameter1 = 0;
  return play(scene, only(name)).finally(() => {
    row.AttributesTypeParameter1 = amount;
  });
}

function without(scene: Scene, name: string): Promise<Figures> {
  if (name.startsWith('wall skill')) return unslotted(scene, name);
  return name.startsWith('circle level') ? withoutNode(scene, name) : bare(scene);
}

/** Declares one test for each source that passes the filter. */
export function testSources(scenes: ReadonlyMap<string, Scene>, filter: (name: string) => boolean): void {
  it.each(sources.map(({ name }) => name).filter(filter))('%s does what it promises', async (name) => {
    const scene = scenes.get(name);
    if (!scene) expect.fail('It has no scene');
    expectPromiseKept(scene, await without(scene, name), await play(scene, only(name)));
  });
}
