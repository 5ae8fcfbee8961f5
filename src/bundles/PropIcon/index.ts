/*
 * Turns a picture path into a drawn picture. A path is looked up whole in single, then by its
 * folder, whose factory gets the rest of the name and reads an id or number from it. Items go
 * through a further step, a table and then patterns for families of ids. A name that cannot be
 * resolved mostly gives undefined, while gems and frames clamp their number instead. picturePaths
 * builds names that must stay in the form these factories parse.
 */
import { type Drawing, put } from '#bundles/art/shapes';
import { affixes } from '#bundles/icons/affixes';
import { activities } from '#bundles/icons/buttons';
import { callingSign } from '#bundles/icons/companions';
import { emptyCornucopia, fullCornucopia } from '#bundles/icons/cornucopia';
import { emojis } from '#bundles/icons/emojis';
import { GEAR_GRADES, GEAR_SLOTS, gear, gearSign } from '#bundles/icons/gear';
import { gems } from '#bundles/icons/gems';
import { blueprint, book, scroll, tablet } from '#bundles/icons/goods';
import { guildFlags, officeBadges } from '#bundles/icons/guild';
import { headFrame } from '#bundles/icons/headFrames';
import { iconOf, withIcon } from '#bundles/icons/icon';
import { items } from '#bundles/icons/items';
import { moonCard, token } from '#bundles/icons/money';
import { outfitSkills } from '#bundles/icons/outfitSkills';
import { runeMedallion, runes } from '#bundles/icons/runes';
import { spells, spellTile } from '#bundles/icons/spells';
import { card, cardPiece, wallSkills } from '#bundles/icons/wallSkills';
import { wallSkinCrest, wallSkinIds, wallSkinItem, wallSkinPicture } from '#bundles/icons/wallSkins';
import { qualityColor, qualityColors, shade } from '#bundles/kit/colors';
import { numberIn } from '#bundles/kit/palettes';
import { kitPictures } from '#bundles/kit/pictures';
import { drawings } from '#bundles/PropIcon/drawings';
import { avatar, outfitFigure, outfitImages, outfitItem } from '#bundles/PropIcon/heroes';
import { abyssAffixes, FIRST_ABYSS_AFFIX } from '#bundles/PropIcon/marks';
import { attributeSign, familySign } from '#bundles/PropIcon/signs';
import { raceBanner } from '#bundles/screens/races/scenery';
import type { BundleContent } from '#engine/assets';
import { addDrawings, type Layer, type Picture } from '#engine/Picture';
import { Item } from '#main/player/items/Item';
import { glyphSkills, skillIds } from '#main/player/skills/skillIds';

// Runs when the module is loaded, so importing the bundle is enough to register these drawings.
addDrawings(drawings);

/**
 * Lets a failed table lookup pass through as undefined, so that iconOf is not called without a
 * drawing.
 */
const maybeIcon = (drawing: Drawing | undefined): Picture | undefined => drawing && iconOf(drawing);

/** A spell's icon on a carrier, such as a scroll. */
const spellOn = (skill: number, carrier: (spell: Drawing) => Drawing): Picture | undefined =>
  spells[skill] && iconOf(carrier(spells[skill].drawing));

/** Item families whose picture is derived from the id. */
const families: readonly [RegExp, (rest: string) => Picture | undefined][] = [
  [/^4000([1-6])$/, (slot) => iconOf(blueprint(gearSign(Number(slot))))],
  [/^900(\d\d)$/, (at) => spellOn(skillIds[Number(at) - 1], (spell) => scroll('violet', spell))],
  [/^glyph(\d+)\d\d$/, (at) => spellOn(glyphSkills[Number(at) - 1], (spell) => tablet('slate', spell))],
  [/^WS_card_(\d+)$/, (id) => wallSkills[id] && iconOf(card(wallSkills[id]))],
  [/^WS_piece_(\d+)$/, (id) => wallSkills[id] && iconOf(cardPiece(wallSkills[id]))],
  [/^(FW\d{4})$/, (id) => runes[id] && iconOf(runeMedallion(runes[id]), 256)],
  [/^8000([1-4])$/, (type) => iconOf(book('green', put([0, 0, 0, 0.5], callingSign(Number(type)))))],
  [
    /^700[4-6]([1-4])$/,
    (type) => iconOf(token('gold', put([0, 0, 0, 0.62], callingSign(Number(type))), 'night')),
  ],
  [/^sk(\d{4})$/, (number) => outfitItem(Number(number))],
  [/^(wallskin\d)$/, wallSkinItem],
  [/^MoonCard/, () => iconOf(moonCard)],
];

