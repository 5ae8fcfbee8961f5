/** The colours of a skill series, from an effect's edge to its white core. */
export interface School {
  /** The darkest: outlines, and the tail of a trail. */
  edge: string;
  /** Saturated; goes unblended under anything that glows. */
  body: string;
  bright: string;
  pale: string;
}

export const schools = {
  arcane: { edge: '#6a1fc8', body: '#e838d8', bright: '#ff8af0', pale: '#ffd8fb' },
  shadow: { edge: '#1e0c4a', body: '#5a24d8', bright: '#9a6aff', pale: '#dccaff' },
  laser: { edge: '#1450d8', body: '#14a8ff', bright: '#5ae4ff', pale: '#d4faff' },
  fire: { edge: '#8c1830', body: '#f0401c', bright: '#ff9422', pale: '#ffe04a' },
  ice: { edge: '#2458b8', body: '#48a8f0', bright: '#9fe2ff', pale: '#e6faff' },
  electric: { edge: '#c05c10', body: '#ffb020', bright: '#ffe83c', pale: '#fffbc8' },
  wind: { edge: '#0f7a78', body: '#2fd8b0', bright: '#8fffe0', pale: '#e0fff6' },
  physical: { edge: '#6a3820', body: '#e08a30', bright: '#ffc868', pale: '#fff0cc' },
} satisfies Record<string, School>;
