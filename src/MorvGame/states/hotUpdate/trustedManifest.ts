import { Core } from '#main/core/Core';
import { fromBase64 } from '#main/core/storage/EncryptUtil';
import { isRecord } from '#main/net/shape';

/** The files of a client, by their paths in its folder. */
export interface UpdateManifest {
  version: string;
  assets: Record<string, { md5: string }>;
}

/** Matches paths that lead out of the update's folder. */
const OUTSIDE = /^\/|\\|:|(^|\/)\.\.(\/|$)/;

const SIGNATURE = { name: 'RSASSA-PKCS1-v1_5', hash: 'SHA-256' };

/**
 * Reads the server's manifest. Throws if it isn't one, or if this build has a public key and the manifest isn't
 * signed with the operator's.
 */
export async function trustedManifest(text: string, url: string): Promise<UpdateManifest> {
  const { updateKey } = Core.config.game;
  if (updateKey && !(await isSigned(text, await fetchText(`${url}project.manifest.sig`), updateKey)))
    throw new Error('The signature of the update is wrong');
  const manifest: unknown = JSON.parse(text);
  if (!isManifest(manifest)) throw new Error('The manifest of the update is damaged');
  return manifest;
}

async function isSigned(text: string, signature: string, publicKey: string): Promise<boolean> {
  const key = await crypto.subtle.importKey('spki', fromBase64(publicKey), SIGNATURE, false, ['verify']);
  return crypto.subtle.verify(SIGNATURE, key, fromBase64(signature), new TextEncoder().encode(text));
}

function fetchText(url: string): Promise<string> {
  return new Promise((resolve, reject) =>
    Core.http.get(url, (error, reply) => (reply ? resolve(reply.data) : reject(error))),
  );
}

function isManifest(value: unknown): value is UpdateManifest {
  if (!isRecord(value) || typeof value.version !== 'string' || !isRecord(value.assets)) return false;
  const files = Object.entries(value.assets);
  return (
    files.length > 0 && files.every(([path, file]) => !OUTSIDE.test(path) && isRecord(file) && !!file.md5)
  );
}
