/*
 * Importing this module registers castDraggedNet as the cast for dragged nets.
 */
import { DragType } from '#game/skills/drag/DragType';
import { dragCasts } from '#game/skills/drag/dragCasts';
import { castDraggedNet } from '#game/skills/electromagneticNetwork/wallNet';

dragCasts[DragType.Net] = castDraggedNet;
