/*
 * Fills one pop-up with sample templates, placed by hand from top to bottom through their y
 * values. Fixed labels go through ready, while the string fields, such as names, levels and
 * countdowns, take plain text. The progress bar and its label are separate values: 0.62 is 186 /
 * 300 worked out by hand, so a change to one needs the same change to the other. The three offers
 * show different ways to obtain something, namely a price with a limit, an advertisement, and a
 * claim with a countdown.
 */
import { claimRow } from '#bundles/kit/claimRow';
import { countStepper } from '#bundles/kit/countStepper';
import { itemCell } from '#bundles/kit/itemCell';
import { bare } from '#bundles/kit/Layout';
import { offerCell } from '#bundles/kit/offerCell';
import { playerRow } from '#bundles/kit/playerRow';
import { popup } from '#bundles/kit/popup';
import { starRow } from '#bundles/kit/starRow';
import type { Ui } from '#bundles/kit/Ui';
import type { Component } from '#engine/Component';
import { ready } from '#main/lang/TextKey';
import { Item } from '#main/player/items/Item';
import { cells } from '../cells';

/**
 * Builds the one cell that each offer holds, always with the same size, quality and count. The id
 * is put into the picture's name, so weeklygift leads to PropIcon/item/item_weeklygift, and
 * Item.coins is used in the same way.
 */
const icon = (ui: Ui<Component>, id: string) =>
  itemCell(ui, { w: 130, quality: 5, icon: { picture: `PropIcon/item/item_${id}` }, count: { text: 'x10' } });

/** Most templates of the kit in one pop-up. */
export default bare((ui) =>
  popup(
    ui,
    { title: ready('装备强化'), h: 1900, close: true },
    ui.toggleGroup(
      { y: 810 },
      ui.toggle(ready('强化'), { checked: true }),
      ui.toggle(ready('洗练')),
      ui.toggle(ready('升品')),
    ),
    ui.row({ y: 680, gapX: 14 }, ...cells(ui, 7)),
    starRow(ui, { x: -250, y: 572, full: 3 }),
    ui.checkbox(ready('一键升到最高'), { x: 200, y: 572, checked: true }),
    claimRow(ui, {
      y: 396,
      title: { text: ready('击败 300 只怪物') },
      cells: cells(ui, 3, 92),
      progress: { progress: 0.62, label: { string: '186/300' } },
      claim: { text: ready('领取') },
    }),
    playerRow(
      ui,
      {
        y: 166,
        rank: { string: '1' },
        icon: { picture: 'PropIcon/headIcon/head_1001' },
        playerName: { string: '守望者' },
        level: { string: '42' },
        note: { string: '战力 128.4K' },
      },
      ui.button(ready('添加'), { x: 320, w: 190, h: 90, tone: 'blue' }),
    ),
    ui.row(
      { y: -150, gapX: 18 },
      offerCell(ui, {
        offerName: { text: ready('金币') },
        cells: [icon(ui, Item.coins)],
        goods: {},
        limit: { string: '今日 1/3' },
        buy: {},
        price: { string: '60' },
        priceIcon: { picture: 'PropIcon/item/item_10001' },
        mark: { text: ready('-50%') },
      }),
      offerCell(ui, {
        offerName: { text: ready('每日礼物') },
        cells: [icon(ui, 'weeklygift')],
        goods: {},
        ad: { text: ready('免费') },
        badge: { active: true },
      }),
      offerCell(ui, {
        offerName: { text: ready('英雄碎片') },
        cells: [icon(ui, 'Hbox2')],
        goods: {},
        claim: { text: ready('领取') },
        countdown: { string: '12:30:05' },
      }),
    ),
    countStepper(ui, { y: -430, least: {}, most: {}, field: { string: '1' } }),
    ui.row(
      { y: -568, gapX: 16 },
      ui.button(ready('取消'), { tone: 'red', w: 200 }),
      ui.button(ready('详情'), { tone: 'blue', w: 200 }),
      ui.button(ready('Upgrade'), { tone: 'green', w: 200 }),
      ui.button(ready('抽取'), { tone: 'violet', w: 200 }),
    ),
    ui.button(ready('强 化'), { y: -750, w: 480, h: 136 }),
  ),
);
