import { Singleton } from '#main/core/Singleton';
import { Game_Protocol, GroupListType } from '#main/legacy/protocol/Game_Protocol';
import { Game_AccountDataMgr } from '#main/legacy/template/account/Game_AccountDataMgr';
import {
  ServerConfig,
  type ServerEntry,
  type ServerListReply,
} from '#main/legacy/template/account/ServerConfig';
import { getJson } from '#main/legacy/template/platform/getJson';
import { SDKMgr } from '#main/sdk/SDKMgr';

/** Asks the platform for its game servers, and chooses one for the account. */
export class PlatformMgr extends Singleton<PlatformMgr>() {
  /** `platform` replaces the configured one. */
  requestServerList(
    onSuccess?: (reply: ServerListReply) => void,
    onFail?: (error: Error) => void,
    platform = '',
  ): void {
    const url = serverListUrl(platform);
    console.log('请求区服列表:', url);
    const fail = (error: Error) => {
      console.error('requestServerList Error:', error);
      onFail?.(error);
    };
    getJson<ServerListReply>(
      url,
      (reply) => {
        if (!Array.isArray(reply.server_list)) {
          fail(new TypeError(`The platform sent no servers: ${reply.code} ${reply.msg}`));
          return;
        }
        ServerConfig.getInstance().serverList = reply;
        Game_AccountDataMgr.getInstance().setGroupId(choose(reply.server_list));
        onSuccess?.(reply);
      },
      fail,
    );
  }

  requestLogin(onSuccess?: (reply: unknown) => void, onFail?: (error: unknown) => void): void {
    SDKMgr.Inst.requestLogin(onSuccess, onFail);
  }
}

/** After `AppConfig.setPlatform`, the query already comes with the address. */
function serverListUrl(platform: string): string {
  const query = Game_Protocol.CGI_GroupList(GroupListType.SERVER_LIST, platform);
  if (!query.startsWith('?')) return query;
  return `${SDKMgr.Inst.getPlatformConf()?.platform.login_ip ?? ''}/service/groups${query}`;
}

/** Prefers the server with the account's highest role, then the last recommended one, then the last. */
function choose(servers: readonly ServerEntry[]): number {
  let played: ServerEntry | undefined;
  for (const server of servers) {
    if ((server.role_level ?? -1) > (played?.role_level ?? -1)) played = server;
  }
  const recommended = servers.findLast(({ recommend = 0 }) => recommend > 0);
  return (played ?? recommended ?? servers.at(-1))?.id ?? 0;
}
