/*
 * Importing this registers the `Tanks` drag, which rolls a row of wall tanks centred on the drop's
 * `x`.
 */
import { DragType } from '#game/skills/drag/DragType';
import { dragCasts } from '#game/skills/drag/dragCasts';
import { createWallTanks, sendWallTanks } from '#game/skills/rollingWood/wallTanks';

dragCasts[DragType.Tanks] = ({ point, attack, values }) =>
  sendWallTanks(createWallTanks(attack, values), values, point.x);
