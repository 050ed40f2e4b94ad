/** `info` of a navigation whose caller tells the user when the page doesn't open. */
export const FAILURE_IS_TOLD = 'failure-is-told';
