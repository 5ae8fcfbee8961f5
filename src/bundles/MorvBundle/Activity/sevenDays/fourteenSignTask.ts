/*
 * Builds the fourteen-day sign-in board: a banner with the prize outfit, a scrolling grid of day
 * cards and a footer for signing. The cards are layouts of their own, tied to FourteenSignItem,
 * and come in two widths chosen by WIDE_DAYS. Texts, backgrounds and reward cells start blank
 * here, so the components have to fill them.
 */
import frostWitch from '#bundles/creature/heroes/outfits/frostWitch';
import { redPoint } from '#bundles/kit/itemCell';
import { type Layout, panel } from '#bundles/kit/Layout';
import { HIDDEN, square } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { times } from '#bundles/scenes/backdrop';
import { banner, boardPage, prizeOutfit } from '#bundles/screens/tasks/page';
import { DAY_CARD } from '#bundles/screens/tasks/pageArt';
import { cellRow } from '#bundles/screens/tasks/rows';
import { FourteenSignItem } from '#game/activity/signIn/FourteenSignItem';
import { FourteenSignTaskCmpt, WIDE_DAYS } from '#game/activity/signIn/FourteenSignTaskCmpt';

/**
 * Shared by the reward cells and the claimed stamps, so the stamps land on the rewards they mark.
 */
const REWARD_Y = -30;

/**
 * Child order matters: the mask follows the rewards so it covers them, and gotNode follows the
 * mask so the stamps stay clear of it.
 */
const dayCard = (w: number): Layout =>
  panel(FourteenSignItem, (ui) => {
    const card = { w, h: DAY_CARD.h };
    return ui.node(
      card,
      ui.sprite('', { node: 'bg', ...card }),
      ui.text('', { as: 'title', y: DAY_CARD.h / 2 - 32, ...oneLine(w - 30, 36) }),
      cellRow(ui, { node: 'itemlist', y: REWARD_Y, scale: w === DAY_CARD.wide ? 0.84 : 1, gapX: 12 }),
      ui.sprite('', { node: 'mask', ...card, opacity: 130, ...HIDDEN }),
      ui.row(
        { node: 'gotNode', y: REWARD_Y, h: 120, gapX: 20, ...HIDDEN },
        ui.sprite('kit/stamp/done', square(120)),
        ui.sprite('kit/stamp/done', { node: 'secondStamp', ...square(120) }),
      ),
      redPoint(ui, { node: 'red', x: w / 2 - 14, y: DAY_CARD.h / 2 - 12 }),
    );
  });

/**
 * Both layouts are built once here and reused, rather than once per day.
 */
const [normal, wide] = [dayCard(DAY_CARD.w), dayCard(DAY_CARD.wide)];

/**
 * Day numbers start at 1 while the loop index starts at 0, so index 0 gives fourteenSingItem1. In
 * the footer, signBtn and signedNote share one spot, so they are meant to be shown in turn.
 */
export default panel(FourteenSignTaskCmpt, (ui) =>
  boardPage(ui, {
    close: 'doClose',
    banners: [
      banner(
        ui,
        {
          scene: 'fourteen',
          title: 'fourteen_title',
          pitch: 'fourteen_pitch',
          time: { as: 'timeLabel' },
          help: 'showRule',
        },
        prizeOutfit(ui, frostWitch, 266),
      ),
    ],
    body: [
      ui.scroll(
        {
          name: 'ScrollView',
          list: 'cells',
          flow: { direction: 'grid', gapX: 16, gapY: 32, paddingTop: 24, paddingBottom: 20 },
        },
        ...times(14, (i) =>
          ui.use(WIDE_DAYS.includes(i + 1) ? wide : normal, { name: `fourteenSingItem${i + 1}` }),
        ),
      ),
    ],
    footer: ui.node(
      { name: 'footer', w: 760, h: 132 },
      ui.button(
        'task_sign',
        { node: 'signBtn', tap: 'onSignIn', tone: 'green', w: 460, h: 128 },
        redPoint(ui, { x: 218, y: 54, active: true }),
      ),
      ui.label('fourteen_signed', { node: 'signedNote', ...oneLine(740, 40) }),
    ),
  }),
);
