import type { PlayerState } from '#server/player/PlayerState';

const exchanges = {
  nothing: () => {},
  'spell levels': (player, other) => {
    player.character.skills = other.character.skills;
  },
  gear: (player, other) => {
    player.equipments = other.equipments;
    player.character.equipment = other.character.equipment;
  },
  gems: (player, other) => {
    player.gems = other.gems;
  },
  glyphs: (player, other) => {
    player.character.lineup = other.character.lineup;
  },
  runes: (player, other) => {
    player.character.circle = other.character.circle;
  },
  wall: (player, other) => {
    player.character.wall = other.character.wall;
  },
} satisfies Record<string, (player: PlayerState, other: PlayerState) => void>;

/** What a player can take over from another one. */
export type Belongings = keyof typeof exchanges;

export const belongings = Object.keys(exchanges) as Belongings[];

/** Gives a player what another one owns of this kind, instead of the own. */
export function exchange(what: Belongings, player: PlayerState, other: PlayerState): void {
  exchanges[what](player, other);
}
