// What each gem promises, as a scene in which it must show.
import { gems } from '#bundles/excel/things/gems';
import { skillName } from '#bundles/excel/world/skillNames';
import { Combat } from '#game/battle/Combat';
import { offerCards } from '#game/battle/owedPicks';
import { PVECombatModel } from '#game/modes/campaign/PVECombatModel';
import { EmStateType as State } from '#game/rules/debuffs/EmStateType';
import { addDebuff, debuffParam, directDebuff, directDebuffOn } from '#game/rules/triggers/hooks/actions';
import { EmBulletType as Bullet, EmSkillCard as Card, EmSkillGroup as Skill } from '#game/skills/SkillConst';
import { skillIds } from '#main/player/skills/skillIds';
import { TypeValue } from '#main/tables/triggers/TypeValue';
import {
  arcane,
  bySeries,
  CLUSTER,
  CRITICAL,
  casts,
  column,
  damage,
  distance,
  duel,
  FODDER,
  framesHurt,
  framesIn,
  framesInFlight,
  HEAD_START,
  hurtWall,
  ICE_GOLEM,
  IMP,
  LEECH,
  named,
  newSkills,
  ONE,
  projectiles,
  RECAST,
  RECOIL,
  RESISTED,
  STURDIER,
  siege,
  sooner,
  startsWith,
  storm,
  using,
  victims,
  wallLoss,
  wallSize,
} from '#tests/battle/triggers/scenes';
import type { Played, Scene } from '#tests/battle/triggers/trial';
import { strike } from '#tests/battle/wall/wallFight';

const { ArcaneMissiles: ARCANE, FireBall: FIRE_BALL, IceConeTechnique: ICE_CONE } = Skill;
const { LightningStroke: STRIKE, LightningChain: CHAIN, SphericalLightning: BALL } = Skill;
const { ElectromagneticNetwork: NET, PulsedLaser: PULSES, FocusingLaser: FOCUS } = Skill;
const { HurricaneTechnique: HURRICANE, RollingWood: LOG, FrostNova: NOVA, Tornado: TORNADO } = Skill;
const [BAT, BOAR, WOLF] = [108, 103, 104];
/** All over the field. */
const CROWD = [-400, -200, 0, 200, 400].flatMap((x) => column(6, { x }, 180));

/** The monsters are in this state all the time. */
const suffering = (state: 'doFrozen' | 'doVertigo' | 'doParalysis') => (played: Played) => {
  for (const monster of played.monsters) monster[state](9);
};

const slowed = ({ monsters }: Played) => monsters[0].reduceTheSpeed(9, 0.2);

/** The last cast before the one that a gem counts to. */
const almostCounted =
  (skill: number) =>
  ({ caster }: Played) =>
    Object.assign(caster.getSkillById(skill)!, { _castTimes: 29 });

const BLOWS_AT_WALL: Scene = {
  monsters: ONE,
  seconds: 2.5,
  prepare: hurtWall(0.4),
  more: { damage },
};

const later = (wave: number) => () => Object.assign(Combat.model, { _combatLevel: wave });

/** The gems that name one skill, by the wording of their texts. */
function gemsOfSkill(id: number): [string, Scene][] {
  const { en } = skillName(id);
  const weakerStart = (less: Scene['less']) => using(id, { more: startsWith(id), less: { damage, ...less } });
  const scenes: [text: string, Scene][] = [
    [`${en}: {X}% more damage`, duel(id)],
    [`Start with ${en}, which deals {X}% less damage`, weakerStart({})],
    [
      `Start with ${en} in place of Arcane Missiles; it deals {X}% less damage`,
      weakerStart(startsWith(ARCANE)),
    ],
  ];
  return scenes.flatMap(([text, scene]) =>
    gems.filter(({ about }) => about.en === text).map(({ id }): [string, Scene] => [`gem ${id}`, scene]),
  );
}

