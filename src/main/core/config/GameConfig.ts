import type { JsonAsset } from '#engine/assets';
import { Core } from '#main/core/Core';

/** The "config" property of the "config" asset. */
export interface ClientSettings {
  version: string;
  package: string;
  frameRate: number;
  /** Passphrase and IV for local storage encryption. */
  localDataKey: string;
  localDataIv: string;
  /** Host and port, without scheme. */
  httpServer01: string;
  httpServer02: string;
  httpServer03: string;
  httpServer04: string;
  httpServer05: string;
  httpServer06: string;
  httpServer07: string;
  httpServer04_test: string;
  httpServer_test: string;
  env: number;
  offerId: string;
  /** Signs WeChat payments. "" leaves that to `paySignUrl`, since players can read what ships with the client. */
  miAppKey: string;
  /** The operator's service that gets `signData` and the login, and returns the payment's `paySig`. */
  paySignUrl?: string;
  wxAdUnitId: string;
  operationPlatform: string;
  useInterface: boolean;
  /** Addresses of the operator's web pages; "" for none. */
  outsidePages: Record<'userAgreement' | 'privacy' | 'childPrivacy' | 'accountDeletion' | 'filing', string>;
  /** How the operator's account deletion page identifies the game. */
  operatorCodes: Record<'partner' | 'gameCode' | 'channelCode', string>;
  /** The operator's content-moderation endpoint; by default the game server's own. */
  moderationUrl?: string;
  /** RSA key (SPKI in Base64) that updates of the native app must be signed with. */
  updateKey?: string;
  thinkingDataAppId?: string;
  thinkingDataServerUrl?: string;
  thinkingDataEnabled?: boolean | number;
  thinkingDataEnableNative?: boolean | number;
  thinkingDataEditorPreview?: boolean | number;
}

export interface ClientConfig {
  config: Readonly<ClientSettings>;
  language: { type?: readonly string[]; path?: { json: string; texture: string } };
}

const SECRETS = ['localDataKey', 'localDataIv', 'miAppKey'] as const;

export type HostKey = keyof GameConfig & `http${string}`;

/** The packaged client settings, read-only. */
export class GameConfig {
  readonly data: Readonly<ClientConfig>;

  constructor(asset: Pick<JsonAsset, 'json'>) {
    this.data = Object.freeze(asset.json as ClientConfig);
    Core.log.logConfig(withoutSecrets(this.data), 'Game settings');
  }

  get version() {
    return this.data.config.version;
  }
  get frameRate() {
    return this.data.config.frameRate;
  }
  get localDataKey() {
    return this.data.config.localDataKey;
  }
  get localDataIv() {
    return this.data.config.localDataIv;
  }
  get httpServer01() {
    return this.data.config.httpServer01;
  }
  get httpServer02() {
    return this.data.config.httpServer02;
  }
  get httpServer03() {
    return this.data.config.httpServer03;
  }
  get httpServer04() {
    return this.data.config.httpServer04;
  }
  get httpServer05() {
    return this.data.config.httpServer05;
  }
  get httpServer06() {
    return this.data.config.httpServer06;
  }
  get httpServer07() {
    return this.data.config.httpServer07;
  }
  get httpServer04_test() {
    return this.data.config.httpServer04_test;
  }
  get http_test() {
    return this.data.config.httpServer_test;
  }
  get env() {
    return this.data.config.env;
  }
  get outsidePages() {
    return this.data.config.outsidePages;
  }
  get operatorCodes() {
    return this.data.config.operatorCodes;
  }
  get moderationUrl() {
    return this.data.config.moderationUrl;
  }
  get offerId() {
    return this.data.config.offerId;
  }
  get miAppKey() {
    return this.data.config.miAppKey;
  }
  get paySignUrl() {
    return this.data.config.paySignUrl ?? '';
  }
  get operationPlatform() {
    return this.data.config.operationPlatform;
  }
  get useInterface() {
    return this.data.config.useInterface;
  }
  get updateKey() {
    return this.data.config.updateKey ?? '';
  }
  get thinkingDataAppId() {
    return this.data.config.thinkingDataAppId ?? '';
  }
  get thinkingDataServerUrl() {
    return this.data.config.thinkingDataServerUrl ?? '';
  }
  get thinkingDataEnabled() {
    return isNotOff(this.data.config.thinkingDataEnabled);
  }
  get thinkingDataEnableNative() {
    const value = this.data.config.thinkingDataEnableNative;
    return value === true || value === 1;
  }

  // Nothing calls the members below

  get package() {
    return this.data.config.package;
  }
  get http_dev() {
    return this.data.config.httpServer01;
  }
  get wxAdUnitId() {
    return this.data.config.wxAdUnitId;
  }
  get thinkingDataEditorPreview() {
    return isNotOff(this.data.config.thinkingDataEditorPreview);
  }
  get language() {
    return this.data.language.type ?? ['zh'];
  }
}

function isNotOff(value: unknown): boolean {
  return value !== false && value !== 0;
}

/** Anyone with access to the device can read the log. */
function withoutSecrets(data: ClientConfig): unknown {
  const config: Record<string, unknown> = { ...data.config };
  for (const key of SECRETS) if (config[key]) config[key] = '***';
  return { ...data, config };
}
