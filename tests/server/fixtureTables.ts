/** Small tables with simple numbers, in the server's wire format. */
const slots = [1, 2, 3, 4, 5, 6];
/**
 * Both ends are included: `range(1, 5)` has length 5 - 1 + 1 and gives 1, 2, 3, 4, 5, and
 * `range(0, 2)` gives 0, 1, 2. Equal ends give one number. If `to` is below `from`, the length is
 * zero or negative, which `Array.from` treats as empty, so a table built that way has no rows and
 * nothing throws. The results are numbers. Some tables below use them directly as `_id`, others
 * wrap them in `String`, so a new row should follow the type that its own table uses.
 */
const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => from + i);

/**
 * Ids of the items that need no property besides `_id`; the `Item` table turns each into a row of
 * its own. The two boxes are written out there instead, because they also carry a type and a
 * content. The slots add 40001 to 40006, one for each number in `slots`. Other tables name many of
 * these ids as costs or rewards, for example 'washstone' in `Config`, 'scroll101' in
 * `SkillUpgradeConsumption` and 'wallskinA' in `WallSkin`, so renaming one here means changing it
 * there as well.
 */
const items = [
  '666666',
  ...['10001', '10002', '20001', '20002', '200001', 'EqptShard', 'wallup', 'wallskillup', 'washstone'],
  ...[
    'SkillChestKey',
    'scroll101',
    'piece1',
    'card1',
    'skinA',
    'wallskinA',
    ...slots.map((slot) => String(40000 + slot)),
  ],
];

/**
 * Many rows are computed so that a test can work out the expected number in its head. Player level
 * 3 needs (3 - 1) * 100 = 200 experience, and level 1 needs none. Skill 101 at level 2 costs 200
 * of '10002' and two of 'scroll101'. Each level has 5 waves of 20 monsters, so 100 in all.
 * Equipment 203 is quality 2 for slot 3; that quality has one additional attribute, gives 4 when
 * disassembled and has a `breakCost` of 20, and its attribute lines run from 20 to 29. Changing a
 * formula shifts the results of tests that rely on it.
 */
