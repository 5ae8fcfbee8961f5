import { expect, it } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import { findFamilies } from '#server/findFamilies';
import { startServer } from '#tests/server/play';

it('a new account gets nothing from features that open later', async () => {
  const { commands } = await findFamilies();
  const server = await startServer({ tables: staticData(), developer: false });
  const realm = server.realms.get(1)!;
  realm.enter('ann', 'debug');
  const items = () => JSON.stringify(realm.find('ann')!.character.items);
  const moving = [...commands].flatMap(([name, { contract }]) => {
    const before = items();
    realm.run('ann', name, contract.data.example);
    return items() === before ? [] : name;
  });
  // The first stage costs energy. Any other command that shows up here lacks its `demandLevel`.
  expect(moving).toEqual(['pve_game_start', 'pve_game_void']);
});
