import { skillIds } from '#main/player/skills/skillIds';

export { EShowSKillAttrType } from '#main/player/skills/EShowSKillAttrType';

/** The fifteen skills, by their row id in the skill tables. */
export enum EmSkillGroup {
  ArcaneMissiles = 101,
  FireBall = 105,
  IceConeTechnique = 110,
  LightningStroke = 115,
  RollingWood = 121,
  PulsedLaser = 127,
  FocusingLaser = 133,
  FrostNova = 137,
  LightningChain = 141,
  Meteor = 146,
  Tornado = 149,
  ElectromagneticNetwork = 152,
  Grenade = 154,
  HurricaneTechnique = 157,
  SphericalLightning = 164,
}

/** A card with one of these ids adds that skill to the battle; other cards strengthen running skills. */
export const OriginalSkillIds = skillIds;

export enum EmSkillSeries {
  AoShu = 1,
  FireSystem = 2,
  IceSeries = 3,
  ElectricalSystem = 4,
  WindSystem = 5,
  Physical = 6,
}

export const SKILLS_OF_SERIES: Readonly<Record<number, readonly number[]>> = {
  [EmSkillSeries.AoShu]: [101, 127, 133],
  [EmSkillSeries.FireSystem]: [105],
  [EmSkillSeries.IceSeries]: [110, 137],
  [EmSkillSeries.ElectricalSystem]: [115, 141, 152, 164],
  [EmSkillSeries.WindSystem]: [149, 157],
  [EmSkillSeries.Physical]: [121, 146, 154],
};

