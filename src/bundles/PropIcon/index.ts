import { qualityColor, qualityColors, shade } from '#bundles/kit/colors';
import { type Drawn, drawn, numberIn, palettes } from '#bundles/kit/palettes';
import { kitPictures } from '#bundles/kit/pictures';
import { drawings } from '#bundles/PropIcon/drawings';
import {
  equipment,
  items,
  runes,
  skills,
  skinOrder,
  skins,
  wallSkills,
  wallSkins,
} from '#bundles/PropIcon/items';
import { activities, affixes, emotes, outfitSkills } from '#bundles/PropIcon/marks';
import type { BundleContent } from '#engine/assets';
import { addDrawings, type Layer, type Picture } from '#engine/Picture';
import { glyphSkills, skillIds } from '#main/player/skills/skillIds';

addDrawings(drawings);

const SIZE = 128;

const maybe = (entry: Drawn | undefined): Picture | undefined => entry && drawn(entry);

/** A thing that carries a smaller drawing, as a scroll its spell. */
function carrying(carrier: Drawn, entry: Drawn | undefined, size = 64, y = 64): Picture | undefined {
  if (!entry) return undefined;
  const [icon, palette] = entry;
  const picture = drawn(carrier);
  const small: Layer = { icon, fill: palettes[palette], outline: 5, size, y };
  return { ...picture, layers: [...picture.layers, small] };
}

/** What stands for the slots of equipment, all of them first. */
const positions = ['cubes', 'pointy-hat', 'robe', 'boots', 'wizard-staff', 'gem-pendant', 'ring'];

/** Families of items, whose pictures follow from their ids. */
const families: readonly [RegExp, (rest: string) => Picture | undefined][] = [
  [/^4000([1-6])$/, (slot) => carrying(['papers', 'blue'], [positions[Number(slot)], 'white'], 84, 72)],
  [/^900(\d\d)$/, (at) => carrying(['tied-scroll', 'paper'], skills[skillIds[Number(at) - 1]], 72)],
  [/^glyph(\d+)\d\d$/, (at) => carrying(['rune-stone', 'dark'], skills[glyphSkills[Number(at) - 1]], 78)],
  [/^WS_card_(\d+)$/, (id) => maybe(wallSkills[id])],
  [/^WS_piece_(\d+)$/, (id) => carrying(['jigsaw-piece', 'steel'], wallSkills[id], 70)],
  [/^FW10(\d\d)$/, (at) => maybe(runes[Number(at) - 1])],
  [/^sk10(\d\d)$/, (at) => maybe(skins[skinOrder[Number(at)]])],
  [/^(wallskin\d)$/, (id) => maybe(wallSkins[id])],
  [/^MoonCard/, () => drawn(['tarot-18-the-moon', 'gold'])],
];

function item(name: string): Picture | undefined {
  const id = name.replace(/^item_/i, '');
  if (Object.hasOwn(items, id)) return drawn(items[id]);
  for (const [pattern, picture] of families) {
    const match = pattern.exec(id);
    if (match) return picture(match[1]);
  }
  return undefined;
}

const gemIcons = ['rupee', 'emerald', 'saphir', 'amethyst', 'topaz', 'cut-diamond', 'crystal-shine'];

function gem(quality: number): Picture {
  const color = qualityColor(quality);
  const fill = [shade(color, 0.7), color, shade(color, -0.35)];
  const icon = gemIcons[Math.max(0, Math.min(gemIcons.length, quality) - 1)];
  const layer = { icon, fill, outline: 5, drop: 4, size: 114 };
  return { width: SIZE, height: SIZE, bleed: 8, layers: [layer] };
}

function frame(quality: number): Picture {
  return kitPictures[`frame/${Math.max(1, Math.min(7, quality || 1))}`];
}

/** A soft plate in the colour of a quality, for the backs of tips and tags. */
function plate(quality: number, height: number): Picture {
  const color = qualityColor(quality);
  const fill = [shade(color, 0.15), shade(color, -0.25)];
  const layer = { fill, radius: 18, outline: 4, shine: 0.5, lip: 6 };
  return { width: 96, height, slice: [30, 24, 30, 24], layers: [layer] };
}

function position(slot: number): Picture {
  const layers: Layer[] = [
    { fill: ['#453d66', '#261f40'], radius: 32, outline: 4 },
    { icon: positions[slot] ?? positions[0], fill: palettes.white, size: 44, outline: 2 },
  ];
  return { width: 64, height: 64, layers };
}

/** A head in a round picture with its own background. */
function head([icon, palette]: Drawn): Picture {
  const dark = palettes[palette][1];
  return {
    width: SIZE,
    height: SIZE,
    layers: [
      { fill: [shade(dark, 0.25), shade(dark, -0.35)], radial: true, radius: 18 },
      { icon, fill: palettes[palette], size: 112, outline: 5, drop: 3 },
    ],
  };
}

/** An outfit as it stands on a screen. */
function figure([icon, palette]: Drawn): Picture {
  const fill = palettes[palette];
  return { width: 420, height: 420, bleed: 24, layers: [{ icon, fill, outline: 11, drop: 8, size: 400 }] };
}

const borders = ['#a9713d', '#c98a4b', '#cfd8e6', '#ffcf3f', '#7fd4ff', '#b25fff', '#ff6b5e', '#ffd54a'];

