export { ErrorCode } from '../protocol/errorCode';
