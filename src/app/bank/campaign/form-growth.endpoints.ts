/** Answers to campaign forms. */
export const ENDPOINT_FORM_GROWTH = {
  save: '/user/api/form/save',
} as const;