function border(id: number): Picture {
  const color = borders[Math.max(0, id - 2000) % borders.length];
  const ring = 'M0 22A22 22 0 0 1 22 0H118A22 22 0 0 1 140 22V118A22 22 0 0 1 118 140H22A22 22 0 0 1 0 118Z';
  const hole =
    'M14 28V112A14 14 0 0 0 28 126H112A14 14 0 0 0 126 112V28A14 14 0 0 0 112 14H28A14 14 0 0 0 14 28Z';
  const fill = [shade(color, 0.5), color, shade(color, -0.35)];
  const layers: Layer[] = [{ path: ring + hole, fill, outline: 3 }];
  if (id > 2003) layers.push({ icon: 'round-star', x: 70, y: 8, size: 40, fill: palettes.gold, outline: 3 });
  return { width: 140, height: 140, bleed: 16, layers };
}

/** A wide picture over an event. */
function banner(name: string): Picture {
  const look = Object.values(palettes)[numberIn(name) % Object.keys(palettes).length];
  const things = ['present', 'trophy', 'open-treasure-chest', 'crossed-swords', 'castle', 'spell-book'];
  const icon = things[numberIn(name) % things.length];
  return {
    width: 960,
    height: 320,
    layers: [
      { fill: [shade(look[1], 0.25), shade(look[1], -0.35)], radius: 26, outline: 5, shine: 0.5 },
      { icon, x: 780, y: 160, size: 260, fill: look, outline: 8, drop: 6 },
      { icon, x: 240, y: 210, size: 420, fill: ['#ffffff'], alpha: 0.1 },
    ],
  };
}

/** How the pictures of each folder are made from their names. */
const folders: Readonly<Record<string, (name: string) => Picture | undefined>> = {
  item,
  gem: (name) => gem(numberIn(name)),
  skillIcon: (name) => maybe(skills[name.replace(/^mini\//, '')]),
  equipment(name) {
    const [, slot, grade] = /(\d)_(\d+)$/.exec(name) ?? [];
    const icon = equipment[slot]?.[Number(grade) - 1];
    return icon ? drawn([icon, 'white']) : undefined;
  },
  equipmentKuang: (name) =>
    name.startsWith('equipInfoBg') ? plate(numberIn(name), 200) : frame(numberIn(name)),
  ItemQualityBg: (name) => plate(numberIn(name), name.startsWith('itemInfoBg') ? 200 : 64),
  equipmentPos: (name) => position(numberIn(name)),
  equipmentDiamond: (name) => gem(numberIn(name)),
  equipmentStartSkill: (name) =>
    maybe(skills[skillIds[Math.floor((numberIn(name) - 900) / 100) % skillIds.length]]),
  skin: (name) => (skins[name.replace(/_icon$/, '')] ? figure(skins[name.replace(/_icon$/, '')]) : undefined),
  fashionIcon: (name) => maybe(outfitSkills[name]),
  headIcon: (name) => head(skins[skinOrder[(numberIn(name) || 1000) - 1000] ?? skinOrder[0]]),
  headBorder: (name) => border(numberIn(name) || 2000),
  wallSkin: (name) => maybe(wallSkins[name]),
  wallSkillIcon: (name) => maybe(wallSkills[name.replace(/^wallskill/, '')]),
  wallSkinSkill: (name) => maybe(wallSkins[`wallskin${numberIn(name.split('_')[0]) - 1000 || 1}`]),
  'abyss/buff': (name) => affix(name.replace(/_\d$/, '')),
  activityIcon: (name) => maybe(activities[name]),
  limitActivity: banner,
  bq: (name) => maybe(emotes[numberIn(name) - 1]),
  player: (name) => drawn(['present', numberIn(name) ? 'gold' : 'steel']),
};

function affix(name: string): Picture | undefined {
  return affixes.includes(name) ? drawn([name, 'white']) : undefined;
}

const single: Readonly<Record<string, Drawn>> = {
  钻石: items['10001'],
  equip_img_5: ['cubes', 'white'],
};

function picture(path: string): Picture | undefined {
  const own = single[path];
  if (own) return drawn(own);
  for (const folder in folders) {
    if (path.startsWith(`${folder}/`)) return folders[folder](path.slice(folder.length + 1));
  }
  return undefined;
}

const content: BundleContent = {
  picture,
  picturePaths: () => [
    ...Object.keys(items).map((id) => `item/item_${id}`),
    ...runes.map((_, i) => `item/FW${1001 + i}`),
    ...Object.keys(skills).map((id) => `skillIcon/${id}`),
    ...Object.keys(equipment).flatMap((slot) =>
      equipment[slot].map((_, i) => `equipment/equip_${slot}_${i + 1}`),
    ),
    ...qualityColors.flatMap((_, i) => [`gem/Icon_gem${i + 1}`, `equipmentKuang/equipmentBg_${i + 1}`]),
    ...positions.map((_, i) => `equipmentPos/equip_pos_${i}`),
    ...Object.keys(wallSkills).map((id) => `wallSkillIcon/${id}`),
    ...Object.keys(wallSkins).map((name) => `wallSkin/${name}`),
    ...Object.keys(skins).map((name) => `skin/${name}`),
    ...Object.keys(outfitSkills).map((name) => `fashionIcon/${name}`),
    ...Object.keys(activities).map((name) => `activityIcon/${name}`),
    ...affixes.map((name) => `abyss/buff/${name}_1`),
    ...emotes.map((_, i) => `bq/${i + 1}`),
  ],
};

export default content;
