/*
 * Lays out an event screen with a banner on top, a board that holds two pages, and a bottom bar
 * with three tabs. Box1 is a plain scroll list, while Box2 stacks a prize strip, column heads, a
 * ranking list with an empty note, and a separate own row. Texts and sprites created with '' are
 * left for LimitActivityUICmpt to fill through the fields named by `as`. The tabs, the own row and
 * a few other parts start hidden, so they appear only once code turns them on.
 */
import { timePill } from '#bundles/kit/eventPage';
import { panel } from '#bundles/kit/Layout';
import { scrollList } from '#bundles/kit/listPopup';
import { FROM_LEFT, HIDDEN, square } from '#bundles/kit/places';
import { withChildren } from '#bundles/kit/slots';
import { fitted, fromLeft, oneLine } from '#bundles/kit/texts';
import activityStriveRankItem from '#bundles/MorvBundle/Activity/activity/activityStriveRankItem';
import limitActivityItem from '#bundles/MorvBundle/Activity/activity/limitActivityItem';
import playerHeadM from '#bundles/MorvBundle/acom/playerHeadM';
import { board, bottomBar, ROW_WIDTH, raceArt, racePage, SCORE } from '#bundles/screens/races/pieces';
import { emptyNote } from '#bundles/screens/social/pieces';
import { BANNER } from '#bundles/screens/tasks/banners';
import { BANNER_CLOCK, type IconTab, iconTab, pageOf } from '#bundles/screens/tasks/page';
import { FRAME } from '#bundles/screens/tasks/pageArt';
import { LimitActivityUICmpt } from '#game/events/limit/LimitActivityUICmpt';

/**
 * Shared by the three tabs: one handler, and hidden from the start, so a tab without content never
 * flashes up before it is switched on.
 */
const TAB = { tap: 'onTap', ...HIDDEN } as const;

/**
 * Array order is the order on the bar, so the tabs read 3, 1, 2. The handler tells them apart by
 * `data`, which matches the number in the field name; keep the two in step when reordering.
 */
const tabs: readonly IconTab<LimitActivityUICmpt>[] = [
  { as: 'btn3', icon: 'levels', text: 'activity_zhegnba', data: '3', ...TAB },
  { as: 'btn1', icon: 'tasks', text: 'limit_tiaozhan', data: '1', ...TAB },
  { as: 'btn2', icon: 'gifts', text: 'tehui_libao', data: '2', ...TAB },
];

/**
 * Spread order matters here: fitted() and fromLeft() come first, and the align, wrap or y written
 * after them wins. tabName starts with the same text key as btn1. mingziText sits at x -358, the
 * same as the rankPlace head, so it falls into that column. The last argument is a function, so
 * the imported panels are read when it is called and not while the modules load.
 */
export default panel(
  LimitActivityUICmpt,
  (ui) =>
    racePage(
      ui,
      { picture: raceArt('night'), paddingTop: 60 },
      ui.node(
        { name: 'top', ...FRAME },
        ui.sprite('', { as: 'guanggao', ...BANNER }),
        ui.sprite('MorvBundle/Tasks/frame', FRAME),
        ui.sprite('', {
          as: 'jinengzhengbazi',
          sizeMode: 'frame',
          scale: 1.5,
          x: -496,
          y: 136,
          anchor: FROM_LEFT,
          ...HIDDEN,
        }),
        ui.node(
          { name: 'description' },
          ui.label('limit_tiaozhan', {
            as: 'tabName',
            ...fromLeft(-448, 520, 60),
            y: 136,
            look: 'gold',
            outlineWidth: 7,
          }),
          ui.label('activityinfo', { ...fromLeft(-448, 520, 32), y: 70, look: 'gold' }),
          ui.text('', {
            as: 'activityDes',
            x: -200,
            y: -20,
            ...fitted(496, 130, 34),
            align: 'left',
            wrap: true,
          }),
        ),
        timePill(ui, BANNER_CLOCK, { as: 'activityTime' }),
      ),
      board(
        ui,
        pageOf(ui, { node: 'Box1' }, scrollList(ui, { list: 'list1' })),
        pageOf(
          ui,
          { node: 'Box2' },
          ui.node(
            { name: 'stakes', w: ROW_WIDTH, h: 210, picture: 'MorvBundle/Tasks/track' },
            ui.sprite('', { as: 'daojusuipian', x: -290, y: 24, ...square(130) }),
            ui.label('limit_scrollPitch', { x: -290, y: -70, ...oneLine(270, 30) }),
            ui.node({ node: 'frame', y: 24 }),
            ui.label('limit_firstPrize', { y: -70, ...oneLine(250, 30) }),
            ui.button('reward', { tap: 'openReward', x: 236, w: 200, h: 92 }),
            ui.tappable({ name: 'help', tap: 'tishiRule', picture: 'kit/icon/help', x: 388, ...square(72) }),
          ),
          ui.node(
            { name: 'heads', picture: 'kit/panel/inset', w: ROW_WIDTH, h: 56 },
            ui.label('rankPlace', { x: -358, w: 140, h: 44, fontSize: 32 }),
            ui.label('wanjiamc', fromLeft(-120, 300, 32)),
            ui.label('limit_score', { ...SCORE, ...oneLine(SCORE.w, 32), look: 'ink' }),
          ),
          withChildren(
            scrollList(ui, { list: 'list2', gap: 10 }),
            emptyNote(ui, 13, 'rankEmpty', { node: 'emptyNode' }),
          ),
          ui.node(
            { name: 'own', picture: 'MorvBundle/chat/board', w: ROW_WIDTH + 26, h: 168 },
            ui.use(activityStriveRankItem, { node: 'mypaiming', y: 2, ...HIDDEN }),
            ui.label('mingziText', {
              as: 'mingziText',
              x: -358,
              y: -42,
              w: 80,
              h: 40,
              fontSize: 30,
              ...HIDDEN,
            }),
          ),
        ),
      ),
      bottomBar(ui, 'doClose', ...tabs.map((tab) => iconTab(ui, tab, 200))),
    ),
  () => ({ limitActivityItem, activityStriveRankItem, playerHeadK: playerHeadM }),
);