/** Row ids of the card table. */
export enum EmSkillCard {
  /** No card. */
  Invalid = 0,
  /** Arcane Missiles, Splitting Missiles: Hits burst into 2 small missiles. */
  Card102 = 102,
  /** Arcane Missiles, Bursting Missiles: Hits set off an arcane explosion. */
  Card103 = 103,
  /** Arcane Missiles, Flame Missiles: Missiles turn to flame and set enemies on fire. */
  Card104 = 104,
  /** Fireball, Flame Burst: Pierces 3 enemies, blasts each twice and sets them on fire. */
  Card106 = 106,
  /** Fireball, Flying Sparks: Explosions throw out 3 little flames. */
  Card107 = 107,
  /** Fireball, Ignite: Explosions set enemies on fire. */
  Card108 = 108,
  /** Fireball, Death Mark: Burning enemies explode when they die. */
  Card109 = 109,
  /** Ice Cone, Ice Shards: The first hit throws 3 shards. */
  Card111 = 111,
  /** Ice Cone, Ice Rifle: Shots deal 280% base damage, and every hit sends a new cone at the next enemy. */
  Card112 = 112,
  /** Ice Cone, Frostbite: Frostbite hurts enemies for 4 s and stacks 3 times. */
  Card113 = 113,
  /** Ice Cone, Freezing Shards: Shards freeze enemies for 1 s. */
  Card114 = 114,
  /** Lightning Strike, Paralyzing Strike: Strikes paralyze enemies for 1 s. */
  Card116 = 116,
  /** Lightning Strike, Chained Thunder: Damage +15%, and kills send lightning to another enemy. */
  Card117 = 117,
  /** Lightning Strike, Thunder of Judgment: Turns strikes into judgment, damage +60%. */
  Card118 = 118,
  /** Lightning Strike, Charged Ground: Blasts around strikes leave a field that shocks and slows. */
  Card119 = 119,
  /** Lightning Strike, Lightning Bolts: The first hit throws 4 bolts all around. */
  Card120 = 120,
  /** Rolling Log, Knockout: Throws 40% farther back and may stun (30%). */
  Card122 = 122,
  /** In no table. Its debuffs would stack. */
  Card123 = 123,
  /** In no table, and no skill asks for it. */
  Card124 = 124,
  /** Rolling Log, Last Line: When enemies first come close, 3 logs roll at once. */
  Card125 = 125,
  /** Rolling Log, Flame Tank: Flame tanks replace the logs and set enemies on fire. */
  Card126 = 126,
  /** Pulsed Laser, Dazzle: Beams may stun (15%). */
  Card128 = 128,
  /** Pulsed Laser, Weak Spot: Enemies hit take 15% more damage. */
  Card129 = 129,
  /** Pulsed Laser, Scanning Ray: One ray sweeps the whole field, damage +80%. */
  Card130 = 130,
  /** Pulsed Laser, Ray Shock: One huge beam replaces the others. */
  Card131 = 131,
  /** Pulsed Laser, Stray Light: Every pulse also fires a thin beam. */
  Card132 = 132,
  /** Focusing Laser, Kindling Ray: Sets enemies on fire. */
  Card134 = 134,
  /** Focusing Laser, Holding Ray: Slows enemies by 30%. */
  Card135 = 135,
  /** Focusing Laser, Arcane Resonance: The ray draws arcane missiles to its target. */
  Card136 = 136,
  /** Frost Nova, Heart of Ice: Frost damage lasts 1 s longer at the heart of a nova. */
  Card138 = 138,
  /** Frost Nova, Bursting Crystals: Novas end in 3 flying shards. */
  Card139 = 139,
  /** Frost Nova, Brittle: Frozen enemies take 30% more from novas. */
  Card140 = 140,
  /** Chain Lightning, Numbing Current: Damage +10%, paralyzes for 0.8 s. */
  Card142 = 142,
  /** Chain Lightning, Sparking Blast: Sets off explosions where it strikes. */
  Card143 = 143,
  /** Chain Lightning, Electric Fire: Explosions deal 50% more damage and set enemies on fire. */
  Card144 = 144,
  /** Chain Lightning, Induction: Paralyzed enemies shock a neighbor when hit. */
  Card145 = 145,
  /** Meteor, Great Meteor: Meteors are 20% larger. */
  Card147 = 147,
  /** Meteor, Burning Meteor: Meteors leave burning ground. */
  Card148 = 148,
  /** Tornado, Eye of the Storm: A great tornado stays where one ends. */
  Card150 = 150,
  /** Tornado, Thunder Tornado: The tornado keeps shocking nearby enemies. */
  Card151 = 151,
  /** Electric Net, Entangle: Damage +10%, slows those inside by 40%. */
  Card153 = 153,
  /** Grenade, Bouncing Grenade: Damage +15%, and blasts throw new grenades. */
  Card155 = 155,
  /** Grenade, Firebomb: Blasts set enemies on fire. */
  Card156 = 156,
  /** Hurricane, Binding Wind: Damage +10%, slows enemies by 30%. */
  Card158 = 158,
  /** Hurricane, Vacuum: Draws enemies in and bursts where it hits. */
  Card159 = 159,
  /** Hurricane, Splitting Wind: Every hit splits off a small whirlwind. */
  Card160 = 160,
  /** Hurricane, Child of the Storm: The first hit leaves a little tornado. */
  Card161 = 161,
  /** Hurricane, Static: Bursts deal 50% more damage and paralyze. */
  Card162 = 162,
  /** Hurricane, Breezes: Every hit splits off a breeze that pierces. */
  Card163 = 163,
  /** Ball Lightning, Magnetism: Damage +10%, draws enemies in. */
  Card165 = 165,
  /** Ball Lightning, Twin Sparks: Ends in 2 smaller balls. */
  Card166 = 166,
  /** Ball Lightning, Thunderous End: Its end may call down lightning (50%). */
  Card167 = 167,
  /** Ball Lightning, Singularity: Ends in a singularity that draws enemies in. */
  Card168 = 168,
  /** Mends the wall. It belongs to no skill. */
  Card169 = 169,
  /** Ice Cone, Deep Cold: Damage +10%, freezes enemies for 0.8 s. */
  Card170 = 170,
  /** Meteor, Star Iron: Meteors deal 60% more damage. */
  Card171 = 171,
  /** Focusing Laser, Refraction: The ray leaps on to one more enemy. */
  Card172 = 172,
  /** Chain Lightning, Blazing Arcs: Arcs hurt every enemy they touch, damage +250%. */
  Card173 = 173,
  /** Fireball, Stunning Blast: Explosions may stun (30%). */
  Card174 = 174,
  /** Arcane Missiles, Stronger Missiles: Arcane Missiles deal 30% more damage. */
  Card201 = 201,
  /** Arcane Missiles, Rapid Fire: Fires one more volley. */
  Card202 = 202,
  /** Arcane Missiles, Fourfold Split: Hits burst into 4 small missiles. */
  Card203 = 203,
  /** Arcane Missiles, Sharp Splinters: Small missiles deal 50% more damage. */
  Card204 = 204,
  /** Arcane Missiles, Arcane Flood: Missiles and small missiles deal 60% more damage. */
  Card205 = 205,
  /** Arcane Missiles, Multishot: Each volley has one more missile. */
  Card206 = 206,
  /** Arcane Missiles, Piercing Missiles: Damage +15%, pierces one more enemy. */
  Card207 = 207,
  /** Arcane Missiles, Burning Magic: Damage and burns +25%, cools down 10% faster. */
  Card208 = 208,
  /** Arcane Missiles, Aftershock: Explosions and burns deal 50% more damage. */
  Card209 = 209,
  /** Arcane Missiles, Wider Bursts: Explosions reach 40% farther. */
  Card210 = 210,
  /** Arcane Missiles, Arcane Mastery: Arcane Missiles deal 60% more damage. */
  Card211 = 211,
  /** Arcane Missiles, Quick Fingers: Arcane Missiles cool down 15% faster. */
  Card212 = 212,
  /** Fireball, Wide Blast: Explosions reach 35% farther. */
  Card213 = 213,
  /** Fireball, Fierce Blast: Explosions deal 35% more damage. */
  Card214 = 214,
  /** Fireball, Piercing Flame: Flames pierce 2 more enemies. */
  Card215 = 215,
  /** Fireball, Hotter Fire: Fireball deals 30% more damage. */
  Card217 = 217,
  /** Fireball, Double Throw: Throws one more ball. */
  Card218 = 218,
  /** Fireball, Volley of Fire: Throws one more ball, damage +10%. */
  Card219 = 219,
  /** Fireball, Charged Ball: Damage +70%, cooldown speed -5%. */
  Card220 = 220,
  /** Ice Cone, Harder Ice: Ice Cone deals 30% more damage. */
  Card221 = 221,
  /** Ice Cone, Sharp Cone: Damage +15%, pierces one more enemy. */
  Card222 = 222,
  /** Ice Cone, Second Cone: Casts once more. */
  Card223 = 223,
  /** Ice Cone, Cold Shove: Pierces one more enemy, pushes 50% farther. */
  Card224 = 224,
  /** Ice Cone, Cones Abreast: One more cone each time, damage +10%. */
  Card225 = 225,
  /** Ice Cone, Hard Shards: Shards deal 50% more damage. */
  Card226 = 226,
  /** Ice Cone, Piercing Shards: Shards pierce one more enemy. */
  Card227 = 227,
  /** Ice Cone, Swift Cone: Damage +60%, moves 15% faster, pierces one more enemy. */
  Card228 = 228,
  /** Lightning Strike, Stronger Strikes: Strikes and their blasts deal 30% more damage. */
  Card229 = 229,
  /** Lightning Strike, Lasting Numbness: Damage +15%, paralysis lasts 1 s longer. */
  Card230 = 230,
  /** Lightning Strike, Double Strike: One more strike. */
  Card231 = 231,
  /** Lightning Strike, Gathering Storm: Lightning Strike cools down 13% faster. */
  Card232 = 232,
  /** Lightning Strike, High-Voltage Field: Fields deal 50% more damage. */
  Card233 = 233,
  /** Lightning Strike, Lasting Field: Fields deal 30% more damage and last 2 s longer. */
  Card234 = 234,
  /** Lightning Strike, Rolling Thunder: Blasts around strikes deal 60% more damage. */
  Card235 = 235,
  /** Lightning Strike, Wide Thunder: Blasts around strikes reach 35% farther. */
  Card236 = 236,
  /** Rolling Log, Heavy Log: Logs deal 30% more damage. */
  Card237 = 237,
  /** Rolling Log, Smooth Log: Rolls and cools down 10% faster. */
  Card238 = 238,
  /** Rolling Log, Mud: Logs slow enemies 1 s longer. */
  Card239 = 239,
  /** Pulsed Laser, Stronger Beam: Beams deal 30% more damage. */
  Card240 = 240,
  /** Pulsed Laser, More Pulses: One more pulse. */
  Card241 = 241,
  /** Pulsed Laser, Quick Charge: Damage +10%, cools down 10% faster. */
  Card242 = 242,
  /** Pulsed Laser, Burning Lens: Beams deal 100% more damage. */
  Card243 = 243,
  /** Pulsed Laser, Wide Beam: Beams are 30% wider. */
  Card244 = 244,
  /** Focusing Laser, Stronger Ray: Focusing Laser deals 30% more damage. */
  Card245 = 245,
  /** Focusing Laser, Longer Focus: The ray burns 3 more times. */
  Card246 = 246,
  /** Focusing Laser, Noon Sun: Focusing Laser deals 60% more damage. */
  Card247 = 247,
  /** Focusing Laser, Concentration: Hurts one enemy more and more, up to +80%. */
  Card248 = 248,
  /** Frost Nova, Bitter Cold: Novas and their frost deal 30% more damage. */
  Card249 = 249,
  /** Frost Nova, Cold Wave: Novas reach 25% farther. */
  Card250 = 250,
  /** Frost Nova, Second Nova: One more nova. */
  Card251 = 251,
  /** Frost Nova, Long Winter: Damage +15%, freezes 1 s longer. */
  Card252 = 252,
  /** Frost Nova, One with the Ice: Frost Nova and Ice Cone cool down 15% faster. */
  Card253 = 253,
  /** Chain Lightning, One More Leap: Damage +10%, and one more leap. */
  Card254 = 254,
  /** Chain Lightning, Twin Chains: Each cast throws a second chain. */
  Card255 = 255,
  /** Chain Lightning, Stronger Chain: Chain Lightning deals 30% more damage. */
  Card256 = 256,
  /** Chain Lightning, Wide Sparks: Explosions reach 40% farther. */
  Card257 = 257,
  /** Meteor, Heavy Meteor: Meteors deal 30% more damage. */
  Card258 = 258,
  /** Meteor, Concussion: Damage +15%, stuns 1 s longer. */
  Card259 = 259,
  /** Meteor, Wide Crater: The impact reaches 25% farther. */
  Card260 = 260,
  /** Meteor, Steep Fall: Fall speed and damage +15%. */
  Card261 = 261,
  /** Meteor, Falling Stars: One more meteor. */
  Card262 = 262,
  /** Meteor, Meteor Shower: Two more meteors. */
  Card263 = 263,
  /** Tornado, Endless Wind: Tornadoes last 25% longer. */
  Card264 = 264,
  /** Tornado, Swift Wind: Moves 12.5% faster and lasts 10% longer. */
  Card265 = 265,
  /** Tornado, Wild Wind: Tornadoes deal 60% more damage. */
  Card266 = 266,
  /** Tornado, Strong Pull: Pulls 40% harder. */
  Card267 = 267,
  /** Tornado, Wide Eye: Tornadoes are 25% larger. */
  Card268 = 268,
  /** Tornado, Twin Tornadoes: Each cast brings a second tornado. */
  Card269 = 269,
  /** Electric Net, High-Voltage Net: Nets deal 30% more damage. */
  Card270 = 270,
  /** Electric Net, Second Net: One more net, damage -10%. */
  Card271 = 271,
  /** Electric Net, Wide Net: Nets are 20% larger. */
  Card272 = 272,
  /** Electric Net, Net upon Net: Damage +20%, one more net, cooldown speed -10%. */
  Card273 = 273,
  /** Electric Net, Net upon Net: Damage +40%, one more net, cooldown speed -10%. */
  Card274 = 274,
  /** Grenade, Strong Powder: Grenades deal 30% more damage. */
  Card275 = 275,
  /** Grenade, Bigger Blast: Blasts reach 30% farther. */
  Card276 = 276,
  /** Grenade, Quick Reload: Grenades reload 13% faster. */
  Card277 = 277,
  /** Grenade, Another One: Throws one more grenade. */
  Card278 = 278,
  /** Grenade, Heavy Bomb: Grenades deal 80% more damage. */
  Card279 = 279,
  /** Grenade, Fine Ammunition: Damage +15%, reloads 8% faster. */
  Card280 = 280,
  /** Hurricane, Stronger Wind: Hurricanes deal 30% more damage. */
  Card281 = 281,
  /** Hurricane, Gust after Gust: Casts once more. */
  Card282 = 282,
  /** Hurricane, Headwind: Damage +15%, blows 40% farther back. */
  Card283 = 283,
  /** Hurricane, Piercing Wind: Pierces one more enemy. */
  Card284 = 284,
  /** Hurricane, Favor of the Wind: Damage +60%, and casts once more. */
  Card285 = 285,
  /** Ball Lightning, Stronger Ball: Balls deal 80% more damage. */
  Card286 = 286,
  /** Ball Lightning, Lasting Charge: Balls last 25% longer. */
  Card287 = 287,
  /** Ball Lightning, Quick Ball: Moves 12.5% faster, damage +15%. */
  Card288 = 288,
  /** Ball Lightning, Numbing Touch: Paralyzes 1 s longer. */
  Card289 = 289,
  /** Rolling Log, Log after Log: Sends one more log. */
  Card290 = 290,
  /** Rolling Log, Logs Abreast: One more log each time, cooldown speed -5%. */
  Card291 = 291,
  /** Rolling Log, Log Train: Sends one more log. */
  Card292 = 292,
  /** Rolling Log, Super Tank: A huge tank crushes instead of pushing, damage +80%. */
  Card293 = 293,
  /** Electric Net, Deep Numbness: Damage +10%, paralyzes 1 s longer. */
  Card294 = 294,
  /** Ball Lightning, Great Ball: Balls are 40% larger. */
  Card295 = 295,
  /** Ball Lightning, Discharge: Shocks 2 enemies nearby every second. */
  Card296 = 296,
  /** Arcane Missiles, Numbing Splinters: Small missiles slow enemies by 30%. */
  Card297 = 297,
  /** Chain Lightning, Thunderstorm: Chain Lightning and Lightning Strike deal 40% more damage. */
  Card298 = 298,
  /** Frost Nova, Absolute Zero: Freezes twice as long at the heart of a nova. */
  Card300 = 300,
  /** Lightning Strike, Mighty Bolts: Bolts deal 50% more damage and paralyze. */
  Card301 = 301,
  /** Meteor, Hot Ashes: Burning ground deals 60% more damage. */
  Card302 = 302,
  /** Meteor, Lasting Ashes: Ground burns 2 s longer. */
  Card303 = 303,
  /** Electric Net, Chain Reaction: The net may send out a lightning chain (10%). */
  Card304 = 304,
  /** Electric Net, Longer Chain: Its chains leap 2 more times. */
  Card305 = 305,
}

