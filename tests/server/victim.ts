// A server in its own process, for tests to kill.
import { GameServer } from '#server/GameServer';
import { pinDate, TIME_ZONE } from '#tests/pinDate';
import { clubFamily, familiesWith } from '#tests/server/clubs';
import { fixtureTables } from '#tests/server/fixtureTables';

pinDate();

const server = await GameServer.start({
  port: 0,
  dataFolder: process.argv[2],
  tables: fixtureTables,
  version: '1.0.0',
  timeZone: TIME_ZONE,
  developer: true,
  families: await familiesWith(clubFamily),
});
console.log(server.url);