const hero: Record<string, Scene> = {
  5002: arcane({ roll: 0.1 }),
  5003: sooner(ARCANE),
  5004: CRITICAL,
  6007: duel(FIRE_BALL),
  6008: duel(),
  6009: duel(),
  6010: using(NOVA, { seconds: 6, more: framesIn(State.Frozen) }),
  6014: duel(),
  6015: arcane({ monsters: [{ x: 0, y: 200 }], more: { framesHurt } }),
  6016: arcane({ prepare: suffering('doVertigo') }),
  6017: RESISTED,
  6018: arcane({ monsters: column(4), more: { victims } }),
  6019: duel(),
  6021: CRITICAL,
  6024: RESISTED,
  6025: duel(),
  6026: RECAST,
  6027: duel(),
  6028: HEAD_START,
  6029: {
    skills: [ARCANE, FIRE_BALL, Skill.Meteor, STRIKE],
    prepare: () => Combat.cardSystem.createCardPool(),
    less: { newSkills },
  },
  6214: duel(),
  6216: arcane({ monsters: column(1, { id: BAT }) }),
  6217: arcane({ monsters: column(1, { id: IMP }) }),
  6218: arcane({ monsters: column(1, { id: BOAR }) }),
  6219: arcane({ monsters: column(1, { id: WOLF }) }),
  6220: duel(),
  6232: {
    roll: 'free',
    more: {
      picks: () =>
        [...Array(200)].reduce((sum) => sum + Combat.triggerSystem.cardSelectBeforeGameStarts(), 0),
    },
  },
  6233: HEAD_START,
  6234: arcane({ prepare: ({ fight }) => fight.take(Card.Card201, Card.Card201, Card.Card202) }),
  6235: using(NOVA, { roll: 0.2, seconds: 6, more: framesIn(State.Frozen) }),
  6236: duel(),
  6238: arcane({ roll: 0.005 }),
  6245: arcane({ prepare: later(9) }),
  6246: duel(),
  6247: using(NOVA, { seconds: 6, more: framesIn(State.Frozen) }),
  6248: using(Skill.Meteor, { roll: 0.2, seconds: 4, more: framesIn(State.Vertigo) }),
  6249: using(ICE_CONE, { seconds: 4, more: framesIn(State.ReduceSpeed) }),
  6250: using(NET, { seconds: 4, more: framesIn(State.Paralysis) }),
  6251: arcane({ seconds: 4, prepare: ({ fight }) => fight.take(Card.Card104) }),
  6252: arcane({ prepare: suffering('doFrozen') }),
  6253: arcane({ prepare: suffering('doVertigo') }),
  6254: arcane({ prepare: slowed }),
  6255: arcane({ prepare: suffering('doParalysis') }),
  6270: RESISTED,
  6271: arcane({ roll: 0.3 }),
  6272: duel(),
  6280: arcane({ roll: 0.05 }),
};

const wall: Record<string, Scene> = {
  6044: STURDIER,
  6045: RECOIL,
  6046: duel(),
  6047: BLOWS_AT_WALL,
  6048: BLOWS_AT_WALL,
  6049: BLOWS_AT_WALL,
  6050: { prepare: () => [0.8, 0.1].forEach((share) => void hurtWall(share)()), less: { wallLoss } },
  6051: arcane({ prepare: hurtWall(0.8) }),
  6052: LEECH,
  6053: { ...LEECH, monsters: column(1, { id: 220, hp: 1 }) },
  6054: {
    roll: 'free',
    prepare() {
      hurtWall(0.5)();
      PVECombatModel.prototype.addCombatExp.call(Combat.model, Combat.model.progress.totalExp);
    },
    less: { wallLoss },
  },
  6215: { prepare: () => strike(100), less: { wallLoss } },
  6227: duel(),
  6231: {
    roll: 'free',
    prepare() {
      hurtWall(0.5)();
      offerCards(1);
    },
    seconds: 0.2,
    less: { wallLoss },
  },
  6237: arcane({ prepare: hurtWall(0.5) }),
  6268: siege({ less: { wallLoss } }),
  6269: { more: { wallSize } },
  6273: BLOWS_AT_WALL,
};

