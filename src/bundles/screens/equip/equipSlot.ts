/*
 * Builds the node tree of one equipment slot: the item with its frame and texts, a row of gem
 * sockets, a lock mark and two arrows. The socket row is exported too and can be used alone. Both
 * builders spread the caller's options after their defaults, so a caller can move, rename or
 * resize the outer node. Pieces passed as `behind` come first and therefore lie under the item.
 */
import { upArrow } from '#bundles/kit/itemCell';
import type { Common } from '#bundles/kit/options';
import { square } from '#bundles/kit/places';
import type { Ui } from '#bundles/kit/Ui';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';
import { GEM_SOCKETS } from '#main/player/equipment/EquipConst';

const SIZE = { w: 154, h: 154 };
const SOCKET_PITCH = 32;

/** The sockets "stone_1" to "stone_5" in a node "Gemstone". */
export function socketRow<C>(ui: Ui<C>, options: Common<C, Component> = {}): Piece {
  // Socket 3 is the middle, so sockets 1 to 5 stand at -64, -32, 0, 32 and 64. Gem and lock start
  // inactive, which leaves an empty socket.
  const socket = (n: number) =>
    ui.sprite(
      'MorvBundle/Equip/socket',
      { name: `stone_${n}`, x: (n - 3) * SOCKET_PITCH, w: 27, h: 27 },
      ui.sprite('', { name: 'stone', w: 36, h: 36, active: false }),
      ui.sprite('kit/icon/lock', { name: 'lock', w: 26, h: 26, active: false }),
    );
  // The width and the middle socket both assume five sockets numbered from 1; another count needs
  // both changed.
  return ui.node({ name: 'Gemstone', w: 5 * SOCKET_PITCH, h: 36, ...options }, ...GEM_SOCKETS.map(socket));
}

/** The nodes of a `SingleEquipView`: a worn piece with its level, and its gems below. */
export function equipSlot<C>(ui: Ui<C>, options: Common<C, Component> = {}, ...behind: Piece[]): Piece {
  const corner = { look: 'light', overflow: 'shrink', w: 130, h: 42 } as const;
  // The sockets are centred at -99, which puts their upper edge 4 below the item. The two lock
  // pictures share one spot and both start active inside the inactive BtnLock, so showing that
  // node alone shows them together.
  return ui.node(
    { ...SIZE, ...options },
    ...behind,
    ui.node(
      { name: 'Item', ...SIZE },
      ui.sprite('kit/frame/1', { name: 'quality', ...SIZE }),
      ui.sprite('', { name: 'Frame', w: 190, h: 190, y: 2, scale: 0.65 }),
      ui.node({ name: 'countBg', active: false }),
      ui.text('', { name: 'grade', ...corner, fontSize: 36, align: 'left', x: -2, y: 52 }),
      ui.text('', { name: 'Level', ...corner, fontSize: 36, align: 'right', x: 3, y: -50 }),
    ),
    socketRow(ui, { y: -99 }),
    ui.node(
      { name: 'BtnLock', x: -52, y: -50, active: false },
      ui.sprite('ui/Equip/Locked', { name: 'lockSp', w: 44, h: 44 }),
      ui.sprite('ui/Equip/Unlock', { name: 'unLockSp', w: 44, h: 44 }),
    ),
    upArrow(ui, { name: 'arrow', x: 52, y: 10, ...square(44) }),
    upArrow(ui, { x: 62, y: 64 }),
  );
}
