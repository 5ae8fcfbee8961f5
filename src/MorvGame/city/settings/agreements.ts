import { system } from '#engine/system';
import { showCommonDescribe, WEB_PAGE } from '#game/city/tips/CommonDescribeView';
import { openAgreement } from '#game/states/openAgreement';
import { Core } from '#main/core/Core';
import { textByIndex } from '#main/lang/textByKey';

export enum AgreementPage {
  Introduction = 1,
  User,
  Privacy,
  ChildPrivacy,
  AccountDeletion,
  Filing,
}

/** The number of each web page's title, and the setting that holds its address. */
const webPages = {
  [AgreementPage.User]: [30, 'userAgreement'],
  [AgreementPage.Privacy]: [31, 'privacy'],
  [AgreementPage.ChildPrivacy]: [32, 'childPrivacy'],
  [AgreementPage.AccountDeletion]: [33, 'accountDeletion'],
} as const;

type WebPage = keyof typeof webPages;

/** Opens a legal page. An agreement that has no address in the settings is shown from the game's own text. */
export function openXieYiDetail(page: AgreementPage): void {
  const addresses = Core.config.game.outsidePages;
  if (page === AgreementPage.Filing) {
    if (addresses.filing) system.openUrl(addresses.filing);
  } else if (page !== AgreementPage.Introduction && addresses[webPages[page][1]]) openWebView(page);
  else if (page !== AgreementPage.AccountDeletion) openAgreement(page);
}

export function openWebView(page: WebPage, address?: string): void {
  const [title, setting] = webPages[page];
  showCommonDescribe(textByIndex(title), address ?? Core.config.game.outsidePages[setting], WEB_PAGE);
}
