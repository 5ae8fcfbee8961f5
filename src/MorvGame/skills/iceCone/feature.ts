/*
 * Registers, on import, the cast of the frost swords for their drag type.
 */
import { DragType } from '#game/skills/drag/DragType';
import { dragCasts } from '#game/skills/drag/dragCasts';
import { castFrostSwords } from '#game/skills/iceCone/frostSwords';

dragCasts[DragType.FrostSwords] = ({ attack, values }) => castFrostSwords(attack, values);