/**
 * Kinds of projectile: a skill id times 100, plus 0 for the skill's main projectile or a variant's number.
 * The hundreds don't always name the caster: several skills cast `ElectricShock`, and the fireball casts `FireStorm`.
 */
export enum EmBulletType {
  Unknown = 0,

  ArcaneMissiles = 10100,
  SecondaryArcaneMissile = 10101,
  FlameArcaneMissile = 10102,
  AdditionalArcaneMissiles = 10103,
  ShadowStorm = 10104,
  UnreinforcedArcaneMissiles = 10105,
  ShadowBolt = 10106,

  FireBall = 10500,
  FlameExplosion = 10501,
  LittleFlames = 10502,
  FireballVolley = 10503,
  UnreinforcedFireball = 10504,
  SkinLittleFlames = 10505,

  IceConeTechnique = 11000,
  SmallBorneol = 11001,
  SpeedIceGun = 11002,
  IceStorm = 11003,
  FireStorm = 11008,
  UnreinforcedFrostNova = 11004,
  UnreinforcedIceCone = 11005,
  IceFall = 11006,
  IceConeWallSkinSkill = 11007,

  LightningStroke = 11500,
  ThunderOfJudgment = 11501,
  SingleLightningStrike = 11502,
  LightningBolt = 11503,
  UnreinforcedIndividualLightningStrikes = 11504,

