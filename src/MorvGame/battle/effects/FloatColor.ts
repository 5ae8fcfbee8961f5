/** The colours of floating numbers. Yellow marks a critical hit on an enemy. */
export const FloatColor = {
  white: '#ffffff',
  yellow: '#ffdf45',
  green: '#7dff6e',
  red: '#ff6464',
} as const;
