/*
 * Lays out the hub page of the limited-time activities: scenery with a podium, a heading, two
 * banner lists, two tabs and a shop button. The tabs send '1' or '2' to one handler, matching
 * panel1 for local events and panel2 for server-wide ones. Lists, tabs, podium and leaders all
 * start hidden, so the page shows none of them until something turns them on. Each list gets its
 * own banner layout from the last function.
 */
import { panel } from '#bundles/kit/Layout';
import { HIDDEN, square } from '#bundles/kit/places';
import { fitted, fromLeft } from '#bundles/kit/texts';
import { turningRays } from '#bundles/kit/turningRays';
import limitActivityItemBox from '#bundles/MorvBundle/Activity/limitActivity/limitActivityItemBox';
import limitActivityItemBoxKf from '#bundles/MorvBundle/Activity/limitActivity/limitActivityItemBoxKf';
import { bottomBar, podiumSteps, raceArt, racePage, shopButton } from '#bundles/screens/races/pieces';
import { ARENA } from '#bundles/screens/races/scenery';
import { iconTab } from '#bundles/screens/tasks/page';
import { limitActivityMainCmpt } from '#game/events/races/limitActivityMainCmpt';

/**
 * Both lists take these same options, including the growth that fills the spare height, so
 * whichever is shown occupies the same space.
 */
const BANNERS = {
  w: 1060,
  grow: 1,
  flow: { gapY: 34, paddingTop: 20, paddingBottom: 20 },
  ...HIDDEN,
} as const;
/** The trophies below the banners: where each stands, the height of its step, and its size. */
const CUPS = [
  [0, 130, 240],
  [-246, 92, 190],
  [246, 66, 170],
] as const;
/**
 * The floor line that steps and cups are measured from. For the middle cup, the step's centre is
 * -210 + 65 = -145 and its top is -80; the cup's centre is -210 + 130 + 105.6 = 25.6. Using 0.44
 * of the size instead of half sinks the cup's 240-high picture 14.4 units below the step's top, so
 * it doesn't seem to float.
 */
const GROUND = -210;
/**
 * Spread last into each tab, so its handler and hidden state win over anything set before it.
 */
const TAB = { tap: 'changePanle', ...HIDDEN } as const;

export default panel(
  limitActivityMainCmpt,
  (ui) =>
    racePage(
      ui,
      { picture: raceArt('night'), paddingTop: 50 },
      ui.node(
        { name: 'tourney', ...ARENA, edges: { bottom: 0 }, picture: raceArt('arena_tourney') },
        ui.node(
          { node: 'podium', ...HIDDEN },
          ...CUPS.flatMap(([x, height, size], i) => [
            ui.sprite(raceArt(`step${i + 1}`), { x, y: GROUND + height / 2, w: 240, h: height }),
            ui.sprite(raceArt(`cup${i + 1}`), { x, y: GROUND + height + size * 0.44, ...square(size) }),
          ]),
        ),
        ui.node(
          { node: 'leaders', y: GROUND, scale: 1.15, ...HIDDEN },
          turningRays(ui, 620, { y: 300, opacity: 110 }),
          ...podiumSteps(ui),
        ),
      ),
      ui.node(
        { name: 'top', w: 1000, h: 260 },
        turningRays(ui, 420, { x: -380, opacity: 120 }),
        ui.sprite(raceArt('emblem_tourney'), { x: -380, ...square(250) }),
        ui.label('限时活动', { ...fromLeft(-230, 560, 76), y: 60, look: 'gold', outlineWidth: 7 }),
        ui.label('race_hubPitch', { x: 50, y: -50, ...fitted(560, 110, 30), align: 'left', wrap: true }),
      ),
      ui.scroll({ node: 'panel1', list: 'limitList', ...BANNERS }),
      ui.scroll({ node: 'panel2', list: 'limitKfList', ...BANNERS }),
      bottomBar(
        ui,
        'doClose',
        iconTab(
          ui,
          {
            name: 'ToggleCastle',
            as: 'btn1',
            icon: 'levels',
            text: 'race_local',
            data: '1',
            badge: { node: 'red1' },
            ...TAB,
          },
          430,
        ),
        iconTab(
          ui,
          {
            name: 'ToggleFight',
            as: 'btn2',
            icon: 'weekly',
            text: 'race_serverWide',
            data: '2',
            badge: { node: 'red2' },
            ...TAB,
          },
          430,
        ),
      ),
      shopButton(ui, raceArt('stall'), 'race_exchange', {
        name: 'Shop',
        tap: 'showExchangeShop',
        edges: { right: 40, top: 100 },
      }),
    ),
  () => ({
    limitActivityItemPrefab: limitActivityItemBox,
    limitActivityKfItemPrefab: limitActivityItemBoxKf,
  }),
);
