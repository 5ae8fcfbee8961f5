import { drawings } from '#bundles/creature/drawings';
import { type Figure, monsters, roles } from '#bundles/creature/figures';
import { bare, type Layout } from '#bundles/kit/Layout';
import { drawn, palettes } from '#bundles/kit/palettes';
import { part, type Ui } from '#bundles/kit/Ui';
import type { BundleContent } from '#engine/assets';
import type { Component } from '#engine/Component';
import { BoxCollider } from '#engine/contact/BoxCollider';
import type { Part } from '#engine/layout';
import type { FigureClip } from '#engine/motion/Figure';
import { Skeleton } from '#engine/motion/Skeleton';
import { addDrawings, type Layer, type Picture } from '#engine/Picture';
import { CollisionGroup } from '#main/core/CollisionGroup';

addDrawings(drawings);

const USUAL = 150;

/** The strike lands as "attack" begins; rules wait for its end. */
const clipsOf = (_figure: Figure): Record<string, FigureClip> => ({
  run: { duration: 0.8 },
  attack: { duration: 0.6 },
  idle: { duration: 1.8 },
  dead: { duration: 0.5 },
});

const roleClips: Record<string, FigureClip> = {
  idle: { duration: 2 },
  attack: { duration: 0.4 },
};

/** The drawing stands on the node's origin. */
function body(ui: Ui<Component>, name: string, size: number, clips: Record<string, FigureClip>, y: number) {
  const place = { name: 'spine', w: size, h: size, y, anchor: [0.5, 0] } as const;
  return ui.sprite(`creature/${name}`, {
    ...place,
    with: [part(Skeleton, { figure: { name, clips, parts: () => [], place: () => [] } })],
  });
}

function hitBox(size: number): Part {
  return {
    type: BoxCollider,
    set(component) {
      const box = component as BoxCollider;
      box.group = CollisionGroup.Enemy;
      box.setSize(size, size);
    },
  };
}

function monster(name: string, figure: Figure): Layout {
  const size = figure.size ?? USUAL;
  return bare((ui) =>
    ui.node(
      { name, w: size * 0.8, h: size * 0.8, with: [hitBox(size * 0.8)] },
      body(ui, name, size, clipsOf(figure), -size / 2),
      ui.node({ name: 'WeaknessPoint', w: 10, h: 10 }),
      ui.node({ name: 'HeadEffect', w: 10, h: 10, y: size * 0.55 }),
      ui.node(
        { name: 'HPBar', w: 84, h: 14, y: size / 2 + 18 },
        ui.bar(
          { name: 'BloodBar', w: 84, h: 14, picture: 'kit/life/track' },
          ui.sprite('kit/life/red', { name: 'Bar', w: 78, h: 8, type: 'filled' }),
        ),
      ),
    ),
  );
}

function role(name: string): Layout {
  return bare((ui) =>
    ui.node(
      { name, w: 240, h: 240 },
      ui.node({ name: 'Node', w: 240, h: 240 }),
      body(ui, name, 240, roleClips, -120),
    ),
  );
}

/** A figure with all that it wears. */
function pictureOf({ drawn: main, flip, size: height = USUAL, extras = [] }: Figure): Picture {
  const size = height * 1.2;
  const picture = drawn(main, { flip }, size);
  const layersOf = (behind: boolean) =>
    extras
      .filter((extra) => !!extra.behind === behind)
      .map(({ drawn: [icon, palette], x = 0, y = 0, size: share, angle }): Layer => {
        const place = { x: (0.5 + x) * size, y: (0.5 - y) * size, size: share * size, angle };
        return { icon, fill: palettes[palette], outline: size / 30, ...place };
      });
  return {
    ...picture,
    bleed: size * (extras.length ? 0.25 : 0.07),
    layers: [...layersOf(true), ...picture.layers, ...layersOf(false)],
  };
}

const figures: Readonly<Record<string, Figure>> = { ...monsters, ...roles };

const content: BundleContent = {
  prefabs: {
    ...Object.fromEntries(
      Object.entries(monsters).map(([name, figure]) => [`prefab/enemies/${name}`, monster(name, figure)]),
    ),
    ...Object.fromEntries(Object.keys(roles).map((name) => [`prefab/role/${name}`, role(name)])),
  },
  picture(path) {
    return Object.hasOwn(figures, path) ? pictureOf(figures[path]) : undefined;
  },
  picturePaths: () => Object.keys(figures),
};

export default content;
