/*
 * Leads the player to account deletion by the way that fits the platform, and opens customer
 * service through the native app. Deletion goes to the operator's web page, to a logout through
 * the channel's SDK, or ends in a notice that it isn't possible here.
 */
import { AgreementPage, openWebPage } from '#game/states/agreements';
import { Core } from '#main/core/Core';
import { Caption } from '#main/lang/codeTexts/Caption';
import { textByIndex } from '#main/lang/textByKey';
import { LoginInfo } from '#main/net/LoginInfo';
import { SPlayer } from '#main/player/SPlayer';
import { NativeMgr } from '#main/sdk/NativeMgr';
import { SDKMgr } from '#main/sdk/SDKMgr';
import { systemChannelConfigs } from '#main/tables/initConfig';

/** Platforms whose operator deletes accounts on a web page. */
const OPERATOR_PLATFORMS = ['mirtano_test', 'mirtano_apk'];
/** Platforms whose channel offers the deletion after a logout. */
const CHANNEL_PLATFORMS = ['quicksdk_apk', 'quicksdk_apk_hb', 'quicksdk_ios'];

/**
 * Operator platforms don't count here, although `deleteAccount` handles them.
 */
export const canDeleteInSettings = (): boolean =>
  CHANNEL_PLATFORMS.includes(Core.config.game.operationPlatform);

export function deleteAccount(): void {
  const { operationPlatform, outsidePages } = Core.config.game;
  const isNative = NativeMgr.Inst.isNative();
  // An operator platform without a configured address falls through to the notice, as it isn't a
  // channel platform.
  if (isNative && OPERATOR_PLATFORMS.includes(operationPlatform) && outsidePages.accountDeletion)
    openWebPage(AgreementPage.AccountDeletion, deletionAddress());
  else if (isNative && CHANNEL_PLATFORMS.includes(operationPlatform)) SDKMgr.Inst.sdkLogout();
  else Core.gui.toast(textByIndex(Caption.cannotDeleteAccount));
}

function deletionAddress(): string {
  const { outsidePages, operatorCodes } = Core.config.game;
  const { sid, channelcode } = LoginInfo.loginInfo;
  // `||` makes an empty channel code from the login fall back to the configured one as well.
  const fields = {
    name: SPlayer.Inst.name.value,
    server: sid,
    uuid: LoginInfo.open_id,
    partner: operatorCodes.partner,
    gameCode: operatorCodes.gameCode,
    channelCode: channelcode || operatorCodes.channelCode,
  };
  // Encoding keeps special characters from breaking the query: the name `A&B` becomes
  // `name=A%26B`.
  const query = Object.entries(fields).map(([key, value]) => `${key}=${encodeURIComponent(value)}`);
  const page = outsidePages.accountDeletion;
  // An address that already has a query is extended with `&`, since a second `?` wouldn't start a
  // new one.
  return `${page}${page.includes('?') ? '&' : '?'}${query.join('&')}`;
}

/** Asks the native app to open the customer service. */
export function contactService(): void {
  // Takes the first entry alone.
  const [service] = systemChannelConfigs.Qdl_Customer_Service_Info;
  NativeMgr.Inst.sendEvent('clickWechatKF', JSON.stringify(service));
}