export const fixtureTables = {
  version: { version: 1 },
  translate: [],
  Config: [
    { _id: 'Player_Vitality_Max', integerValue: 30 },
    { _id: 'Player_Vitality_Recovery_Time', integerValue: 360 },
    { _id: 'Shop_Unlock', integerValue: 0 },
    { _id: 'SweepingUp_Unlock', integerValue: 2 },
    { _id: 'DailySweepingFrequency', integerValue: 2 },
    { _id: 'Equipment_plan2_open', integerValue: 2 },
    { _id: 'Equipment_plan3_open', integerValue: 3 },
    { _id: 'Wall_Open', integerValue: 1 },
    { _id: 'Abyss_Open_Levels', integerValue: 1 },
    { _id: 'phatom_open', integerValue: 1 },
    { _id: 'Gem_WashAttribute_Cost', jsonValue: { id: 'washstone', 1: 1, 2: 2 } },
    { _id: 'Abyss_Monster_number_basic', jsonValue: [10, 20] },
    { _id: 'Abyss_Monster_number_add', jsonValue: [1, 2] },
    { _id: 'Abyss_Fail_Reward', jsonValue: [{ id: '10002', count: 100 }] },
    { _id: 'Abyss_Victory_Reward', jsonValue: [{ id: '10002', count: 10 }] },
  ],
  Item: [
    ...items.map((_id) => ({ _id })),
    {
      _id: 'boxAll',
      itemType: 4,
      itemReward: [
        { id: '10001', count: 5 },
        { id: '101', rtype: 1, count: 2 },
      ],
    },
    {
      _id: 'boxChoice',
      itemType: 5,
      itemReward: [
        { id: '10001', count: 5 },
        { id: 'wallup', count: 7 },
      ],
    },
  ],
  PlayerLevel: range(1, 5).map((level) => ({ _id: level, expSum: (level - 1) * 100 })),
  SkillUnlock: [
    { _id: 1, level: 1, unlockSkills: 101 },
    { _id: 2, level: 2, unlockSkills: 105 },
    { _id: 3, level: 3, unlockSkills: 110 },
  ],
  SkillUpgrade: [101, 105, 110].flatMap((skill) =>
    range(0, 2).map((level) => ({ _id: `${skill}_${level}` })),
  ),
  SkillUpgradeConsumption: range(1, 2).map((level) => ({
    _id: `101_${level}`,
    species: '10002',
    consumptionCoins: 100 * level,
    drawing: 'scroll101',
    consumptionDrawings: level,
  })),
  SyntheticAtlas: [
    { _id: 12, skillID: 7001, reward: [{ id: '10001', count: 20 }] },
    { _id: 14, skillID: 7005, reward: [] },
  ],
  SkillStrengthen: [
    { _id: 7001, group: 101, skillOptionsCount: 1 },
    { _id: 7005, group: 105, skillOptionsCount: 1 },
  ],
  SkillSyntheticAtlas: [
    { _id: '2', skillStrengthenID: 7005, value: [1], rewards: [{ id: '10001', count: 5 }] },
    { _id: '1', skillStrengthenID: 7001, value: [1, 3], rewards: [{ id: '10001', count: 5 }] },
  ],
  Levels: range(1, 4).map((level) => ({
    _id: level,
    psCost: 5,
    rewardBase: [{ id: '10002', count: 100 }],
    rewardPer: [{ id: '20001', count: 10 }],
  })),
  LevelWaves: range(1, 4).flatMap((level) =>
    range(1, 5).map((wave) => ({ _id: `${level}_${wave}`, level, wave, monsterNum: 20, value: 1 })),
  ),
  LevelBox: [
    {
      _id: 1,
      box1: [{ id: '10001', count: 1 }],
      box2: [{ id: '10001', count: 2 }],
      box3: [{ id: '10001', count: 3 }],
    },
  ],
  AbyssLevelWaves: range(1, 2).map((_id) => ({ _id, monsterFrequency: _id })),
  AbyssVictoryNew: range(1, 10).map((_id) => ({ _id, reward: [{ id: '10001', count: 1 }] })),
  AbyssVictoryStreak: [{ _id: 3, reward: [{ id: 'wallup', count: 1 }] }],
  phatommonster: [{ _id: 'p1' }, { _id: 'p2' }],
  phatombuff: [{ _id: 'b1' }],
  phatomlevels: range(1, 50).map((level) => ({ _id: String(level) })),
  phatomrewards: [
    { _id: '1', bosslevel: 5, reward: [{ id: '10001', count: 10 }] },
    { _id: '2', bosslevel: 10, reward: [{ id: '10001', count: 20 }] },
  ],
  /** 101 is the white piece of slot 1, 201 the green one, and so on. */
  Equipment: [1, 2, 3].flatMap((quality) =>
    slots.map((type) => ({
      _id: quality * 100 + type,
      quality,
      type,
      grade: 1,
      levelLimit: 3,
      randomAttribute: ['7', '23'],
    })),
  ),
  EquipAttribute: [
    ...range(1, 3).map((quality) => ({
      _id: `1_${quality}`,
      additionalAttributes: quality - 1,
      disassemble: quality * 2,
      breakCost: quality * 10,
      randomCost: quality > 1 ? 5 : 0,
    })),
    ...['7', '23'].flatMap((attribute) =>
      range(1, 3).map((quality) => ({
        _id: `line${attribute}${quality}`,
        attribute,
        quality,
        weight: 10,
        value: quality * 10,
        value2: quality * 10 + 9,
      })),
    ),
  ],
  EquipUpgrade: range(1, 10).map((level) => ({ _id: level, coinCost: level * 10, itemCost: level })),
  Gem: [
    { _id: '6001', type1: 1, type2: 1, quality1: '10', quality2: '20', quality3: '30' },
    { _id: '6002', type1: 1, type2: 1, quality1: '10', quality2: '20', quality3: '30' },
    { _id: '6003', type1: 1, quality1: '5', exclusive: '6001' },
  ],
  PlayerTitle: [{ _id: 1 }, { _id: 2, privilegeType: 2, privilegeValue: 1 }],
  PlayerSkin: [{ _id: 'sk1000' }, { _id: 'sk1001', itemID: 'skinA', skill: '9001' }],
  WallUpgrade: range(1, 3).map((level) => ({
    _id: String(level),
    consume: level,
    breakconsume: level === 3 ? 1 : undefined,
  })),
  WallSkill: [
    { _id: 'wallskill1', skilltype: 1, quality: 3, pieceitemid: 'piece1', skillitemid: 'card1' },
    { _id: 'wallskill2', skilltype: 3, quality: 4, pieceitemid: 'piece1', skillitemid: 'card2' },
  ],
  WallSkillConsume: range(1, 10).map((level) => ({
    _id: String(level),
    consume1: level * 5,
    consume2: level * 8,
  })),
  WallSkillUpgrade: range(1, 5).map((level) => ({ _id: String(level), consume: level })),
  WallSkin: [{ _id: 'ws1', wallItem: 'wallskinA' }],
  Ad: [
    { _id: '9', limit: 1, Reward: [{ id: '200001', count: 2 }] },
    { _id: '5', limit: 3, cdTime: 300, Reward: [{ id: '10002', count: 1 }] },
  ],
};