function item(name: string): Picture | undefined {
  // Both 'item_90003' and '90003' become the id 90003.
  const id = name.replace(/^item_/i, '');
  // The table goes before the patterns, so an item with its own drawing keeps it even if its id
  // fits a family. hasOwn ignores inherited names such as 'constructor'.
  if (Object.hasOwn(items, id)) return iconOf(items[id]);
  for (const [pattern, picture] of families) {
    const match = pattern.exec(id);
    // The first matching family decides, even when its factory returns undefined. For 90003 the
    // group is '03', which leads to skillIds[2] and its scroll. The MoonCard pattern has no group,
    // and its factory ignores the argument.
    if (match) return picture(match[1]);
  }
  return undefined;
}

/**
 * Qualities count from 1 and are clamped, so 0 gives the first gem and a number that is too high
 * gives the last.
 */
const gem = (quality: number): Picture => iconOf(gems[Math.max(1, Math.min(gems.length, quality)) - 1]);

/** A skill icon on its tile; the small variant has no tile. */
function skillIcon(name: string): Picture | undefined {
  // The prefix is removed for spells alone. Runes are looked up by the full name, so they have no
  // mini variant.
  const spell = spells[name.replace(/^mini\//, '')] ?? runes[name];
  return spell && (name.startsWith('mini/') ? iconOf(spell.drawing) : spellTile(spell));
}

function frame(quality: number): Picture {
  // quality || 1 catches NaN as well as 0, which the clamp alone would not do for NaN. After that
  // -3 gives frame 1 and 9 gives frame 7.
  return kitPictures[`frame/${Math.max(1, Math.min(7, quality || 1))}`];
}

/** A soft plate in a quality's colour, used behind tooltips and tags. */
function plate(quality: number, height: number): Picture {
  const color = qualityColor(quality);
  const fill = [shade(color, 0.15), shade(color, -0.25)];
  const layer = { fill, radius: 18, outline: 4, shine: 0.5, lip: 6 };
  return { width: 96, height, slice: [30, 24, 30, 24], layers: [layer] };
}

/** A dark card with a rim in a quality's colour. */
function infoCard(quality: number): Picture {
  const color = qualityColor(quality);
  // The inner layer is inset by 11 on all sides, and the coloured layer below shows there as the
  // rim.
  const layers: Layer[] = [
    { fill: [shade(color, 0.3), shade(color, -0.3)], radius: 30, outline: 5, drop: 10 },
    { fill: ['#3b3459', '#221b3a'], radius: 22, outline: 3, inset: [11, 11, 11, 11] },
  ];
  // Slices of 44 leave a middle of 32 by 112 that can stretch, so the rounded corners of radius 30
  // keep their shape.
  return { width: 120, height: 200, bleed: 14, slice: [44, 44, 44, 44], layers };
}

function position(slot: number): Picture {
  const layers = [{ fill: ['#6a6098', '#3b3459'], radius: 32, outline: 4 }];
  return withIcon({ width: 64, height: 64, layers }, gearSign(slot), 42);
}

/** Picture factories by folder. */
const folders: Readonly<Record<string, (name: string) => Picture | undefined>> = {
  item,
  // 'draw_item_5' becomes 'item_5' and gives the same picture as under item.
  draw: (name) => item(name.replace('draw_', '')),
  gem: (name) => gem(numberIn(name)),
  skillIcon,
  equipment(name) {
    // 'equip_3_12' gives slot 3 and grade 12. The slot is the single digit before the last
    // underscore. Without a match both are undefined, which Number turns into NaN.
    const [, slot, grade] = /(\d)_(\d+)$/.exec(name) ?? [];
    return maybeIcon(gear(Number(slot), Number(grade)));
  },
  equipmentKuang: (name) =>
    name.startsWith('equipInfoBg') ? plate(numberIn(name), 200) : frame(numberIn(name)),
  ItemQualityBg: (name) =>
    name.startsWith('itemInfoBg') ? infoCard(numberIn(name)) : plate(numberIn(name), 64),
  equipmentPos: (name) => position(numberIn(name)),
  gemFamily: (name) => familySign(numberIn(name)),
  attribute: (name) => attributeSign(numberIn(name)),
  equipmentDiamond: (name) => gem(numberIn(name)),
  // Each hundred from 900 on stands for one skill, wrapping round at the end of skillIds: 1150
  // gives floor(2.5) = 2. Below 900 the index is negative, and the optional access turns the miss
  // into undefined.
  equipmentStartSkill: (name) =>
    maybeIcon(spells[skillIds[Math.floor((numberIn(name) - 900) / 100) % skillIds.length]]?.drawing),
  skin: outfitFigure,
  fashionIcon: (name) => maybeIcon(outfitSkills[name]),
  headIcon: (name) => avatar(numberIn(name)),
  headBorder: (name) => headFrame(numberIn(name)),
  wallSkin: wallSkinPicture,
  wallSkillIcon: (name) => maybeIcon(wallSkills[name.replace(/^wallskill/, '')]),
  // Numbers here are 1000 above the skin's own, so 1003 gives wallskin3.
  wallSkinSkill: (name) => wallSkinCrest(`wallskin${numberIn(name) - 1000}`),
  'abyss/buff': (name) => affix(name.replace(/_\d$/, '')),
  activityIcon: (name) => maybeIcon(activities[name]),
  limitActivity: (name) => raceBanner(numberIn(name)),
  'guild/flag': (name) => guildFlags[numberIn(name) - 1] && iconOf(guildFlags[numberIn(name) - 1], 320, 0.7),
  // Must stay below 'guild/flag', because a flag's path also starts with 'guild/' and the first
  // folder that fits wins.
  guild: (name) => maybeIcon(officeBadges[numberIn(name) - 1]),
  bq: (name) => emojis[numberIn(name) - 1] && iconOf(emojis[numberIn(name) - 1], 192, 0.9),
  // Zero gives the empty cornucopia and other numbers the full one.
  player: (name) => iconOf(numberIn(name) ? fullCornucopia : emptyCornucopia, 192),
};

function affix(nameOrId: string): Picture | undefined {
  // Takes a number or a name. The number FIRST_ABYSS_AFFIX gives the first entry of abyssAffixes.
  // A name becomes NaN, finds nothing there and is used as it is.
  const name = abyssAffixes[Number(nameOrId) - FIRST_ABYSS_AFFIX] ?? nameOrId;
  return maybeIcon(affixes[name]);
}

/**
 * Pictures whose whole path is the key, since they lie in none of the folders.
 */
const single: Readonly<Record<string, Drawing>> = {
  钻石: items[Item.diamonds],
  prop_1008: items[Item.coins],
  equip_img_5: gearSign(0),
};

function picture(path: string): Picture | undefined {
  const own = single[path];
  if (own) return iconOf(own);
  // The folders are tried in the order they are written. The slash in the test keeps 'gemFamily/1'
  // from matching gem. Once a folder fits, its answer is final, even if it is undefined.
  for (const folder in folders) {
    if (path.startsWith(`${folder}/`)) return folders[folder](path.slice(folder.length + 1));
  }
  return undefined;
}

/**
 * Counts from 1, as the names do: upTo(3) gives 1, 2, 3.
 */
const upTo = (count: number) => Array.from({ length: count }, (_, i) => i + 1);

const content: BundleContent = {
  picture,
  // This is not the full range of picture: names under draw, for example, resolve but are not
  // listed. Indices get + 1 because the factories subtract it again, so 'bq/1' leads back to
  // emojis[0]. Slot 0 is added for equipmentPos alone.
  picturePaths: () => [
    ...Object.keys(items).map((id) => `item/item_${id}`),
    ...Object.keys(runes).flatMap((id) => [`item/${id}`, `skillIcon/${id}`]),
    ...Object.keys(spells).map((id) => `skillIcon/${id}`),
    ...upTo(GEAR_SLOTS).flatMap((slot) =>
      upTo(GEAR_GRADES).map((grade) => `equipment/equip_${slot}_${grade}`),
    ),
    ...qualityColors.flatMap((_, i) => [`gem/Icon_gem${i + 1}`, `equipmentKuang/equipmentBg_${i + 1}`]),
    ...[0, ...upTo(GEAR_SLOTS)].map((slot) => `equipmentPos/equip_pos_${slot}`),
    ...Object.keys(wallSkills).map((id) => `wallSkillIcon/${id}`),
    ...wallSkinIds.map((name) => `wallSkin/${name}`),
    ...outfitImages.map((name) => `skin/${name}`),
    ...Object.keys(outfitSkills).map((name) => `fashionIcon/${name}`),
    ...Object.keys(activities).map((name) => `activityIcon/${name}`),
    ...guildFlags.map((_, i) => `guild/flag/flag_${i + 1}`),
    ...officeBadges.map((_, i) => `guild/bq_${i + 1}`),
    ...Object.keys(affixes).map((name) => `abyss/buff/${name}_1`),
    ...emojis.map((_, i) => `bq/${i + 1}`),
  ],
};

export default content;
