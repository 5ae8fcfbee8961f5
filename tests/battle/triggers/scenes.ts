// What each source but the gems promises, as a scene in which it must show. The gems have gemScenes.ts.
import { Combat } from '#game/battle/Combat';
import { CCardSelectView } from '#game/battle/cards/select/CCardSelectView';
import { offerCards } from '#game/battle/owedPicks';
import { EmStateType as State } from '#game/rules/debuffs/EmStateType';
import { EmBulletType as Bullet, EmSkillGroup as Skill } from '#game/skills/SkillConst';
import { Core } from '#main/core/Core';
import { glyphSkills, skillIds } from '#main/player/skills/skillIds';
import { damageTo, type Placed } from '#tests/battle/skills/arena';
import type { Played, Scene } from '#tests/battle/triggers/trial';
import { strike } from '#tests/battle/wall/wallFight';
import { tap } from '#tests/engine/headless';

// Measures

const total = (numbers: number[]) => numbers.reduce((sum, n) => sum + n, 0);
const pickScreen = () => Core.gui.popup.getComponentsInChildren(CCardSelectView).at(0);

export const damage = ({ monsters }: Played) => total(monsters.map(damageTo));
export const victims = ({ monsters }: Played) => monsters.filter(damageTo).length;
export const distance = ({ monsters }: Played) => total(monsters.map((monster) => monster.getPosition().y));
export const framesHurt = (played: Played) => played.framesHurt;
export const framesInFlight = (played: Played) => played.framesInFlight;
export const projectiles = ({ launched }: Played) => launched.length;
export const wallSize = () => Combat.model.defensiveWallMaxHP;
export const wallLoss = () => wallSize() - Combat.model.defensiveWallRemainingHP;
const attack = () => Combat.model.attack;
export const picks = () => (pickScreen() ? 1 : 0);
const freeRefreshes = () => pickScreen()!.refreshCount;
export const newSkills = () => Combat.cardSystem.cardPool.filter((id) => skillIds.includes(id)).length;

/** Plays on, and returns the seconds that the first cooldown takes. */
function recharge({ fight, caster }: Played): number {
  const [{ model }] = caster.getAllSkills();
  fight.until(() => model.cd > 0, 20);
  return fight.until(() => model.cd <= 0, 20);
}

export const framesIn = (state: State) => ({
  [State[state]]: (played: Played) => played.framesIn.get(state) ?? 0,
});
export const startsWith = (skill: number) => ({
  [`starts with ${skill}`]: ({ starting }: Played) => Number(starting.includes(skill)),
});
export const casts = (type: Bullet) => ({
  [Bullet[type]]: ({ launched }: Played) => launched.filter(({ bulletType }) => bulletType === type).length,
});

// Monsters

export const [IMP, ICE_GOLEM, SKELETON_KNIGHT] = [110, 116, 221];

export const column = (count: number, more: Placed = {}, gap = 70): Placed[] =>
  Array.from({ length: count }, (_, i) => ({ x: 0, y: -250 + gap * i, ...more }));

export const ONE = column(1);
export const CLUSTER = [-60, 0, 60].flatMap((x) => column(3, { x }, 50));
/** Weak ones in front, and one that outlives the scene. */
export const FODDER = [...column(3, { hp: 1 }, 30), { x: 0, y: -130 }];
const ATTACKERS: Placed[] = [{ x: 0, y: -440, attack: 100, walks: true }];
const WALKERS = column(2, { attack: 100, walks: true }, 120);

// Scenes

const { ArcaneMissiles: ARCANE } = Skill;
const SKILL_OF_SERIES = [0, ARCANE, 105, 110, 115, 157, 121];

const duels = new Map(
  skillIds.map((id): [number, Scene] => [
    id,
    { skills: [id], monsters: ONE, seconds: 2.5, more: { damage } },
  ]),
);

/** One skill against one monster, which must take more damage. */
export const duel = (skill: number = ARCANE): Scene => duels.get(skill)!;

export const arcane = (changes: Scene): Scene => ({ ...duel(), ...changes });
export const using = (skill: number, changes: Scene): Scene => ({ ...duel(skill), ...changes });
export const siege = (changes: Scene): Scene => ({ monsters: ATTACKERS, seconds: 3, ...changes });

export const hurtWall = (share: number) => () => strike(share * wallSize());
export const CRITICAL = arcane({ roll: 0.02 });
export const RESISTED = arcane({ roll: 0.1, monsters: column(1, { id: SKELETON_KNIGHT }) });
export const RECAST = arcane({ roll: 0.05, more: { projectiles } });
export const RECOIL = siege({ more: { damage }, less: { wallLoss } });
export const HEAD_START: Scene = { roll: 'free', seconds: 0.2, more: { picks } };
export const LEECH = arcane({ monsters: FODDER, prepare: hurtWall(0.5), more: {}, less: { wallLoss } });
export const STURDIER: Scene = { prepare: () => strike(100), more: { wallSize }, less: { wallLoss } };
const TRAP: Scene = { monsters: WALKERS, aims: true, seconds: 3, more: { damage } };

/** A wall skin strengthens the wall, and its skill leaves the attackers in a state. */
const besieged = (state: State) =>
  siege({ seconds: 5, more: { wallSize, damage, ...framesIn(state) }, less: { wallLoss } });

