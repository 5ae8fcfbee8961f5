/*
 * Demonstrates `HttpTmp` in two ways: through a success callback, which reads `jsonData`, and
 * through an event listener, which reads the request's own `count`.
 */
import { Core } from '#main/core/Core';
import { HttpTmp } from '#main/legacy/template/platform/requests';
import { C2S } from '#main/net/C2S';
import { ProtoCmd } from '#main/net/ProtoCmd';

/** Shows how a request is sent and its event heard. */
export class HHH {
  static clientSend(id: number): void {
    C2S.c2h(HttpTmp.f(id, ({ jsonData }) => console.log(jsonData.count)));
  }

  /**
   * Subscribes and at once unsubscribes, so no listener remains.
   */
  static eventHand(): void {
    Core.message.on(ProtoCmd.CmdEquipList, HHH.onEventChange);
    Core.message.off(ProtoCmd.CmdEquipList, HHH.onEventChange);
  }

  static onEventChange(_event: string, request: object): void {
    console.log((request as HttpTmp).count);
  }
}
