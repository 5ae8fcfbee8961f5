/** Returns "owned/needed" as rich text, with the owned amount in red if it isn't enough. */
export function costMarkup(
  owned: string | number,
  needed: number,
  isEnough: boolean,
  outline: number,
  enoughColor = '#00ff00',
): string {
  const have = `<color=${isEnough ? enoughColor : '#ff0000'}>${owned}</color>`;
  return `<outline color=black width=${outline}>${have}<color=#ffffff>/${needed}</color></outline>`;
}
