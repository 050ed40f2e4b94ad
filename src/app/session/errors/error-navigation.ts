import { mainRoutesConst } from '@shared/routes/main-routes.constants';

/** What an error page shows in its header and where its buttons lead. Stored when the session ends. */
export interface ErrorNavigationContext {
  readonly showAlert?: boolean;
  readonly title?: string;
  readonly backUrl?: string;
  readonly reconnetPath?: string;
}

const { home } = mainRoutesConst;

export const HANDLE_MAIN_HOME = {
  title: home.data.title,
  backUrl: home.fullPath,
  reconnetPath: home.fullPath,
} as const satisfies ErrorNavigationContext;
