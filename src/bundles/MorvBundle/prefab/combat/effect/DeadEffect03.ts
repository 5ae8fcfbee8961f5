export { shatter as default } from '#bundles/battle/enemies/deaths';