const arcaneSkills: Record<string, Scene> = {
  1000: arcane({ monsters: column(2, {}, 400), more: casts(Bullet.ShadowBolt) }),
  1009: using(FOCUS, { monsters: column(4), more: casts(Bullet.FocusingLaserSkinSkill) }),
  6055: arcane({ monsters: column(4), more: { damage, victims } }),
  6056: arcane({ more: { projectiles } }),
  6057: arcane({ roll: 0.2, more: framesIn(State.Paralysis) }),
  6058: arcane({ roll: 0.1, more: framesIn(State.Frozen) }),
  6059: arcane({ prepare: suffering('doVertigo') }),
  6060: storm(ARCANE, Bullet.ShadowStorm),
  6074: using(PULSES, { roll: 0.05, more: framesIn(State.Vertigo) }),
  6075: using(PULSES, { seconds: 5, more: { damage, ...framesIn(State.Vertigo) } }),
  6076: using(PULSES, { seconds: 5 }),
  6077: using(PULSES, { monsters: column(3), more: { projectiles } }),
  6078: using(PULSES, { seconds: 6, prepare: almostCounted(PULSES), more: casts(Bullet.XRayScanning) }),
  6079: sooner(PULSES),
  6080: using(FOCUS, { monsters: FODDER, seconds: 8, more: { framesInFlight } }),
  6081: using(FOCUS, { seconds: 6, more: { framesInFlight } }),
  6082: using(FOCUS, {
    roll: 0.2,
    monsters: column(2),
    prepare: suffering('doFrozen'),
    more: casts(Bullet.FocusingLaserRefraction),
  }),
  6083: sooner(FOCUS),
  6258: using(PULSES, { monsters: FODDER, more: casts(Bullet.ARefractedLaserBeam) }),
  6259: using(PULSES, { monsters: FODDER, more: casts(Bullet.ARefractedLaserBeam) }),
  6274: arcane({ more: { projectiles } }),
  6275: arcane({ more: { projectiles } }),
};

const fireSkills: Record<string, Scene> = {
  1001: using(FIRE_BALL, { monsters: CLUSTER, more: casts(Bullet.SkinLittleFlames) }),
  6061: using(FIRE_BALL, { monsters: column(2, {}, 115), more: { damage, victims } }),
  6062: using(FIRE_BALL, { seconds: 4 }),
  6063: duel(FIRE_BALL),
  6064: using(FIRE_BALL, { more: { damage, ...framesIn(State.Burning) } }),
  6065: storm(FIRE_BALL, Bullet.FireStorm),
  6067: using(FIRE_BALL, { monsters: column(2, {}, 400), more: { victims } }),
  6096: { ...storm(Skill.Meteor, Bullet.LittleMeteor), monsters: column(2) },
  6260: using(Skill.Meteor, { prepare: suffering('doFrozen') }),
  6276: duel(FIRE_BALL),
  6277: using(FIRE_BALL, { monsters: column(2, {}, 400), more: { victims } }),
};

const iceSkills: Record<string, Scene> = {
  1002: using(ICE_CONE, { prepare: almostCounted(ICE_CONE), more: casts(Bullet.IceFall) }),
  6068: storm(ICE_CONE, Bullet.IceStorm),
  6084: using(NOVA, {
    roll: 0.2,
    monsters: column(1, { id: ICE_GOLEM }),
    more: framesIn(State.Frozen),
  }),
  6085: sooner(NOVA),
  6086: using(NOVA, { monsters: column(2, {}, 162), more: { damage, victims } }),
  6240: using(ICE_CONE, { roll: 0.1, more: framesIn(State.Frozen) }),
  6241: using(ICE_CONE, { more: { distance } }),
  6256: using(ICE_CONE, { seconds: 4 }),
  6257: using(ICE_CONE, { seconds: 4 }),
};

const electricSkills: Record<string, Scene> = {
  1003: using(STRIKE, { more: framesIn(State.ReducedHealingAmount) }),
  1010: using(CHAIN, { monsters: CLUSTER, more: casts(Bullet.LightningChainSkinSkill) }),
  1013: using(NET, { monsters: [{ x: 0, y: 200 }] }),
  1014: using(BALL, { seconds: 11, monsters: CROWD, more: framesIn(State.Paralysis) }),
  6069: using(STRIKE, { monsters: column(3, {}, 150), more: { damage, victims } }),
  6070: using(STRIKE, {
    skills: [STRIKE, Skill.Meteor],
    monsters: column(6, { hp: 1 }, 130),
    seconds: 1.5,
    more: {},
    less: { cooldown: () => Combat.skillSystem.getSkillById(Skill.Meteor)!.model.cd },
  }),
  6071: duel(STRIKE),
  6072: { ...storm(STRIKE, Bullet.LightningStroke), more: { damage } },
  6073: duel(STRIKE),
  6087: using(CHAIN, { monsters: CLUSTER, more: { victims } }),
  6088: using(CHAIN, { monsters: FODDER, seconds: 4 }),
  6089: using(CHAIN, { more: { damage, ...framesIn(State.Burning) } }),
  6097: duel(NET),
  6098: using(BALL, { seconds: 5, more: casts(Bullet.SphericalLightning01) }),
  6242: using(STRIKE, { roll: 0.1, seconds: 6, more: { projectiles } }),
  6243: using(BALL, {
    seconds: 6,
    monsters: [
      { x: 0, y: -300 },
      { x: 0, y: 500 },
    ],
  }),
  6285: using(BALL, { seconds: 8, more: framesIn(State.IncreasedDamage) }),
  6286: using(NET, { monsters: column(2), more: casts(Bullet.SphericalLightning01) }),
  6287: using(NET, {
    prepare({ caster, monsters }) {
      const field = directDebuff(
        caster.getSkillById(NET)!,
        debuffParam(422, 9, { range: 100 }),
        monsters[0].getPosition(),
      );
      addDebuff(field);
    },
    more: casts(Bullet.UnreinforcedLightningChain),
  }),
  6290: using(BALL, { seconds: 8 }),
};

