import { expect, it } from 'vitest';
import { withBuilt } from '#tests/build/withBuilt';
import { ProtocolPeer } from '#tests/legacy/protocolPeer';
import { soon } from '#tests/soon';

it('a shrunk build still has the handlers that nothing imports by name', { timeout: 60_000 }, () =>
  withBuilt<typeof import('#tests/build/legacySample')>('legacySample', async ({ receiveOutfit }) => {
    const peer = await ProtocolPeer.start();
    const outfit = receiveOutfit(() => peer.connect());
    await soon(() => expect(peer.frames).toHaveLength(2));
    peer.answer(10277, [[3, 2]]);
    expect(await outfit).toEqual({ fashionId: 3, star: 2 });
    peer.stop();
  }),
);
