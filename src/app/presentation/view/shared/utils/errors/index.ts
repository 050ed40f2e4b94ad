/* What pages need to tell one failure from another. */
export * from '../constants/code-error.constants';
export { MESSAGE_ERROR } from '../constants/message-error.constants';
export { type ErrorNavigationContext, HANDLE_MAIN_HOME } from './error-navigation';