  RollingWood = 12100,
  FlameThrowingTank = 12101,
  SuperTank = 12102,
  SuperTankWallSkinSkill = 12103,
  SuperTankWallSkinSkill2 = 12104,
  SuperTankSkinSkill = 12105,

  PulsedLaser = 12700,
  ScanningRay = 12701,
  RayShock = 12702,
  UnreinforcedLaser = 12703,
  XRayScanning = 12704,
  ARefractedLaserBeam = 12705,
  XRayScanningWallSkinSkill = 12706,

  FocusingLaser = 13300,
  FocusingLaserRefraction = 13301,
  FocusingLaserSecondaryTarget = 13302,
  FocusingLaserSkinSkill = 13303,
  FocusingLaserSkinSkill01 = 13304,

  FrostNova = 13700,
  SmallBorneolA = 13701,
  AnotherFrostNova = 13702,

  LightningChain = 14100,
  LightningChainA = 14101,
  UnreinforcedLightningChain = 14102,
  LightningChainSkinSkill = 14103,

  Meteor = 14600,
  BigMeteor = 14601,
  BurnMeteor = 14602,
  LittleMeteor = 14603,
  SkinMeteor = 14604,

  Tornado = 14900,
  BigTornado = 14901,
  LightningTornado = 14902,
  LittleTornadoSkinSkill = 14903,

