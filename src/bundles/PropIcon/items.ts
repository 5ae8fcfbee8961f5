import type { Drawn } from '#bundles/kit/palettes';

/** Items by their id. */
export const items: Readonly<Record<string, Drawn>> = {
  10001: ['cut-diamond', 'blue'],
  10002: ['two-coins', 'gold'],
  20001: ['upgrade', 'green'],
  20002: ['heart-bottle', 'red'],
  GExp: ['vertical-banner', 'violet'],
  GCoin: ['token', 'gold'],
  GActivity: ['laurels', 'green'],
  jjcCoin: ['crossed-swords', 'gold'],
  60001: ['stone-sphere', 'ice'],
  60002: ['stone-sphere', 'violet'],
  EqptShard: ['shard-sword', 'steel'],
  wallup: ['brick-pile', 'brown'],
  wallskillup: ['rune-stone', 'violet'],
  200001: ['tied-scroll', 'violet'],
  FZSP1: ['crystal-growth', 'ice'],
  FZTP1: ['magic-swirl', 'gold'],
  SkillChestKey: ['key', 'gold'],
  RaidTicket1: ['ticket', 'red'],
  jjcticket: ['ticket', 'gold'],
  DrawingChoice: ['papers', 'blue'],
  ScrollChoice: ['spell-book', 'violet'],
  SupplyBox: ['locked-chest', 'brown'],
  40000: ['papers', 'paper'],
  90000: ['scroll-unfurled', 'paper'],
  50000: ['gems', 'white'],
  500000: ['gems', 'violet'],
  5000000: ['gems', 'fire'],
  50000000: ['gems', 'red'],
  5000000000: ['gems', 'gold'],
  EquipBox3: ['chest', 'blue'],
  EquipBox4: ['chest', 'violet'],
  EquipBox5: ['chest', 'fire'],
  EquipBox6: ['chest', 'red'],
  Gbox1: ['key', 'violet'],
  Gbox2: ['skeleton-key', 'violet'],
  Ebox1: ['key', 'steel'],
  Ebox2: ['skeleton-key', 'steel'],
  Hbox1: ['hunting-horn', 'brown'],
  Hbox2: ['hunting-horn', 'gold'],
  Event_SR_draw: ['ticket', 'violet'],
  afmask: ['carnival-mask', 'violet'],
  MagicWand: ['fairy-wand', 'gold'],
  xingyun_1: ['key', 'green'],
  crystal: ['crystal-cluster', 'pink'],
  666666: ['banknote', 'green'],
  wishtree: ['ticket', 'green'],
  research_scroll4: ['tied-scroll', 'ice'],
  Star_Diamond: ['diamonds', 'gold'],
  weeklygift: ['present', 'blue'],
  DailyActivity: ['sun', 'gold'],
  WeeklyActivity: ['star-medal', 'gold'],
  box1: ['open-treasure-chest', 'brown'],
  box2: ['open-treasure-chest', 'violet'],
  b30001: ['locked-chest', 'steel'],
  b30002: ['locked-chest', 'gold'],
  b50001: ['open-treasure-chest', 'brown'],
  b50002: ['open-treasure-chest', 'violet'],
  b70001: ['locked-chest', 'brown'],
  b70002: ['locked-chest', 'red'],
};

/** Battle skills by their id; their scrolls and glyphs show the same drawing. */
export const skills: Readonly<Record<string, Drawn>> = {
  101: ['plasma-bolt', 'violet'],
  105: ['fireball', 'fire'],
  110: ['ice-spear', 'ice'],
  115: ['heavy-lightning', 'storm'],
  121: ['log', 'brown'],
  127: ['laser-blast', 'red'],
  133: ['laser-burst', 'violet'],
  137: ['frozen-orb', 'ice'],
  141: ['lightning-trio', 'storm'],
  146: ['burning-meteor', 'fire'],
  149: ['tornado', 'green'],
  152: ['fishing-net', 'storm'],
  154: ['stick-grenade', 'steel'],
  157: ['whirlwind', 'white'],
  164: ['unstable-orb', 'storm'],
  169: ['brick-pile', 'green'],
};

