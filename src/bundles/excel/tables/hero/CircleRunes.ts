/*
 * Copies each rune into a row and spreads its stars over numbered star columns. The rune's id
 * doubles as its skill, so the two can't differ.
 */
import { type ColumnsOf, numbered, table } from '#bundles/excel/table';
import { runes } from '#bundles/excel/things/runes';

const circleRunesTable = table(
  'CircleRunes',
  runes.map(({ id, name, look, about, stars }) => ({
    _id: id,
    name,
    Cname: look,
    desc: about,
    skill: id,
    ...numbered('star', stars),
  })),
);

export default circleRunesTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    CircleRunes: ColumnsOf<typeof circleRunesTable> & {
      minishCD?: number;
      dmgValue?: number;
      skillCount?: number;
    };
  }
}
