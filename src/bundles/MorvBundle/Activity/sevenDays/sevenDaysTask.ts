/*
 * Builds the seven-day challenge board, which holds two pages: daily tasks with a points track and
 * a day strip, and a list of level stages. A page is spread over a banner and a body part, and
 * both register under the same handle, page1 or page3, so the component can switch them together.
 * The tabs call change with a Page value, and the rows come from the prefabs handed over at the
 * end.
 */
import blueCat from '#bundles/creature/heroes/outfits/blueCat';
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { scrollList } from '#bundles/kit/listPopup';
import { HIDDEN, square } from '#bundles/kit/places';
import type { Ui } from '#bundles/kit/Ui';
import hundredeventItemNew from '#bundles/MorvBundle/Activity/sevenDays/hundredeventItemNew';
import sevenDaysTaskItem from '#bundles/MorvBundle/Activity/sevenDays/sevenDaysTaskItem';
import sevenDaysTaskRewardItem from '#bundles/MorvBundle/Activity/sevenDays/sevenDaysTaskRewardItem';
import {
  BOX_ROW,
  banner,
  boardPage,
  pageOf,
  pointsMedal,
  prizeOutfit,
  TRACK,
} from '#bundles/screens/tasks/page';
import type { Piece } from '#engine/layout';
import { DAY_SPACING, Page, SevenDaysTaskCmpt } from '#game/activity/tasks/SevenDaysTaskCmpt';

type Own = Ui<SevenDaysTaskCmpt>;

const DAYS = [1, 2, 3, 4, 5, 6, 7] as const;
/**
 * Taken out of the toggle width as well as used as the gap, so toggles repeat exactly every
 * DAY_SPACING. Seven toggles and six gaps take 7 * DAY_SPACING - 16, just inside the group.
 */
const DAY_GAP = 16;

/**
 * Toggles enter dayToggles in day order, so day 1 sits at index 0; it is also the one that starts
 * checked. The locks start hidden.
 */
const dayStrip = (ui: Own): Piece =>
  ui.scroll(
    { as: 'dayStrip', w: 880, h: 120, horizontal: true },
    ui.toggleGroup(
      { name: 'days', w: DAY_SPACING * DAYS.length, h: 96, gap: DAY_GAP },
      ...DAYS.map((day) =>
        ui.toggle(
          `days${day}`,
          {
            name: `toggle${day}`,
            in: 'dayToggles',
            tap: 'onClickToggle',
            w: DAY_SPACING - DAY_GAP,
            checked: day === 1,
          },
          ui.sprite('kit/icon/lock', { name: 'lock', x: -88, y: 26, ...square(48), ...HIDDEN }),
          redPoint(ui, { x: 98, y: 36 }),
        ),
      ),
    ),
  );

/**
 * The scroll holds no boxes at first; arList is the handle for filling it. activityReward is an
 * empty node that only gives the component a place to work with.
 */
const track = (ui: Own): Piece =>
  ui.node(
    { name: 'track', ...TRACK, h: 236 },
    ui.scroll({
      as: 'arScroll',
      list: 'arList',
      x: -28,
      w: 672,
      h: 230,
      horizontal: true,
      flow: { ...BOX_ROW, paddingLeft: 70, paddingRight: 42 },
    }),
    pointsMedal(ui, 'DailyActivity', { as: 'activityNum' }),
    ui.node({ node: 'activityReward' }),
  );

/**
 * Both banners start hidden, so one appears only once the component shows it. The handles skip
 * from 1 to 3 (page1, page3, tab1, tab3, red1, red3), so the number is not a position in the list.
 */
export default panel(
  SevenDaysTaskCmpt,
  (ui) =>
    boardPage(ui, {
      close: 'closeLayer',
      banners: [
        banner(
          ui,
          {
            nodeIn: 'page1',
            scene: 'seven',
            title: '七日挑战',
            pitch: 'seven_pitch',
            time: { as: 'timeLabel' },
            help: 'showRule',
            ...HIDDEN,
          },
          prizeOutfit(ui, blueCat, 160),
        ),
        banner(ui, {
          nodeIn: 'page3',
          scene: 'levels',
          title: '通关挑战',
          pitch: 'seven_levels_pitch',
          time: { as: 'timeLabel3' },
          ...HIDDEN,
        }),
      ],
      body: [
        pageOf(
          ui,
          { name: 'challenge', nodeIn: 'page1' },
          track(ui),
          dayStrip(ui),
          scrollList(ui, { list: 'list' }),
        ),
        pageOf(ui, { name: 'levels', nodeIn: 'page3' }, scrollList(ui, { list: 'list3' })),
      ],
      tabs: [
        {
          icon: 'tasks',
          text: '七日挑战',
          as: 'tab1',
          tap: 'change',
          data: Page.challenge,
          badge: { node: 'red1' },
        },
        {
          icon: 'levels',
          text: '通关挑战',
          as: 'tab3',
          tap: 'change',
          data: Page.levels,
          badge: { node: 'red3' },
        },
      ],
    }),
  () => ({
    taskPrefab: sevenDaysTaskItem,
    boxPrefab: sevenDaysTaskRewardItem,
    stagePrefab: hundredeventItemNew,
  }),
);
