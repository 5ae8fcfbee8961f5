export { textByIndex } from '#main/lang/textByKey';
