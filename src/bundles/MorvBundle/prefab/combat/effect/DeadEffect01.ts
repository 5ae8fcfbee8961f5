export { poof as default } from '#bundles/battle/enemies/deaths';
