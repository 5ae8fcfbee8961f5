/*
 * Gathers the bundle's content under its asset paths: three config tables and four texts are there
 * at once, while the big table is imported and built when its function is called.
 */
import { childrensPrivacy, introduction, privacyTerms, userAgreement } from '#bundles/excel/agreements';
import guide from '#bundles/excel/config/guide';
import skillPrefab from '#bundles/excel/config/skill_prefab';
import trigger from '#bundles/excel/config/trigger';
import type { BundleContent } from '#engine/assets';

/**
 * `satisfies` checks the shape but keeps the exact keys in the type.
 */
export default {
  json: {
    'config/trigger': trigger,
    'config/skill_prefab': skillPrefab,
    'config/guide': guide,
  },
  lazyJson: {
    /** The fallback copy for a client that runs without a server's tables. */
    'all/all-config': async () => (await import('#bundles/excel/staticData')).staticData(),
  },
  texts: {
    'xieyi/jishao': introduction,
    'xieyi/yonghu': userAgreement,
    'xieyi/yinsi': privacyTerms,
    'xieyi/ertong': childrensPrivacy,
  },
} satisfies BundleContent;
