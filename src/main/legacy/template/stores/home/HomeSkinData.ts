/*
 * Keeps the estate's looks as pairs of theme and status, and passes them on to the `Home` store at
 * the start.
 */
import init2 from '#main/legacy/template/hub/init2';
import { withAccessors } from '#main/legacy/template/stores/methods';
import { replaceOrAppend } from '#main/legacy/template/stores/replaceOrAppend';

type Skin = readonly [theme: number, status: number];

class Fields {
  m_HomeSkininfo: Skin[] = [];
}

/** The older template's looks of the estate. */
export default class HomeSkinData extends withAccessors(Fields, (store) => store, {
  m_HomeSkininfo: 'getAllHomeSkins',
}) {
  init(skins: Skin[] = []): void {
    this.m_HomeSkininfo = skins;
    const { Home } = init2.getInstance();
    // `Home` makes records of its own from the list, so a later `setHomeSkinInfo` changes the
    // pairs here only.
    Home.setHomeThemeServerData(skins);
    Home.setHomeThemeServerID(skins);
  }

  setHomeSkinInfo(skin: Skin): void {
    replaceOrAppend(this.m_HomeSkininfo, skin, ([theme]) => theme === skin[0]);
  }

  getHomeSkinData(theme: number): Skin | null {
    return this.m_HomeSkininfo.find((skin) => skin[0] === theme) ?? null;
  }
}