const windSkills: Record<string, Scene> = {
  1012: using(TORNADO, { seconds: 6, more: casts(Bullet.LittleTornadoSkinSkill) }),
  6090: using(TORNADO, { monsters: FODDER, seconds: 8, more: { framesInFlight } }),
  6091: duel(TORNADO),
  6093: using(HURRICANE, { monsters: column(1, { walks: true }), more: { damage, distance } }),
  6094: using(HURRICANE, { monsters: column(8), more: { victims } }),
  6095: { ...storm(HURRICANE, Bullet.LightningVortex), monsters: column(2) },
  6278: using(TORNADO, {
    prepare({ caster, monsters }) {
      addDebuff(directDebuffOn(caster.getSkillById(TORNADO)!, debuffParam(401, 9), monsters[0]));
    },
  }),
  6281: duel(TORNADO),
  6283: using(HURRICANE, { monsters: column(3), more: { projectiles } }),
  6284: using(HURRICANE, { monsters: column(3), more: { projectiles } }),
};

const physicalSkills: Record<string, Scene> = {
  1005: using(LOG, { monsters: column(1, { id: BAT }) }),
  1008: using(Skill.Grenade, { monsters: [{ x: 0, y: 400 }] }),
  6099: using(LOG, { monsters: column(1, { walks: true }), more: { damage, distance } }),
  6100: duel(LOG),
  6101: sooner(LOG),
  6261: using(Skill.Grenade, { roll: 0.2 }),
  6279: using(LOG, { roll: 0.2, more: framesIn(State.Vertigo) }),
  6288: using(Skill.Grenade, { seconds: 5 }),
};

/** By grand gem, the gem whose effect it shares. */
const grand = {
  10101: arcaneSkills[6060],
  10102: fireSkills[6065],
  10103: iceSkills[6068],
  10104: electricSkills[6069],
  10105: wall[6048],
  10106: arcaneSkills[6078],
  10107: arcaneSkills[6080],
  10108: iceSkills[6084],
  10110: fireSkills[6096],
  10111: windSkills[6090],
  10112: electricSkills[1013],
  10114: windSkills[6095],
  10115: electricSkills[6098],
};

export const gemScenes: ReadonlyMap<string, Scene> = new Map([
  ...skillIds.flatMap(gemsOfSkill),
  ...bySeries('gem', [6005, 6002, 6001, 6003, 6004, 6006]),
  ...bySeries('gem', [6221, 6222, 6223, 6224, 6226, 6225]),
  ...bySeries('gem', [6262, 6263, 6264, 6265, 6266, 6267]),
  ...[
    hero,
    wall,
    arcaneSkills,
    fireSkills,
    iceSkills,
    electricSkills,
    windSkills,
    physicalSkills,
    grand,
  ].flatMap((scenes) => named('gem', scenes)),
  ...named('gem', {
    6264: using(ICE_CONE, { prepare: suffering('doVertigo') }),
    6265: sooner(STRIKE),
    6266: using(HURRICANE, {
      roll: 0.9,
      prepare: () => Combat.player.model.addCriticalStrikeRatio(new TypeValue(1, 1000)),
    }),
    6267: using(LOG, { prepare: hurtWall(0.7) }),
  }),
]);
