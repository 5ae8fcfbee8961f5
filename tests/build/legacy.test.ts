import { expect, it, vi } from 'vitest';
import { withBuilt } from '#tests/build/withBuilt';
import { ProtocolPeer } from '#tests/legacy/protocolPeer';

it('a shrunk build still has the handlers that nothing imports by name', { timeout: 150_000 }, () =>
  withBuilt<typeof import('#tests/build/legacySample')>('legacySample', async ({ receiveOutfit }) => {
    const peer = await ProtocolPeer.start();
    const outfit = receiveOutfit(() => peer.connect());
    // The first command loads the whole layer, which takes long on a busy machine.
    await vi.waitFor(() => expect(peer.frames).toHaveLength(2), 60_000);
    peer.answer(10277, [[3, 2]]);
    expect(await outfit).toEqual({ fashionId: 3, star: 2 });
    peer.stop();
  }),
);
