/*
 * Builds the survey popup: a picture, an explanation, a row of rewards and a button that calls
 * onTap.
 */
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import { turningRays } from '#bundles/kit/turningRays';
import { cellRow } from '#bundles/screens/tasks/rows';
import { SurveyCmpt } from '#game/activity/survey/SurveyCmpt';

/**
 * The rays come before the cells so that they lie behind the rewards. The button starts with the
 * survey_go caption, and buttonLabel lets the component change that text later.
 */
export default panel(SurveyCmpt, (ui) =>
  popup(ui, {
    title: 'survey_title',
    close: 'onClose',
    w: 860,
    header: ui.sprite('MorvBundle/SmallEvents/desk', { w: 780, h: 340 }),
    body: [
      ui.label('survey_info', { fontSize: 36 }),
      ui.node(
        { w: 780, h: 210, picture: 'kit/panel/inset' },
        turningRays(ui, 300, { opacity: 150 }),
        cellRow(ui, { node: 'itemList', scale: 1 }),
      ),
    ],
    footer: ui.button(
      'survey_go',
      { node: 'button', tap: 'onTap', w: 440, caption: { as: 'buttonLabel' } },
      redPoint(ui, { node: 'redIcon', x: 208, y: 46 }),
    ),
  }),
);
