export { isAccount, isRecord, Malformed, textOf } from '#main/net/shape';
