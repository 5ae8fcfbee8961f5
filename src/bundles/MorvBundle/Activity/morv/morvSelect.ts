/*
 * Lays out the deck-building popup: a grid of skill toggles, pages of cards with two arrows and a
 * page label, the chosen deck in its sockets, and buttons to clear and save. Toggles and cards are
 * absent from the tree; the last function supplies their layouts. Turning a page calls
 * showPageNumber, while the arrows share one handler and differ by their data.
 */
import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { popup } from '#bundles/kit/popup';
import { part } from '#bundles/kit/Ui';
import card from '#bundles/MorvBundle/Activity/morv/morvSelectCard';
import skillToggle from '#bundles/MorvBundle/Activity/morv/morvSkillToggle';
import { deckSockets, morvArt } from '#bundles/screens/morv/pieces';
import { ToggleGroup } from '#engine/widgets/ToggleGroup';
import { MorvSelectCmpt } from '#game/modes/morv/deck/MorvSelectCmpt';

/**
 * Used for the view and for the grid inside it, so one grid fills exactly one page.
 */
const PAGE = { w: 1000, h: 1054 };
/**
 * Sits just below the cards: the view is centred at 62, so its lower edge is 62 - 527 = -465.
 */
const PAGER_Y = -500;
/**
 * Spread before a text's own settings, so a text can override it, as the gold deck label does with
 * its look.
 */
const LINE = { look: 'light', h: 56, wrap: false } as const;

export default panel(
  MorvSelectCmpt,
  (ui) => {
    // The side of -1 or 1 sets both place and direction: '1' stands at x -150 turned by -90, '2'
    // at x 150 turned by 90.
    const arrow = (data: string, side: number) =>
      ui.tappable(
        {
          nodeIn: 'arrows',
          picture: 'kit/button/blue',
          w: 130,
          h: 76,
          x: side * 150,
          y: PAGER_Y,
          tap: 'onTapChangePage',
          data,
        },
        ui.sprite('kit/icon/arrow', { ...square(48), y: 4, angle: side * 90 }),
      );
    // The toggle grid's width is exact: eight toggles of 112 and seven gaps of 8 make 952. It is
    // anchored by its top edge, so further rows extend downwards.
    return popup(
      ui,
      {
        title: 'morv_buildDeck',
        close: 'doClose',
        closeOutside: false,
        picture: morvArt('table'),
        w: 1020,
        h: 1800,
        y: -10,
      },
      ui.grid({
        node: 'toggleList',
        columns: 8,
        w: 952,
        gapX: 8,
        gapY: 8,
        y: 826,
        anchor: [0.5, 1],
        with: [part(ToggleGroup)],
      }),
      ui.pageView(
        { as: 'pageView', ...PAGE, y: 62, onTurn: { method: 'showPageNumber' } },
        ui.grid({
          nodeIn: 'pages',
          ...PAGE,
          columns: 3,
          grows: false,
          gapX: 18,
          gapY: 22,
          paddingLeft: 20,
          paddingTop: 20,
        }),
      ),
      arrow('1', -1),
      ui.text('', { as: 'pageLabel', ...LINE, fontSize: 40, w: 140, y: PAGER_Y + 2 }),
      arrow('2', 1),
      ui.sprite(
        'kit/panel/dark',
        { w: 960, h: 148, y: -626 },
        deckSockets(ui, { x: -148, y: 2 }),
        ui.text('', { as: 'label', ...LINE, look: 'gold', fontSize: 38, w: 284, x: 320, y: 2 }),
      ),
      ui.label('morv_deckHelp', { ...LINE, fontSize: 32, w: 940, y: -724 }),
      ui.button('morv_clear', { tone: 'red', w: 300, y: -804, x: -220, tap: 'onTapClear' }),
      ui.button('morv_save', { w: 420, y: -804, x: 180, tap: 'onTapSave' }),
    );
  },
  () => ({ togglePrefab: skillToggle, cardPrefab: card }),
);
