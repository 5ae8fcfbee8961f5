import { assets } from '#engine/assets';
import { system } from '#engine/system';
import { openAgreement } from '#game/states/openAgreement';
import { Core } from '#main/core/Core';
import { Caption } from '#main/lang/codeTexts/Caption';
import { textByIndex } from '#main/lang/textByKey';

export enum AgreementPage {
  Introduction = 1,
  User,
  Privacy,
  ChildPrivacy,
  AccountDeletion,
  Filing,
}

/** The title of each web page, and the setting that holds its address. */
const webPages = {
  [AgreementPage.User]: [Caption.userAgreement, 'userAgreement'],
  [AgreementPage.Privacy]: [Caption.privacyPolicy, 'privacy'],
  [AgreementPage.ChildPrivacy]: [Caption.childPrivacyPolicy, 'childPrivacy'],
  [AgreementPage.AccountDeletion]: [Caption.accountDeletion, 'accountDeletion'],
} as const;

type WebPage = keyof typeof webPages;

/** Opens a legal page. An agreement that has no address in the settings is shown from the game's own text. */
export function openLegalPage(page: AgreementPage): void {
  const addresses = Core.config.game.outsidePages;
  if (page === AgreementPage.Filing) {
    if (addresses.filing) system.openUrl(addresses.filing);
  } else if (page !== AgreementPage.Introduction && addresses[webPages[page][1]]) openWebPage(page);
  else if (page !== AgreementPage.AccountDeletion) openAgreement(page);
}

/** The web view isn't part of the first load, so the login screen may have to wait for it. */
export function openWebPage(page: WebPage, address?: string): void {
  const [title, setting] = webPages[page];
  const url = address ?? Core.config.game.outsidePages[setting];
  Promise.all([import('#game/city/tips/CommonDescribeView'), assets.complete()])
    .then(([{ showCommonDescribe, WEB_PAGE }]) => showCommonDescribe(textByIndex(title), url, WEB_PAGE))
    .catch(console.error);
}
