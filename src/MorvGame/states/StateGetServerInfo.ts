/*
 * Finds out which login server this client should talk to. The platform name selects a row of the
 * table, which decides the host to ask, the query to send and which address of the reply to use. A
 * usable reply is copied into `ServerConfig` and leads to the configuration version request; any
 * failure on the way ends in a retry prompt.
 */
import { compareVersions } from '#game/states/compareVersions';
import { GameState } from '#game/states/GameState';
import { StateGetConfigFromServer } from '#game/states/StateGetConfigFromServer';
import { Core } from '#main/core/Core';
import type { HostKey } from '#main/core/config/GameConfig';
import { ServerConfig } from '#main/net/ServerConfig';

interface ServerInformation {
  version: string;
  test: string;
  official: string;
  audit: string;
  isAudit: boolean;
  wxAdUnitId01: string;
  wxAdUnitId02: string;
  develop: string;
}

/** Which server address a platform uses. "review" applies during an app store review. */
type Choice = 'review' | 'official' | 'test';

/**
 * `host` names the key in the game configuration that holds the address, not the address itself.
 * Without `sdk`, the request is sent with no query.
 */
interface Platform {
  host: HostKey;
  scheme: 'http' | 'https';
  sdk?: string;
  choice: Choice;
}

/**
 * Keyed by `operationPlatform`. Rows may share a host and differ only in `sdk`, so the query is
 * what tells the server which platform is asking.
 */
const platforms: Record<string, Platform> = {
  mirtano_test: { host: 'httpServer02', scheme: 'https', sdk: 'mirtano_test', choice: 'review' },
  mirtano_apk: { host: 'httpServer03', scheme: 'https', sdk: 'mirtano_apk', choice: 'review' },
  test: { host: 'http_test', scheme: 'http', choice: 'test' },
  abroad_halbir: { host: 'httpServer04', scheme: 'https', sdk: 'abroad_halbir', choice: 'review' },
  abroad_halbir_test: { host: 'httpServer04_test', scheme: 'https', sdk: 'abroad_halbir', choice: 'test' },
  tiktok: { host: 'httpServer05', scheme: 'https', sdk: 'TikTok', choice: 'official' },
  quicksdk_apk: { host: 'httpServer06', scheme: 'https', sdk: 'quicksdk_apk', choice: 'review' },
  quicksdk_ios: { host: 'httpServer07', scheme: 'https', sdk: 'quicksdk_ios', choice: 'review' },
  quicksdk_apk_hb: { host: 'httpServer07', scheme: 'https', sdk: 'quicksdk_apk_hb', choice: 'review' },
  quicksdk_wx: { host: 'httpServer07', scheme: 'https', sdk: 'quicksdk_wx', choice: 'review' },
};

/** Looks up the address of the platform's login server. */
export class StateGetServerInfo extends GameState {
  override stateBegin(): void {
    this.step = this.getServerInfo;
  }

  private getServerInfo(): void {
    const { game } = Core.config;
    const platform = ownPlatform(game.operationPlatform);
    // An unlisted platform uses `httpServer01` over http with no query, and later gets the
    // `develop` address.
    const url = `${platform?.scheme ?? 'http'}://${game[platform?.host ?? 'httpServer01']}/getServerInfo`;
    console.log(`url == ${url}`);
    const query = platform?.sdk ? { sdk: platform.sdk } : null;
    Core.http.get(
      url,
      (error, reply) => {
        try {
          if (error) throw error;
          console.log(reply!.data);
          // Inside the `try`, so malformed JSON and a reply without a login server are retried
          // just like a network error.
          this.take(JSON.parse(reply!.data), platform?.choice);
        } catch (fault) {
          this.retry(fault, this.getServerInfo);
        }
      },
      query,
    );
  }

  private take(info: ServerInformation, choice: Choice | undefined): void {
    const address = addressFor(choice, info);
    // Thrown before anything is copied, so an unusable reply leaves `ServerConfig` as it was.
    if (!address) throw new Error('The server information names no login server');
    Object.assign(ServerConfig, {
      gameVersion: info.version,
      test: info.test,
      officialUrl: info.official,
      auditUrl: info.audit,
      isAudit: info.isAudit,
      wxAdUnitId01: info.wxAdUnitId01,
      wxAdUnitId02: info.wxAdUnitId02,
      develop: info.develop,
    });
    ServerConfig.serverUrl = address;
    this.machine.setState(new StateGetConfigFromServer(this.machine));
  }
}

function ownPlatform(name: string): Platform | undefined {
  // Checks own keys only; a plain lookup of a name such as 'constructor' would return an inherited
  // member instead of undefined.
  return Object.hasOwn(platforms, name) ? platforms[name] : undefined;
}

function addressFor(choice: Choice | undefined, info: ServerInformation): string {
  if (choice === 'test') return info.test;
  if (choice === 'official') return info.official;
  if (choice === 'review') {
    // The audit address needs both the flag and a client at least as new as the server's version.
    // With the flag set and 1.2.0 on the server, a 1.3.0 client gets `audit` and a 1.1.0 client
    // gets `official`.
    const isNewest = compareVersions(Core.config.game.version, info.version) >= 0;
    return info.isAudit === true && isNewest ? info.audit : info.official;
  }
  return info.develop;
}
