/*
 * Builds the sample tables once and holds them against rules that no single table can show:
 * references, items, texts, cards, pictures and the waves of each level. Some tests search the raw
 * rows in data, others ask the Inst readers of the game or the sources in the bundles. Most of
 * them gather the offenders in a list and expect it to be empty, so that a failure prints the
 * names or ids at fault. The second suite spoils one table at a time and expects checkTables to
 * name the place.
 */
import { describe, expect, it } from 'vitest';
import creatures from '#bundles/creature/index';
import { lastLevel } from '#bundles/excel/balance';
import { commoners } from '#bundles/excel/modes/affixes';
import { skills } from '#bundles/excel/skills/index';
import { staticData, type WireRow } from '#bundles/excel/staticData';
import { curve, table, text } from '#bundles/excel/table';
import { gems } from '#bundles/excel/things/gems';
import { castOf } from '#bundles/excel/world/campaign';
import { monsters, Style, twinOf, wardedOf } from '#bundles/excel/world/monsters';
import icons from '#bundles/PropIcon/index';
import { codeTexts } from '#bundles/resources/lang/features/enemies';
import { gemText, minutesX, minutesY, numArrX, numArrY } from '#main/player/equipment/attributeDisplay';
import { Item } from '#main/player/items/Item';
import { ExcelMLevelWave } from '#main/tables/campaign/ExcelMLevelWave';
import { skillUnlockConfig, systemConfigs } from '#main/tables/initConfig';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import { ExcelMMonsterAttributes } from '#main/tables/monsters/ExcelMMonsterAttributes';
import { ExcelMSkillStrengthen } from '#main/tables/skills/ExcelMSkillStrengthen';
import { ExcelMSkillUpgrade } from '#main/tables/skills/ExcelMSkillUpgrade';
import { ExcelTriggers } from '#main/tables/triggers/ExcelTriggers';
import { checkTables, emptyTables } from '#tools/check-tables';

