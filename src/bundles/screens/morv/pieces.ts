/*
 * Gives the Morv screens their art paths and the row of skill sockets of a deck. `morvArt` adds
 * the prefix under which the pictures of this folder are registered.
 */
import { cardArt } from '#bundles/battle/cards/pieces';
import type { Art } from '#bundles/kit/art';
import { square } from '#bundles/kit/places';
import { Ui } from '#bundles/kit/Ui';
import type { Piece, Place } from '#engine/layout';
import type { DeckPanel } from '#game/modes/morv/deck/DeckPanel';
import { MOST_DECK_SKILLS } from '#main/player/skills/morvDeck';

export const morvArt = (name: string): Art => `MorvBundle/Morv/${name}`;

/** The sockets for a deck's skills. */
export function deckSockets<C extends DeckPanel>(own: Ui<C>, place: Place): Piece {
  // Typed as `DeckPanel`, so that `skillIcon` can be bound for any component that extends it.
  // `place` is spread last and can override the name and gap.
  const ui = Ui.sharing<DeckPanel, C>(own);
  const socket = () =>
    ui.sprite(cardArt('socket'), square(112), ui.sprite('', { in: 'skillIcon', ...square(112) }));
  return ui.row({ name: 'skills', gapX: 16, ...place }, ...Array.from({ length: MOST_DECK_SKILLS }, socket));
}
