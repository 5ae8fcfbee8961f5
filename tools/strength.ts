// Tells how strong saved lives are: how many times tougher the monsters of a level may be until half of the battles are
// lost. Settings, as in `npm run strength -- levels=42,44 lives=lives/seed1-day9-level41.json`:
//   levels=42,44   the campaign levels to fight
//   lives=A,B      the files, from `npm run life -- save=FOLDER`
//   other=FILE     also lets each of them take over what this life owns, one kind of belongings at a time. This shows
//                  what makes one player stronger than another
import { basename } from 'node:path';
import { bundle } from './bench/battle/bundle';
import { inTempFolder, measure } from './bench/battle/measure';
import { belongings } from './life/belongings';

const settings: Partial<Record<string, string>> = Object.fromEntries(
  process.argv.slice(2).map((word) => word.split('=')),
);
const levels = settings.levels?.split(',').map(Number) ?? [];
const lives = settings.lives?.split(',') ?? [];
const { other } = settings;
if (levels.length === 0 || lives.length === 0) {
  console.error('Name the levels and the lives: levels=42,44 lives=lives/seed1-day9-level41.json');
  process.exit(1);
}

await inTempFolder(async (folder) => {
  const script = await bundle('tools/bench/battle/headless.ts', folder);
  const kinds = other ? belongings : (['nothing'] as const);
  const players = lives.flatMap((life) => kinds.map((takes) => ({ life, takes })));
  const rows = await Promise.all(
    players.map(async ({ life, takes }) => {
      const limits = await Promise.all(
        levels.map((level) => measure(script, 'strength', { level, life, other, takes })),
      );
      return {
        life: basename(life, '.json'),
        ...(other && { 'takes over': takes }),
        ...Object.fromEntries(levels.map((level, i) => [`level ${level}`, limits[i].toFixed(2)])),
      };
    }),
  );
  console.log('How many times tougher the monsters may be until half of the battles are lost:');
  console.table(rows);
});
