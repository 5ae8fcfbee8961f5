/*
 * Lays out a month card on velvet, with its emblem and perks above, rewards on a tray, and the
 * buttons below. The fixed looks of the two cards live in cardLooks, while the caller supplies the
 * rewards, price and bindings to its own cell. cardHead builds the upper part and can be used
 * alone; monthCard adds the rest around it. Positions are measured from the card's centre with y
 * upwards, and the caller's options are spread after the defaults so that they win.
 */
import { redPoint } from '#bundles/kit/itemCell';
import type { ButtonOptions, Common, LabelOptions, LayoutText, TextOptions } from '#bundles/kit/options';
import { FROM_LEFT, HIDDEN, square } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { turningRays } from '#bundles/kit/turningRays';
import { Ui } from '#bundles/kit/Ui';
import { EMBLEM, type Showpiece, type Velvet } from '#bundles/screens/recharge/art';
import { artOf, floats, moneyButton, tray } from '#bundles/screens/recharge/pieces';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';
import type { Flow } from '#engine/widgets/Flow';
import type { MonthCardCell } from '#game/recharge/cards/MonthCardCell';
import { privilegeBonus } from '#main/player/progress/monthCards';
import { systemConfigs } from '#main/tables/initConfig';

/**
 * With the centre as origin, the card reaches from -370 to 370 in height. The button row at -280,
 * 104 high, ends at -332.
 */
export const MONTH_CARD = { w: 960, h: 740 } as const;

/**
 * The other label options, such as param, pass through to the perk's label.
 */
type Perk<C> = LabelOptions<C> & { text: LayoutText };

interface CardHead<C> {
  title: LayoutText;
  emblem: Showpiece;
  perks: readonly Perk<C>[];
}

/** What is the same wherever a card is shown. */
export const cardLooks = {
  privilege: {
    title: 'card_privilege',
    velvet: 'violet',
    emblem: 'privilegeCard',
    perks: [
      { text: 'card_stamina', param: String(privilegeBonus.stamina) },
      { text: 'card_patrol', param: String(privilegeBonus.patrol * 100) },
    ],
  },
  value: {
    title: 'card_value',
    velvet: 'blue',
    emblem: 'valueCard',
    perks: [
      { text: 'card_speed' },
      {
        text: 'card_sweeps',
        // A getter, so the setting is read when cardHead takes the perk apart and not when this
        // module loads. A plain value would be fixed at load time, before the table might be
        // filled.
        get param() {
          return String(systemConfigs.SweepingUp_Unlock);
        },
      },
      { text: 'card_batch' },
    ],
  },
} as const;

interface RewardGroup<C> {
  title: LayoutText;
  list: Common<C, Flow>;
  /** Its centre on the tray. */
  x: number;
}

export interface MonthCardOptions<C> extends CardHead<C> {
  velvet: Velvet;
  rewards: readonly RewardGroup<C>[];
  buy: ButtonOptions<C>;
  price: TextOptions<C>;
  daysLeft: TextOptions<C>;
  ownedMark: Common<C, Component>;
}

/**
 * Left edge of the text column beside the emblem. Ticks sit 22 to the right of it and perk texts
 * 58, at -78 and -42.
 */
const TEXT = { x: -100, anchor: FROM_LEFT, align: 'left' } as const;
const BUTTON = { w: 340, h: 104, size: 46 } as const;

/** A month card's emblem, its name and its perks. */
export function cardHead<C>(ui: Ui<C>, { title, emblem, perks }: CardHead<C>): Piece[] {
  // Perks go down in steps of 54: 222, 168, 114. A fourth would land at 60, almost on the terms
  // that monthCard places at 52. The perk's own options come last, so they can override the place
  // and size.
  return [
    turningRays(ui, 420, { x: -285, y: 185, opacity: 170 }),
    ui.sprite(artOf(emblem), { ...EMBLEM, x: -285, y: 190, with: [floats()] }),
    ui.label(title, { ...oneLine(520, 66), look: 'title', color: '#ffe65e', ...TEXT, y: 298 }),
    ...perks.flatMap(({ text, ...perk }, i) => [
      ui.sprite('kit/check/mark', { ...square(42), x: TEXT.x + 22, y: 222 - 54 * i }),
      ui.label(text, { ...oneLine(480, 34), ...TEXT, x: TEXT.x + 58, y: 222 - 54 * i, ...perk }),
    ]),
  ];
}

/** A month card: its emblem and perks, its rewards, and the buttons to claim and to buy. */
export function monthCard<C extends MonthCardCell>(ui: Ui<C>, options: MonthCardOptions<C>): Piece {
  const { velvet, rewards, buy, price, daysLeft, ownedMark } = options;
  // The same builder, typed by the base cell. Names such as 'btnPick' and 'onPickMonth' belong to
  // MonthCardCell, while the caller's options refer to fields of C and go through ui.
  const shared = Ui.sharing<MonthCardCell, C>(ui);
  // The description and the days left share this place, so showing both at once would overlap
  // them. The days left start hidden, and their fontSize is repeated after the spread because
  // terms would otherwise set it to 30.
  const terms = { ...TEXT, y: 52, w: 540, fontSize: 30 };
  // The active mark and both claim buttons start hidden, and the cell's code has to show them.
  // BUTTON precedes buy in the last button, replacing moneyButton's larger default size but still
  // letting the caller change it.
  return ui.node(
    { ...MONTH_CARD, picture: artOf(velvet) },
    ...cardHead(ui, options),
    ui.node(
      { picture: 'kit/button/green', w: 190, h: 64, x: -355, y: 322, angle: 8, ...HIDDEN, ...ownedMark },
      ui.label('card_active', { ...oneLine(160, 30), y: 4 }),
    ),
    shared.rich('', { as: 'shuoming', ...terms, color: '#ffffff' }),
    ui.text('', { ...oneLine(540, 36), ...terms, fontSize: 36, color: '#8dff6a', ...HIDDEN, ...daysLeft }),
    tray(
      ui,
      { w: 890, h: 216, y: -98 },
      ...rewards.flatMap(({ title, list, x }) => [
        ui.label(title, { ...oneLine(300, 30), look: 'gold', x, y: 78 }),
        ui.row({ x, y: -22, h: 154, gapX: 16, scale: 0.86, ...list }),
      ]),
    ),
    ui.row(
      { name: 'buttons', y: -280, h: BUTTON.h, gapX: 130 },
      shared.button(
        'Claim',
        { node: 'btnPick', tap: 'onPickMonth', tone: 'green', ...BUTTON, ...HIDDEN },
        redPoint(ui, { x: 160, y: 44, active: true }),
      ),
      shared.button('Claimed', { node: 'btnPicky', tap: 'onPickMonth1', tone: 'grey', ...BUTTON, ...HIDDEN }),
      moneyButton(ui, { ...BUTTON, ...buy }, price),
    ),
  );
}
