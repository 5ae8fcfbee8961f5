/** Returns "owned/needed" as rich text, with the owned amount in green or red. */
export function costMarkup(
  owned: string | number,
  needed: number,
  isEnough: boolean,
  outline: number,
): string {
  const have = `<color=${isEnough ? '#00ff00' : '#ff0000'}>${owned}</color>`;
  return `<outline color=black width=${outline}>${have}<color=#ffffff>/${needed}</color></outline>`;
}
