/** The signs that tell gems and attribute lines apart. */
import { type Drawing, flat, form, oval, put, stroke } from '#bundles/art/pen';
import { seriesAttributes } from '#bundles/excel/things/gear';
import { sword } from '#bundles/icons/arms';
import { burst, schools } from '#bundles/icons/elements';
import { book } from '#bundles/icons/goods';
import { iconOf } from '#bundles/icons/icon';
import { plumpStar } from '#bundles/icons/signs';
import type { Picture } from '#engine/Picture';

const [arcane, fire, ice, electricity, wind, physics] = schools;

const blade = put([0, 0, 40], sword);

const ray: Drawing = [
  form('rose', stroke('M-38 38 L22 -22', 26)),
  flat('white', stroke('M-36 36 L22 -22', 9)),
  put([20, -20], burst('rose', 32), flat('white', oval(0, 0, 10))),
];

/** In the order of the gem families, from 1. Any other has a star. */
const families = [ice, fire, electricity, wind, ray, physics, arcane, book('blue')];

const sign = (drawing: Drawing): Picture => iconOf(drawing, 96, 1.5);

export const familySign = (family: number): Picture => sign(families[family - 1] ?? plumpStar());

/** Attributes of no series are plain attack. */
export function attributeSign(type: number): Picture {
  const series = (seriesAttributes as readonly number[]).indexOf(type);
  return sign(schools[series] ?? blade);
}
