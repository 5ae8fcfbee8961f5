import { type Drawing, flat, stroke } from '#bundles/art/pen';
import { schools } from '#bundles/battle/skills/schools';

const { edge, body, bright, pale } = schools.ice;

/** A faceted spike of ice that stands on the origin. It is widest at `shoulder`, a share of its length. */
export function crystal(length: number, width: number, shoulder = 0.62): Drawing {
  const [tip, y, x, foot] = [-length, -length * shoulder, width / 2, width * 0.3];
  const ridge = `${-0.12 * x} ${y + 0.3 * x}`;
  const corners = [`0 ${tip}`, `${x} ${y}`, `${foot} 0`, `0 ${0.4 * foot}`, `${-foot} 0`, `${-x} ${y}`];
  const rim = width * 0.13 + 0.6;
  return [
    corners.map((corner, i) =>
      flat(edge, stroke(`M${corner} L${corners[(i + 1) % corners.length]}`, rim, rim)),
    ),
    flat(body, `M${corners.join(' L')}Z`),
    flat(bright, `M0 ${tip} L${ridge} L0 ${0.4 * foot} L${-foot} 0 L${-x} ${y}Z`),
    flat(pale, `M0 ${tip} L${x} ${y} L${ridge}Z`, 0.7),
    flat('white', `M0 ${tip} L${ridge} L${-x} ${y}Z`),
  ];
}
