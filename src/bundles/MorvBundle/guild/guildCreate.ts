/*
 * Lays out the form for founding a guild: flag, name and charter fields, with the cost beside the
 * confirming button. The component reads the name through guildNameEdit and fills in the cost
 * label.
 */
import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { popup } from '#bundles/kit/popup';
import { caption, charterFields, flagChooser, inBox, LENGTHS } from '#bundles/screens/guild/pieces';
import { GuildCreateCmpt } from '#game/social/guild/join/GuildCreateCmpt';
import { lang } from '#main/lang/Language';

/**
 * The name box gets its hint as text already formatted by lang, unlike the captions, which pass a
 * key. LENGTHS.name caps the name while it is typed.
 */
export default panel(GuildCreateCmpt, (ui) =>
  popup(ui, {
    title: 'createGuild',
    close: 'doClose',
    closeOutside: false,
    body: [
      flagChooser(ui),
      caption(ui, 'guildName'),
      ui.editBox(lang.format('djsrghmc'), {
        name: 'guildNameEdit',
        as: 'guildNameEdit',
        w: 880,
        h: 88,
        fontSize: 38,
        maxLength: LENGTHS.name,
      }),
      ...charterFields(ui),
    ],
    footer: [
      ui.node(
        { name: 'cost', picture: 'kit/pill', w: 360, h: 76 },
        ui.sprite('PropIcon/item/item_10001', { ...square(68), x: -140 }),
        ui.text('', { as: 'guildCostLabel', look: 'light', ...inBox(260, 36), wrap: false, x: 32 }),
      ),
      ui.button('createGuild', { tap: 'onTap', w: 400 }),
    ],
  }),
);