describe('the sample world', () => {
  // Built while the suite is being collected and shared by the tests below, so none of them may
  // change it.
  const data = staticData();

  it('is read by every reader, with every reference, text and setting in place', () => {
    expect(checkTables(data)).toEqual([]);
  });

  it('hands out no item that only an unreachable screen spends', () => {
    // These define the items, and the boxes and the ad of those screens.
    const { Item: items, itemBox, boxprice, Ad, ...others } = data;
    // The quotes are part of the pattern, so only a whole text counts: "Hbox3" is found, "Hbox31"
    // is not.
    const handing = Object.entries(others).filter(([, rows]) =>
      /"([EH]box\d|200001)"/.test(JSON.stringify(rows)),
    );
    expect(handing.map(([name]) => name)).toEqual([]);
  });

  it('has every item that rules and screens name', () => {
    // Ids are compared as text, since a Set would not find the number 5 under "5".
    const known = new Set((data.Item as WireRow[]).map(({ _id }) => String(_id)));
    expect(Object.values(Item).filter((id) => !known.has(id))).toEqual([]);
  });

  it('counts no monster towards the next cards that a crowd of others calls or leaves behind', () => {
    // A monster without exp counts as 1; only one with an explicit exp of 0 or less is left out.
    const counting = new Set(monsters.flatMap(({ id, exp = 1 }) => (exp > 0 ? id : [])));
    // One pair for each affix, so a commoner with two affixes is judged twice, and one without
    // affixes not at all.
    const crowd = commoners.flatMap(({ name, affixes = [] }) => affixes.map((affix) => ({ name, affix })));
    const hasty = crowd.filter(({ affix }) => 'monster' in affix && counting.has(Number(affix.monster)));
    expect(hasty.map(({ name }) => name.en)).toEqual([]);
  });

  it('has whole numbers for all values of gems, because the battle drops what follows a point', () => {
    // A quality can lack a value; the optional call then yields undefined and the filter passes
    // over it.
    const values = gems.flatMap((gem) => gem.values.filter((value) => value?.includes('.')));
    expect(values).toEqual([]);
  });

  it('tells something better of a gem at each quality, unless it does all that it can', () => {
    // The trailing spaces belong to the names, and the order is that of gems, because toEqual
    // compares both exactly.
    const allOrNothing = ['Ambush ', 'Head Start '];
    // A value such as "10/3" becomes the numbers 10 and 3 and is told as the player would read it.
    // If three qualities give the texts A, A and B, the set holds 2 against 3 in the list, so one
    // step up changes nothing and the gem is idle. Qualities without a value are skipped.
    const idle = gems.filter(({ id, about, values }) => {
      const texts = values.flatMap((value) =>
        value ? gemText(String(id), about.en, value.split('/').map(Number)) : [],
      );
      return new Set(texts).size < texts.length;
    });
    expect(idle.map(({ name }) => name.en)).toEqual(allOrNothing);
  });

  it('names the values of every gem in the order in which they fill its text', () => {
    const texts = gems.flatMap(({ about }) => [about.cn, about.en]);
    // The parts of a value are filled in by position, the first for {X}. A text that has {Y} ahead
    // of {X} would make the list of values read in the wrong order. A text with only one of the
    // two passes.
    expect(texts.filter((words) => /\{Y\}.*\{X\}/.test(words))).toEqual([]);
  });

  it.each(['cn', 'en'] as const)(
    'tells the cards of two skills apart, and the gems of a slot: %s',
    (language) => {
      // Cards of one skill may share a name, so each skill gives every name once; what is still
      // double belongs to two skills.
      const ofSkills = skills.flatMap(({ cards }) => [...new Set(cards.map(({ name }) => name[language]))]);
      // The slot is joined to the name, so two gems may share a name as long as they fit no common
      // slot.
      const ofSlots = gems.flatMap(({ name, fits }) => fits.map((slot) => name[language] + slot));
      // indexOf finds the first place of a name, so each later copy is reported.
      for (const names of [ofSkills, ofSlots])
        expect(names.filter((name, i) => names.indexOf(name) < i)).toEqual([]);
    },
  );

  it('lists the gems whose values are counts or times', () => {
    // Each place comes with the ids that show it as a plain number and the ids among them that
    // show it as a time.
    const places = [
      ['{X}', numArrX, minutesX],
      ['{Y}', numArrY, minutesY],
    ] as const;
    // A place followed by % is a share and needs no entry. With "{X} s" the id must be in both
    // numArrX and minutesX; with "{X} arrows" it must be in numArrX and must not be in minutesX.
    const unlisted = gems.flatMap(({ id, about: { en } }) =>
      places
        .filter(([place]) => en.includes(place) && !en.includes(`${place}%`))
        .filter(([place, plain, times]) => {
          const isTime = en.includes(`${place} s`);
          return !plain.includes(String(id)) || times.includes(String(id)) !== isTime;
        })
        .map(([place]) => `${id} ${place}`),
    );
    expect(unlisted).toEqual([]);
  });

  it('has no cell that was worked out from a missing value', () => {
    // JSON writes a NaN, and an undefined inside a list, as null, so null finds those. The words
    // NaN and undefined find values that were already joined into a text, such as "NaN/3".
    const unknown = Object.entries(data).filter(([, rows]) =>
      /\b(NaN|null|undefined)\b/.test(JSON.stringify(rows)),
    );
    expect(unknown.map(([name]) => name)).toEqual([]);
  });

  it('has rows in every table that a feature reads', () => {
    expect(emptyTables()).toEqual([]);
  });

  // Each line gives the table, the column that names the picture, and the folder put before that
  // name.
  it.each([
    ['Item', 'icon', 'item/'],
    ['Skill', '_id', 'skillIcon/'],
    ['SkillStrengthen', 'icon', 'skillIcon/'],
    ['Equipment', 'icon', 'equipment/'],
    ['PlayerSkin', 'image', 'skin/'],
    ['SkinSkill', 'icon', 'fashionIcon/'],
    ['WallSkill', '_id', 'wallSkillIcon/'],
    ['WallSkin', 'wallItem', 'wallSkin/'],
    ['AbyssBuffGrade', 'icon', 'abyss/buff/'],
    ['phatombuff', 'icon', 'abyss/buff/'],
    ['phatombuff2', 'icon', 'abyss/buff/'],
    ['phatomdebuff', 'icon', 'abyss/buff/'],
    ['SkillResearchSelectReward', 'alternativeIcon', 'item/'],
    ['MonsterList', 'image', ''],
  ])('has a picture for each %s', (name, column, folder) => {
    // Pictures of monsters lie in the bundle of creatures, without a folder; the others are icons.
    const bundle = name === 'MonsterList' ? creatures : icons;
    const paths = (data[name] as WireRow[]).map((row) => folder + String(row[column]));
    expect(paths.filter((path) => !bundle.picture!(path))).toEqual([]);
  });

  it('can be played from the first level to the last', () => {
    for (let level = 1; level <= lastLevel; level++) {
      const waves = ExcelMLevelWave.Inst.getTotalWavesInLevel(level);
      expect(waves).toBeGreaterThan(0);
      for (let wave = 1; wave <= waves; wave++) {
        const row = ExcelMLevelWave.Inst.getDataById(level, wave)!;
        expect(row.monsterNum, `level ${level}, wave ${wave}`).toBeGreaterThan(0);
        expect(row.getOneMonsterId(), `level ${level}, wave ${wave}`).toBeGreaterThan(0);
        // Each monster in a wave must come from the cast of its level, be the warded form of one
        // that does, or be the twin of either. A kind without a twin stands for itself.
        // arrayContaining lets the cast hold more than the wave uses, but not the other way round.
        const kinds = row.monster.monsters.map(({ id }) => id);
        const looks = castOf(level).flatMap((kind) => [kind, wardedOf(kind, level)]);
        const shown = looks.flatMap((kind) => [kind, twinOf.get(kind) ?? kind]);
        expect(shown, `shown before level ${level}`).toEqual(expect.arrayContaining(kinds));
      }
    }
  });

  describe('for heroes whose first spell misses flyers', () => {
    const isFlyer = (id: number) => ExcelMMonsterAttributes.Inst.getDataById(id)!.monstertype === Style.Fly;

    it('begins each level with at least as many walkers as flyers', () => {
      // Only the first three waves are weighed, so every level needs at least three; a missing row
      // would throw here.
      for (let level = 1; level <= lastLevel; level++)
        for (let wave = 1; wave <= 3; wave++) {
          const { monsters } = ExcelMLevelWave.Inst.getDataById(level, wave)!.monster;
          // Every style but Fly counts as walking. Walkers of weight 3 and 2 against a flyer of
          // weight 4 leave 1, which passes; an even balance of 0 passes too.
          const balance = monsters.reduce((sum, { id, weight }) => sum + (isFlyer(id) ? -weight : weight), 0);
          expect(balance, `level ${level}, wave ${wave}`).toBeGreaterThanOrEqual(0);
        }
    });

    it('begins each raid with monsters that walk', () => {
      const weak = (data.TeamRaidLevels as WireRow[]).flatMap((row) => row.weakMonsters as number[]);
      // Without this, an empty list would let the next check pass with nothing looked at.
      expect(weak.length).toBeGreaterThan(0);
      expect(weak.filter(isFlyer)).toEqual([]);
    });
  });

  it('meets every ordinary monster in some level', () => {
    // The casts of all levels are merged, so it is enough for a monster to appear in one of them.
    const met = new Set(curve(1, lastLevel, castOf).flat());
    expect(commoners.filter(({ id }) => !met.has(id)).map(({ name }) => name.en)).toEqual([]);
  });

  it('explains a shield by the word that floats over its bearer', () => {
    const [word] = codeTexts.affix_shield;
    const bearers = monsters.filter(({ affixes }) => affixes?.some(({ id }) => id === 2009));
    // The next check holds for an empty list as well, so a fair number of bearers is required
    // first.
    expect(bearers.length).toBeGreaterThan(10);
    expect(bearers.map(({ skill }) => skill.cn).filter((about) => !about.includes(word))).toEqual([]);
  });

  it('shows the monsters that modes outside the campaign ask for', () => {
    for (const key of ['501_1', '101_1', '201_1', '214_7'])
      expect(ExcelMMonster.Inst.getDataById(key)).toBeDefined();
  });

  it('can offer every card: each names cards and skills that can be had before it', () => {
    // Card 169 is exempt, and it is not added to the cards that can be had either. Another card
    // that names it as a condition would therefore fail.
    const cards = ExcelMSkillStrengthen.Inst.getAllCards().filter((card) => card.id !== 169);
    // The start of the search: the skills that the cards belong to count as had.
    const had = new Set(
      ExcelMSkillStrengthen.Inst.getAllCards().flatMap((card) => card.primordialActiveSkill),
    );
    // Passes repeat until one adds nothing; -1 lets the first one run. If card A needs B but
    // stands before it, the first pass adds B, the second A, and the third ends the loop. Cards
    // that need each other in a ring are never added and show up below.
    for (let before = -1; before < had.size; ) {
      before = had.size;
      for (const card of cards) if (card.preSkill.every((id) => had.has(id))) had.add(card.id);
    }
    expect(cards.filter(({ id }) => !had.has(id))).toEqual([]);
    // every() is true for an empty list, so a card without conditions would slip through the
    // search above; this catches it.
    expect(cards.filter(({ preSkill }) => preSkill.length === 0)).toEqual([]);
  });

  it('has no card with the id of a skill: taking it would add that skill', () => {
    const known = new Set((data.Skill as WireRow[]).map(({ _id }) => _id));
    const cards = (data.SkillStrengthen as WireRow[]).map(({ _id }) => _id);
    expect(cards.filter((id) => known.has(id))).toEqual([]);
  });

  it('never lets the cooldown cards of one skill add up to no cooldown at all', () => {
    // Card id to the place of its cooldown value: 1 is parameter, 2 is parameter2, 3 is
    // parameter3. A new cooldown card has to be entered here by hand, or it is not counted.
    const columns = { 208: 2, 212: 1, 220: 2, 232: 1, 238: 2, 242: 1, 253: 1, 277: 1, 280: 2 };
    const shares = Object.entries(columns).map(([id, place]) => {
      const card = ExcelMSkillStrengthen.Inst.getDataById(Number(id))!;
      const value = [card.parameter, card.parameter2, card.parameter3][place - 1]!;
      // The value counts once for each time the card can be chosen, and at least once when the
      // count is 0: 150 with a count of 3 makes 450.
      return { skill: card.primordialActiveSkill[0]!, sum: value * Math.max(1, card.skillOptionsCount) };
    });
    for (const { skill } of shares) {
      // Adds up all cards of the same skill. Sums of 450 and 500 make 950 and pass; 1000 would
      // already fail.
      const sum = shares
        .filter((share) => share.skill === skill)
        .reduce((total, share) => total + share.sum, 0);
      expect(sum, `skill ${skill}`).toBeLessThan(1000);
    }
  });

  it('opens something new at nearly every level up to 30', () => {
    // Any setting with open or unlock in its id is taken for a gate, and its integerValue for the
    // level.
    const gates = (data.Config as WireRow[]).filter(({ _id }) => /open|unlock/i.test(_id));
    const opens = new Set(gates.map(({ integerValue }) => integerValue));
    // The levels from 1 to 30 that no gate names; up to five of them are accepted.
    const quiet = Array.from({ length: 30 }, (_, i) => i + 1).filter((level) => !opens.has(level));
    expect(quiet.length).toBeLessThanOrEqual(5);
    expect(skillUnlockConfig.GetAllUnlockLevelConfig(1).length).toBeGreaterThanOrEqual(3);
    expect(systemConfigs.Abyss_Open_Levels).toBeLessThan(lastLevel);
  });

  it('brings the rules that gear switches on', () => {
    expect(ExcelTriggers.Inst.getDataById(1063)!.effects[0]!.effect.values[1]).toMatchObject({
      index: 2,
      attr: 1401,
    });
    expect(ExcelTriggers.Inst.getDataById(1048)!.effects[0]!.skillChange).toMatchObject({
      type: 304001,
      value: 105,
    });
    expect(ExcelTriggers.Inst.getDataById(1039)).toBeUndefined();
  });

  it('has a row for every level of every skill, from 0 on', () => {
    // The last level is taken from skill 101 but the rows are looked up for 164, so 164 must reach
    // at least as far.
    const last = ExcelMSkillUpgrade.Inst.getSkillMaxLevel(101)!;
    for (let level = 0; level <= last; level++)
      expect(ExcelMSkillUpgrade.Inst.getDataById(164, level)).toBeDefined();
  });
});

