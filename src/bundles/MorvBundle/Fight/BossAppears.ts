/*
 * Lays out the banner that announces a boss: a danger picture over the whole screen, a striped
 * band, a figure that charges in from the left and a title that slams down beside it. Four
 * one-shot motions share `BANNER_SECONDS`, so band, figure and title run on one clock and leave
 * together at its end. The figure's node is left empty and the name's text blank; both carry names
 * by which they can be found and filled.
 */
import { resultArt } from '#bundles/battle/hud/pieces';
import { looping, once } from '#bundles/battle/wall/motion';
import { bare } from '#bundles/kit/Layout';
import { square, WHOLE } from '#bundles/kit/places';
import { BANNER_SECONDS } from '#game/battle_ui/enemies/BossAppearsView';

/**
 * Seconds between two neighbouring values of a motion built by `phases`.
 */
const STEP = 0.1;

/** A motion over the banner's whole life, in steps of `STEP`: the opening, a rest at its last value, the end. */
function phases(opening: number[], ending: number[]): number[] {
  // Both ends count as values, hence the `+ 1`: a 2-second banner has 21, so an opening of 3 and
  // an ending of 2 leave 16 for the rest. The banner must be long enough for the longest opening
  // plus ending, since a negative length makes `Array` throw.
  const rest = Math.round(BANNER_SECONDS / STEP) + 1 - opening.length - ending.length;
  // `opening` must not be empty, because its last value fills the rest.
  return [...opening, ...Array<number>(rest).fill(opening.at(-1)!), ...ending];
}

/**
 * Written out whole rather than built by `phases`, so its nine values are not tied to `STEP`.
 */
const alarm = once(BANNER_SECONDS, { opacity: [0, 255, 90, 255, 90, 255, 90, 150, 0] });
/**
 * Overshoots to 1.15 before settling at full height, then folds flat over the last two values.
 */
const unfold = once(BANNER_SECONDS, { scaleY: phases([0, 1.15, 1], [0.5, 0]) });
/**
 * Waits one step off to the left, runs past its place to -250, swings back to -310 and rests at
 * -300. The ending starts from that same -300, so there is no jump when the figure leaves.
 */
const charge = once(BANNER_SECONDS, {
  x: phases([-900, -900, -600, -250, -310, -300], [-300, -520, -900, -900]),
});
/**
 * The title stays invisible for its first three values while the scale waits at 2.4, so the
 * shrinking is seen from the fourth value on. The scale has no ending and stays at 1; only the
 * opacity takes the title away.
 */
const slam = once(BANNER_SECONDS, {
  scale: phases([2.4, 2.4, 2.4, 1.6, 0.92, 1], []),
  opacity: phases([0, 0, 0, 160, 255], [0, 0, 0]),
});

export default bare((ui) => {
  // `way` is 1 or -1, so the upper and lower stripes slide in opposite directions.
  const stripes = (y: number, way: number) =>
    ui.sprite(resultArt('stripes'), { w: 1200, h: 26, y, with: [looping(0.35, { x: [0, way * 60] })] });
  // Spread before `fontSize: 116` in the second label, where the later key wins; swapping them
  // would bring back 104.
  const title = { look: 'title', color: '#fff08a', fontSize: 104, outlineWidth: 10, w: 600, y: 30 } as const;
  return ui.node(
    WHOLE,
    ui.sprite(resultArt('danger'), { ...WHOLE, with: [alarm] }),
    ui.node(
      { name: 'ParticleAnimation', y: 180 },
      ui.sprite(
        resultArt('dangerBand'),
        { w: 1080, h: 240, with: [unfold] },
        stripes(124, 1),
        stripes(-124, -1),
      ),
      ui.node(
        { with: [charge] },
        ui.sprite('kit/glow', { ...square(560), y: 40, color: '#ff9a2e', glow: true, opacity: 170 }),
        ui.node({ name: 'Figure', w: 300, h: 340, y: -118 }),
      ),
      ui.node(
        { name: 'fx_shouling_003', x: 190, with: [slam] },
        ui.label('hud_bossComes', { name: 'shouling_wenzi', ...title }),
        ui.label('hud_bossComes', { name: 'shouling_wenzi_en', ...title, fontSize: 116 }),
        ui.text('', { name: 'Name', look: 'title', fontSize: 52, w: 600, y: -64 }),
      ),
    ),
  );
});
