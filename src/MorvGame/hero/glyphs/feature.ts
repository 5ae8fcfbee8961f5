/*
 * Registers the glyph manager's start and a `lineup` feature, which lists no slots while there is
 * no lineup.
 */
import { LineupMgr } from '#game/hero/glyphs/LineupMgr';
import { provide } from '#main/core/features';
import { managerStarts } from '#main/ui/managerStarts';

managerStarts['LineupMgr.Init'] = () => LineupMgr.Instance.Init();
provide('lineup', { slots: () => Object.values(LineupMgr.Instance.lineup?.lineupList ?? {}) });