  ElectromagneticNetwork = 15200,
  ENLightningChain = 15201,
  ElectromagneticNetworkWallSkinSkill = 15202,

  Grenade = 15400,
  GrenadeBounce = 15401,
  GrenadeWallSkinSkill = 15402,
  GrenadeWallSkinSkill2 = 15403,

  HurricaneTechnique = 15700,
  MinorHurricane01 = 15701,
  MinorHurricane02 = 15702,
  LittleTornado = 15703,
  LightningVortex = 15704,
  AnotherHurricane = 15705,
  HurricaneTechniqueWallSkinSkill = 15706,

  SphericalLightning = 16400,
  ElectricShock = 16401,
  SecondarySphericalLightning = 16402,
  SphericalLightning01 = 16403,
}

/** Effects that skill levels unlock. Those that battle code tests carry their row id, from 601 on. */
export enum EmSkillUpgradeEffect {
  /** No effect. */
  Invalid = 0,

  /** Arcane Missiles: Arcane damage +5%. */
  Effect10101 = 10101,
  /** Arcane Missiles: A missile that kills flies on to the next enemy. */
  Effect10102 = 601,
  /** Arcane Missiles: Multishot no longer weakens missiles. */
  Effect10103 = 602,
  /** Arcane Missiles: Arcane Flood can turn up in any battle. */
  Effect10104 = 603,
  /** Arcane Missiles: Rapid Fire no longer weakens missiles. */
  Effect10105 = 604,
  /** Arcane Missiles: Arcane damage +10%. */
  Effect10106 = 10106,
  /** Arcane Missiles: Damage +20%, and one more volley. */
  Effect10107 = 605,

