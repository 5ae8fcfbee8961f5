import { Core } from '#main/core/Core';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { isOnTikTok } from '#main/core/config/platform';
import { ready } from '#main/lang/TextKey';
import { FORM_TYPE, HttpProto, JSON_TYPE } from '#main/net/http/HttpProto';
import { LoginInfo } from '#main/net/LoginInfo';
import { NetworkClient } from '#main/net/NetworkClient';
import { ServerConfig } from '#main/net/ServerConfig';
import { isRecord, textOf } from '#main/net/shape';
import { SPlayer } from '#main/player/SPlayer';
import { TipsMgr } from '#main/ui/notices/TipsMgr';

/** What a filter says about a text. */
export interface Verdict {
  /** Whether the text may stand as it is. */
  isClean: boolean;
  /** What may be sent in chat; absent if nothing may. */
  forChat?: string;
  /** The service's own reason for a refusal. */
  message?: string;
}

const OPERATOR_SDK = 'mirtano_apk';
const CHECKED = 100;
const SENSITIVE = 'kRailDirtyWordsTypeSensitive';

/**
 * Asks the filter of this build. Builds without one pass every text, before the call returns. `onFailure` is called
 * if the moderation service gives no verdict.
 */
export function judge(
  text: string,
  isName: boolean,
  done: (verdict: Verdict) => void,
  onFailure?: () => void,
): void {
  if (LoginInfo.loginInfo.sdk === OPERATOR_SDK) {
    askDirtyWords(text, isName, (reply) => done(dirtyWordsVerdict(fieldsOf(reply))));
  } else if (isOnTikTok()) {
    askModeration(text, (reply) => done(moderationVerdict(text, fieldsOf(reply))), onFailure);
  } else {
    done({ isClean: true, forChat: text });
  }
}

export function showRefusal({ message }: Verdict): void {
  TipsMgr.show(message ? ready(message) : 'checkWordNo');
}

/** A failure is only logged, since it says nothing about the text. */
export function askModeration(text: string, done: (reply: string) => void, onFailure?: () => void): void {
  const url = Core.config.game.moderationUrl || `${ServerConfig.serverUrl}/content-moderation`;
  HttpProto.jsonUrls.add(url);
  Core.http.post(
    url,
    (error, reply) => {
      if (reply?.type === '' || reply?.type === 'text') {
        done(reply.data);
        return;
      }
      if (error) console.error(url, error.name, error.message);
      else console.error(url, 'response type', reply?.type);
      onFailure?.();
    },
    { text },
    null,
    { 'Content-Type': JSON_TYPE },
  );
}

function askDirtyWords(words: string, isName: boolean, done: (reply: string) => void): void {
  const fields = {
    words,
    accountid: SPlayer.Inst.account,
    playername: SPlayer.Inst.name.value,
    playerid: String(LoginInfo.roleId),
    areaid: LoginInfo.server?.id,
    channelcode: LoginInfo.loginInfo.channelcode || Core.config.game.operatorCodes.channelCode,
    type: isName ? 'name' : 'chat',
  };
  // The text may be a private message.
  if (DebugSwitch.isPrintProtocol) console.log('DirtyWords req: ', fields);
  const header = { 'Content-Type': FORM_TYPE };
  NetworkClient.DoPostAsync(`${ServerConfig.serverUrl}/DirtyWords`, null, fields, done, header);
}

function dirtyWordsVerdict({ code, data, message }: Record<string, unknown>): Verdict {
  if (Number(code) !== CHECKED || !isRecord(data)) return { isClean: false, message: textOf(message) };
  return { isClean: data.enumRailDirtyWordsType !== SENSITIVE, forChat: textOf(data.replace_string) };
}

function moderationVerdict(text: string, { ok, action, replace_text }: Record<string, unknown>): Verdict {
  if (ok) return { isClean: true, forChat: text };
  return { isClean: false, forChat: action === 'replace' ? textOf(replace_text) : undefined };
}

/** A reply that isn't a JSON record has no fields, which both services' verdicts read as a refusal. */
function fieldsOf(reply: string): Record<string, unknown> {
  try {
    const fields: unknown = JSON.parse(reply);
    return isRecord(fields) ? fields : {};
  } catch {
    return {};
  }
}
