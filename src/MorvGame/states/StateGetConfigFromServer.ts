/*
 * Asks the login server for the current configuration version, stores it in `ServerConfig` and
 * moves on to loading. It needs `serverUrl`, which `StateGetServerInfo` sets.
 */
import { randomInt } from '#engine/random';
import { GameState } from '#game/states/GameState';
import { StateLoadConfigA } from '#game/states/StateLoadConfigA';
import { Core } from '#main/core/Core';
import { ServerConfig } from '#main/net/ServerConfig';

/** Requests the static data version. */
export class StateGetConfigFromServer extends GameState {
  override stateBegin(): void {
    this.step = this.getConfigFromServer;
  }

  private getConfigFromServer(): void {
    // The random number varies the address, so a cached reply is unlikely to be used.
    const url = `${ServerConfig.serverUrl}/config-version?rand=${randomInt(100, 1000)}`;
    Core.http.get(url, (error, reply) => {
      try {
        if (error) throw error;
        ServerConfig.configVersion = JSON.parse(reply!.data).version;
      } catch (fault) {
        this.retry(fault, this.getConfigFromServer);
        return;
      }
      // Kept outside the `try`, so an error while entering the next state is not mistaken for a
      // failed request.
      this.machine.setState(new StateLoadConfigA(this.machine));
    });
  }
}
