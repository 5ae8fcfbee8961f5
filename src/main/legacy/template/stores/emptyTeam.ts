/** Five places without a hero. */
export function emptyTeam(): number[] {
  return [0, 0, 0, 0, 0];
}
