/*
 * Sets debuff prefabs beside monsters and holds each at a chosen moment, so that effects which
 * normally pass quickly can be compared. The layout wraps every prefab in a node with a Still
 * part, which picks the look and stops the animations when it starts. Four groups follow from top
 * to bottom: explosions, one explosion at four moments, fields, and afflictions. Positions come
 * from the index in each list, so a new entry takes the next free place.
 */
import creatures from '#bundles/creature/index';
import { bare, type Layout } from '#bundles/kit/Layout';
import { part } from '#bundles/kit/Ui';
import battle from '#bundles/MorvBundle/index';
import { Component } from '#engine/Component';
import { Collage } from '#engine/motion/Collage';
import { FrameAnimation } from '#engine/motion/FrameAnimation';
import { Particles } from '#engine/motion/Particles';
import { stage } from '#engine/Stage';
import { Burst, DebuffPrefab, Mark } from '#game/rules/debuffs/debuffPrefabs';

/** Shows one look of the prefab under it, stopped at a moment. */
class Still extends Component {
  look = 1;
  seconds = 0;

  override start(): void {
    // Looks for the numbered variant first, such as ParticleAnimation02 for look 2, and falls back
    // to anim01. If neither exists, nothing is switched on.
    const look = this.node.find(`ParticleAnimation0${this.look}`) ?? this.node.find('anim01');
    if (look) look.active = true;
    for (const animation of this.node.getComponentsInChildren(FrameAnimation)) {
      // Moves to the moment first and pauses there; seconds is an absolute time, not a share.
      animation.advance(this.seconds);
      animation.pause();
    }
    // A collage measures its age from startedAt, so the start has to follow the clock. At stage
    // time 10 with 0.13 seconds it becomes 9.87, and the age stays 0.13.
    this.schedule(() => {
      for (const collage of this.node.getComponentsInChildren(Collage))
        collage.startedAt = stage.time - this.seconds;
    });
    const bursts = this.node.getComponentsInChildren(Particles).filter(({ spec }) => spec?.burst);
    // Bursts are not frozen but played again at each interval, so there is something to see
    // whenever one looks.
    this.schedule(() => {
      for (const burst of bursts) burst.play();
    }, 0.35);
  }
}

type Shown = readonly [prefab: string, look?: number, scale?: number];

/**
 * The first entry is also used for the row of four moments, so reordering the list changes that
 * row.
 */
const blasts: readonly Shown[] = [
  [DebuffPrefab.ArcaneExplosion, 3],
  [DebuffPrefab.ArcaneExplosion, 1],
  [DebuffPrefab.ArcaneExplosion, 2],
  [DebuffPrefab.FireExplosion, 1],
  [DebuffPrefab.FireExplosion, 2],
  [DebuffPrefab.ThunderExplosion],
  [Burst.Vacuum],
  [Burst.Blow, 1, 0.55],
];
const fields = [DebuffPrefab.ElectromagneticField, DebuffPrefab.Singularity, DebuffPrefab.MeteorAsh];
/** Each prefab with its height over the monster's feet. */
const afflictions = [
  [DebuffPrefab.Burning, 63],
  [DebuffPrefab.Frostbite, 63],
  [DebuffPrefab.Paralysis, 63],
  [DebuffPrefab.Vertigo, 126],
  ...Object.values(Mark).map((mark) => [mark, 0] as const),
  [Burst.Shock, 63, 0.5],
] as const;
const ON_GROUND: readonly string[] = [Mark.Slowed, Mark.Scorched];

/** Every debuff: explosions, a fireball's course, fields, and what clings to a monster. */
export default bare((ui) => {
  // Look and scale fall back to 1 when they are left out or undefined, which the afflictions
  // without a scale depend on.
  const still = ([prefab, look = 1, scale = 1]: Shown, x: number, y: number, seconds = 0.13) =>
    ui.node(
      { x, y, scale, with: [part(Still, { look, seconds })] },
      ui.use(battle.prefabs![prefab] as Layout),
    );
  const monster = (x: number, y: number, name = 'm_goblin') =>
    ui.use(creatures.prefabs![`prefab/enemies/${name}`] as Layout, { x, y });
  return ui.node(
    { w: 1080, h: 2160, edges: 'all', picture: 'MorvBundle/Sprite/Background/bg01' },
    ...blasts.flatMap((blast, i) => {
      // Four to a row: index 5 lands in column 1 of row 1, at x -132 and y 600.
      const [x, y] = [(i % 4) * 265 - 397, 900 - Math.floor(i / 4) * 300];
      return [monster(x + 75, y - 40), still(blast, x, y)];
    }),
    ...[0.04, 0.2, 0.3, 0.4].flatMap((seconds, i) => [
      monster(i * 265 - 397, 240),
      still(blasts[0], i * 265 - 397, 300, seconds),
    ]),
    ...fields.flatMap((field, i) => [
      still([field], i * 370 - 370, -50),
      monster(i * 370 - 310, -40, 'm_skeleton'),
    ]),
    ...afflictions.flatMap(([prefab, height, scale], i) => {
      // Five to a row: index 6 gives x -205 and y -720.
      const [x, y] = [(i % 5) * 205 - 410, -480 - Math.floor(i / 5) * 240];
      const pair = [monster(x, y), still([prefab, 1, scale], x, y + height, 0.25)];
      // The later node covers the earlier one, so reversing the pair puts these marks under the
      // monster's feet.
      return ON_GROUND.includes(prefab) ? pair.reverse() : pair;
    }),
  );
});
