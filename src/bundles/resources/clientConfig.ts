import type { ClientConfig } from '#main/core/config/GameConfig';
import { version } from '../../../package.json';

/** The game server is the host that served the page. */
const home = globalThis.location?.host || '127.0.0.1:8180';

/** The JSON asset "config": the settings shipped with the client. */
export const clientConfig: ClientConfig = {
  config: {
    version,
    package: 'game',
    frameRate: 61,
    localDataKey: 'wall-guard',
    localDataIv: 'local-values',
    httpServer01: home,
    httpServer02: home,
    httpServer03: home,
    httpServer04: home,
    httpServer05: home,
    httpServer06: home,
    httpServer07: home,
    httpServer04_test: home,
    httpServer_test: home,
    env: 0,
    offerId: '',
    miAppKey: '',
    wxAdUnitId: '',
    operationPlatform: 'dev',
    useInterface: false,
    outsidePages: { userAgreement: '', privacy: '', childPrivacy: '', accountDeletion: '', filing: '' },
    operatorCodes: { partner: '', gameCode: '', channelCode: '' },
  },
  language: { type: ['zh', 'en'] },
};
