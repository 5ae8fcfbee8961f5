import { gameEvents } from '#engine/EventBus';
import { features } from '#main/core/features';
import { repeat } from '#main/core/time/repeat';
import { NetworkClient } from '#main/net/NetworkClient';
import { spc } from '#main/net/sproto/spc';
import { systemConfigs } from '#main/tables/initConfig';

const HEARTBEAT_MS = 30_000;

/** Opens the socket connection, authenticates and keeps it alive. */
export class LongConnection {
  /** The login that the connection was opened for. */
  private token: string | undefined;

  /**
   * Called with every new record. The connection of a login stays, since it reopens by itself, and replacing it
   * would lose the answers that are under way.
   */
  async connect(): Promise<void> {
    if (!systemConfigs.LongConnection_Open) return;
    if (!(await spc.initData())) {
      console.error('sproto init failed, skip long connection');
      return;
    }
    if (this.token === NetworkClient.LoginToken) return;
    this.token = NetworkClient.LoginToken;
    gameEvents.off('connect', this.verifyToken, this);
    NetworkClient.TcpConnect(() => {
      this.verifyToken();
      // A dropped socket reopens by itself, but gets no pushes until it is verified again.
      gameEvents.on('connect', this.verifyToken, this);
    });
  }

  startHeartbeat(): void {
    repeat(HEARTBEAT_MS, () => this.longHeartbeat());
  }

  private longHeartbeat(): void {
    const isUp = systemConfigs.LongConnection_Connect && NetworkClient.isConnected;
    if (isUp) NetworkClient.DoRequest('heartbeat', {}, () => {}, false);
  }

  private verifyToken(): void {
    const args = {
      token: NetworkClient.LoginToken,
      account: NetworkClient.Instance.open_id,
      sid: Number(NetworkClient.Instance.serverId),
    };
    NetworkClient.DoRequest(
      'verify_token',
      args,
      (reply: { r?: number }) => {
        console.log('LOGIN_VERIFY_TOKEN', reply.r);
        if (reply.r === 0) features.online.onConnect();
      },
      false,
    );
  }
}
