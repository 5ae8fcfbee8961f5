import { table } from '#bundles/excel/table';
import { runes } from '#bundles/excel/things/runes';

export default table(
  'CircleRunes',
  runes.map(({ id, name, look, about, icon, stars }) => ({
    _id: id,
    name,
    Cname: look,
    desc: about,
    skill: icon,
    ...Object.fromEntries(stars.map((values, i) => [`star${i + 1}`, values])),
  })),
);