/** What the wall can do, by the number of its skill. */
export const wallSkills: Readonly<Record<string, Drawn>> = {
  1301: ['wolf-trap', 'ice'],
  1302: ['dynamite', 'red'],
  1401: ['flying-flag', 'red'],
  1501: ['magic-gate', 'violet'],
  1601: ['goblin-head', 'green'],
  2301: ['barrel', 'brown'],
  2302: ['spiked-wall', 'steel'],
  2401: ['mirror-mirror', 'ice'],
  2501: ['stone-wall', 'gold'],
  2601: ['laser-precision', 'violet'],
  3301: ['battle-tank', 'steel'],
  3401: ['ice-bolt', 'ice'],
  3402: ['mesh-ball', 'storm'],
  3501: ['unlit-bomb', 'steel'],
  3601: ['tornado', 'green'],
};

export const wallSkins: Readonly<Record<string, Drawn>> = {
  wallskin1: ['stone-tower', 'violet'],
  wallskin2: ['stone-tower', 'steel'],
  wallskin3: ['stone-tower', 'ice'],
  wallskin4: ['stone-tower', 'storm'],
  wallskin5: ['stone-tower', 'fire'],
  wallskin6: ['stone-tower', 'green'],
};

/** Outfits by the name of their picture. */
export const skins: Readonly<Record<string, Drawn>> = {
  sk_default: ['wizard-face', 'wizard'],
  sk_baihu: ['tiger-head', 'white'],
  sk_bingnv: ['witch-face', 'ice'],
  sk_fenghuang: ['eagle-head', 'fire'],
  sk_fuchouzhihun: ['spectre', 'violet'],
  sk_hounv: ['monkey', 'gold'],
  sk_jiansheng: ['swordman', 'steel'],
  sk_lanmao: ['cat', 'blue'],
  sk_zhousi: ['dwarf-face', 'storm'],
  sk_huoqiu: ['fire-silhouette', 'fire'],
  sk_jufeng: ['wind-hole', 'green'],
  sk_jiguang: ['laser-warning', 'red'],
  sk_tangk: ['siege-ram', 'brown'],
};

/** In the order of the numbers of outfits and heads. */
export const skinOrder = Object.keys(skins);

/** Runes of the circle, FW1001 on. */
export const runes: readonly Drawn[] = [
  ['sonic-shout', 'violet'],
  ['round-shield', 'steel'],
  ['archery-target', 'red'],
  ['broken-wall', 'brown'],
  ['unlocking', 'ice'],
  ['death-skull', 'white'],
  ['teleport', 'green'],
  ['third-eye', 'storm'],
  ['cycle', 'gold'],
  ['soul', 'ice'],
];

/** Equipment by slot: hat, robe, boots, staff, necklace, ring; one picture for each grade. */
export const equipment: Readonly<Record<string, readonly string[]>> = {
  1: ['pointy-hat', 'hood', 'robin-hood-hat', 'crested-helmet', 'warlock-hood', 'queen-crown'],
  2: ['robe', 'shirt', 'cloak', 'chest-armor', 'kimono', 'wing-cloak'],
  3: ['boots', 'leather-boot', 'fur-boot', 'metal-boot', 'steeltoe-boots', 'wingfoot'],
  4: ['wood-stick', 'wizard-staff', 'crescent-staff', 'crystal-wand', 'orb-wand', 'lunar-wand'],
  5: ['pearl-necklace', 'feather-necklace', 'necklace', 'heart-necklace', 'gem-pendant', 'emerald-necklace'],
  6: ['ring', 'skull-ring', 'diamond-ring', 'fire-ring', 'frozen-ring', 'power-ring'],
};
