/** Both languages in one heavy face that every phone has in some form. */
export const FONT =
  '"Noto Sans SC", "Noto Sans CJK SC", "Source Han Sans SC", "PingFang SC", "HarmonyOS Sans SC", "MiSans", "Microsoft YaHei", "Heiti SC", system-ui, sans-serif';

export function fontOf(size: number, weight = 700, family = FONT): string {
  return `${weight} ${size}px ${family}`;
}
