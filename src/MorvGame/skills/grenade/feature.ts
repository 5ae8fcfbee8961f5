/*
 * Registers the grenade's drag cast, which throws at the given point and passes no enemy.
 */
import { DragType } from '#game/skills/drag/DragType';
import { dragCasts } from '#game/skills/drag/dragCasts';
import { throwWallGrenade } from '#game/skills/grenade/wallGrenade';

dragCasts[DragType.Grenade] = ({ point, attack, values }) => throwWallGrenade(attack, values, point);
