/*
 * Provides samples of the four agreement pages and the server list.
 */
import { openAgreement } from '#game/states/openAgreement';
import { LoginInfo } from '#main/net/LoginInfo';
import { LayerType } from '#main/ui/layers/LayerType';
import type { ScreenSamples } from '#main/ui/ScreenSample';

/** One server in each state, and a character on the first. */
function servers() {
  // The id doubles as the status, so server 2 has status 2; the other fields are copied from
  // LoginInfo.server.
  const list = new Map([1, 2, 3].map((id) => [id, { ...LoginInfo.server, id, status: id }]));
  return [list, { characters: { 1: { name: 'Frostkeeper', level: 81, maxLevel: 60 } } }];
}

export const samples: ScreenSamples = {
  AgreementUI: [1, 2, 3, 4].map((page) => ({ open: () => openAgreement(page) })),
  chooseServer: { params: servers, layer: LayerType.UI },
};
