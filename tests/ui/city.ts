import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import type { Families } from '#server/Families';
import { GameServer } from '#server/GameServer';
import { enterCity, launch, reachLogin } from '#tests/launch/game';
import { TIME_ZONE } from '#tests/pinDate';

/** Starts the whole game up to its login screen, with a server shared by all tests of the file. */
export async function openLogin(families?: Families): Promise<GameServer> {
  const dataFolder = mkdtempSync(join(tmpdir(), 'game-'));
  const server = await GameServer.start({
    port: 0,
    dataFolder,
    tables: staticData(),
    version: '1.0.0',
    timeZone: TIME_ZONE,
    developer: true,
    families,
  });
  afterAll(async () => {
    await server.close();
    rmSync(dataFolder, { recursive: true, force: true });
  });
  await launch(server.url);
  await reachLogin();
  return server;
}

/** The same, and logs the advanced player in. */
export async function openCity(options: { families?: Families; atLogin?(): void } = {}): Promise<GameServer> {
  const server = await openLogin(options.families);
  options.atLogin?.();
  await enterCity('advanced');
  return server;
}
