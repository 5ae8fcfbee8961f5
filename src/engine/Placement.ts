/**
 * A node's own transform, size and opacity. Node has subclasses, so its fields are slow to read and each number
 * read from one is allocated. This class has a single shape: don't extend it.
 */
export class Placement {
  x = 0;
  y = 0;
  scaleX = 1;
  scaleY = 1;
  angle = 0;
  width = 100;
  height = 100;
  anchorX = 0.5;
  anchorY = 0.5;
  opacity = 255;
}
