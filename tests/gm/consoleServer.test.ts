/*
 * Posts the console's commands as a logged-in player and looks at the answers. With developer off,
 * each listed command must be answered with r 404, whatever its data. With the static tables
 * loaded, equipment_create is asked for chosen attribute ids and the returned piece is read. Each
 * test starts its own server, so nothing carries over.
 */
import { expect, it } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import type { EquipmentRecord } from '#main/player/records';
import { startServer, TestPlayer } from '#tests/server/play';

it("an ordinary server refuses the console's commands", async () => {
  const ann = await TestPlayer.logIn(await startServer({ developer: false }));
  const requests = {
    global_add_items: { itemId: '10001', count: 1 },
    global_clear_data: { type: 1 },
    pve_quick_pass: {},
    equipment_create: { equipmentId: 201 },
    gem_create: { gemId: '6001', type: 1, quality: 1 },
    global_add_wish_score: { type: 'box1', count: 1 },
    global_setStaminaSupply: { amassCount: 1 },
    guild_charge_guild_exp: { exp: 1 },
  };
  for (const [command, data] of Object.entries(requests))
    expect(await ann.post(command, data), command).toMatchObject({ r: 404 });
});

it('a piece gets the attributes that it is made with, if it can have them', async () => {
  const ann = await TestPlayer.logIn(await startServer({ tables: staticData() }));
  const make = (att1?: string, att2?: string) =>
    ann.post('equipment_create', { equipmentId: '301071', att1, att2 });
  const lines = ({ equipmentInfo }: Record<string, unknown>) =>
    Object.values((equipmentInfo as EquipmentRecord).attributes).map(({ id }) => id);
  // Only the first two lines count here; the piece may have more.
  expect(lines(await make('5', '23')).slice(0, 2)).toEqual(['5', '23']);
  expect(lines(await make('', '3'))[0]).toBe('3');
  // A chosen attribute takes a place among the lines and doesn't add one.
  expect(lines(await make())).toHaveLength(lines(await make('5')).length);
  expect((await make('99')).r).not.toBe(0);
});
