import { table } from '#bundles/excel/table';
import { slots } from '#bundles/excel/things/gear';
import { gems } from '#bundles/excel/things/gems';

const STARTS_WITH_SKILL = 3;

export default table(
  'Gem',
  gems.map((gem) => ({
    _id: gem.id,
    ...Object.fromEntries(slots.filter((slot) => gem.fits.includes(slot)).map((slot) => [`type${slot}`, 1])),
    type7: gem.startsWith ? STARTS_WITH_SKILL : 0,
    type8: gem.family,
    prefixdesc: gem.name,
    desc: gem.about,
    effectType: 1,
    weight: 100,
    ...Object.fromEntries(gem.values.map((value, i) => [`quality${i + 1}`, value])),
  })),
);
