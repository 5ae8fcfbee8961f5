/** Returns the path of a hollow rounded frame, between two distances from a picture's edges. */
export function ringPath(
  { w, h }: { w: number; h: number },
  outerInset: number,
  innerInset: number,
  outerRadius: number,
  innerRadius: number,
): string {
  // The hole winds the other way.
  const rounded = (inset: number, r: number, way: 0 | 1): string => {
    const [left, top, right, bottom] = [inset, inset, w - inset, h - inset];
    const [from, to, step] = way ? [left, right, r] : [right, left, -r];
    const arc = (x: number, y: number) => `A${r} ${r} 0 0 ${way} ${x} ${y}`;
    return `M${from} ${top + r}${arc(from + step, top)}H${to - step}${arc(to, top + r)}V${bottom - r}${arc(to - step, bottom)}H${from + step}${arc(from, bottom - r)}Z`;
  };
  return rounded(outerInset, outerRadius, 1) + rounded(innerInset, innerRadius, 0);
}
