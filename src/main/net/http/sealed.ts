import { EncryptUtil } from '#main/core/storage/EncryptUtil';
import { LoginInfo } from '#main/net/LoginInfo';

/** Serialises battle statistics and adds the digest the server uses to detect tampering. */
export function sealed(statistics: { sDE: string }) {
  const sData = JSON.stringify(statistics);
  const sTime = Math.floor(Date.now() / 1000);
  const { sDE } = statistics;
  const verify = EncryptUtil.md5(`sData=${sData}&sTime=${sTime}&sDE=${sDE}${LoginInfo.integrityKey}`);
  return { sData, sTime, sDE, verify };
}
