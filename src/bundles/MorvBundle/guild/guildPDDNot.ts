/*
 * Lists guild members in two columns under a heading strip, with a note for when the list is
 * empty.
 */
import { panel } from '#bundles/kit/Layout';
import { listPopup } from '#bundles/kit/listPopup';
import guildPDDNotItem from '#bundles/MorvBundle/guild/guildPDDNotItem';
import { inBox, lineAt } from '#bundles/screens/guild/pieces';
import { emptyNote } from '#bundles/screens/social/pieces';
import { GuildPDDNotCmpt } from '#game/social/guild/bargain/GuildPDDNotCmpt';

/**
 * The headings use the same offsets as the rows in guildPDDNotItem, a left edge of -410 and a
 * centre of 280, so move a column in both places.
 */
export default panel(
  GuildPDDNotCmpt,
  (ui) =>
    listPopup(
      ui,
      {
        title: 'guildpddnot',
        close: 'doClose',
        header: ui.node(
          { name: 'heads', picture: 'kit/panel/inset', w: 880, h: 68 },
          ui.label('guildJob4', lineAt(-410, 0, 400, 30)),
          ui.label('scdl', { ...inBox(280, 30), x: 280 }),
        ),
        list: 'list',
        gap: 10,
      },
      emptyNote(ui, 4, 'guildAllCut', { node: 'emptyNode' }),
    ),
  () => ({ itemPrefab: guildPDDNotItem }),
);
