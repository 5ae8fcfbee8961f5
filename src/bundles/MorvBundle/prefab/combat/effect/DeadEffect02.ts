export { crumble as default } from '#bundles/battle/enemies/deaths';
