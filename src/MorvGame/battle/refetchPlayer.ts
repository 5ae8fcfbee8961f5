import { C2S } from '#main/net/C2S';
import { HttpGetUserInfo } from '#main/net/requests/HttpGetUserInfo';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

/** Reloads the player's record, to learn what the server made of a request whose reply was lost. */
export function refetchPlayer(onDone: () => void, onFailure: () => void): void {
  const request = HttpGetUserInfo.f(({ jsonData }) => {
    UIMgrCmpt.Instance.initData(jsonData.character);
    onDone();
  });
  request.failCallback = onFailure;
  C2S.c2h(request);
}
