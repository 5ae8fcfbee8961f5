/*
 * Draws eight stars on a circle inside a dark box, and hands the node that holds them to the
 * `loading` field.
 */
import { panel } from '#bundles/kit/Layout';
import { square, WHOLE } from '#bundles/kit/places';
import { LoadingIndicator } from '#main/legacy/template/ui/LoadingIndicator';

const STARS = 8;
const RADIUS = 80;

/** A ring of stars that fades along its way. */
export default panel(LoadingIndicator, (ui) => {
  const star = (_: unknown, i: number) => {
    // Star 0 has scale 1.1 and opacity 255; star 2 is a quarter turn on, at 0.9 and about 219.
    const [turn, rest] = [(i / STARS) * 2 * Math.PI, 1 - i / STARS];
    return ui.sprite('kit/star', {
      x: RADIUS * Math.cos(turn),
      y: RADIUS * Math.sin(turn),
      scale: 0.3 + 0.8 * rest,
      opacity: 110 + 145 * rest,
    });
  };
  return ui.node(
    WHOLE,
    ui.node(
      { picture: 'kit/panel/dark', ...square(280) },
      ui.node({ name: 'loading', node: 'loading', ...square(200) }, ...Array.from({ length: STARS }, star)),
    ),
  );
});
