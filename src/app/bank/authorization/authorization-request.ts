export interface AuthorizationFilter {
  readonly page: number;
  /** Kind of request; null for all. */
  readonly requestType?: string | null;
  readonly authorizationType: string;
  /** "0" means all companies of the group. */
  readonly companyId: string;
}

/** One page of the operations that wait for signatures. */
export const AuthorizationRequest = {
  createFormObject: ({ page, requestType, authorizationType, companyId }: AuthorizationFilter) => ({
    limitPage: 40,
    page,
    requestType: requestType ?? null,
    authorizationType,
    companyId: companyId === '0' ? undefined : companyId,
  }),
};
export type AuthorizationRequest = ReturnType<typeof AuthorizationRequest.createFormObject>;
