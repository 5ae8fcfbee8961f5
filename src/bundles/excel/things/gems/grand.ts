import { text } from '#bundles/excel/table';
import { arcaneGems } from '#bundles/excel/things/gems/arcane';
import { electricGems } from '#bundles/excel/things/gems/electric';
import { fireGems } from '#bundles/excel/things/gems/fire';
import { from, type Gem } from '#bundles/excel/things/gems/Gem';
import { iceGems } from '#bundles/excel/things/gems/ice';
import { wallGems } from '#bundles/excel/things/gems/ofWall';
import { windGems } from '#bundles/excel/things/gems/wind';

const plain = new Map(
  [arcaneGems, fireGems, iceGems, electricGems, windGems, wallGems].flat().map((gem) => [gem.id, gem]),
);

/**
 * Stronger relatives of other gems, which exist only at the highest qualities and fit other slots, so that a hero
 * can wear both. The fourth value of a storm is the size of its volleys.
 */
export const grandGems: readonly Gem[] = (
  [
    [10101, 6060, 5, ['26/1/0/12', '22/1/0/14', '20/2/0/14']],
    [10102, 6065, 6, ['14/1/0/10', '12/1/0/12', '10/2/0/12']],
    [10103, 6068, 5, ['26/1/0/10', '22/1/0/12', '20/2/0/12']],
    [10104, 6069, 1, [1, 2, 3]],
    [10105, 6048, 3, ['2/2', '3/3', '4/4']],
    [10106, 6078, 4, ['4/1200', '4/1800', '3/1800']],
    [10107, 6080, 2, [600, 800, 1200]],
    [10108, 6084, 4, [20, 30, 45]],
    [10110, 6096, 6, ['9/3', '8/4', '7/5']],
    [10111, 6090, 5, [350, 450, 600]],
    [10112, 1013, 2, [280, 360, 480]],
    [10114, 6095, 1, ['18/3', '16/4', '13/5']],
    [10115, 6098, 5, ['4000/1', '2900/2', '1900/2']],
  ] as const
).map(([id, relative, slot, values]) => {
  const gem = plain.get(relative)!;
  const { cn, en } = gem.name;
  return { ...gem, id, name: text(`大${cn}`, `Grand ${en}`), fits: [slot], values: from(6, ...values) };
});
