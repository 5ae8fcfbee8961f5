/*
 * Lists what items are spent on to grow stronger. Most deals give nothing, since strength isn't an
 * item: they exist so that checkEconomy.ts finds a use for each item and can add up what is
 * needed. Those that do give something, such as merging, dismantling and card exchange, are also
 * searched for chains that pay for themselves. Steps taken once keep the default `aDay`, while
 * repeatable ones are `ENDLESS`.
 */
import { glyphCore, lastGlyphLevel } from '#bundles/excel/things/glyphs';
import { HIGHEST_RUNE_STAR, RUNE_COPIES } from '#main/net/contracts/circle';
import { CORES_PER_SYNTHESIS } from '#main/net/contracts/lineup';
import { DEFAULT_SKIN, MAX_SKIN_STAR, SKIN_COPIES } from '#main/player/hero/skinConst';
import { Item } from '#main/player/items/Item';
import { type DealBook, ENDLESS, of } from '../DealBook';

const SLOTS = [1, 2, 3, 4, 5, 6];
const QUALITIES = [1, 2, 3, 4, 5, 6, 7];
/** The server's own, as are the copies that merge into one. */
const PIECES_A_CARD = 10;

function addGear(book: DealBook): void {
  const { tables, gate } = book;
  const opens = gate('Equipment_Unlock');
  // Each slot climbs the whole table by itself with its own material, 40001 to 40006, so every row
  // is paid six times.
  for (const { _id, coinCost, itemCost } of tables.rows('EquipUpgrade')) {
    for (const slot of SLOTS)
      book.add(`EquipUpgrade ${_id}`, opens, {
        costs: [of(Item.coins, coinCost), of(40000 + slot, itemCost)],
      });
  }
  // The setting's second number is how many equal pieces merge into one. Gems use the same number.
  const [, copies] = tables.settingValue('Gem_Synthetic_Num') as number[];
  for (const quality of QUALITIES) {
    const piece = of(`piece ${quality}`);
    // The rows of type 1 stand for all equipment, because the book tells pieces apart by quality
    // alone. Each quality in the list needs such a row.
    const { disassemble, randomCost } = tables.row('EquipAttribute', `1_${quality}`)!;
    const next = tables.row('EquipAttribute', `1_${quality + 1}`);
    const any = (more: object) => ({ aDay: ENDLESS, ...more });
    // Wearing uses up a piece for no item in return, which gives even the best quality a use.
    book.add('wearing gear', opens, any({ costs: [piece] }));
    book.add('dismantling gear', opens, any({ costs: [piece], gives: [of(Item.shards, disassemble)] }));
    book.add('washing gear', opens, any({ costs: [of(Item.shards, randomCost)] }));
    // Without a row for the next quality there is nothing to merge or raise into.
    if (!next) continue;
    const better = [of(`piece ${quality + 1}`)];
    book.add('merging gear', opens, any({ costs: [of(`piece ${quality}`, copies)], gives: better }));
    // The price of raising stands in the row of the quality reached, not of the one left.
    book.add('raising gear', opens, any({ costs: [piece, of(Item.shards, next.breakCost)], gives: better }));
  }
}

function addGems(book: DealBook): void {
  const { tables, gate } = book;
  const opens = gate('Gem_System_Unlock');
  const [, copies] = tables.settingValue('Gem_Synthetic_Num') as number[];
  // One record holds both the item to pay with, under `id`, and the amounts, under each quality.
  const washing = tables.settingValue('Gem_WashAttribute_Cost') as Record<string, string | number>;
  // Gems go one quality higher than equipment. The eighth can be inlaid and washed, but merges
  // into nothing.
  for (const quality of [...QUALITIES, 8]) {
    book.add('inlaying gems', opens, { costs: [of(`gem ${quality}`)], aDay: ENDLESS });
    book.add('washing gems', opens, { costs: [of(washing.id, washing[quality])], aDay: ENDLESS });
    if (quality === 8) continue;
    book.add('merging gems', opens, {
      costs: [of(`gem ${quality}`, copies)],
      gives: [of(`gem ${quality + 1}`)],
      aDay: ENDLESS,
    });
  }
}

