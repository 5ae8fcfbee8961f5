/*
 * Extends the first bundle's JSON with the later texts and adds the developers' note as text.
 */
import { doc } from '#bundles/resources/doc';
import first from '#bundles/resources/first';
import { lateTexts } from '#bundles/resources/lang/late';
import type { BundleContent } from '#engine/assets';

/** The settings and all texts. */
const content: BundleContent = { json: { ...first.json, lateTexts }, texts: { '00Doc': doc } };

export default content;