/** Divisible by the hits to which any gem counts at its best. */
const HITS = 55_440;

/** The scene starts just before the hit that brings the storm. */
export const storm = (skill: number, type: Bullet) =>
  using(skill, {
    prepare: ({ caster }) => Object.assign(caster.getSkillById(skill)!, { _hitTimes: HITS - 1 }),
    more: casts(type),
  });

export const sooner = (skill: number) => using(skill, { seconds: 0, more: {}, less: { recharge } });

function useOutfitSkill({ fight }: Played): void {
  fight.run(1.2);
  if (Combat.skinSkillBtns.children.some(({ active }) => active)) tap('Skin01');
}

export const named = (kind: string, scenes: Record<string, Scene>): [string, Scene][] =>
  Object.entries(scenes).map(([id, scene]) => [`${kind} ${id}`, scene]);

export const bySeries = (kind: string, ids: readonly number[]): [string, Scene][] =>
  ids.map((id, i) => [`${kind} ${id}`, duel(SKILL_OF_SERIES[i + 1])]);

export const OWNED_WALL_SKILL: Scene = { more: { attack, wallSize } };

export const scenes: ReadonlyMap<string, Scene> = new Map([
  ...named('rune', {
    FW1001: RECAST,
    FW1002: RECOIL,
    FW1003: {
      skills: [ARCANE, Skill.FireBall, Skill.Meteor, Skill.LightningStroke],
      prepare: () => Combat.cardSystem.createCardPool(),
      less: { newSkills },
    },
    FW1004: RESISTED,
    FW1005: using(Skill.FrostNova, {
      roll: 0.2,
      monsters: column(1, { id: ICE_GOLEM }),
      more: framesIn(State.Frozen),
    }),
    FW1006: arcane({ roll: 0.0005 }),
    FW1007: arcane({
      roll: 0.0005,
      prepare: ({ monsters }) => monsters[0].setPosition({ x: 0, y: -300 }),
      more: { distance },
    }),
    FW1008: HEAD_START,
    FW1009: { roll: 'free', prepare: () => offerCards(1), seconds: 0.2, more: { freeRefreshes } },
    FW1010: CRITICAL,
  }),

  ...named('circle level', {
    1: duel(),
    2: { more: { wallSize } },
    3: duel(),
    4: CRITICAL,
    5: duel(105),
    6: duel(110),
    7: arcane({ roll: 0.055 }),
    8: duel(115),
  }),

  ...glyphSkills.map((id, i): [string, Scene] => [
    `glyph ${i + 1}`,
    id === ARCANE ? duel() : using(id, { more: { damage, ...startsWith(id) } }),
  ]),
  ...bySeries('special attribute', [1, 2, 3, 4, 5, 6]),
  ...bySeries('stat line', [23, 2, 3, 4, 5, 6]),
  ...skillIds.map((id): [string, Scene] => [`skill level ${id}`, duel(id)]),

  ...named('wall skill', {
    wallskill1301: { ...TRAP, more: { distance } },
    wallskill1302: TRAP,
    wallskill1401: { ...TRAP, more: { distance } },
    wallskill1501: { ...TRAP, more: { distance } },
    wallskill1601: { ...TRAP, monsters: column(1), seconds: 7.5 },
    wallskill2301: TRAP,
    wallskill2302: siege({ roll: 0.3, seconds: 5, more: { damage } }),
    wallskill2401: { monsters: column(1, { id: IMP, walks: true }), seconds: 7, more: { damage } },
    wallskill2402: { monsters: column(1, { x: 90, y: -400 }), seconds: 10.5, more: { damage } },
    wallskill2501: siege({ roll: 0.1, seconds: 5, less: { wallLoss } }),
    wallskill2601: siege({ more: { damage, ...framesIn(State.IncreasedDamage) } }),
    wallskill3301: siege({ more: { damage, ...framesIn(State.Burning) } }),
    wallskill3401: siege({ more: { damage, ...framesIn(State.Repel) } }),
    wallskill3402: siege({ more: { damage, ...framesIn(State.Paralysis) } }),
    wallskill3501: siege({ more: { damage, ...framesIn(State.Vertigo) } }),
    wallskill3601: siege({ more: { damage, ...framesIn(State.Weak) } }),
  }),
  ...named('wall skin', {
    wallskin1: besieged(State.IncreasedDamage),
    wallskin2: besieged(State.Burning),
    wallskin3: besieged(State.Repel),
    wallskin4: besieged(State.Paralysis),
    wallskin5: besieged(State.Vertigo),
    wallskin6: besieged(State.Weak),
  }),

  ...named('skin skill', {
    1001: arcane({ prepare: useOutfitSkill }),
    1002: {
      ...LEECH,
      prepare(played) {
        hurtWall(0.5)();
        useOutfitSkill(played);
      },
    },
    1003: {
      monsters: column(1, { walks: true }),
      prepare: useOutfitSkill,
      seconds: 2.5,
      more: { damage, distance },
    },
    1004: { monsters: ONE, prepare: useOutfitSkill, seconds: 2.5, more: { damage } },
  }),
]);