  /** Fireball: Fire damage +5%. */
  Effect10501 = 10501,
  /** Fireball: Fire damage +8%. */
  Effect10502 = 10502,
  /** Fireball: Double Throw no longer weakens the balls. */
  Effect10503 = 606,
  /** Fireball: Fire damage +12%. */
  Effect10504 = 10504,
  /** Fireball: Balls may stun (20%). */
  Effect10505 = 607,
  /** Fireball: Explosions always set enemies on fire. */
  Effect10506 = 608,
  /** Fireball: Flame Burst needs no other card and goes with Double Throw. */
  Effect10507 = 609,

  /** Ice Cone: Shards freeze enemies for 0.6 s. */
  Effect11001 = 610,
  /** Ice Cone: Second Cone no longer weakens the cones. */
  Effect11002 = 611,
  /** Ice Cone: Ice damage +8%. */
  Effect11003 = 11003,
  /** Ice Cone: Cones Abreast can turn up in any battle. */
  Effect11004 = 612,
  /** Ice Cone: Damage to paralyzed enemies +30%. */
  Effect11005 = 613,
  /** Ice Cone: Cones bounce off the edges once. */
  Effect11006 = 614,
  /** Ice Cone: The first hit sets off a frost nova. */
  Effect11007 = 615,

  /** Lightning Strike: Electric damage +5%. */
  Effect11501 = 11501,
  /** Lightning Strike: Electric damage +8%. */
  Effect11502 = 11502,
  /** Lightning Strike: Double Strike no longer weakens strikes. */
  Effect11503 = 616,
  /** Lightning Strike: Electric damage +12%. */
  Effect11504 = 11504,
  /** Lightning Strike: Strikes blast their surroundings twice. */
  Effect11505 = 617,
  /** Lightning Strike: Electric damage +16%. */
  Effect11506 = 11506,
  /** Lightning Strike: Hits may call down another strike nearby (15%). */
  Effect11507 = 618,