function addSkills(book: DealBook): void {
  for (const row of book.tables.rows('SkillUpgradeConsumption'))
    book.add(`SkillUpgradeConsumption ${row._id}`, 0, {
      costs: [of(row.species, row.consumptionCoins), of(row.drawing, row.consumptionDrawings)],
    });
}

function addWall(book: DealBook): void {
  const { tables, gate } = book;
  const opens = gate('Wall_Open');
  // The first row is skipped, so its costs count for nothing. The upgrades of the wall's skins
  // below do the same.
  for (const { _id, consume, breakconsume } of tables.rows('WallUpgrade').slice(1))
    book.add(`WallUpgrade ${_id}`, opens, {
      costs: [of(Item.wallStones, consume), of(Item.wallRunes, breakconsume)],
    });
  for (const { _id, pieceitemid, skillitemid, quality } of tables.rows('WallSkill')) {
    // The columns are numbered from quality 3 on, so quality 3 reads `consume1` and quality 5
    // reads `consume3`.
    const column = `consume${Number(quality) - 2}` as const;
    for (const row of tables.rows('WallSkillConsume'))
      book.add(`WallSkill ${_id}`, opens, { costs: [of(pieceitemid, row[column])] });
    // A spare card turns into pieces at any time. This makes the card a source of pieces when
    // origins are traced.
    book.add('wall_changePiece', opens, {
      costs: [of(skillitemid)],
      gives: [of(pieceitemid, PIECES_A_CARD)],
      aDay: ENDLESS,
    });
  }
  // Skins without a skill are left out. The upgrade costs are added again for each skin, since
  // each is raised separately.
  for (const { _id, wallItem } of tables.rows('WallSkin').filter(({ skinSkill }) => skinSkill)) {
    book.add(`WallSkin ${_id}`, opens, { costs: [of(wallItem)] });
    for (const { consume } of tables.rows('WallSkillUpgrade').slice(1))
      book.add(`WallSkin ${_id}`, opens, { costs: [of(Item.wallRunes, consume)] });
  }
}

function addCircle(book: DealBook): void {
  const { tables, gate } = book;
  const opens = gate('Circle_Open');
  for (const row of tables.rows('CircleLevel'))
    book.add(`CircleLevel ${row._id}`, opens, {
      costs: [...tables.stacks(row, 'fragmentConsumption'), ...tables.stacks(row, 'breakThroughConsumption')],
    });
  // One deal covers all stars: with 5 copies a star and 6 stars, it asks for 30 of the rune.
  for (const { _id } of tables.rows('CircleRunes'))
    book.add(`CircleRunes ${_id}`, opens, { costs: [of(_id, RUNE_COPIES * HIGHEST_RUNE_STAR)] });
}

function addGlyphs(book: DealBook): void {
  const { tables, gate } = book;
  const opens = gate('Lineup_open');
  for (const row of tables.rows('LineupLevel')) {
    for (let level = 1; level <= lastGlyphLevel; level++) {
      // Every level up to the last needs its own column in the row.
      const cost = row[`consum${level}`]!;
      book.add(`LineupLevel ${row._id}`, opens, { costs: [of(cost.id, cost.count)] });
    }
    // Cores merge within one glyph, from quality 4 up to 7 at most.
    for (const quality of [4, 5, 6])
      book.add('lineup_coreSynthetic', opens, {
        costs: [of(glyphCore(Number(row._id), quality), CORES_PER_SYNTHESIS)],
        gives: [of(glyphCore(Number(row._id), quality + 1))],
        aDay: ENDLESS,
      });
  }
}

function addOutfits(book: DealBook): void {
  for (const { _id, itemID } of book.tables.rows('PlayerSkin').filter((row) => row._id !== DEFAULT_SKIN))
    book.add(`PlayerSkin ${_id}`, book.gate('Equipment_Unlock'), {
      costs: [of(itemID, SKIN_COPIES * MAX_SKIN_STAR)],
    });
}

/** A key's only use is in battle. */
const addChestKeys = (book: DealBook): void =>
  book.add('global_useItem', 0, { costs: [of(Item.chestKeys)], aDay: ENDLESS });

/** Whatever makes a player stronger. */
export function addGrowth(book: DealBook): void {
  addGear(book);
  addGems(book);
  addSkills(book);
  addWall(book);
  addCircle(book);
  addGlyphs(book);
  addOutfits(book);
  addChestKeys(book);
}