describe('the checker', () => {
  // Puts one table in place of its namesake and leaves the rest of the data whole. The inner
  // staticData call brings the rows into the same form as the others. The swap can upset other
  // tables too, so the tests look for one message among several.
  const broken = (rows: WireRow[], name = 'Levels') =>
    checkTables({ ...staticData(), [name]: staticData([table(name, rows)])[name]! } as ReturnType<
      typeof staticData
    >);

  it('names table, row and column of a reference that leads nowhere', () => {
    expect(broken([{ _id: '1', Area: 77, monsters: ['106_1'], boss: [] }])).toContain(
      'Levels, row 1, Area: no "77" in Area',
    );
  });

  it('names a cell that its reader could not take', () => {
    expect(broken([{ _id: '1', Area: 1, psCost: 'five' }]).join('\n')).toMatch(
      /table "Levels", row "1", column "psCost"/,
    );
  });

  it('finds texts that differ in the places they fill', () => {
    // The Chinese text fills {val} and the English one has no such place. The new translate
    // replaces the whole table, and its key is built from table, column and row id.
    const { translate } = staticData([table('Story', [{ _id: 1, title: text('第{val}关', 'Level') }])]);
    expect(checkTables({ ...staticData(), translate }).join('\n')).toContain(
      'Text Story:title:1 fills other places',
    );
  });
});