  /** Rolling Log: Physical damage +5%. */
  Effect12101 = 12101,
  /** Rolling Log: Log after Log no longer weakens logs. */
  Effect12102 = 619,
  /** Rolling Log: Physical damage +8%. */
  Effect12103 = 12103,
  /** Rolling Log: Physical damage +12%. */
  Effect12104 = 12104,
  /** Rolling Log: Logs may stun (25%). */
  Effect12105 = 620,
  /** Rolling Log: Flame tanks' burns also take 1% of full health. */
  Effect12106 = 621,
  /** Rolling Log: The first enemy hit sets off an explosion. */
  Effect12107 = 622,

  /** Pulsed Laser: A beam that misses turns to a new enemy. */
  Effect12701 = 623,
  /** Pulsed Laser: Hits on the same enemy grow stronger. */
  Effect12702 = 624,
  /** Pulsed Laser: Arcane damage +8%. */
  Effect12703 = 12703,
  /** Pulsed Laser: Ray Shock throws enemies back. */
  Effect12704 = 625,
  /** Pulsed Laser: Arcane damage +12%. */
  Effect12705 = 12705,
  /** Pulsed Laser: Scanning Ray sweeps back again. */
  Effect12706 = 626,
  /** Pulsed Laser: A kill refracts the beam. */
  Effect12707 = 627,

  /** Focusing Laser: Arcane damage +5%. */
  Effect13301 = 13301,
  /** Focusing Laser: Arcane damage +8%. */
  Effect13302 = 13302,
  /** Focusing Laser: Reaches 150 farther. */
  Effect13303 = 628,
  /** Focusing Laser: Arcane damage +12%. */
  Effect13304 = 13304,
  /** Focusing Laser: Always sets enemies on fire. */
  Effect13305 = 629,
  /** Focusing Laser: Refracts once on frozen enemies. */
  Effect13306 = 630,
  /** Focusing Laser: Pushes enemies back. */
  Effect13307 = 631,

  /** Frost Nova: Ice damage +5%. */
  Effect13701 = 13701,
  /** Frost Nova: Shards freeze enemies for 0.8 s. */
  Effect13702 = 632,
  /** Frost Nova: Damage to frozen enemies +25%. */
  Effect13703 = 633,
  /** Frost Nova: Ice damage +12%. */
  Effect13704 = 13704,
  /** Frost Nova: Damage +15%, and another nova follows. */
  Effect13705 = 634,
  /** Frost Nova: Ice damage +16%. */
  Effect13706 = 13706,
  /** Frost Nova: The heart of a nova may throw 2 ice cones (30%). */
  Effect13707 = 635,

  /** Chain Lightning: Electric damage +5%. */
  Effect14101 = 14101,
  /** Chain Lightning: Electric damage +8%. */
  Effect14102 = 14102,
  /** Chain Lightning: Twin Chains no longer weaken each other. */
  Effect14103 = 636,
  /** Chain Lightning: Thunderstorm can be taken once more. */
  Effect14104 = 637,
  /** Chain Lightning: Electric damage +12%. */
  Effect14105 = 14105,
  /** Chain Lightning: Stunned enemies take 20% more damage for 4 s. */
  Effect14106 = 638,
  /** Chain Lightning: Leaves a field that drags enemies in. */
  Effect14107 = 639,

  /** Meteor: Physical damage +5%. */
  Effect14601 = 14601,
  /** Meteor: Meteors throw enemies back. */
  Effect14602 = 640,
  /** Meteor: Burning ground slows enemies by 30%. */
  Effect14603 = 641,
  /** Meteor: Physical damage +12%. */
  Effect14604 = 14604,
  /** Meteor: May stun for 1.5 s (20%). */
  Effect14605 = 642,
  /** Meteor: Damage to frozen enemies +30%. */
  Effect14606 = 643,
  /** Meteor: May deal double damage (20%). */
  Effect14607 = 644,

