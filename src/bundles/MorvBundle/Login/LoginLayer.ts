import { bare } from '#bundles/kit/Layout';
import type { Ui } from '#bundles/kit/Ui';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';

type Make = Ui<Component>;

const link = (ui: Make, name: string, text: string, w: number): Piece =>
  ui.tappable(
    { name, w, h: 56, transition: 'none' },
    ui.label(text, { w, h: 56, color: '#9ad8ff', outlineWidth: 4, fontSize: 30, overflow: 'shrink' }),
  );

/** The player has to agree before the start. */
const agreement = (ui: Make): Piece =>
  ui.node(
    { name: 'LabelShow', w: 1000, h: 260, edges: { bottom: 60, centerX: 0 } },
    ui.row(
      { y: 90, w: 1000, h: 64, gapX: 12, grows: false, fromStart: false },
      ui.checkbox('', { name: 'ToggleXIeYi', w: 56, h: 56 }),
      ui.label('login_agree', { w: 270, h: 56, look: 'light', fontSize: 30, overflow: 'shrink' }),
      link(ui, 'LabelBtn1', 'login_agreement', 130),
      link(ui, 'LabelBtn2', 'login_privacy', 190),
      link(ui, 'LabelBtn3', 'login_children', 190),
    ),
    ui.label('login_advice', {
      y: -10,
      w: 1000,
      h: 90,
      look: 'light',
      fontSize: 24,
      lineHeight: 36,
      wrap: true,
      overflow: 'shrink',
    }),
    link(ui, 'LabelRecord', 'login_record', 600),
  );

/** The first screen that answers the player. */
export default bare((ui) =>
  ui.node(
    { w: 1080, h: 2160, edges: 'all', picture: 'MorvBundle/Sprite/Background/login' },
    ui.node(
      { name: 'title', y: 390, w: 900, h: 260 },
      ui.label('game_title', {
        w: 900,
        h: 240,
        fontSize: 190,
        look: 'gold',
        outlineWidth: 14,
        overflow: 'shrink',
      }),
    ),
    ui.button('login_notice', {
      name: 'NoticeBtn',
      w: 160,
      h: 84,
      tone: 'blue',
      edges: { right: 36, top: 60 },
    }),
    ui.tappable({ name: 'gameTips', picture: 'kit/icon/help', w: 80, h: 80, edges: { left: 36, top: 62 } }),
    ui.button('login_repair', {
      name: 'btnRepair',
      w: 190,
      h: 84,
      tone: 'tan',
      edges: { right: 36, top: 160 },
    }),
    ui.node(
      { name: 'AccountEnter', y: -410, w: 700, h: 96 },
      ui.editBox('', { name: 'accountED', w: 700, h: 92, fontSize: 40, maxLength: 24 }),
    ),
    ui.node(
      { name: 'midNode', y: -630, w: 1080, h: 330 },
      ui.tappable(
        { name: 'serverBtn', y: 86, w: 700, h: 104, picture: 'kit/pill' },
        ui.node({ x: -290, w: 34, h: 34, picture: 'kit/badge' }),
        ui.text('', { name: 'serverName', w: 400, h: 80, look: 'light', fontSize: 40, overflow: 'shrink' }),
        ui.label('login_change', { x: 250, w: 150, h: 60, color: '#9ad8ff', outlineWidth: 4, fontSize: 32 }),
      ),
      ui.button('login_start', { name: 'startGame', y: -60, w: 540, h: 150, size: 66 }),
    ),
    ui.label('login_entering', {
      name: 'StartGameNote',
      y: -260,
      w: 700,
      h: 60,
      look: 'light',
      fontSize: 38,
    }),
    agreement(ui),
    ui.text('', {
      name: 'version',
      w: 300,
      h: 40,
      align: 'left',
      look: 'light',
      fontSize: 26,
      edges: { left: 30, bottom: 24 },
    }),
    ui.blocker({ name: 'loginZZ', w: 1080, h: 2160 }),
  ),
);
