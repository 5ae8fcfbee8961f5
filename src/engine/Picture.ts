/**
 * How a picture is drawn: plain data, so that tables can hold it and tests can read it without a screen.
 * The renderer's recipe turns it into a texture.
 */
export interface Picture {
  width: number;
  height: number;
  /** Name of the drawing in the icon collection. */
  icon?: string;
  /** Colours from top to bottom. */
  fill?: readonly string[];
  /** The coloured tile behind the icon. */
  tile?: readonly string[];
}