  /** Tornado: Wind damage +5%. */
  Effect14901 = 14901,
  /** Tornado: Pulls 20% harder. */
  Effect14902 = 645,
  /** Tornado: Wind damage +8%. */
  Effect14903 = 14903,
  /** Tornado: Wind damage +12%. */
  Effect14904 = 14904,
  /** Tornado: May freeze for 1 s (15%). */
  Effect14905 = 646,
  /** Tornado: Twin Tornadoes last their full time. */
  Effect14906 = 647,
  /** Tornado: Damage +20%. */
  Effect14907 = 648,

  /** Electric Net: Electric damage +5%. */
  Effect15201 = 15201,
  /** Electric Net: Electric damage +8%. */
  Effect15202 = 15202,
  /** Electric Net: Burning enemies explode inside the net. */
  Effect15203 = 649,
  /** Electric Net: Electric damage +12%. */
  Effect15204 = 15204,
  /** Electric Net: Enemies inside are shocked and dragged together. */
  Effect15205 = 650,
  /** Electric Net: Net upon Net adds twice as much damage. */
  Effect15206 = 651,
  /** Electric Net: Enemies killed by the net shock a neighbor. */
  Effect15207 = 652,

  /** Grenade: May deal double damage (20%). */
  Effect15401 = 653,
  /** Grenade: Physical damage +5%. */
  Effect15402 = 15402,
  /** Grenade: Physical damage +8%. */
  Effect15403 = 15403,
  /** Grenade: Heavy Bomb can turn up in any battle. */
  Effect15404 = 654,
  /** Grenade: Burning enemies killed by a blast leave fire. */
  Effect15405 = 655,
  /** Grenade: Damage to frozen enemies +30%. */
  Effect15406 = 656,
  /** Grenade: Always sets enemies on fire, and may stun (20%). */
  Effect15407 = 657,

  /** Hurricane: Wind damage +5%. */
  Effect15701 = 15701,
  /** Hurricane: Gust after Gust no longer weakens the wind. */
  Effect15702 = 658,
  /** Hurricane: Wind damage +8%. */
  Effect15703 = 15703,
  /** Hurricane: Wind damage +12%. */
  Effect15704 = 15704,
  /** Hurricane: A little tornado ends in a hurricane. */
  Effect15705 = 659,
  /** Hurricane: May stun (15%). */
  Effect15706 = 660,
  /** Hurricane: One more hurricane each time, damage -10%. */
  Effect15707 = 661,

  /** Ball Lightning: Electric damage +5%. */
  Effect16401 = 16401,
  /** Ball Lightning: Every fourth hit sets off thunder. */
  Effect16402 = 662,
  /** Ball Lightning: Smaller balls keep their full size. */
  Effect16403 = 663,
  /** Ball Lightning: Electric damage +12%. */
  Effect16404 = 16404,
  /** Ball Lightning: Enemies hit take 15% more damage for 3 s. */
  Effect16405 = 664,
  /** Ball Lightning: Electric damage +16%. */
  Effect16406 = 16406,
  /** Ball Lightning: The first enemy hit sets off a singularity. */
  Effect16407 = 665,
}

/** Cards whose second parameter is a drawback, with the upgrade effect that cancels it. */
export const cardDrawbackCancelledBy: ReadonlyMap<number, EmSkillUpgradeEffect> = new Map([
  [EmSkillCard.Card206, EmSkillUpgradeEffect.Effect10103],
  [EmSkillCard.Card202, EmSkillUpgradeEffect.Effect10105],
  [EmSkillCard.Card218, EmSkillUpgradeEffect.Effect10503],
  [EmSkillCard.Card223, EmSkillUpgradeEffect.Effect11002],
  [EmSkillCard.Card231, EmSkillUpgradeEffect.Effect11503],
  [EmSkillCard.Card290, EmSkillUpgradeEffect.Effect12102],
  [EmSkillCard.Card255, EmSkillUpgradeEffect.Effect14103],
  [EmSkillCard.Card269, EmSkillUpgradeEffect.Effect14906],
  [EmSkillCard.Card282, EmSkillUpgradeEffect.Effect15702],
]);

/** Cards that can be taken once more than their row allows, with the upgrade effect that permits it. */
export const cardExtraCopyBy: ReadonlyMap<number, EmSkillUpgradeEffect> = new Map([
  [EmSkillCard.Card298, EmSkillUpgradeEffect.Effect14104],
]);
