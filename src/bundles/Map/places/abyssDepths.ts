import { shade } from '#bundles/kit/colors';
import { type Place, polygon, type Stand, times, trail } from '#bundles/Map/Plot';
import { glare, glowCaps, mawGate, stalagmites } from '#bundles/Map/scenery/depths';
import { bone, mote, pebbles } from '#bundles/Map/scenery/litter';
import { skull } from '#bundles/Map/scenery/relics';
import { spires } from '#bundles/Map/scenery/stones';

/** The light that rises from below, one for each map of the abyss. */
export const ABYSS_LIGHTS = ['#d040b0', '#30b8d8', '#40c878', '#e06030', '#7860f0', '#d03858', '#e89020'];

const VOID = '#0c081c';
const GATE_Y = 470;

/** A causeway of old steps over a bottomless drop. */
export const abyssDepths = (light: string): Place => ({
  palette: { ink: '#120e26', rock: '#463c68', crystal: shade(light, -0.25), magic: light, bone: '#8c84a4' },
  paint(plot) {
    plot.soil(['#221c3c', '#322a52', '#3a305a', '#3e345e'], '#c0b0ff0c', '#0c081c22');
    for (let row = 0; row < 19; row++) {
      const [top, height] = [GATE_Y + 16 + row * 58 + row * row * 1.1, 52 + row * 2.2];
      const [half, count] = [200 + row * 5, 4 + (row % 2)];
      for (let i = 0; i < count; i++) {
        const [left, right] = [i, i + 1].map((edge) => 540 - half + (2 * half * edge) / count);
        const slab = (down: number, bottom: number) =>
          polygon([
            [left + 4, top + down],
            [right - 4, top + down],
            [right - 2, top + bottom],
            [left + 2, top + bottom],
          ]);
        if (plot.random() < 0.1) continue;
        plot.fill(slab(0, height), '#241c42');
        plot.fill(slab(0, height - 10), plot.random() < 0.5 ? '#4a406e' : '#433a66');
        plot.fill(slab(0, 5), '#ffffff12');
      }
    }
    const cracks = plot.cracks(
      times(12, (i) => [i % 2 ? 220 : 860, 560 + i * 100]),
      30,
    );
    plot.line(cracks, 13, `${light}22`);
    plot.line(cracks, 3.5, `${light}a0`);
    plot.strew(pebbles('#3c345c'), plot.offRoad(60));
    plot.strew(bone, plot.offRoad(16), 0.5, 0.8);

    for (const [x, side] of [
      [105, -1],
      [975, 1],
    ]) {
      const brink = (out: number) => plot.shore(x + side * out, 30, x);
      plot.beyond(brink(0), '#221a40', { outline: 4, outlineColor: '#62568c' });
      plot.line(
        brink(0)
          .filter((_, i) => i % 4 === 0)
          .map(([px, y]) =>
            trail([
              [px + side * 6, y],
              [px + side * 36, y + 40],
            ]),
          )
          .join(''),
        3,
        '#120e2690',
      );
      plot.beyond(brink(40), VOID);
      for (const y of [620, 1080, 1520]) plot.haze(x + side * 130, y + side * 90, 230, light, 0.5);
    }
    plot.strew(
      glare,
      [
        [28, 900],
        [1050, 760],
        [1054, 1340],
        [24, 1400],
      ],
      0.45,
      0.6,
    );

    plot.fog(0, 620, VOID, 1);
    plot.haze(540, 330, 420, light, 0.45);
    plot.stand(
      ...plot
        .thicket([stalagmites])
        .filter(([, x]) => Math.abs(x - 540) > 290)
        .map(([thing, x, y]): Stand => [thing, x, y + 170, 1.2]),
      [mawGate, 540, GATE_Y, 0.82],
      [spires, 200, 600, 0.8],
      [glowCaps, 890, 620],
      [stalagmites, 930, 930, 0.8],
      [glowCaps, 170, 1010, 1.1],
      [skull, 905, 1250, 0.6],
      [stalagmites, 150, 1330, 0.8],
      [spires, 930, 1580, 0.9],
      [glowCaps, 160, 1640, 1.2],
    );
    plot.dusk(VOID, light, 0.35);
    plot.strew(mote(shade(light, 0.4)), [...plot.offRoad(80), ...plot.onRoad(10)], 0.5, 1);
  },
});
