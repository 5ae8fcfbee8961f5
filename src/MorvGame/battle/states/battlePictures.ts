/*
 * Gathers the pictures and prefabs to warm before a battle opens. Paths are looked up in their
 * bundles through two small helpers, and one that yields nothing is left out instead of stopping
 * the rest. The result depends on the current team, skins and rune circles, so it must be built
 * once these are settled.
 */
import { AnimationClip, assets, Prefab, SpriteFrame } from '#engine/assets';
import type { Warmable } from '#engine/warmPictures';
import { floatingWords } from '#game/battle/enemies/affixes/affixCues';
import { LEADER_SCALE } from '#game/battle/enemies/CEnemyCtrl';
import { rolePrefabPath } from '#game/battle/hero/CPlayerView';
import { isTeam } from '#game/battle/teamRaid';
import { defendedWallPictures } from '#game/battle/wall/defendedWall';
import { introductions } from '#game/battle_ui/enemies/introductions';
import { CircleMgr } from '#game/hero/circle/CircleMgr';
import { allSkills } from '#game/skills/allSkills';
import { BundleID } from '#main/core/assets/BundleID';
import type { MMonsterExcelData } from '#main/tables/monsters/MMonsterExcelData';
import { MonsterType } from '#main/tables/monsters/MonsterType';

const SCREENS = [
  'prefab/CombatNode',
  'Widget/FloatingDigital',
  'Fight/CardSelect',
  'Fight/CombatWheelUI',
  'Fight/CardBox',
  'Fight/BossAppears',
];

/** Returns what a battle shows: its screens, all effects, the heroes, and these monsters with their introductions. */
export function battlePictures(monsters: readonly MMonsterExcelData[]): Warmable[] {
  // Takes every prefab path under this folder, so a new effect there needs no entry here. If the
  // bundle were absent this would throw, which BattleState.warm catches, and the battle would open
  // with cold pictures.
  const effects = assets.bundle(BundleID.MorvBundle)!.list('prefab/combat', Prefab);
  const heroes = isTeam() ? [rolePrefabPath(), rolePrefabPath(true)] : [rolePrefabPath()];
  const things: Warmable[] = [
    ...prefabs(BundleID.MorvBundle, [...SCREENS, ...effects]),
    ...frames(BundleID.MorvBundle, defendedWallPictures()),
    ...prefabs(BundleID.Creature, heroes),
    ...runeCircles(),
    ...frames(
      BundleID.PropIcon,
      [...allSkills.keys()].map((id) => `skillIcon/${id}`),
    ),
    floatingWords(),
    ...introductions(monsters),
  ];
  for (const { image, size, type } of monsters) {
    const [thing] = prefabs(BundleID.Creature, [`prefab/enemies/${image}`]);
    // Monsters are warmed at the size they are shown: with size 1.2, an ordinary one gets scale
    // 1.2 and any other type 1.2 * LEADER_SCALE. Rows that share an image each add their own
    // entry, as their scales may differ.
    if (thing) things.push({ thing, scale: type === MonsterType.Ordinary ? size : size * LEADER_SCALE });
    if (type !== MonsterType.Ordinary) things.push(...frames(BundleID.Creature, [`portrait/${image}`]));
  }
  return things;
}

function runeCircles(): AnimationClip[] {
  const { use, useOther } = CircleMgr.Instance;
  const ui = assets.bundle('ui')!;
  // The partner's circle counts only in a team, and a side with no circle in use adds nothing.
  return (isTeam() ? [use, useOther] : [use])
    .flatMap((id) => (id ? ui.list(`Circle/anim/${id}`, AnimationClip) : []))
    .flatMap((path) => ui.take(path, AnimationClip) ?? []);
}

function frames(bundle: string, paths: readonly string[]): SpriteFrame[] {
  // The empty array makes flatMap drop a missing picture: three paths with one missing give two
  // frames.
  return paths.flatMap((path) => assets.take(bundle, path, SpriteFrame) ?? []);
}

function prefabs(bundle: string, paths: readonly string[]): Prefab[] {
  return paths.flatMap((path) => assets.take(bundle, path, Prefab) ?? []);
}
