import { text } from '#bundles/excel/table';
import { arcaneGems } from '#bundles/excel/things/gems/arcane';
import { electricGems } from '#bundles/excel/things/gems/electric';
import { fireGems } from '#bundles/excel/things/gems/fire';
import { from, type Gem } from '#bundles/excel/things/gems/Gem';
import { iceGems } from '#bundles/excel/things/gems/ice';
import { wallGems } from '#bundles/excel/things/gems/ofWall';
import { windGems } from '#bundles/excel/things/gems/wind';

const lesser = new Map(
  [arcaneGems, fireGems, iceGems, electricGems, windGems, wallGems].flat().map((gem) => [gem.id, gem]),
);

/** The stronger relative of a gem, which fits another slot, so that a hero can wear both. */
function grand(id: number, relative: number, slot: number, ...values: (string | number)[]): Gem {
  const gem = lesser.get(relative)!;
  const { cn, en } = gem.name;
  return { ...gem, id, name: text(`大${cn}`, `Grand ${en}`), fits: [slot], values: from(6, ...values) };
}

/** The fourth value is the number of missiles in each wave, twice that of the lesser gem. */
function grandStorm(id: number, relative: number, slot: number, ...values: string[]): Gem {
  const gem = grand(id, relative, slot, ...values.map((value) => `${value}/0/14`));
  const { cn, en } = gem.about;
  return { ...gem, about: text(`${cn}，威力翻倍`, `${en}, of double size`) };
}

/** They exist only at the highest qualities. */
export const grandGems: readonly Gem[] = [
  grandStorm(10101, 6060, 2, '26/1', '22/1', '20/2'),
  grandStorm(10102, 6065, 6, '14/1', '12/1', '10/1'),
  grandStorm(10103, 6068, 3, '28/1', '25/1', '22/1'),
  grand(10104, 6069, 6, '1/120', '2/80', '2/160'),
  grand(10105, 6048, 3, '4/4', '5/5', '6/6'),
  grand(10106, 6078, 3, '4/1200', '4/1800', '3/1800'),
  grand(10107, 6080, 2, 600, 800, 1200),
  grand(10108, 6084, 6, 20, 30, 45),
  grand(10110, 6096, 6, '9/2/400', '10/3/400', '8/3/400'),
  grand(10111, 6090, 2, 350, 450, 600),
  grand(10112, 1013, 2, 280, 360, 480),
  grand(10114, 6095, 3, '18/3', '16/4', '14/5'),
  grand(10115, 6098, 3, '3300/2/500', '2800/2/500', '2400/2/500'),
];
