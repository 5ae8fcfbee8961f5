// Plays the same scene with and without a source, on dice that always show the same number.

import { expect, vi } from 'vitest';
import * as dice from '#engine/random';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { CircleMgr } from '#game/hero/circle/CircleMgr';
import { LineupMgr } from '#game/hero/glyphs/LineupMgr';
import type { EmStateType } from '#game/rules/debuffs/EmStateType';
import type { CBulletCtrl } from '#game/skills/CBulletCtrl';
import type { CSkillSystem } from '#game/skills/CSkillSystem';
import { SPlayer } from '#main/player/SPlayer';
import { skillIds } from '#main/player/skills/skillIds';
import type { PlayerState } from '#server/player/PlayerState';
import { enterCity, type Fight } from '#tests/battle/fight';
import type { Placed } from '#tests/battle/skills/arena';
import { stubRaid } from '#tests/battle/stubRaid';
import { joinRaid } from '#tests/battle/triggers/fakes';
import { HeadlessGame } from '#tools/battle/HeadlessGame';

await HeadlessGame.open();

export interface Played {
  fight: Fight;
  caster: CSkillSystem;
  monsters: CEnemyCtrl[];
  /** The skills that the battle began with. */
  starting: number[];
  launched: CBulletCtrl[];
  /** Summed over all frames: the monsters in each state, the hurt monsters, and the projectiles. */
  framesIn: Map<EmStateType, number>;
  framesHurt: number;
  framesInFlight: number;
}

type Measures = Readonly<Record<string, (played: Played) => number>>;

/** A fight that meets a source's condition, and what the source promises for it. */
export interface Scene {
  /** The only skills that cast. They are learned unless the hero starts with them. */
  skills?: readonly number[];
  monsters?: readonly Placed[];
  /**
   * What every roll gives, from 0 to 1. The default makes no critical hit and wins no small chance. A scene that
   * deals cards needs "free" dice, since a deal draws until its cards differ; it must measure nothing random.
   */
  roll?: number | 'free';
  seconds?: number;
  /** Uses the wall skills' buttons. */
  aims?: boolean;
  /** Runs once the monsters stand. */
  prepare?(played: Played): void;
  more?: Measures;
  less?: Measures;
}

export type Figures = Record<string, number>;

type Build = (player: PlayerState) => void;

export interface Raid {
  partner: Build;
  /** The local player's: 1 for the host, 2 for the guest. */
  identity: 1 | 2;
  /** The only hero that casts. */
  caster: 'own' | 'partner';
}

const PLAIN_MONSTER = 106;

/** With a fixed roll, drawing more or fewer numbers can't change a fight. */
function fixDice(roll: number | 'free'): void {
  vi.restoreAllMocks();
  if (roll === 'free') return;
  vi.spyOn(dice, 'random').mockReturnValue(roll);
  vi.spyOn(dice, 'randomInt').mockImplementation((min, max) => min + Math.floor(roll * (max - min)));
}

function place(fight: Fight, placed: readonly Placed[]): CEnemyCtrl[] {
  return placed.map(({ walks, ...spawn }) => {
    const monster = fight.spawn({ id: PLAIN_MONSTER, ...spawn });
    if (!walks) monster.model.setSpeed(0);
    return monster;
  });
}

/** Opens every skill and the wall to a starter, who is much cheaper to create than the advanced player. */
const unlocked =
  (build: Build): Build =>
  (player) => {
    for (const id of skillIds) player.character.skills.list[id] = { id: String(id), level: 1 };
    player.character.wall.isUnLock = true;
    build(player);
  };

/** Logs the partner in, and returns the function that makes the next player team up with them. */
async function meet({ partner, identity }: Raid): Promise<() => void> {
  await enterCity({ build: unlocked(partner) });
  const { hSkinOther, hEquipmentsOther, hGemstonesOther, hSkillsOther, hWallOther } = SPlayer.Inst;
  const { circle, lineup } = SPlayer.Inst.playerInfo;
  return () => {
    Object.assign(SPlayer.Inst, { hSkinOther, hEquipmentsOther, hGemstonesOther, hSkillsOther, hWallOther });
    CircleMgr.Instance.circleOther = circle;
    LineupMgr.Instance.init2(lineup, 1);
    joinRaid(identity);
  };
}

export async function play(scene: Scene, build: Build, raid?: Raid): Promise<Figures> {
  const { skills = [], monsters = [], roll = 0.5, seconds = 0, aims } = scene;
  fixDice(roll);
  stubRaid();
  const teamUp = raid && (await meet(raid));
  const fight = await enterCity({ waves: false, auto: { wallSkills: aims }, build: unlocked(build) });
  teamUp?.();
  await fight.begin();

  const system = Combat.skillSystem;
  const [caster, idle] =
    raid?.caster === 'partner' ? [Combat.skillSystemOther, system] : [system, Combat.skillSystemOther];
  const starting = caster.getAllSkills().map(({ id }) => id);
  for (const id of starting) if (!skills.includes(id)) caster.forgetSkill(id);
  if (raid) for (const { id } of [...idle.getAllSkills()]) idle.forgetSkill(id);
  for (const id of skills) {
    if (caster === system) fight.take(id);
    else if (!starting.includes(id)) caster.createSkill(id);
  }

  const held = vi.spyOn(caster, 'doUpdate').mockReturnValue();
  const played: Played = {
    fight,
    caster,
    monsters: place(fight, monsters),
    starting,
    launched: [],
    framesIn: new Map(),
    framesHurt: 0,
    framesInFlight: 0,
  };
  held.mockRestore();
  const added = vi.spyOn(system, 'addBullet');
  scene.prepare?.(played);
  for (let frame = 0; frame < 60 * seconds; frame++) {
    fight.frames();
    observe(played);
  }
  played.launched = added.mock.calls.flatMap(([batch]) => batch);
  const measures = Object.entries({ ...scene.more, ...scene.less });
  return Object.fromEntries(measures.map(([name, measure]) => [name, measure(played)]));
}

function observe(played: Played): void {
  played.framesInFlight += Combat.skillSystem.bullets.length;
  for (const { states, model } of played.monsters) {
    if (model.currHP < model.maxHP) played.framesHurt++;
    for (const { type } of states.all) played.framesIn.set(type, (played.framesIn.get(type) ?? 0) + 1);
  }
}

/** Fails unless every figure moves in the promised direction. */
export function expectPromiseKept({ more = {}, less = {} }: Scene, without: Figures, given: Figures): void {
  expect(Object.keys(given), 'a scene must measure something').not.toEqual([]);
  for (const name in more) expect(given[name], name).toBeGreaterThan(without[name]);
  for (const name in less) expect(given[name], name).toBeLessThan(without[name]);
}
