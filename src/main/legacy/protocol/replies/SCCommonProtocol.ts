import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { Protocol } from '#main/legacy/protocol/Protocol';
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import { answers } from '#main/legacy/protocol/replies/reply';

/** Handles the responses to all commands without a handler of their own. */
@answers(protocol_id.COMMON_PROTOCOL_ID)
export class SCCommonProtocol {
  parsingData(body: unknown, id: number): void {
    if (DebugSwitch.isDebugging) console.log('[SCCommonProtocol>parsingData]>>未实现协议处理类的协议', id);
    Protocol[id]?.(body);
  }
}
