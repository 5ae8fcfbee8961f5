import type { Picture } from '#engine/Picture';

function logo(text: string, size: number): Picture {
  const fill = ['#fff3a6', '#ffd23f', '#ffab2e'];
  const layer = { text, size, fill, outline: 13, drop: 12, glow: '#ff8a3c', glowSize: 34 };
  return { width: 900, height: 260, bleed: 40, layers: [layer] };
}

/** The game's name, in the language at the end of the picture's. */
export const logos: Readonly<Record<string, Picture>> = {
  logo_cn: logo('守 城', 190),
  logo_en: logo('Wall Guard', 164),
};
